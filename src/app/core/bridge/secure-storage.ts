import { inject, Service } from '@angular/core';
import { phoneAnswer } from './phone-answer';
import { PhoneBridge } from './phone-bridge';

export type SecureKey = 'loginUserName' | 'loginToken' | 'loginScreenPassword' | 'ssopassword';

/**
 * The device's protected storage, for remembered sign-ins. A browser has none: there nothing is
 * kept, and reading gives nothing. Failures of the device count as an empty storage. Nobody waits
 * for long until something is stored or removed.
 */
@Service()
export class SecureStorage {
  private readonly bridge = inject(PhoneBridge);

  /** Takes as long as the phone does, which may ask its user first. */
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
      await phoneAnswer(storage.set(key, value));
      return true;
    } catch {
      return false;
    }
  }

  /** Stores the value in place of an earlier one; where there is none, nothing is kept. */
  async replace(key: SecureKey, value: string): Promise<void> {
    const isKept = this.get(key).then((known) => known !== null && this.set(key, value));
    await phoneAnswer(isKept).catch(() => undefined);
  }

  async remove(...keys: SecureKey[]): Promise<void> {
    const storage = this.bridge.plugins.secureStorage;
    if (storage) await Promise.allSettled(keys.map((key) => phoneAnswer(storage.remove(key))));
  }
}
