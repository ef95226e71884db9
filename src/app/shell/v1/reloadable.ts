import { resource, type ResourceRef } from '@angular/core';

/**
 * What the server answers to the request. The last answer stays until another one has come, also when
 * a later request fails.
 */
export function reloadable<T>(request: () => Promise<T>): ResourceRef<T | undefined> {
  const answer: ResourceRef<T | undefined> = resource({
    loader: () => request().catch(() => answer.value()),
  });
  return answer;
}

/** Asks again, also while an answer is on its way: that one may be out of date. */
export function reload<T>(answer: ResourceRef<T>): void {
  answer.set(answer.value());
  answer.reload();
}
