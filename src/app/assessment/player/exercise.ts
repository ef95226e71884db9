import { AssessmentContentType, type AssessmentElement } from '@app/assessment/run';
import { ContentPlaybackLayerTypeEnum, type LayerRecord } from '@app/player/page-data';

const { TYPE_DRAGNDROP, TYPE_HOTSPOT, TYPE_QUESTION } = AssessmentContentType;

/** What answers for a page beside its layers. */
export interface Exercise {
  type: typeof TYPE_DRAGNDROP | typeof TYPE_HOTSPOT | typeof TYPE_QUESTION;
  /** The element's. */
  index: number;
}

/** Layers by which a question is answered. Without one, other layers of the page are its choices. */
const ANSWERING_LAYERS: number[] = [
  ContentPlaybackLayerTypeEnum.TYPE_ASSESSMENT_STD_LAYOUT,
  ContentPlaybackLayerTypeEnum.TYPE_ASSESSMENT_QUESTION_CHOICES_LAYER,
  ContentPlaybackLayerTypeEnum.TYPE_ASSESSMENT_QUESTION_TEXT_ANSWER_LAYER,
];

export function exerciseOf(
  { contenttype: type }: AssessmentElement,
  index: number,
  layers: LayerRecord[],
): Exercise | undefined {
  const hasAnswer = layers.some((layer) => ANSWERING_LAYERS.includes(layer.type));
  const isExercise =
    type === TYPE_DRAGNDROP || type === TYPE_HOTSPOT || (type === TYPE_QUESTION && !hasAnswer);
  return isExercise ? { type, index } : undefined;
}
