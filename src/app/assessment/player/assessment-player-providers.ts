import type { Provider } from '@angular/core';
import { AssessmentChoiceLayerDirective, assessmentLayerViews } from '@app/assessment/elements';
import { AssessmentDragndropDragDirective } from '@app/assessment/exercises';
import { AssessmentPlayerService } from '@app/assessment/run';
import { pagePlayerProviders } from '@app/player/authoring';
import { LAYER_DIRECTIVES, provideLayerViews, QuestionPlayer } from '@app/player/page-data';
import { AssessmentSteps } from './assessment-steps.service';

/** A page player's own, and what its layers have to know of assessments. */
export const assessmentPlayerProviders: Provider[] = [
  ...pagePlayerProviders,
  AssessmentSteps,
  provideLayerViews(assessmentLayerViews),
  {
    provide: LAYER_DIRECTIVES,
    useValue: [AssessmentDragndropDragDirective, AssessmentChoiceLayerDirective],
  },
  { provide: QuestionPlayer, useExisting: AssessmentPlayerService },
];
