import { Service } from '@angular/core';
import type { LayerEvent } from '@app/core/events/course-events';
import type { Timeline } from '@app/core/animation/timeline';
import { TimelineProgress } from '@app/course/controls';
import type { LayerEventRecord, LayerRecord, TriggerRecord } from '@app/player/page-data';

/** A layer that is drawn, with the box that the timeline moves. */
export interface RegisteredLayerRecord {
  element: HTMLElement;
  layer: LayerRecord;
}

/** A stub until the timeline stands. */
@Service({ autoProvided: false })
export class AuthoringAnimationService extends TimelineProgress {
  timeline?: Timeline;
  registeredLayers: RegisteredLayerRecord[] = [];
  events: LayerEventRecord[] = [];

  get isPlaying(): boolean {
    return this.timeline?.active ?? false;
  }

  get progress(): number {
    return this.timeline?.progress ?? 0;
  }

  get time(): number {
    return this.timeline?.time ?? 0;
  }

  get totalDuration(): number {
    return this.timeline?.totalDuration ?? 0;
  }

  /** Builds the page's timeline and plays it from the start time, or only goes there. */
  runSequence(
    _layers: LayerRecord[],
    _events: LayerEventRecord[],
    _triggers: TriggerRecord[],
    _startTime = 0,
    _seekOnly = false,
  ): void {}

  /** Runs an effect at once. */
  effectForEvent(_event: LayerEvent): void {}

  effectForEventHotSpot(
    _message: Pick<LayerEvent, 'layerid' | 'time'>,
    _layerEvents: LayerEventRecord[],
    _type: number,
  ): void {}

  getStartEffectForLayer(_layerId: number): LayerEventRecord | undefined {
    return undefined;
  }

  getEndEffectForLayer(_layerId: number): LayerEventRecord | undefined {
    return undefined;
  }

  /** Whether the page is where the layer's video or sound plays. */
  isMediaLayerActive(_layerId: number, _duration: number): boolean {
    return false;
  }

  addTweenForAssessmentHotspotPin(
    _pin: HTMLElement,
    _record: unknown,
    _style: unknown,
    _isRestoring: boolean,
  ): void {}

  removeTweenForAssessmentHotspotPin(_pin: HTMLElement): void {}
}
