/*
 * Shows single authored texts of an assessment element, with one component for each place a text
 * can have. The abstract base class loads the element's data and picks the field that the subclass
 * names. The subclasses share one template, which renders nothing while the text is empty.
 */
import { Component, computed, Directive, inject } from '@angular/core';
import { AssessmentPlayerHelperService, CourseDirectionDirective } from '@app/assessment/run';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { AuthoredHtmlDirective } from '@app/ui/authored-html.directive';
import { ElementPart } from '../element-part';

/**
 * Named like the property of the decorator, as is the template below, so that the components can
 * take both by shorthand.
 */
const imports = [AuthoredHtmlDirective, CourseDirectionDirective, EnterLeaveAnimation];

const template = `
  @if (html(); as html) {
    <div
      enterLeaveAnimation
      vlCourseDirection
      class="vl-assessment-mat-list-item"
      [class.vl-assessment-resultpage-question]="context().isResult"
    >
      <div [authoredHtml]="html"></div>
    </div>
  }
`;

/** One of the texts that belong to an element. */
@Directive()
abstract class ElementText extends ElementPart {
  private readonly elements = inject(AssessmentPlayerHelperService);

  private readonly data = this.load(({ item, urlFor, index }) =>
    this.elements.getAssessmentElementDataByTypeWrapper(item, urlFor, index),
  );
  override readonly isReady = computed(() => !this.data.isLoading());

  /**
   * Empty while there are no data, if the field is missing or null, and on the result page unless
   * the subclass allows it there.
   */
  protected readonly html = computed(() => {
    if (this.context().isResult && !this.isOnResultPage) return '';
    const texts = this.data.value() as Partial<Record<string, unknown>> | undefined;
    return String(texts?.[this.field] ?? '');
  });

  /**
   * Subclass fields are set only after those of this class. It may therefore be read later, as in
   * the computed html, but not in an initialiser here.
   */
  protected abstract readonly field: string;
  /**
   * The type is written out because a readonly false would be inferred as the literal, and no
   * subclass could then override it with true.
   */
  protected readonly isOnResultPage: boolean = false;
}

@Component({ selector: 'vl-assessment-pretext', imports, template })
export class AssessmentPretextComponent extends ElementText {
  protected override readonly field = 'pretext';
}

/** What is asked. */
@Component({ selector: 'vl-assessment-text', imports, template })
export class AssessmentTextComponent extends ElementText {
  protected override readonly field = 'text';
  /**
   * What was asked stays visible next to the result, while the other texts are left out there.
   */
  protected override readonly isOnResultPage = true;
}

@Component({ selector: 'vl-assessment-posttext', imports, template })
export class AssessmentPosttextComponent extends ElementText {
  protected override readonly field = 'posttext';
}

@Component({ selector: 'vl-assessment-hotspot-title', imports, template })
export class AssessmentHotspotTitleComponent extends ElementText {
  protected override readonly field = 'title';
}

// Nobody selects a text while dragging what lies on it.

@Component({
  selector: 'vl-assessment-dragndrop-title',
  imports,
  template,
  host: { class: 'unselectable' },
})
export class AssessmentDragndropTitleComponent extends ElementText {
  protected override readonly field = 'title';
}

@Component({
  selector: 'vl-assessment-dragndrop-description',
  imports,
  template,
  host: { class: 'unselectable' },
})
export class AssessmentDragndropDescriptionComponent extends ElementText {
  protected override readonly field = 'description';
}
