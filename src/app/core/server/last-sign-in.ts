import { writeLocalStorage } from './local-storage';

export const LAST_SIGN_IN_KEY = 'lastSignIn';
const RUNS = 'runs since ';
/** Whoever takes longer to sign in, or has closed the page, doesn't slow the other tabs down. */
const LONGEST_SIGN_IN = 600_000;

/** Tells the other tabs that the session may change hands at any moment. */
export function markSignInBegin(): void {
  writeLocalStorage(LAST_SIGN_IN_KEY, `${RUNS}${Date.now()}`);
}

/** To be called when it's known who is signed in. */
export function markSignInEnd(): void {
  writeLocalStorage(LAST_SIGN_IN_KEY, String(Date.now()));
}

/** Differs from what it was as soon as somebody may have signed in. */
export const lastSignIn = (): string | null => localStorage.getItem(LAST_SIGN_IN_KEY);

export function isSignInRunning(): boolean {
  const [, since] = lastSignIn()?.split(RUNS) ?? [];
  return since !== undefined && Date.now() - Number(since) < LONGEST_SIGN_IN;
}
