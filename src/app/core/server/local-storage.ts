/** Answers of the server that are kept for the next visit. They may go at any time. */
export const CACHE_PREFIX = 'CACHE';

/**
 * Writes one entry. When the storage is full, the cached answers make room and the write is tried
 * once more. False when nothing was written.
 */
export function writeLocalStorage(key: string, text: string): boolean {
  for (const isLastAttempt of [false, true]) {
    try {
      localStorage.setItem(key, text);
      return true;
    } catch (error) {
      if (!isQuotaError(error)) return false;
      if (!isLastAttempt) purgeCachedAnswers();
    }
  }
  return false;
}

export function purgeCachedAnswers(): void {
  for (const key of Object.keys(localStorage)) {
    if (key.includes(CACHE_PREFIX)) localStorage.removeItem(key);
  }
}

function isQuotaError(error: unknown): boolean {
  const { code, name } = error as { code?: number; name?: string };
  return code === 22 || (code === 1014 && name === 'NS_ERROR_DOM_QUOTA_REACHED');
}
