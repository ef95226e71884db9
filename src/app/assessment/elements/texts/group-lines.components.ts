/*
 * Shows lines about the group of the current element by filling facts into a localized text. The
 * base class loads the text and replaces the placeholders, and each subclass supplies the key and
 * the facts. The line is empty, and nothing is rendered, without grouping, outside a group, on the
 * result page or if a fact is undefined.
 */
import { Component, computed, Directive, inject } from '@angular/core';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ElementPart } from '../element-part';

const imports = [SafePipe];

/** Says something of the current element's group, if it is in one. */
@Directive()
abstract class GroupLine extends ElementPart {
  private readonly texts = inject(Ri18nService);

  /**
   * Determined once on creation, and placed before the load whose function reads it.
   */
  private readonly isShown =
    this.player.isEnableGroupingInPlayer() && this.player.getElementIsInGroup();
  /**
   * The subclass sets its key after this initialiser, so the function must not run before
   * construction is over.
   */
  private readonly text = this.load(async () =>
    this.isShown ? this.texts.getLocalizedValueWithKey(this.key) : '',
  );
  override readonly isReady = computed(() => !this.text.isLoading());

  protected readonly line = computed(() => {
    const text = this.text.value();
    const facts = Object.entries(this.facts);
    // A single undefined fact suppresses the whole line, whereas a fact of 0 is shown.
    if (!text || this.context().isResult || facts.some(([, fact]) => fact === undefined)) return '';
    // The replacement is a function because a plain string would have patterns such as $&
    // expanded. From ":x/:y :label" with 3, 3 and "$&" comes "3/3 $&".
    return facts.reduce((line, [name, fact]) => line.replace(name, () => String(fact)), text);
  });

  protected abstract readonly key: string;
  /** By their places in the text. */
  protected abstract readonly facts: Record<string, string | number | undefined>;
}

@Component({
  selector: 'vl-assessment-group-info',
  imports,
  template: `
    @if (line(); as line) {
      <p class="vl-assessment-mat-list-item"><b [innerHTML]="line | safe: 'html'"></b></p>
    }
  `,
})
export class AssessmentGroupInfoComponent extends GroupLine {
  protected override readonly key = 'assessment::group_info';
  /**
   * Has to stand above the facts, which read it as they are initialised.
   */
  private readonly title = this.player.getCurrentAssessmentElement()?.groupTitle;
  protected override readonly facts = {
    ':x': this.player.getGroupTitleOneBasedIndex(this.title),
    ':y': this.player.getNumberOfGroups(),
    ':label': this.title,
  };
}

@Component({
  selector: 'vl-assessment-group-question-number',
  imports,
  template: `
    @if (line(); as line) {
      <p class="vl-assessment-mat-list-item"><span [innerHTML]="line | safe: 'html'"></span></p>
    }
  `,
})
export class AssessmentGroupQuestionNumberComponent extends GroupLine {
  protected override readonly key = 'assessment::group_question_number';
  /**
   * Without a current element both facts are undefined, and so the line stays empty.
   */
  private readonly element = this.player.getCurrentAssessmentElement();
  protected override readonly facts = {
    ':x': this.element?.questionIndexInGroup,
    ':y': this.element?.groupTotalNumberOfQuestions,
  };
}
