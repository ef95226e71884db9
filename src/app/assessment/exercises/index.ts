export {
  AssessmentDragndropComponent,
  AssessmentDragndropDragDirective,
  AssessmentHotspotComponent,
} from './exercises.components';
