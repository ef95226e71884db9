import { inject, Service } from '@angular/core';
import { LastPostsService } from '@app/course/frame';
import { REGISTRATION_PATH, SequencerService } from '@app/course/sequencer';
import { type Fields, TrackingCalls } from './tracking-calls.service';

/** By SCORM's codes of errors. */
const NO_ERROR = '0';
const GENERAL_ERROR = '101';

/**
 * The tracking calls of one content that finds its interface on the app's window. Such a call has to answer
 * at once, so it blocks. Browsers refuse that while a page closes, which is when many contents save: their
 * last writes go out afterwards, without an answer to the content.
 */
@Service({ autoProvided: false })
export class TrackingPosts {
  private readonly calls = inject(TrackingCalls);
  private readonly lastPosts = inject(LastPostsService);
  private readonly sequencer = inject(SequencerService);

  private readonly registration = this.sequencer.latestRegistration;
  /** What the content has read and written, for its last questions. */
  private readonly values = new Map<string, string>();
  /** The path of what the content has tried last. */
  latestCall = '';
  /** Of the latest call, where it hasn't reached the server. */
  private error?: string;
  /** What the content has told since the server last answered. */
  private readonly unheard = new Map<string, [path: string, fields: Fields]>();

  /** Another item is registered: whatever this content still says would count for that one. */
  get isOver(): boolean {
    return this.registration !== this.sequencer.latestRegistration;
  }

  begin(path: string, fields: Fields): string {
    const answer = this.write(path, fields);
    this.calls.begin();
    return answer;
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
    this.calls.end();
    return answer;
  }

  /** What the server says about the latest call, if that has reached it. */
  getLastError(path: string): string {
    const error = this.error ?? this.calls.block(path);
    return error ?? (this.isClosing() ? NO_ERROR : GENERAL_ERROR);
  }

  /** A question about errors, which changes nothing. */
  ask(path: string, fields: Fields): string {
    return (this.isOver ? undefined : this.calls.block(path, fields)) ?? '';
  }

  private call(path: string, fields: Fields): string | undefined {
    this.latestCall = path;
    const answer = this.isOver
      ? undefined
      : this.calls.inSession(path.replace(/\/\w+$/, ''), () => this.calls.block(path, fields));
    this.error = answer === undefined ? GENERAL_ERROR : undefined;
    if (answer !== undefined) this.unheard.clear();
    return answer;
  }

  private sendUnheard(): void {
    if (this.unheard.size && this.calls.hasPaused()) {
      this.lastPosts.add(REGISTRATION_PATH, this.calls.bodyOf(this.sequencer.registered));
      // Once is enough, however much there is to send.
      this.calls.goOn();
    }
    for (const [path, fields] of this.unheard.values())
      this.lastPosts.add(path, this.calls.bodyOf(fields));
    this.unheard.clear();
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
