import { removeCurrentUser } from './current-user';
import { purgePersonalAnswers, writeLocalStorage } from './local-storage';

const SIGN_OUT_KEY = 'lastSignOut';

/** After a sign-out, the next user of the device finds nothing of this one. */
export function forgetSignedOutUser(): void {
  removeCurrentUser();
  purgePersonalAnswers();
}

/**
 * Tells the other tabs, and the pages that the browser's back button brings back, that the user has
 * signed out. A missing record doesn't: it's gone as well when a session has run out, and the same
 * user may go on after another sign-in.
 */
export function markSignOut(): void {
  writeLocalStorage(SIGN_OUT_KEY, String(Date.now()));
}

/** Differs from what it was as soon as somebody has signed out. */
export const lastSignOut = (): string | null => localStorage.getItem(SIGN_OUT_KEY);
