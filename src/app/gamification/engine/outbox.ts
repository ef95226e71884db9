import { failureOf } from '@app/core/server/failure';

/**
 * Sends things one after the other. What fails stays, and goes out before what comes next. Only what
 * the server will never take is given up, such as an answer in a challenge that has been deleted: it
 * would hold up all others for good.
 */
export class Outbox {
  private readonly unsent: (() => Promise<void>)[] = [];
  private sending = Promise.resolve();
  /** The first of the unsent is on its way. */
  private isSending = false;

  constructor(private readonly onGivenUp: (reason: unknown) => void) {}

  add(send: () => Promise<void>): void {
    this.unsent.push(send);
    this.sendAll().catch(() => undefined);
  }

  /** Resolves when nothing waits any more, and rejects when one thing can't be sent now. */
  sendAll(): Promise<void> {
    this.sending = this.sending
      .catch(() => undefined)
      .then(async () => {
        for (let next = this.unsent[0]; next; next = this.unsent[0]) {
          this.isSending = true;
          await next()
            .catch((error: unknown) => {
              if (failureOf(error) !== 'refused') throw error;
              this.onGivenUp(error);
            })
            .finally(() => (this.isSending = false));
          this.unsent.shift();
        }
      });
    return this.sending;
  }

  /** For a window that closes, where nothing can wait for its turn. */
  sendAllAtOnce(): void {
    for (const send of this.unsent.splice(this.isSending ? 1 : 0)) send().catch(() => undefined);
  }
}
