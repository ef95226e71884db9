import { AssessmentContentType } from '@app/assessment/run';
import { AssessmentStdLayoutCommentComponent } from './std-layout-comment.component';
import { AssessmentStdLayoutQuestionComponent } from './std-layout-question.component';
import { AssessmentStdLayoutStatusComponent } from './std-layout-status.component';

/** What shows a whole element, by its kind. Exercises have views of their own. */
export const elementLayouts = {
  [AssessmentContentType.TYPE_COMMENT]: AssessmentStdLayoutCommentComponent,
  [AssessmentContentType.TYPE_QUESTION]: AssessmentStdLayoutQuestionComponent,
  [AssessmentContentType.TYPE_STATUS]: AssessmentStdLayoutStatusComponent,
};
