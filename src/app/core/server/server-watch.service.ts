import { HttpClient } from '@angular/common/http';
import { inject, Service, signal } from '@angular/core';
import {
  catchError,
  defer,
  firstValueFrom,
  forkJoin,
  fromEventPattern,
  type MonoTypeOperatorFunction,
  map,
  NEVER,
  type Observable,
  of,
  race,
  retry,
  Subject,
  switchMap,
  throwError,
  timer,
} from 'rxjs';
import { networkOr, pauseAfter } from '../device/network';
import { EventsService } from '../events/events.service';
import { Log } from '../events/log';
import { CoreWebServices } from './core-web-services';
import { failureOf, notTaken } from './failure';

/** Before the first question, and before a request is made again, in milliseconds. */
const FIRST_PAUSE = 1_000;

/** How long a server may take for a sign of life that is slow with everything. */
const PATIENCE = 20_000;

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
  private readonly answers = new Subject<void>();
  private running?: Promise<void>;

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

  /** Somebody has got an answer, which ends the waiting. */
  hear(): void {
    this.answers.next();
  }

  /** Emits when the server is there, as far as anybody knows. */
  readonly whenThere: Observable<unknown> = defer(() =>
    this.isAway() ? this.untilThere() : of(true),
  );

  isAway(): boolean {
    return !navigator.onLine || this.silence() > 0;
  }

  /**
   * For whatever is read. After a failure, of which `tell` hears, it's asked for again once the server is
   * there. A refusal is final, and so is the last failure: then the user may try again. What the end of a
   * session has stopped waits for the user's return.
   */
  keepAsking<T>(
    tell: (error: unknown) => void = () => undefined,
    tries = 3,
  ): MonoTypeOperatorFunction<T> {
    return retry({
      delay: (error: unknown, failures) => {
        const failure = failureOf(error);
        const isLast = failures >= tries;
        if (failure === 'refused' || (isLast && failure !== 'no session')) throw error;
        tell(error);
        // Twice as long each time, up to a minute.
        const pause = timer(FIRST_PAUSE * 2 ** Math.min(failures - 1, 6));
        return race(this.sessionIsBack, isLast ? NEVER : forkJoin([this.untilThere(), pause]));
      },
    });
  }

  /** For what the app can't do without, and nobody can try again by hand. */
  insist<T>(): MonoTypeOperatorFunction<T> {
    return this.keepAsking(undefined, Infinity);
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

  /** Resolves when the server has answered anybody. Until then, it's asked. */
  untilThere(): Promise<void> {
    this.running ??= firstValueFrom(race(this.answers, this.question)).then(() => {
      this.running = undefined;
      const hasBeenAway = this.silence() > 0;
      this.questions.set(0);
      if (hasBeenAway) this.back.next();
    });
    return this.running;
  }

  private readonly question = defer(() => {
    // Never at the same time as a thousand others.
    const chance = 0.75 + Math.random() / 2;
    return networkOr((pauseAfter(this.silence()) || FIRST_PAUSE) * chance);
  }).pipe(
    switchMap(() => {
      const url = this.coreWebServices.urlWithWebservicePrefix('/public/core/user/alive');
      return this.http.get(url, { responseType: 'text', timeout: PATIENCE });
    }),
    catchError((error: unknown) => {
      if (failureOf(error) === 'refused') return of(error);
      // Without a network, nobody knows about the server.
      this.questions.update((questions) => (navigator.onLine ? questions + 1 : 1));
      throw error;
    }),
    retry(),
  );

  private readonly sessionIsBack = fromEventPattern(
    (handler) => this.events.on('sessionIsBack', handler),
    (_, release: () => void) => release(),
  );
}
