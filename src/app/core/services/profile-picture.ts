import { PROFILE_PICTURE_KEY } from './current-user';
import { writeLocalStorage } from './local-storage';

export interface ProfilePicture {
  /** Its address; empty for a user without one. */
  picture: string;
}

/** The user's picture as this device has seen it last, whichever screen that was. */
export function readProfilePicture(): ProfilePicture | undefined {
  const text = localStorage.getItem(PROFILE_PICTURE_KEY);
  return text ? (JSON.parse(text) as ProfilePicture) : undefined;
}

export const storeProfilePicture = ({ picture }: ProfilePicture): boolean =>
  writeLocalStorage(PROFILE_PICTURE_KEY, JSON.stringify({ picture }));
