import { Service } from '@angular/core';

/** Knows whether something stands on the page that somebody has typed and the server hasn't got yet. */
@Service()
export class TypedTexts {
  /** Each with whether the app keeps its text from one page to the next. */
  private readonly checks = new Map<() => boolean, boolean>();

  constructor() {
    // Of a page that closes, the browser asks in its own words.
    window.addEventListener('beforeunload', (event) => {
      if ([...this.checks.keys()].some((hasTyped) => hasTyped())) event.preventDefault();
    });
  }

  /**
   * Answers how to forget about it. What the app keeps anyway isn't asked about before the whole page
   * closes, or the user signs out.
   */
  add(hasTyped: () => boolean, isKept = false): () => void {
    this.checks.set(hasTyped, isKept);
    return () => this.checks.delete(hasTyped);
  }

  areThereAny(orKept = false): boolean {
    return [...this.checks].some(([hasTyped, isKept]) => (orKept || !isKept) && hasTyped());
  }

  /** For those who have to leave: the session is over, or another user is there. */
  giveUp(): void {
    this.checks.clear();
  }
}
