/*
 * Shows the position of the current element and the number of elements in a localized text, and
 * stays blank until that text is loaded.
 */
import { Component, computed, inject } from '@angular/core';
import { CourseDirectionDirective } from '@app/assessment/run';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { SequencerService } from '@app/course/sequencer';
import { ElementPart } from '../element-part';

/** Where among all elements the learner is. */
@Component({
  selector: 'vl-assessment-question-number',
  template: '{{ line() }}',
  hostDirectives: [CourseDirectionDirective],
  host: { class: 'vl-assessment-centred-line' },
})
export class AssessmentQuestionNumberComponent extends ElementPart {
  private readonly sequencer = inject(SequencerService);
  private readonly texts = inject(Ri18nService);

  /**
   * The index counts from zero, so index 2 of four elements gives "3 of 4". It is read once, so
   * the number stays the same while this component lives.
   */
  private readonly number = this.player.currentAssessmentElementIndex() + 1;
  private readonly text = this.load(() =>
    this.texts.getLocalizedValueWithKey(
      'assessment::questionXofY',
      this.sequencer.selectedI18N_ISO639_1,
    ),
  );
  override readonly isReady = computed(() => !this.text.isLoading());

  /**
   * An undefined text ends the whole chain, and the template renders undefined as nothing.
   */
  protected readonly line = computed(() =>
    this.text
      .value()
      ?.replace('{x}', String(this.number))
      .replace('{y}', String(this.player.getElementCount())),
  );
}
