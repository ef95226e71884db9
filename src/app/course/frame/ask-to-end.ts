export const END_REQUEST = { message: 'TriggerCourseExitEvent' };

/**
 * Asks contents to end. False when nothing in them has read the question: it would be no use to wait for
 * them. Posted, it would be a copy, of which nobody tells whether it has been read.
 */
export function askToEnd(content: Window): boolean {
  let isRead = false;
  const data = {
    get message() {
      isRead = true;
      return END_REQUEST.message;
    },
  };
  try {
    const { MessageEvent } = content as Window & typeof globalThis;
    const { origin } = location;
    content.dispatchEvent(new MessageEvent('message', { data, origin, source: window }));
    return isRead;
  } catch {
    // It belongs to another origin.
    content.postMessage(END_REQUEST, '*');
    return true;
  }
}
