/** Answers of the server that are kept for the next visit. They may go at any time. */
export const CACHE_PREFIX = 'CACHE';
const PUBLIC_PREFIX = `${CACHE_PREFIX}PUBLIC_`;

/**
 * Writes one entry. When the storage is full, cached answers make room for it, the longest first: a
 * list of thousands is no reason to lose all the others. False when nothing was written.
 */
export function writeLocalStorage(key: string, text: string): boolean {
  let answers: string[] | undefined;
  for (;;) {
    try {
      localStorage.setItem(key, text);
      return true;
    } catch (error) {
      if (!isQuotaError(error)) return false;
      answers ??= answersToGiveUpFor(key, text);
      const longest = answers.pop();
      if (longest === undefined) return false;
      localStorage.removeItem(longest);
    }
  }
}

/**
 * The longest is the last. An answer that is longer than all of them together may never fit, and
 * isn't worth them.
 */
function answersToGiveUpFor(key: string, text: string): string[] {
  const lengths = Object.keys(localStorage)
    .filter(isAnswer)
    .map((answer) => [answer, localStorage.getItem(answer)!.length] as const)
    .sort(([, one], [, other]) => one - other);
  const sum = lengths.reduce((all, [, length]) => all + length, 0);
  return isAnswer(key) && text.length > sum ? [] : lengths.map(([answer]) => answer);
}

export function purgeCachedAnswers(isGone = isAnswer): void {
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

function isAnswer(key: string): boolean {
  return key.includes(CACHE_PREFIX);
}

function isQuotaError(error: unknown): boolean {
  const { code, name } = error as { code?: number; name?: string };
  return code === 22 || (code === 1014 && name === 'NS_ERROR_DOM_QUOTA_REACHED');
}
