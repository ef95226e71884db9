import { Component } from '@angular/core';
import { AssessmentCommentComponent } from '../comment/comment.component';
import { ElementPart } from '../element-part';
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

/** The same for a comment. */
@Component({
  selector: 'vl-assessment-std-layout-comment',
  imports: [
    AssessmentCommentComponent,
    AssessmentGroupInfoComponent,
    AssessmentGroupQuestionNumberComponent,
    AssessmentPosttextComponent,
    AssessmentPretextComponent,
    AssessmentTextComponent,
  ],
  providers: [{ provide: ElementPart, useExisting: AssessmentStdLayoutCommentComponent }],
  template: `
    <vl-assessment-group-info #part />
    <vl-assessment-group-question-number #part />
    <vl-assessment-pretext #part />
    <vl-assessment-text #part />
    <vl-assessment-comment #part />
    <vl-assessment-posttext #part />
  `,
  host: { class: 'vl-assessment-fills-layer' },
})
export class AssessmentStdLayoutCommentComponent extends ElementLayout {}
