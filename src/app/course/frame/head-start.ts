/** In milliseconds. With 10, one in four last writes came after the end of its session, and was lost. */
const HEAD_START = 50;

/**
 * Call it between two requests that leave while a page closes and whose order counts. Browsers send them
 * by several connections, and nothing can wait for an answer by then.
 */
export function giveHeadStart(): void {
  const end = performance.now() + HEAD_START;
  while (performance.now() < end);
}
