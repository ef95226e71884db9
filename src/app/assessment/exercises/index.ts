export { AssessmentDragndropDragDirective } from './dragndrop-drag.directive';
export { exerciseViews } from './exercise-views';
