import { HttpClient } from '@angular/common/http';
import { inject, Service, signal } from '@angular/core';
import {
  catchError,
  defer,
  firstValueFrom,
  from,
  type MonoTypeOperatorFunction,
  map,
  Observable,
  of,
  race,
  retry,
  Subject,
  switchMap,
  throwError,
  timer,
} from 'rxjs';
import { networkOr, PAUSE, pauseAfter } from '../device/network';
import { EventsService } from '../events/events.service';
import { Log } from '../events/log';
import { CoreWebServices } from './core-web-services';
import { failureOf, isSilence, notTaken } from './failure';

/** Before the first question, in milliseconds. */
const FIRST_PAUSE = 1_000;

/** How long the server may take for a sign of life. */
const PATIENCE = 10_000;

/**
 * Knows whether the server answers. When it doesn't, this alone asks it, by one small question at a
 * time, and everybody else waits here.
 */
@Service()
export class ServerWatch {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private readonly questions = signal(0);
  private readonly signsOfLife = new Subject<void>();
  private running?: Promise<boolean>;

  /** Emits each time when the server is back that was away. */
  readonly back = new Subject<void>();

  /** So many questions in a row have got no answer. */
  readonly silence = this.questions.asReadonly();

  constructor() {
    this.events.on('ServerUnreachableErrorNotification', () => {
      this.log.log('serverUnreachableErrorNotification', this.running !== undefined);
      void this.untilThere();
    });
  }

  /** Somebody else has got an answer. */
  hear(): void {
    if (this.silence()) this.signsOfLife.next();
  }

  /** Emits when the server is there, as far as anybody knows. */
  readonly whenThere: Observable<unknown> = defer(() =>
    this.isAway() ? this.untilThere() : of(true),
  );

  isAway(): boolean {
    return !navigator.onLine || this.silence() > 0;
  }

  /**
   * For whatever is read. It's asked for again once the server is there, or the session is back, and
   * `tell` hears of each failure until then. What fails while the server answers others gets one more
   * try. All else is final.
   */
  keepAsking<T>(tell: (error: unknown) => void = () => undefined): MonoTypeOperatorFunction<T> {
    return (request) =>
      defer(() => {
        let wasLastTry = false;
        return request.pipe(
          retry({
            delay: (error: unknown) => {
              const isOver = failureOf(error) === 'no session';
              if (!isOver && (wasLastTry || !isSilence(error))) return throwError(() => error);
              tell(error);
              if (isOver) return this.sessionIsBack;
              return from(this.untilThere()).pipe(
                switchMap((hasBeenAway) => {
                  wasLastTry = !hasBeenAway;
                  return timer(hasBeenAway ? 0 : PAUSE);
                }),
              );
            },
          }),
        );
      });
  }

  /**
   * For a request of which can be looked up exactly whether it has worked, by an id or by who the user
   * is. When its answer was lost, it goes on with what is found. With nothing found, it hasn't worked.
   */
  orLookUp<T>(look: Observable<T | undefined>): MonoTypeOperatorFunction<T> {
    return catchError((error: unknown) => {
      if (failureOf(error) !== 'lost') throw error;
      return look.pipe(
        this.keepAsking(),
        catchError(() => throwError(() => error)),
        map((found) => {
          if (found === undefined) throw notTaken();
          return found;
        }),
      );
    });
  }

  /** Asks it, and resolves when it answers: with true when it had been away. */
  untilThere(): Promise<boolean> {
    this.running ??= this.ask().finally(() => (this.running = undefined));
    return this.running;
  }

  private async ask(): Promise<boolean> {
    let hasBeenAway = !navigator.onLine;
    // Never at the same time as a thousand others.
    const chance = () => 0.75 + Math.random() / 2;
    const pause = defer(() => networkOr((pauseAfter(this.silence()) || FIRST_PAUSE) * chance()));
    await firstValueFrom(pause);
    while (!(await this.isThere())) {
      hasBeenAway = true;
      // Without a network, nobody knows about the server.
      // eslint-disable-next-line app/late-answer -- there is one question at a time
      this.questions.update((questions) => (navigator.onLine ? questions + 1 : 1));
      await firstValueFrom(race(this.signsOfLife, pause));
    }
    // eslint-disable-next-line app/late-answer -- there is one question at a time
    this.questions.set(0);
    if (hasBeenAway) this.back.next();
    return hasBeenAway;
  }

  private isThere(): Promise<boolean> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/public/core/user/alive');
    const answer = this.http.get(url, { responseType: 'text', timeout: PATIENCE });
    return firstValueFrom(answer).then(
      () => true,
      (error: unknown) => !isSilence(error),
    );
  }

  private readonly sessionIsBack = new Observable<void>((subscriber) => {
    const release = this.events.on('sessionIsBack', () => subscriber.next());
    return () => void release();
  });
}
