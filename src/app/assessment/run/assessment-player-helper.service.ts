import { Service } from '@angular/core';
import type { SequenceItem } from '@app/course/sequencer';
import type { ElementData } from './element-data';
import type { UrlFunction } from './element-host';
import { notThereYet } from './not-there-yet';

/** Asks the service that fits the kind of an element. A stub. */
@Service()
export class AssessmentPlayerHelperService {
  getAssessmentElementDataByTypeWrapper(
    _item: SequenceItem,
    _urlFor: UrlFunction,
    _index?: number,
  ): Promise<ElementData> {
    return notThereYet();
  }

  /** Drops what is kept of the current element. */
  purgeServicePromiseState(): void {}
}
