import { Directive } from '@angular/core';
import type { LayerViews } from '@app/player/page-data';

// Stubs until the elements stand.

/** The views of the layers from 100 on. */
export const assessmentLayerViews: LayerViews = {};

/** Lets a layer stand for a choice of the question. Goes on every layer. */
@Directive({ selector: '[vl-assessment-choice-layer]' })
export class AssessmentChoiceLayerDirective {}
