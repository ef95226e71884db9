import { Component, Directive, input } from '@angular/core';
import type { BroadcastEventsFunction, OnEventsFunction, UrlFunction } from '@app/assessment/run';
import type { SequenceItem } from '@app/course/sequencer';
import type { LayerEventRecord, LayerRecord, TriggerRecord } from '@app/player/page-data';

// Stubs until the exercises stand.

/** Lets the learner answer by setting pins on the page, and lists what came of it on the result page. */
@Component({ selector: 'vl-assessment-hotspot', template: '' })
export class AssessmentHotspotComponent {
  readonly layers = input<LayerRecord[]>();
  readonly currentSequenceItem = input<SequenceItem>();
  readonly currentItemId = input<number>();
  readonly elementIndex = input<number>();
  readonly resultPage = input(false);
  readonly showCorrectAnswers = input(false);
  readonly urlWithWebservicePrefixFunc = input<UrlFunction>();
  readonly onEventsFunc = input<OnEventsFunction | null>();
  readonly broadcastEventsFunc = input<BroadcastEventsFunction | null>();
}

/** The same by dragging layers onto others. */
@Component({ selector: 'vl-assessment-dragndrop', template: '' })
export class AssessmentDragndropComponent extends AssessmentHotspotComponent {
  readonly events = input<LayerEventRecord[]>();
  readonly triggers = input<TriggerRecord[]>();
}

/** Turns gestures on a layer into drag positions, which it gives to the LayerHost. Goes on every layer. */
@Directive({ selector: '[vl-assessment-dragndrop-drag]' })
export class AssessmentDragndropDragDirective {}
