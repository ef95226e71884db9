/** Some contents save on "beforeunload", which frames don't hear when they are taken out of the page. */
export function announceClosing(content: Window): void {
  try {
    content.dispatchEvent(new Event('beforeunload', { cancelable: true }));
    for (const inner of Array.from<Window>(content)) announceClosing(inner);
  } catch {
    // It belongs to another origin, as the launcher does in the phone app.
  }
}
