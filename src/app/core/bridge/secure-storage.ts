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

  /** Stores the value in place of an earlier one; where there is none, nothing is kept. */
  async replace(key: SecureKey, value: string): Promise<void> {
    if (await this.get(key)) await this.set(key, value);
  }

  async remove(...keys: SecureKey[]): Promise<void> {
    const storage = this.bridge.plugins.secureStorage;
    await Promise.allSettled(keys.map((key) => storage?.remove(key)));
  }
}
