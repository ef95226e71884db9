import type { PhoneEvent } from '@app/core/bridge/phone-bridge';
import type { PhonePlugins } from '@app/core/bridge/phone-plugins';

/**
 * Lets the app run as inside the phone app, with the given plugins. A secure storage in memory, a
 * document viewer, keep-awake and the web view's addresses are always there. Call it before the
 * service under test is created.
 */
export function usePhoneBridge(plugins: PhonePlugins = {}) {
  const secrets = new Map<string, string>();
  const phone = {
    /** What the secure storage holds. */
    secrets,
    /** Lets an event of the phone happen. */
    fire: (event: PhoneEvent) => document.dispatchEvent(new Event(event)),
    /** Whether the display stays on. */
    isKeptAwake: false,
    /** What the document viewer shows, until a test closes it as the user would. */
    shownDocument: undefined as { address: string; mimeType: string; close(): void } | undefined,
  };
  window.phoneBridge = {
    documentViewer: {
      show: (address, mimeType) =>
        new Promise((resolve) => {
          const close = () => {
            phone.shownDocument = undefined;
            resolve();
          };
          phone.shownDocument = { address, mimeType, close };
        }),
    },
    keepAwake: { on: () => (phone.isKeptAwake = true), off: () => (phone.isKeptAwake = false) },
    secureStorage: {
      get: async (key) => secrets.get(key) ?? null,
      set: async (key, value) => void secrets.set(key, value),
      remove: async (key) => void secrets.delete(key),
    },
    webView: { addressOf: (file) => file.replace('file://', 'https://localhost/device') },
    ...plugins,
  };
  return phone;
}
