/*
 * Holds which choices of a question are picked, from the saved answers until they are posted.
 * Choices without a layer are listed here, while those with one send their clicks as events and
 * are told their look by a broadcast. Both ways work on the same list of ids, whose order is kept
 * up to the server.
 */
import { Component, computed, effect, input, linkedSignal, untracked } from '@angular/core';
import { AssessmentQuestionType, CourseDirectionDirective } from '@app/assessment/run';
import { listenToEvents } from '@app/core/events/events.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { AuthoredHtmlDirective } from '@app/ui/authored-html.directive';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { AssessmentResultpageQuestionBadgeComponent } from '../result-badge.component';
import { QuestionPart } from './question-part';

/**
 * The choices of a question, of which the learner picks one or several. Some may be layers of the page:
 * they aren't listed, but told what is picked.
 */
@Component({
  selector: 'vl-assessment-question-radio-choices, vl-assessment-question-checkbox-choices',
  imports: [
    AssessmentResultpageQuestionBadgeComponent,
    AuthoredHtmlDirective,
    CourseDirectionDirective,
    EnterLeaveAnimation,
    FailedListComponent,
    PlainTextPipe,
  ],
  templateUrl: './choice-list.component.html',
})
export class AssessmentChoiceListComponent extends QuestionPart {
  /** Whether only layers stand for choices. */
  readonly isHidden = input(false);

  protected readonly hasOneAnswer = computed(
    () => this.state.value()?.question.choicetype === AssessmentQuestionType.RADIO,
  );
  /** In the order of picking. */
  private readonly savedChoices = computed(() => {
    // An answer without a choice adds nothing, so the ids 5, null and 3 become [5, 3].
    const ids = this.state.value()?.answers.flatMap(({ choiceid }) => choiceid ?? []) ?? [];
    return this.hasOneAnswer() ? ids.slice(0, 1) : ids;
  });
  /**
   * Begins as the saved array itself, and is set back to it when that is computed anew, as after
   * another load.
   */
  private readonly picked = linkedSignal(this.savedChoices);

  protected readonly choices = computed(() => {
    const { question, right = [] } = this.state.value() ?? {};
    const { isResult } = this.context();
    // A negative `layerid` means that the choice has no layer. The result page lists all choices,
    // also those with layers, as they can't be seen there otherwise.
    return (question?.choices ?? [])
      .filter(({ layerid }) => isResult || (layerid < 0 && !this.isHidden()))
      .map((choice) => ({
        ...choice,
        isPicked: this.picked().includes(choice.choiceid),
        isRight: right.some(({ choiceid }) => choiceid === choice.choiceid),
      }));
  });
  /** The layers that stand for choices. */
  private readonly layers = computed(() => {
    const { question } = this.state.value() ?? {};
    if (!question || this.context().isResult) return [];
    return question.choices
      .filter(({ layerid }) => layerid >= 0)
      .map((choice) => ({ choice, choiceType: question.choicetype }));
  });
  /** For a screen reader they belong to the question, wherever they stand on the page. */
  protected readonly layerIds = computed(
    () =>
      this.layers()
        .map(({ choice }) => `layer_${choice.layerid}`)
        .join(' ') || null,
  );

  constructor() {
    super();
    listenToEvents({
      questionChoiceWasClickedNotification: ({ choice }) => this.pick(choice.choiceid),
    });
    // Runs after each pick and for each newly loaded question. Both signals are read outside of
    // `untracked`, so that they trigger it, while signals read by listeners don't.
    effect(() => {
      const layers = this.layers();
      const picked = this.picked();
      untracked(() => {
        for (const layer of layers) {
          this.eventBus.broadcast('layerIsMarkedAsQuestionChoiceNotification', {
            ...layer,
            isPicked: picked.includes(layer.choice.choiceid),
          });
        }
      });
    });
  }

  /**
   * Compares the arrays themselves, not their ids. This works because `pick` makes a new array
   * each time, but picking a choice and taking it back also counts as a change.
   */
  override hasChanged(): boolean {
    return this.picked() !== this.savedChoices();
  }

  /**
   * Needs a loaded question. With nothing picked, an empty string is posted.
   */
  override post(): Promise<unknown> {
    const { item, urlFor } = this.context();
    const { questionid } = this.state.value()!.question;
    return this.questions.postAnswersForChoices(item, questionid, this.picked().join(','), urlFor);
  }

  protected pick(id: number): void {
    // Clicks may also arrive as events, so the check stands here, where all of them pass.
    if (this.context().isResult) return;
    this.picked.update((ids) => {
      // With one answer, a new pick replaces the old one, and a second click doesn't take it back.
      // With several, [4, 6] becomes [6] by picking 4, and [4, 6, 8] by picking 8.
      if (this.hasOneAnswer()) return [id];
      return ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id];
    });
  }
}
