/**
 * Stands before every unit test: fills in what jsdom lacks of a browser, and clears what a test may
 * have left in the browser's storage.
 */

/** Sees nothing. A test that needs a sighting puts an observer of its own in place. */
class IdleObserver {
  observe(): void {}
  unobserve(): void {}
  disconnect(): void {}
  takeRecords(): [] {
    return [];
  }
}

Object.assign(window, {
  IntersectionObserver: IdleObserver,
  ResizeObserver: IdleObserver,
  /** No media query fits. */
  matchMedia: (media: string) => Object.assign(new EventTarget(), { media, matches: false }),
  scrollTo: () => undefined,
});
Object.assign(Element.prototype, { scrollIntoView: () => undefined, scrollTo: () => undefined });

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});

export {};
