import { Service } from '@angular/core';
import type { SequenceItem } from '@app/course/sequencer';
import type { AssessmentStatusOverview } from './element-data';
import type { UrlFunction } from './element-host';
import { notThereYet } from './not-there-yet';

/** The overview of all answers. A stub. */
@Service()
export class AssessmentPlayerStatusService {
  getAssessmentStatus(
    _item: SequenceItem,
    _urlFor: UrlFunction,
  ): Promise<AssessmentStatusOverview> {
    return notThereYet();
  }
}
