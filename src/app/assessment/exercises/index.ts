export { AssessmentDragndropDragDirective } from './dragndrop-drag.directive';
export { AssessmentDragndropComponent } from './dragndrop.component';
export { AssessmentHotspotComponent } from './hotspot.component';
