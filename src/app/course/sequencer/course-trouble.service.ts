import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { loadMessageDialog, type MessageDialogData } from '@app/core/view/message-dialog';
import { refusalOf } from '@app/core/server/failure';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { Overtaken } from '@app/core/requests/overtaken';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { LazyDialogs } from '@app/core/view/lazy-dialogs';
import { LazySnackBar } from '@app/core/view/lazy-snack-bar';
import { defer, Subject, Subscription, timer } from 'rxjs';

/** How long the server may take before the learner is asked what to do. */
const PATIENCE = 30_000;
/** A notice lies over the controls of the next page. */
const TIME_TO_READ = 10_000;

const TROUBLE = 'course-trouble';
const SILENT_CONTENT = 'course-silent-content';

/** Nothing, when the dialog went away unanswered. */
type Choice = 'again' | 'leave' | undefined;

/**
 * Helps a learner whose course can't go on: no wait is without an end, and nobody is left before a
 * spinner. The questions are fixed, because the server may not be there to deliver other texts.
 */
@Service()
export class CourseTroubleService {
  private readonly dialogs = inject(LazyDialogs);
  private readonly log = inject(Log);
  private readonly notices = inject(LazySnackBar);
  private readonly texts = inject(Ri18nService);
  private readonly watch = inject(ServerWatch);

  /** The learner would rather leave the course than try again. */
  readonly leaveRequests = new Subject<void>();

  /** Every step that waits for the learner's choice. They all share one dialog. */
  private readonly waiting = new Set<(choice: Choice) => void>();
  /** Stands for the dialog that counts. */
  private asked?: object;
  /** Another one after the learner has left: what was under way then concerns nobody. */
  private visit = {};

  constructor() {
    // Without a network, it would come too late.
    void this.dialogs.preload(loadMessageDialog);
    void this.notices.preload();
  }

  /**
   * Takes a step without which the course can't go on. After a failure, or when there's no answer for
   * long, the learner tries again or leaves. When the server was away, the course also goes on by itself.
   * Resolves with nothing when the learner has left.
   */
  attempt<T>(step: () => Promise<T>): Promise<T | undefined> {
    const { visit } = this;
    let turn = new Subscription();
    return new Promise<T | undefined>((resolve) => {
      const choose = (choice: Choice) => (choice === 'again' ? tryIt() : resolve(undefined));
      const fail = (error: unknown) => {
        const isOvertaken = error instanceof Overtaken;
        if (!isOvertaken) this.log.error('A step of the course has failed', error);
        if (isOvertaken || visit !== this.visit) resolve(undefined);
        else this.ask(choose, refusalOf(error));
      };
      const tryIt = () => {
        turn.unsubscribe();
        turn = new Subscription();
        turn.add(timer(PATIENCE).subscribe(() => this.ask(choose)));
        turn.add(
          defer(step)
            .pipe(this.watch.keepAsking(fail))
            .subscribe({
              next: (answer) => {
                // It may come late, while the learner reads the question.
                this.withdraw(choose);
                resolve(visit === this.visit ? answer : undefined);
              },
              error: fail,
            }),
        );
      };
      tryIt();
    }).finally(() => turn.unsubscribe());
  }

  /** Somebody has to know that their work may be gone, though nothing can be done about it. */
  warnOfLoss(): void {
    const text = this.texts.getplugin('core', 'work_may_be_lost');
    void this.notices.open(text, 'X', { duration: TIME_TO_READ });
  }

  /** Resolves when the learner has read it. */
  async tell(text: string): Promise<void> {
    await this.open(`course-note ${text}`, {
      title: () => 'Please note',
      text: () => text,
      buttons: [{ label: () => 'OK', value: undefined }],
    });
  }

  /** The running content doesn't end. True when the learner wants it to be asked again. */
  async askAboutSilentContent(): Promise<boolean> {
    const data: MessageDialogData<boolean> = {
      title: () => 'This page is still being saved',
      text: () =>
        'It is taking longer than usual. If you go on without waiting, your latest changes on this page may be lost.',
      buttons: [
        { label: () => 'Keep trying', value: true },
        { label: () => 'Go on without', value: false },
      ],
    };
    return (await this.open(SILENT_CONTENT, data)) ?? false;
  }

  /** Takes back what it asks: the content has ended, or the learner has left. */
  stopAskingAboutContent(): void {
    this.dialogs.close(SILENT_CONTENT);
  }

  /** The learner has left the course: its troubles concern nobody any more. */
  forget(): void {
    this.visit = {};
    this.stopAskingAboutContent();
    this.dialogs.close(TROUBLE);
    this.answer(undefined);
  }

  private ask(choose: (choice: Choice) => void, reason?: string): void {
    if (this.waiting.has(choose)) return;
    this.waiting.add(choose);
    if (this.waiting.size > 1) return;
    const data: MessageDialogData<Choice> = {
      title: () => 'The course can’t go on yet',
      text: () => reason ?? 'The server does not answer as it should. Please try again.',
      buttons: [
        { label: () => 'Try again', value: 'again' },
        { label: () => 'Leave the course', value: 'leave' },
      ],
    };
    const asked = (this.asked = {});
    void this.open(TROUBLE, data).then((choice) => {
      if (asked !== this.asked) return;
      this.answer(choice);
      if (choice === 'leave') this.leaveRequests.next();
    });
  }

  private withdraw(choose: (choice: Choice) => void): void {
    if (!this.waiting.delete(choose) || this.waiting.size > 0) return;
    this.asked = undefined;
    this.dialogs.close(TROUBLE);
  }

  private answer(choice: Choice): void {
    this.asked = undefined;
    const waiting = [...this.waiting];
    this.waiting.clear();
    for (const choose of waiting) choose(choice);
  }

  private open<R>(name: string, data: MessageDialogData<R>): Promise<R | undefined> {
    return this.dialogs.open(name, loadMessageDialog, { data, disableClose: true });
  }
}
