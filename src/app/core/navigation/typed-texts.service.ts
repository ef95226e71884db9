import { Service } from '@angular/core';

/** Knows whether something stands on the page that somebody has typed and the server hasn't got yet. */
@Service()
export class TypedTexts {
  private readonly checks = new Set<() => boolean>();

  constructor() {
    // Of a page that closes, the browser asks in its own words.
    window.addEventListener('beforeunload', (event) => {
      if (this.areThereAny()) event.preventDefault();
    });
  }

  /** Answers how to forget about it. */
  add(hasTyped: () => boolean): () => void {
    this.checks.add(hasTyped);
    return () => this.checks.delete(hasTyped);
  }

  areThereAny(): boolean {
    return [...this.checks].some((hasTyped) => hasTyped());
  }

  /** For those who have to leave: the session is over, or another user is there. */
  giveUp(): void {
    this.checks.clear();
  }
}
