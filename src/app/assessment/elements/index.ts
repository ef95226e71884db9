export { assessmentLayerViews } from './assessment-layer-views';
export { AssessmentChoiceLayerDirective } from './choice-layer.directive';
export { AssessmentStdLayoutCommentComponent } from './layouts/std-layout-comment.component';
export { AssessmentStdLayoutQuestionComponent } from './layouts/std-layout-question.component';
export { AssessmentQuestionChoicesComponent } from './question/question-choices.component';
export { AssessmentResultpageQuestionBadgeComponent } from './result-badge.component';
export { AnsweringPart } from './answering-part';
export { ElementRetries } from './element-part';
