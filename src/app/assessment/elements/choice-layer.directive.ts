import { Directive, inject, signal } from '@angular/core';
import { AssessmentQuestionType } from '@app/assessment/run';
import type { ChosenAnswer } from '@app/core/events/course-events';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { LayerHost } from '@app/player/page-data';

/**
 * Lets a layer stand for a choice of the question, as soon as the question names it. The question also
 * says whether it's picked. Goes on every layer.
 */
@Directive({
  selector: '[vl-assessment-choice-layer]',
  host: {
    '[class.vl-assessment-choice-layer-selected]': 'answer()?.isPicked === true',
    '[class.vl-assessment-choice-layer-unselected]': 'answer()?.isPicked === false',
    '[attr.role]': 'role()',
    '[attr.aria-checked]': 'answer()?.isPicked',
    '[attr.tabindex]': 'answer() ? 0 : null',
    '(click)': 'pick()',
    '(keydown.enter)': 'pick($event)',
    '(keydown.space)': 'pick($event)',
  },
})
export class AssessmentChoiceLayerDirective {
  private readonly events = inject(EventsService);
  private readonly host = inject(LayerHost);

  protected readonly answer = signal<(ChosenAnswer & { isPicked: boolean }) | undefined>(undefined);

  constructor() {
    listenToEvents({
      layerIsMarkedAsQuestionChoiceNotification: (answer) => {
        if (answer.choice.layerid === this.host.layer().id) this.answer.set(answer);
      },
    });
  }

  protected role(): string | null {
    const answer = this.answer();
    if (!answer) return null;
    return answer.choiceType === AssessmentQuestionType.RADIO ? 'radio' : 'checkbox';
  }

  protected pick(key?: Event): void {
    const answer = this.answer();
    if (!answer) return;
    // The space bar would scroll the page.
    key?.preventDefault();
    const { choice, choiceType } = answer;
    this.events.broadcast('questionChoiceWasClickedNotification', { choice, choiceType });
  }
}
