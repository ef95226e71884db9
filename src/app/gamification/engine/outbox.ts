/** Sends things one after the other. What fails stays, and goes out before what comes next. */
export class Outbox {
  private readonly unsent: (() => Promise<void>)[] = [];
  private sending = Promise.resolve();

  add(send: () => Promise<void>): void {
    this.unsent.push(send);
    this.sendAll().catch(() => undefined);
  }

  /** Resolves when everything is sent, and rejects when one thing can't be. */
  sendAll(): Promise<void> {
    this.sending = this.sending
      .catch(() => undefined)
      .then(async () => {
        for (let next = this.unsent[0]; next; next = this.unsent[0]) {
          await next();
          this.unsent.shift();
        }
      });
    return this.sending;
  }
}
