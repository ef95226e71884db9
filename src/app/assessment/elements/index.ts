export { assessmentLayerViews } from './assessment-layer-views';
export { AssessmentChoiceLayerDirective } from './choice-layer.directive';
export { elementLayouts } from './layouts/element-layouts';
export { AssessmentQuestionChoicesComponent } from './question/question-choices.component';
export { AssessmentResultpageQuestionBadgeComponent } from './result-badge.component';
export { AnsweringPart } from './answering-part';
export { ElementRetries } from './element-part';
