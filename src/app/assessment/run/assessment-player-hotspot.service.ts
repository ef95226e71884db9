/*
 * Loads exercises that are answered by placing pins on a picture, along with the pins placed
 * before, and posts new ones. Loading and posting go through the base class; this class adds the
 * clean-up of numbers and texts. It also provides the picture of the pin and its size, which is
 * found by loading that picture.
 */
import { inject, Service } from '@angular/core';
import type { Bounds } from '@app/core/device/device-discovery.service';
import { listOf, numberOf, withNumbers, withTexts } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { SequenceItem } from '@app/course/sequencer';
import type { AssessmentHotspot, AssessmentHotspotPinAnswer } from './element-data';
import { type AnswersOf, ElementDataService, replyOf } from './element-data.service';
import type { UrlFunction } from './element-host';

/** Exercises that are answered by pins. */
@Service()
export class AssessmentPlayerHotspotService extends ElementDataService<AssessmentHotspot> {
  private readonly coreWebServices = inject(CoreWebServices);

  /** The address of the picture of a pin. */
  get pinImage(): string {
    // Read at each access, as the id belongs to the assessment that is being played and the
    // service may outlive it.
    const id = this.player.getAssessmentId();
    return `${this.coreWebServices.cwsUrlPrefix}/assessment/hotspotpinimage.png?assessmentid=${id}`;
  }

  getAssessmentHotspotWithId(
    item: SequenceItem,
    urlFor: UrlFunction,
    index?: number,
  ): Promise<AssessmentHotspot> {
    return this.getData('hotspot', item, urlFor, index);
  }

  /**
   * A pin without a readable choiceid gets -1, so the field is a number in any case and a pin is
   * kept even if it belongs to no known choice.
   */
  async getChoiceAnswers(...of: AnswersOf): Promise<AssessmentHotspotPinAnswer[]> {
    const pins = await this.getAnswers<AssessmentHotspotPinAnswer[]>(
      'hotspot/result/answers',
      ...of,
    );
    return listOf(pins).map((pin) => ({
      ...withNumbers(pin, 'x', 'y'),
      choiceid: numberOf(pin.choiceid) ?? -1,
    }));
  }

  /** The pins as "[x,y]", joined by ";". */
  async postAnswer(
    item: SequenceItem,
    hotspotid: number,
    answers: string,
    urlFor: UrlFunction,
  ): Promise<unknown> {
    return replyOf(await this.post('hotspot/answer', item, { hotspotid, answers }, urlFor));
  }

  /**
   * Without a readable number of pins the limit becomes 0, and without choices the list is empty,
   * so the page needn't check for either.
   */
  protected override toData(hotspot: AssessmentHotspot): AssessmentHotspot {
    return {
      ...withTexts(hotspot, 'title'),
      maxPinsAllowed: numberOf(hotspot.maxPinsAllowed) ?? 0,
      choices: listOf(hotspot.choices).map((choice) =>
        withTexts(withNumbers(choice, 'choiceid', 'layerId', 'x', 'y', 'width', 'height'), 'title'),
      ),
    };
  }

  /** Of the picture of a pin, in pixels. */
  async getPinImageSize(): Promise<Bounds> {
    const picture = new Image();
    picture.src = this.pinImage;
    // The natural size is 0 until the picture has loaded, so this wait has to come first. If the
    // picture can't be loaded or decoded, the promise rejects and no size is returned.
    await picture.decode();
    // The size of the picture itself; the element is never put on a page, so no style has a say in
    // it.
    return { width: picture.naturalWidth, height: picture.naturalHeight };
  }
}
