import { platformAddress } from '../server/platform-address';
import { actsWhenOpened } from '../server/platform-paths';

/** An address as a CSS value. Whatever it holds, it can't end the value or add to it, nor act as the user. */
export function cssUrl(address: string): string {
  if (actsWhenOpened(address)) return 'none';
  return `url("${platformAddress(address).replace(/["\\\s]|%(?![\da-f]{2})/gi, encodeURIComponent)}")`;
}
