import { PROFILE_PICTURE_KEY, readCurrentUser } from '../server/current-user';
import { writeLocalStorage } from '../server/local-storage';

export interface ProfilePicture {
  /** Its address; empty for a user without one. */
  picture: string;
}

/** The user's picture as this device has seen it last, whichever screen that was. */
export function readProfilePicture(): ProfilePicture | undefined {
  const text = localStorage.getItem(PROFILE_PICTURE_KEY);
  return text ? (JSON.parse(text) as ProfilePicture) : undefined;
}

/** Does nothing once the user has signed out, be it in another tab: the next one would see it. */
export function storeProfilePicture({ picture }: ProfilePicture): void {
  if (readCurrentUser()) writeLocalStorage(PROFILE_PICTURE_KEY, JSON.stringify({ picture }));
}

/** A new picture stands behind the old address, which browsers would not ask for again. */
export const pictureAsOf = (time: number, address: string): string =>
  address && `${address}${address.includes('?') ? '&' : '?'}ts=${time}`;
