import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { unlessRefused } from '@app/core/server/failure';
import { CourseTroubleService } from '@app/course/sequencer';
import { centisecsToISODuration } from './duration';
import { SCORMAPIWrapperService } from './scorm-api-wrapper.service';

type Step = () => Promise<unknown>;

/**
 * The session of the page that the learner is at: what the app's own contents open when they begin and
 * end when they are left. A failure stops an exit where it is, and it can be tried again; what is refused
 * for good is left out.
 * @public
 */
@Service()
export class SCORMService {
  private readonly api = inject(SCORMAPIWrapperService);
  private readonly log = inject(Log);
  private readonly trouble = inject(CourseTroubleService);

  private startDate = Date.now();
  private hasExited = false;
  /** The server has been asked to close the session, and may have done it without our hearing of it. */
  private isTerminating = false;
  /** Stands for the latest page or exit. The steps of an earlier one would disturb it. */
  private turn = {};
  private latestExit?: Promise<void>;

  /** With a status, the page has it from the start. Otherwise a new page is marked as begun. */
  async loadPage(completionStatus?: 'completed'): Promise<void> {
    const turn = (this.turn = {});
    this.latestExit = undefined;
    await this.api.doInitialize();
    // Also when a later step fails, there's a session to end.
    if (turn === this.turn) this.hasExited = this.isTerminating = false;
    if (completionStatus) {
      // At the end it's written once more.
      await unlessRefused(this.api.doSetValue('cmi.completion_status', completionStatus));
    } else await this.markAsBegun();
    if (turn === this.turn) this.startTimer();
  }

  /** Ends the page in favour of another item. */
  navigateToPageWithIdentifierRef(ref: string): Promise<void> {
    return this.exit(() => this.api.doSetValue('adl.nav.request', `{target=${ref}}choice`));
  }

  /** The learner will go on here. */
  doBack(): Promise<void> {
    return this.exit(
      () => this.api.doSetValue('cmi.exit', 'suspend'),
      () => this.computeTime(),
      () => this.api.doCommit(),
    );
  }

  doContinue(completionStatus: string): Promise<void> {
    return this.exit(
      () => this.api.doSetValue('cmi.exit', ''),
      async () => {
        const mode = await this.api.doGetValue('cmi.lesson_mode');
        if (mode === 'review' || mode === 'browse') return;
        await this.api.doSetValue('cmi.completion_status', completionStatus);
      },
      () => this.computeTime(),
      () => this.api.doCommit(),
    );
  }

  /** The status may depend on what the session holds. Without one, that stays. */
  doQuit(completionStatus: string | (() => Promise<string | undefined>)): Promise<void> {
    let status: string | undefined;
    return this.exit(
      async () => {
        status = typeof completionStatus === 'string' ? completionStatus : await completionStatus();
      },
      () => this.computeTime(),
      () => this.api.doCommit(),
      async () => {
        if (!status) return;
        const isKept = await unlessRefused(this.api.doSetValue('cmi.completion_status', status));
        if (!isKept) this.trouble.warnOfLoss();
      },
    );
  }

  doLTIQuit(): Promise<void> {
    return this.exit(
      () => this.computeTime(),
      () => this.api.doCommit(),
    );
  }

  /** Does nothing when the page has been left already. */
  async unloadPage(completionStatus: Parameters<SCORMService['doQuit']>[0]): Promise<void> {
    if (!this.hasExited) await this.doQuit(completionStatus);
  }

  async unloadLTIPage(): Promise<void> {
    if (!this.hasExited) await this.doLTIQuit();
  }

  /** With the milliseconds that the learner has been at this page before. */
  startTimer(timeSpent = 0): void {
    this.startDate = Date.now() - timeSpent;
  }

  /** At this page so far, in milliseconds. */
  get timeSpent(): number {
    return Date.now() - this.startDate;
  }

  computeTime(): Promise<'true'> {
    return this.api.doSetValue('cmi.session_time', this.computeTimeForEmbedded());
  }

  computeTimeForEmbedded(): string {
    return centisecsToISODuration(this.timeSpent / 10);
  }

  /** The operations of the interface itself. */
  readonly doInitialize = () => this.api.doInitialize();
  readonly doGetValue = (element: string) => this.api.doGetValue(element);
  readonly doSetValue = (element: string, value: string) => this.api.doSetValue(element, value);
  readonly doCommit = () => this.api.doCommit();
  readonly doTerminate = () => this.api.doTerminate();

  private async markAsBegun(): Promise<void> {
    const status = await this.api.doGetValue('cmi.completion_status');
    if (!['not attempted', 'unknown'].includes(status)) return;
    // Done before anybody sets another status. The page plays without it, too.
    await this.api
      .doSetValue('cmi.completion_status', 'incomplete')
      .catch((error: unknown) => this.log.warn('A new page is not marked as begun', error));
  }

  private exit(...steps: Step[]): Promise<void> {
    // A session that may be closed takes no more than the end.
    const before = this.isTerminating ? [] : steps;
    return (this.latestExit = this.take([...before, () => this.terminate()]));
  }

  private async terminate(): Promise<void> {
    const isSecondTry = this.isTerminating;
    this.isTerminating = true;
    const hasEnded = await unlessRefused(this.api.doTerminate());
    // The first try may have closed the session, and only its answer was lost. Otherwise something else
    // has, such as the same course on another device.
    if (!hasEnded && !isSecondTry) this.trouble.warnOfLoss();
  }

  private async take(steps: Step[]): Promise<void> {
    const turn = (this.turn = {});
    for (const step of steps) {
      await unlessRefused(step());
      if (turn === this.turn) continue;
      // Of two exits from one page, the later one counts for both.
      if (!this.latestExit) throw new Error('Another page has taken the place of this one');
      return this.latestExit;
    }
    // eslint-disable-next-line app/late-answer -- the turns were compared at each step
    this.hasExited = true;
  }
}
