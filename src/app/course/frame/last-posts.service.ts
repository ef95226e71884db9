import { HttpErrorResponse } from '@angular/common/http';
import { DestroyRef, inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { failureOf, Refusal } from '@app/core/server/failure';
import { SessionUser } from '@app/core/session/session-user.service';
import { CourseTroubleService, SequencerService } from '@app/course/sequencer';

/** How long the browser may ask whether the learner really wants to close the window. */
const TIME_TO_STAY = 2_000;
/** How long the server may take for one of them. */
const TIME_TO_ANSWER = 15_000;
/** How soon one that got no answer is tried again, and for how long. The learner may go on without. */
const PAUSE = 3_000;
const PATIENCE = 120_000;

/**
 * In milliseconds, between two requests of a closing window whose order counts: browsers send them by
 * several connections. With 10, one in four last writes came after the end of its session, and was lost.
 */
const HEAD_START = 50;
/** For all of them: browsers give a closing window half a second for everything. */
const ALL_HEAD_STARTS = 300;
/** Browsers let this much go on without its window. What is more gets through only if it's quick. */
const KEPT_ALIVE = 60_000;

interface Post {
  path: string;
  body: URLSearchParams;
  /** What the server filed posts under when it was written. */
  registration: unknown;
  time: number;
}

/**
 * Ends contents in a frame in the one right order: the content saves and goes, what it has told reaches the
 * server, and only then does its session end, and the course go on. While the window is open, each post
 * waits for the answer to the one before. When it closes, nothing can wait for an answer any more.
 */
@Service()
export class LastPostsService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private readonly sequencer = inject(SequencerService);
  private readonly trouble = inject(CourseTroubleService);
  private readonly user = inject(SessionUser);

  private readonly contents = new Set<() => void>();
  private readonly posts: Post[] = [];
  private sending?: Promise<void>;
  /** Settles when the learner stays: content that ends with its window isn't followed by another one. */
  private staying?: Promise<void>;
  /** How often the browser has shown the window again, in which all contents then begin anew. */
  private returns = 0;
  /** Nobody may block any more: Firefox would allow it, but couldn't bring the window back to life. */
  windowIsClosing = false;

  constructor() {
    const life = new AbortController();
    inject(DestroyRef).onDestroy(() => life.abort());
    const { signal } = life;
    window.addEventListener(
      'beforeunload',
      () => {
        const staying = wait(TIME_TO_STAY).then(() => {
          if (this.staying === staying) this.staying = undefined;
        });
        this.staying = staying;
      },
      { signal },
    );
    window.addEventListener(
      'pagehide',
      () => {
        this.windowIsClosing = true;
        for (const close of this.contents) close();
        this.sendAllAtOnce();
        this.staying = new Promise(() => {});
      },
      { signal },
    );
    // The browser may keep the window and show it again, as it was.
    window.addEventListener(
      'pageshow',
      ({ persisted }) => {
        if (persisted) this.returns++;
        this.windowIsClosing = false;
        this.staying = undefined;
      },
      { signal },
    );
  }

  /** The browser has just told all contents that they are being closed. Some close without it. */
  get contentsKnow(): boolean {
    return this.staying !== undefined;
  }

  /** Closes content before the window does. Call it where `inject` works. */
  closeWithWindow(close: () => void): void {
    this.contents.add(close);
    inject(DestroyRef).onDestroy(() => this.contents.delete(close));
  }

  add(path: string, body: URLSearchParams): void {
    const registration = this.sequencer.latestRegistration;
    this.posts.push({ path, body, registration, time: Date.now() });
    this.sending ??= this.sendInTurn();
  }

  /** Calls back when all is sent, unless the course has gone on without, or the window closes. */
  async onceSent(proceed: () => void): Promise<void> {
    const { returns } = this;
    const { latestRegistration } = this.sequencer;
    // Not before the content has gone on: it may be ending because the learner is leaving right now.
    await wait(0);
    await this.sending;
    await this.staying;
    if (returns !== this.returns) return;
    if (latestRegistration === this.sequencer.latestRegistration) proceed();
  }

  private async sendInTurn(): Promise<void> {
    // Content tells all in one go, and then the window may have closed.
    await Promise.resolve();
    for (let post; (post = this.posts[0]);) {
      try {
        // It would count for whoever has signed in elsewhere.
        if (!this.user.isKnown()) await this.user.confirm();
        // The window may have closed meanwhile, and sent all.
        if (post !== this.posts[0]) continue;
        // It would count for the next item.
        if (post.registration !== this.sequencer.latestRegistration) throw new Refusal('Too late');
        this.posts.shift();
        const { ok, status } = await this.send(post);
        if (status === 401) this.events.broadcast('requestNeedsSession');
        if (!ok) throw new HttpErrorResponse({ status });
      } catch (error) {
        if (this.posts[0] === post) this.posts.shift();
        if (failureOf(error) !== 'refused' && Date.now() - post.time < PATIENCE) {
          // The window may close meanwhile.
          this.posts.unshift(post);
          await wait(PAUSE);
          continue;
        }
        this.log.error('Content was closed, and something that it told is lost', error);
        this.trouble.warnOfLoss();
      }
    }
    // eslint-disable-next-line app/late-answer -- all is sent
    this.sending = undefined;
  }

  private sendAllAtOnce(): void {
    const posts = this.posts.splice(0);
    // Another user has taken the session over, and these would be theirs.
    if (this.user.hasChanged()) return;
    for (const post of posts) {
      // Also before the first one: a launcher has just sent what its content told.
      const end = performance.now() + Math.min(HEAD_START, ALL_HEAD_STARTS / posts.length);
      while (performance.now() < end);
      const url = this.coreWebServices.urlWithWebservicePrefix(post.path);
      if (navigator.sendBeacon(url, post.body)) continue;
      // All that go on without the window share one limit.
      void this.send(post, false).catch(() => undefined);
    }
  }

  private send(
    { path, body }: Post,
    keepalive = body.toString().length < KEPT_ALIVE,
  ): Promise<Response> {
    return fetch(this.coreWebServices.urlWithWebservicePrefix(path), {
      method: 'POST',
      body,
      credentials: 'include',
      keepalive,
      signal: AbortSignal.timeout(TIME_TO_ANSWER),
    });
  }
}

const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));
