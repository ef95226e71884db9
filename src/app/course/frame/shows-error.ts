/**
 * Whether an error stands in a frame in place of its page, be it the server's or the browser's own. In a
 * launcher, it's the page inside that counts, too. Of pages of another origin, nobody can tell.
 */
export function showsError(frame: HTMLIFrameElement, isLauncher = false): boolean {
  if (new URL(frame.src, document.baseURI).origin !== location.origin) return false;
  const { contentDocument, contentWindow } = frame;
  // The browser's own pages belong to no origin.
  if (!contentDocument || !contentWindow) return true;
  const [page] = contentWindow.performance.getEntriesByType('navigation');
  const inner = isLauncher && contentDocument.querySelector('iframe');
  const { responseStatus = 0 } = (page ?? {}) as Partial<PerformanceNavigationTiming>;
  return responseStatus >= 400 || (!!inner && showsError(inner));
}
