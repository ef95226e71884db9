import { inject } from '@angular/core';
import { RuntimeService } from '@app/core/events/runtime.service';

/** What assessments call the element whose answers are areas of the page. */
const HOTSPOT_EXERCISE = 7;

/** Whether the page's areas are answers, and do nothing else. Call it where `inject` works. */
export const isHotspotExercise = (): boolean =>
  inject(RuntimeService).getValueForKey('AssessmentCurrentElementContentType') === HOTSPOT_EXERCISE;
