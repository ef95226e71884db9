import { inject, Service } from '@angular/core';
import { PhoneBridge } from './phone-bridge';

export type SecureKey = 'loginUserName' | 'loginToken' | 'loginScreenPassword' | 'ssopassword';

/**
 * The device's protected storage, for remembered sign-ins. A browser has none: there nothing is
 * kept, and reading gives nothing. Failures of the device count as an empty storage.
 */
@Service()
export class SecureStorage {
  private readonly bridge = inject(PhoneBridge);

  async get(key: SecureKey): Promise<string | null> {
    try {
      return (await this.bridge.plugins.secureStorage?.get(key)) ?? null;
    } catch {
      return null;
    }
  }

  /** True when the value was stored. */
  async set(key: SecureKey, value: string): Promise<boolean> {
    const storage = this.bridge.plugins.secureStorage;
    if (!storage) return false;
    try {
      await storage.set(key, value);
      return true;
    } catch {
      return false;
    }
  }

  async remove(...keys: SecureKey[]): Promise<void> {
    const storage = this.bridge.plugins.secureStorage;
    await Promise.allSettled(keys.map((key) => storage?.remove(key)));
  }
}
