import { Service } from '@angular/core';

/** Knows whether something stands on the page that somebody has typed and the server hasn't got yet. */
@Service()
export class TypedTexts {
  private readonly checks = new Set<() => boolean>();
  private readonly checksOfApp = new Set<() => boolean>();

  constructor() {
    // Of a page that closes, the browser asks in its own words.
    window.addEventListener('beforeunload', (event) => {
      if (this.areThereAny() || anyOf(this.checksOfApp)) event.preventDefault();
    });
  }

  /** Answers how to forget about it. */
  add(hasTyped: () => boolean): () => void {
    this.checks.add(hasTyped);
    return () => this.checks.delete(hasTyped);
  }

  /** For what the app keeps from one page to the next: only a page that closes would lose it. */
  addToApp(hasTyped: () => boolean): () => void {
    this.checksOfApp.add(hasTyped);
    return () => this.checksOfApp.delete(hasTyped);
  }

  areThereAny(): boolean {
    return anyOf(this.checks);
  }

  /** For those who have to leave: the session is over, or another user is there. */
  giveUp(): void {
    this.checks.clear();
    this.checksOfApp.clear();
  }
}

const anyOf = (checks: Set<() => boolean>): boolean => [...checks].some((hasTyped) => hasTyped());
