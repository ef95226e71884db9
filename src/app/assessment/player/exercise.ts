import type { Type } from '@angular/core';
import { exerciseViews } from '@app/assessment/exercises';
import {
  AssessmentContentType,
  type AssessmentElement,
  type ByContentType,
} from '@app/assessment/run';
import { ContentPlaybackLayerTypeEnum, type LayerRecord } from '@app/player/page-data';

const EXERCISES: ByContentType<Type<unknown>> = exerciseViews;

/** What answers for a page beside its layers. */
export interface Exercise {
  type: AssessmentContentType;
  /** Covers the page. Without one, layers of the page are the choices of a question. */
  view?: Type<unknown>;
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
  const view = EXERCISES[type];
  const hasAnswer = layers.some((layer) => ANSWERING_LAYERS.includes(layer.type));
  const isExercise = view || (type === AssessmentContentType.TYPE_QUESTION && !hasAnswer);
  return isExercise ? { type, view, index } : undefined;
}
