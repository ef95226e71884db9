import { Component } from '@angular/core';
import { ElementPart } from '../element-part';
import { AssessmentQuestionChoicesComponent } from '../question/question-choices.component';
import {
  AssessmentPosttextComponent,
  AssessmentPretextComponent,
  AssessmentTextComponent,
} from '../texts/element-texts.components';
import {
  AssessmentGroupInfoComponent,
  AssessmentGroupQuestionNumberComponent,
} from '../texts/group-lines.components';
import { ElementLayout } from './element-layout';

/** A question with all that belongs to it, as a list. */
@Component({
  selector: 'vl-assessment-std-layout-question',
  imports: [
    AssessmentGroupInfoComponent,
    AssessmentGroupQuestionNumberComponent,
    AssessmentPosttextComponent,
    AssessmentPretextComponent,
    AssessmentQuestionChoicesComponent,
    AssessmentTextComponent,
  ],
  providers: [{ provide: ElementPart, useExisting: AssessmentStdLayoutQuestionComponent }],
  template: `
    <vl-assessment-group-info #part />
    <vl-assessment-group-question-number #part />
    <vl-assessment-pretext #part />
    <vl-assessment-text #part />
    <vl-assessment-question-choices #part />
    <vl-assessment-posttext #part />
  `,
  host: { class: 'vl-assessment-fills-layer' },
})
export class AssessmentStdLayoutQuestionComponent extends ElementLayout {}
