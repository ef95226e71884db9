import { Service } from '@angular/core';
import type { SequenceItem } from '@app/course/sequencer';
import type { Bounds } from '@app/core/device/device-discovery.service';
import type { AssessmentHotspot, AssessmentHotspotPinAnswer } from './element-data';
import type { UrlFunction } from './element-host';
import { notThereYet } from './not-there-yet';

/** Exercises that are answered by pins. A stub. */
@Service()
export class AssessmentPlayerHotspotService {
  getAssessmentHotspotWithId(
    _item: SequenceItem,
    _urlFor: UrlFunction,
    _index?: number,
  ): Promise<AssessmentHotspot> {
    return notThereYet();
  }

  getChoiceAnswers(
    _item: SequenceItem,
    _itemId: number,
    _urlFor: UrlFunction,
    _index?: number,
  ): Promise<AssessmentHotspotPinAnswer[]> {
    return notThereYet();
  }

  postAnswer(
    _item: SequenceItem,
    _hotspotId: number,
    _answers: string,
    _urlFor: UrlFunction,
  ): Promise<unknown> {
    return notThereYet();
  }

  /** Of the picture of a pin, in pixels. */
  getPinImageSize(): Promise<Bounds> {
    return notThereYet();
  }

  purgeState(): void {}
}
