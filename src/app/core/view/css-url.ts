import { platformAddress } from '../server/platform-address';

/** An address as a CSS value. Whatever it holds, it can't end the value or add to it. */
export function cssUrl(address: string): string {
  return `url("${platformAddress(address).replace(/["\\\s]/g, encodeURIComponent)}")`;
}
