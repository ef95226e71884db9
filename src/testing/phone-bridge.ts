import type { PhoneEvent } from '@app/core/bridge/phone-bridge';
import type { PhonePlugins } from '@app/core/bridge/phone-plugins';

/**
 * Lets the app run as inside the phone app, with the given plugins and a secure storage in memory.
 * Call it before the service under test is created.
 */
export function usePhoneBridge(plugins: PhonePlugins = {}) {
  const secrets = new Map<string, string>();
  window.phoneBridge = {
    secureStorage: {
      get: async (key) => secrets.get(key) ?? null,
      set: async (key, value) => void secrets.set(key, value),
      remove: async (key) => void secrets.delete(key),
    },
    ...plugins,
  };
  return {
    /** What the secure storage holds. */
    secrets,
    /** Lets an event of the phone happen. */
    fire: (event: PhoneEvent) => document.dispatchEvent(new Event(event)),
  };
}
