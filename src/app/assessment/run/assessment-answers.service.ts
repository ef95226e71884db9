import { DestroyRef, inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { failureOf, refusalOf } from '@app/core/server/failure';
import { CourseTroubleService } from '@app/course/sequencer';
import { AssessmentPlayerState } from './assessment-data';
import { AssessmentPlayerService } from './assessment-player.service';

const NOT_SAVED = 'Your answer could not be saved. Please try again.';

/** What the learner answers on the page that is shown. */
export interface ElementAnswer {
  /** It was read from the server, or the learner has changed it. What is neither isn't posted. */
  isKnown(): boolean;
  /** It isn't what was read. */
  hasChanged(): boolean;
  /** Resolves with the server's reply. */
  post(): Promise<unknown>;
  /** Where `post()` sends other things first: the window closes, and only one request gets out. */
  postAtOnce?(): Promise<unknown>;
}

/**
 * Posts the answers when the player asks for them, and replies once. When they can't be saved, nobody
 * moves on, and the learner can try again.
 */
@Service()
export class AssessmentAnswersService {
  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private readonly player = inject(AssessmentPlayerService);
  private readonly trouble = inject(CourseTroubleService);

  private readonly answers = new Set<ElementAnswer>();
  /** What is being posted, and may still have to wait for something that goes first. */
  private readonly onTheirWay = new Set<ElementAnswer>();
  private posting: Promise<boolean> = Promise.resolve(true);
  /** What was read is no longer what the server has. */
  private readonly sent = new WeakSet<ElementAnswer>();
  /** The answer on a page that went with its player. */
  private leftBehind?: Promise<unknown>;

  constructor() {
    // It stays for the run of the app, like the service itself.
    this.events.on('questionsShouldPostAnswersNotification', () => {
      this.posting = this.postAndReply();
    });
  }

  /** Call it in the element's constructor: the answer counts for as long as the element lives. */
  register(answer: ElementAnswer): void {
    const element = this.player.getCurrentAssessmentElement();
    this.answers.add(answer);
    inject(DestroyRef).onDestroy(() => {
      this.answers.delete(answer);
      // When the learner moves within the assessment, another element is the current one by now.
      const isLeft = this.hasDraft() && element === this.player.getCurrentAssessmentElement();
      if (!isLeft || !this.isNew(answer)) return;
      this.leftBehind = this.send(answer);
      this.leftBehind.catch((error: unknown) => this.log.error('An answer is lost', error));
    });
  }

  /** Settles when nothing is being posted. */
  areSaved(): Promise<boolean> {
    return this.posting;
  }

  /** Saves what a learner leaves in the middle, and replies to nobody. */
  async saveDraft(): Promise<void> {
    const { leftBehind } = this;
    this.leftBehind = undefined;
    await leftBehind;
    if (!this.player.isReady()) await this.posting;
    if (this.hasDraft()) await this.post();
  }

  /** Saves what a learner leaves as the window closes or gets hidden. Nothing can be awaited any more. */
  saveWithWindow(): void {
    const drafts = this.hasDraft() ? this.changed() : [];
    for (const answer of new Set([...drafts, ...this.onTheirWay])) {
      // Its one request is out already.
      if (this.onTheirWay.has(answer) && !answer.postAtOnce) continue;
      this.sent.add(answer);
      (answer.postAtOnce?.() ?? answer.post()).catch((error: unknown) =>
        this.log.error('An answer could not be saved with the window', error),
      );
    }
  }

  private known(): ElementAnswer[] {
    return [...this.answers].filter((answer) => answer.isKnown());
  }

  private changed(): ElementAnswer[] {
    return [...this.answers].filter((answer) => this.isNew(answer));
  }

  /** The learner may have answered the rest on another device since. */
  private isNew(answer: ElementAnswer): boolean {
    return answer.isKnown() && (answer.hasChanged() || this.sent.has(answer));
  }

  /** Where answers are commented on, one counts only when the learner goes on. */
  private hasDraft(): boolean {
    return this.player.isReady() && !this.player.getAssessmentUsesFeedback();
  }

  /** Posts what the learner has done on the page, without having moved on from it. */
  async post(): Promise<void> {
    await Promise.all(this.changed().map((answer) => this.send(answer)));
  }

  private async send(answer: ElementAnswer): Promise<unknown> {
    this.sent.add(answer);
    this.onTheirWay.add(answer);
    try {
      return await answer.post();
    } finally {
      this.onTheirWay.delete(answer);
    }
  }

  private async postAndReply(): Promise<boolean> {
    const result = await this.trouble.attempt(() =>
      Promise.all(this.known().map((answer) => this.send(answer))).then(
        ([reply]) => ({ reply }),
        (error: unknown) => {
          // The course then goes on by itself as soon as there is a network.
          if (failureOf(error) === 'lost') throw error;
          return { error };
        },
      ),
    );
    if (result && 'reply' in result) {
      this.events.broadcast('answerHasBeenPostedForElementNotification', result.reply);
      return true;
    }
    // Whoever would rather leave leaves a draft.
    this.player.assessmentPlayerState.set(AssessmentPlayerState.READY);
    this.events.broadcast('playbackShouldResume');
    if (result) {
      this.log.error('An answer could not be saved', result.error);
      void this.trouble.tell(refusalOf(result.error) ?? NOT_SAVED);
    }
    return false;
  }
}
