/**
 * Stands before every unit test: fills in what jsdom lacks of a browser, and gives each test what a
 * page finds at its start: a configuration, nobody signed in, no phone.
 */
import type {} from '@app/core/bridge/phone-bridge';
import { setPlatformOrigin } from '@app/core/server/platform-address';
import { useConfiguration } from './configuration';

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
  /** No media query fits. The old names of its listener methods are still called. */
  matchMedia: (media: string) =>
    Object.assign(new EventTarget(), {
      media,
      matches: false,
      addListener: () => undefined,
      removeListener: () => undefined,
    }),
  scrollTo: () => undefined,
  colors: { $sitebackground: '#FFF' },
});
Object.assign(Element.prototype, { scrollIntoView: () => undefined, scrollTo: () => undefined });
Object.assign(Range.prototype, { getBoundingClientRect: () => new DOMRect() });

// The first dialog of a test file takes seconds on a busy machine, and so may any answer.
vi.setConfig({ testTimeout: 60_000 });
const { waitFor } = vi;
vi.waitFor = (callback, options = 30_000) => waitFor(callback, options);

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  delete window.phoneBridge;
  setPlatformOrigin('');
  useConfiguration();
});

afterEach(() => void vi.useRealTimers());

// Code that is still on its way when a file of tests ends would be missing in those after it.
afterAll(() => vi.dynamicImportSettled());
