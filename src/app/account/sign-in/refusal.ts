import { HttpErrorResponse } from '@angular/common/http';

/** What the server tells the visitor about a refused request, if it does. */
export function refusalOf(error: unknown): string | undefined {
  const body: unknown = error instanceof HttpErrorResponse ? error.error : undefined;
  try {
    // A request that doesn't expect JSON gets it unread.
    const refusal: unknown = typeof body === 'string' ? JSON.parse(body) : body;
    return (refusal as { localizedMessage?: string } | null | undefined)?.localizedMessage;
  } catch {
    return undefined;
  }
}
