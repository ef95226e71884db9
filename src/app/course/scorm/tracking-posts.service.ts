import { DestroyRef, inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { isWebPage } from '@app/core/server/web-page';
import { LazySnackBar } from '@app/core/view/lazy-snack-bar';
import { giveHeadStart } from '@app/course/frame';
import { SequencerService } from '@app/course/sequencer';

/**
 * The tracking calls of contents that find their interface on the app's window. Such a call has to
 * answer at once, so it blocks. Browsers refuse that while a page closes, which is when many contents
 * save: their last writes go out one after the other, without an answer to the content.
 */
@Service({ autoProvided: false })
export class TrackingPosts {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private readonly notices = inject(LazySnackBar);
  private readonly sequencer = inject(SequencerService);

  private readonly lateWrites: (() => Promise<Response>)[] = [];
  private sending?: Promise<void>;
  private windowCloses = false;

  constructor() {
    const sendAll = () => {
      this.windowCloses = true;
      for (const write of this.lateWrites.splice(0)) void write();
    };
    const stayOpen = () => (this.windowCloses = false);
    window.addEventListener('pagehide', sendAll);
    window.addEventListener('pageshow', stayOpen);
    inject(DestroyRef).onDestroy(() => {
      window.removeEventListener('pagehide', sendAll);
      window.removeEventListener('pageshow', stayOpen);
    });
  }

  /** The server's answer; empty when there is none. */
  read(path: string, fields: Record<string, string>): string {
    return this.block(path, this.bodyOf(fields)) ?? '';
  }

  /** The server's answer, or "false" when the server hasn't got it. */
  write(path: string, fields: Record<string, string>): string {
    const body = this.bodyOf(fields);
    const answer = this.block(path, body);
    if (answer !== undefined || canBlock()) return answer ?? 'false';
    this.writeLate(path, body);
    return 'true';
  }

  /** Resolves when nothing is on its way any more. */
  async areSaved(): Promise<void> {
    await this.sending;
  }

  private bodyOf(fields: Record<string, string>): URLSearchParams {
    const componentaccessid = String(this.sequencer.currentComponentAccessId);
    return new URLSearchParams({ ...fields, componentaccessid });
  }

  private block(path: string, body: URLSearchParams): string | undefined {
    const request = new XMLHttpRequest();
    try {
      request.open('POST', this.coreWebServices.urlWithWebservicePrefix(path), false);
      request.withCredentials = true;
      request.send(body);
    } catch (error) {
      this.log.warn('A tracking call got no answer', path, error);
      return undefined;
    }
    const { status, responseText } = request;
    if (status === 401) this.events.broadcast('requestNeedsSession');
    if (status >= 200 && status < 300 && !isWebPage(responseText)) return responseText;
    this.log.warn('A tracking call was refused', path, status);
    return undefined;
  }

  private writeLate(path: string, body: URLSearchParams): void {
    const url = this.coreWebServices.urlWithWebservicePrefix(path);
    const write = () =>
      fetch(url, { method: 'POST', body, keepalive: true, credentials: 'include' });
    if (this.windowCloses) {
      void write();
      giveHeadStart();
    } else {
      this.lateWrites.push(write);
      this.sending ??= this.sendInTurn();
    }
  }

  private async sendInTurn(): Promise<void> {
    for (let write; (write = this.lateWrites.shift());) {
      try {
        const { ok, status } = await write();
        if (!ok) throw new Error(`The server answered with ${status}`);
      } catch (error) {
        this.log.error('Content was closed, and something that it told is lost', error);
        void this.notices.open('What you did last in the course may not have been saved.', 'X');
      }
    }
    this.sending = undefined;
  }
}

/** Whether the browser allows blocking requests now. This one needs no network. */
function canBlock(): boolean {
  const request = new XMLHttpRequest();
  try {
    request.open('GET', 'data:,', false);
    request.send();
    return true;
  } catch {
    return false;
  }
}
