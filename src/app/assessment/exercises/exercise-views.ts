import { AssessmentContentType } from '@app/assessment/run';
import { AssessmentDragndropComponent } from './dragndrop.component';
import { AssessmentHotspotComponent } from './hotspot.component';

/** Lets the learner use the page itself, by the kind of the element. */
export const exerciseViews = {
  [AssessmentContentType.TYPE_DRAGNDROP]: AssessmentDragndropComponent,
  [AssessmentContentType.TYPE_HOTSPOT]: AssessmentHotspotComponent,
};
