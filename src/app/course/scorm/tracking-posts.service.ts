import { inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { isWebPage } from '@app/core/server/web-page';
import { SessionUser } from '@app/core/session/session-user.service';
import { LastPostsService } from '@app/course/frame';
import { REGISTRATION_PATH, SequencerService, SHORT_PAUSE } from '@app/course/sequencer';

type Fields = Record<string, string>;

/** By SCORM's codes of errors. */
const NO_ERROR = '0';
const GENERAL_ERROR = '101';
/** Of reading, writing and committing without a session; the last one is that of SCORM 1.2. */
const NO_SESSION = ['122', '123', '132', '133', '142', '143', '301'];

/**
 * The tracking calls of one content that finds its interface on the app's window. Such a call has to answer
 * at once, so it blocks. Browsers refuse that while a page closes, which is when many contents save: their
 * last writes go out afterwards, without an answer to the content.
 */
@Service({ autoProvided: false })
export class TrackingPosts {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly events = inject(EventsService);
  private readonly lastPosts = inject(LastPostsService);
  private readonly log = inject(Log);
  private readonly sequencer = inject(SequencerService);
  private readonly user = inject(SessionUser);

  private readonly registration = this.sequencer.latestRegistration;
  /** What the content has read and written, for its last questions. */
  private readonly values = new Map<string, string>();
  /** The path of what the content has tried last. */
  latestCall = '';
  /** Of the latest call, where it hasn't reached the server. */
  private error?: string;
  /** When the server has answered last. Until it has, nothing has paused. */
  private latestAnswer = Infinity;
  /** What the content has told since the server last answered. */
  private readonly unheard = new Map<string, [path: string, fields: Fields]>();

  /** Another item is registered: whatever this content still says would count for that one. */
  get isOver(): boolean {
    return this.registration !== this.sequencer.latestRegistration;
  }

  /** The server's answer; empty when there is none. */
  read(path: string, element: string): string {
    const answer = this.call(path, { element });
    if (answer !== undefined) {
      this.values.set(element, answer);
      return answer;
    }
    const known = this.isClosing() ? this.values.get(element) : undefined;
    if (known !== undefined) this.error = NO_ERROR;
    return known ?? '';
  }

  /** The server's answer, or "false" when the server hasn't got it. */
  write(path: string, fields: Fields): string {
    let answer = this.call(path, fields);
    const { element = '', value = '' } = fields;
    if (answer === undefined && !this.isOver) {
      const key = path + element;
      // The latest one counts, and in its place.
      this.unheard.delete(key);
      this.unheard.set(key, [path, fields]);
      if (this.isClosing()) {
        this.sendUnheard();
        this.error = NO_ERROR;
        answer = 'true';
      }
    }
    if (answer === 'true') this.values.set(element, value);
    return answer ?? 'false';
  }

  /**
   * The same for the end. The course goes on after it, so what the server hasn't got until then is sent
   * once more, and the learner hears when that fails, too.
   */
  end(path: string, fields: Fields): string {
    const answer = this.write(path, fields);
    this.sendUnheard();
    return answer;
  }

  /** What the server says about the latest call, if that has reached it. */
  getLastError(path: string): string {
    const error = this.error ?? this.block(path);
    return error ?? (this.isClosing() ? NO_ERROR : GENERAL_ERROR);
  }

  /** A question about errors, which changes nothing. */
  ask(path: string, fields: Fields): string {
    return (this.isOver ? undefined : this.block(path, fields)) ?? '';
  }

  private call(path: string, fields: Fields): string | undefined {
    this.latestCall = path;
    const answer = this.isOver ? undefined : this.callInSession(path, fields);
    this.error = answer === undefined ? GENERAL_ERROR : undefined;
    if (answer !== undefined) {
      this.unheard.clear();
      this.latestAnswer = Date.now();
    }
    return answer;
  }

  /** The learner may have closed the course at another device meanwhile, and its session with it. */
  private callInSession(path: string, fields: Fields): string | undefined {
    const hasPaused = this.hasPaused();
    if (hasPaused && this.block(REGISTRATION_PATH, this.sequencer.registered) === undefined) {
      return undefined;
    }
    const answer = this.block(path, fields);
    if (!hasPaused || (answer !== '' && answer !== 'false')) return answer;
    const operation = (name: string) => path.replace(/\w+$/, name);
    if (!NO_SESSION.includes(this.block(operation('getlasterror')) ?? '')) return answer;
    this.block(operation('initialize'), { param: '', forceresetapi: 'false' });
    return this.block(path, fields);
  }

  /** The server may take what comes next for another item's. */
  private hasPaused(): boolean {
    return Date.now() - this.latestAnswer > SHORT_PAUSE;
  }

  private sendUnheard(): void {
    if (this.unheard.size && this.hasPaused()) {
      this.lastPosts.add(REGISTRATION_PATH, this.bodyOf(this.sequencer.registered));
    }
    for (const [path, fields] of this.unheard.values())
      this.lastPosts.add(path, this.bodyOf(fields));
    this.unheard.clear();
  }

  private bodyOf(fields?: Fields): URLSearchParams {
    const componentaccessid = String(this.sequencer.currentComponentAccessId);
    return new URLSearchParams({ ...fields, componentaccessid });
  }

  private block(path: string, fields?: Fields): string | undefined {
    if (this.lastPosts.windowIsClosing) return undefined;
    // Another user may have signed in in a second tab, whose results these would be.
    if (!this.user.confirmNow()) return undefined;
    const request = new XMLHttpRequest();
    try {
      request.open('POST', this.coreWebServices.urlWithWebservicePrefix(path), false);
      request.withCredentials = true;
      request.send(this.bodyOf(fields));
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

  private isClosing(): boolean {
    return !this.isOver && (this.lastPosts.windowIsClosing || !canBlock());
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
