/*
 * Turns calls about channels, threads, messages and ratings into requests to the platform. Reads
 * come as a promise, as a stream that may start with a stored answer, or as both, and the two
 * kinds share their paths. Most promises go through `once`, which takes the first answer and logs
 * an error; the two that create something go through `newId`, which reads the id out of the
 * answer. New messages, replies and changes all start from the form of `newMessage` and override
 * what differs.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { listOf, numberOf, withTexts } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import type { ImageUploadProvider } from '@app/ui/rich-text-editor/editor-images';
import { firstValueFrom, map, type Observable, tap, throwError } from 'rxjs';
import type { LatestThreadSummary } from './latest-thread-summary';

/**
 * Forms carry text only, so even flags and ids are written as strings, such as "false" and "-1".
 */
type Form = Record<string, string>;

/**
 * The platform's older interface to the community, which knows channels as forums. Promises ask the
 * server once, and log a failure; the streams of `getThe…` begin with the answer of the last visit.
 * @public
 */
@Service()
export class CommunityForumService implements ImageUploadProvider {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);

  // Channels

  getForums(): Promise<unknown> {
    return this.once(this.platform.get('/community/forums'));
  }

  getForum(forumid: number): Promise<unknown> {
    return this.once(this.platform.get(`/community/forum/${forumid}`));
  }

  getTheForum(forumid: number): Observable<unknown> {
    return this.platform.cached(`/community/forum/${forumid}`);
  }

  addChannel(title: string): Promise<unknown> {
    return this.once(this.platform.post('/community/forum/create', { title }));
  }

  deleteChannel(forumid: number): Promise<unknown> {
    // This goes to `HttpClient` directly, so the full address has to be made here; `platform.get`
    // and `platform.post` are given the bare path.
    return this.once(this.http.delete(this.platform.url(`/community/forum/${forumid}`)));
  }

  getUserAdminStatus(): Promise<unknown> {
    return this.once(this.platform.get('/community/isuseradmin'));
  }

  // Threads

  getLatestThreads(): Promise<LatestThreadSummary[]> {
    // Uses the same conversion as `getTheLatestThreads`, so that both give summaries of one shape.
    return this.once(this.platform.get<Threads>('/community/threads').pipe(map(toSummaries)));
  }

  getTheLatestThreads(): Observable<LatestThreadSummary[]> {
    return this.platform.cached<Threads>('/community/threads').pipe(map(toSummaries));
  }

  getForumThreads(forumid: number): Promise<unknown> {
    return this.once(this.getNewForumThreads(forumid));
  }

  getTheForumThreads(forumid: number): Observable<unknown> {
    return this.platform.cached(`/community/forum/${forumid}/threads`);
  }

  getNewForumThreads(forumid: number): Observable<unknown> {
    return this.platform.get(`/community/forum/${forumid}/threads`);
  }

  getThread(threadid: number, threaded?: boolean): Promise<unknown> {
    // Leaving `threaded` out keeps it out of the address altogether, whereas false is sent as
    // `?threaded=false`.
    const query = threaded === undefined ? '' : `?threaded=${threaded}`;
    return this.once(this.platform.get(`/community/threads/${threadid}${query}`));
  }

  getTheThread(threadid: number): Observable<unknown> {
    return this.platform.cached(`/community/threads/${threadid}`);
  }

  getTheNewThread(threadid: number): Observable<unknown> {
    return this.platform.get(`/community/threads/${threadid}`);
  }

  /** Emits whether the last visit's answer is gone. */
  invalidateTheThread(threadid: number): Observable<boolean> {
    // The path has to stay the same as in `getTheThread`, whose stored answer this is about.
    return this.coreWebServices.invalidateCacheForUrl(
      this.platform.url(`/community/threads/${threadid}`),
    );
  }

  /** Resolves with the new thread's id, or -1 when the server doesn't tell it. */
  createThread(forumid: number, title: string, message: string): Promise<number> {
    return newId(
      this.platform.post(`/community/forum/${forumid}/createthread`, { title, message }),
    );
  }

  deleteThread(threadid: number): Promise<unknown> {
    return this.once(this.platform.post(`/community/thread/${threadid}/delete`));
  }

  // Messages

  /** Resolves with the new message's id, or -1 when the server doesn't tell it. */
  createMessage(text: string, threadid: number): Promise<number> {
    return newId(this.createTheMessage(text, threadid));
  }

  createTheMessage(text: string, threadid: number): Observable<string> {
    // The form, with its `uniqueid`, is made when the method is called, not when somebody
    // subscribes.
    return this.platform.post(`/community/thread/${threadid}/reply`, newMessage(text));
  }

  replyMessage(
    text: string,
    threadid: number,
    messageid: number,
    parenttext: string,
  ): Promise<unknown> {
    return this.once(this.replyToMessage(text, threadid, messageid, parenttext));
  }

  replyToMessage(
    text: string,
    threadid: number,
    messageid: number,
    parenttext: string,
  ): Observable<string> {
    // The message that is answered stands in the path; the form's own `messageid` stays at -1, as
    // for any new message.
    return this.platform.post(`/community/thread/${threadid}/reply/message/${messageid}`, {
      ...newMessage(text),
      parenttext,
    });
  }

  editMessage(text: string, threadid: number, messageid: number): Promise<unknown> {
    return this.once(this.editTheMessage(text, threadid, messageid));
  }

  editTheMessage(text: string, threadid: number, messageid: number): Observable<string> {
    // A change goes to the same path as a new message, and only the form tells them apart. These
    // fields must follow the spread, or the defaults "false" and "-1" would win and the change
    // would be sent as a new message.
    return this.platform.post(`/community/thread/${threadid}/reply`, {
      ...newMessage(text),
      edit: 'true',
      messageid: String(messageid),
      editreason: "'None given'",
    });
  }

  /** With `overwrite`, the message stays without its text. */
  deleteMessage(messageid: number, overwrite = false): Promise<unknown> {
    const query = overwrite ? '?overwrite=true' : '';
    return this.once(this.platform.post(`/community/message/${messageid}/delete${query}`));
  }

  deleteTheMessage(messageid: number): Observable<string> {
    // Always overwrites, unlike `deleteMessage`, which does so only when asked to.
    return this.platform.post(`/community/message/${messageid}/delete?overwrite=true`);
  }

  updateRating(messageid: number, rating: number): Promise<unknown> {
    return this.once(this.platform.post(`/community/message/rate/${messageid}`, { rating }));
  }

  // Pictures in messages

  getWebserviceUploadPath(): string {
    return this.platform.url('/community/upload');
  }

  getTargetWidth(): number {
    return 300;
  }

  getTargetHeight(): number {
    return 300;
  }

  // Failures

  errorHandler({ message }: { message?: string }): Observable<never> {
    // The log gets the message as it came, even if undefined; the stream fails with a plain
    // string, "Server Error" when the message is missing or empty.
    this.log.error(message);
    return throwError(() => message || 'Server Error');
  }

  private once<T>(answer: Observable<T>): Promise<T> {
    // `tap` only looks on, so the promise still rejects with the same error after it is logged. A
    // stream that ends without a value rejects as well, but that error arises behind the `tap` and
    // isn't logged.
    return firstValueFrom(
      answer.pipe(tap({ error: (error) => this.log.error('An error occurred', error) })),
    );
  }
}

type Threads = LatestThreadSummary[] | null;

/**
 * A channel id that can't be read becomes -1, which the widget takes for no channel. `??` matters
 * here: `||` would turn channel 0 into -1 as well.
 */
const toSummaries = (threads: Threads): LatestThreadSummary[] =>
  listOf(threads).map((thread) => ({
    ...withTexts(thread, 'title', 'forumname'),
    forumid: numberOf(thread.forumid) ?? -1,
  }));

/**
 * "71" gives 71. "done" gives NaN and "0" gives 0, both of which `||` turns into -1, so callers
 * need to check for one value only.
 */
const newId = (answer: Observable<string>): Promise<number> =>
  firstValueFrom(answer.pipe(map((id) => Number.parseInt(id) || -1)));

/**
 * The defaults describe a new message: no change, and no id yet. `uniqueid` is the time at which
 * the form was made, in milliseconds.
 */
const newMessage = (text: string): Form => ({
  text,
  edit: 'false',
  messageid: '-1',
  editreason: '',
  tobedeleted: '',
  uniqueid: String(Date.now()),
});
