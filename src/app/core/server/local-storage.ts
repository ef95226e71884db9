/** Answers of the server that are kept for the next visit. They may go at any time. */
export const CACHE_PREFIX = 'CACHE';
const PUBLIC_PREFIX = `${CACHE_PREFIX}PUBLIC_`;

/**
 * Writes one entry. When the storage is full, cached answers make room for it, the longest first: a
 * list of thousands is no reason to lose all the others. False when nothing was written.
 */
export function writeLocalStorage(key: string, text: string): boolean {
  for (;;) {
    try {
      localStorage.setItem(key, text);
      return true;
    } catch (error) {
      if (!isQuotaError(error) || !giveUpLongestAnswer()) return false;
    }
  }
}

/** False when there is none left. */
function giveUpLongestAnswer(): boolean {
  const lengthOf = (key: string) => localStorage.getItem(key)!.length;
  const [longest] = Object.keys(localStorage)
    .filter((key) => key.includes(CACHE_PREFIX))
    .sort((one, other) => lengthOf(other) - lengthOf(one));
  if (longest === undefined) return false;
  localStorage.removeItem(longest);
  return true;
}

export function purgeCachedAnswers(isGone = (key: string) => key.includes(CACHE_PREFIX)): void {
  for (const key of Object.keys(localStorage)) {
    if (isGone(key)) localStorage.removeItem(key);
  }
}

/** Leaves what everybody may see: the sign-in needs it at once. */
export function purgePersonalAnswers(): void {
  purgeCachedAnswers((key) => key.startsWith(CACHE_PREFIX) && !key.startsWith(PUBLIC_PREFIX));
}

/** Whoever signs in finds no other user's answers on the device, also when nobody has signed out. */
export function purgeAnswersOfOthers(userId: number): void {
  const own = `${CACHE_PREFIX}${userId}_`;
  purgeCachedAnswers((key) => /^CACHE-?\d+_/.test(key) && !key.startsWith(own));
}

function isQuotaError(error: unknown): boolean {
  const { code, name } = error as { code?: number; name?: string };
  return code === 22 || (code === 1014 && name === 'NS_ERROR_DOM_QUOTA_REACHED');
}
