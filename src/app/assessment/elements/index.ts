export { AssessmentChoiceLayerDirective, assessmentLayerViews } from './assessment-layer-views';
export {
  AssessmentQuestionChoicesComponent,
  AssessmentResultpageQuestionBadgeComponent,
  AssessmentStdLayoutCommentComponent,
  AssessmentStdLayoutQuestionComponent,
} from './result-elements';
