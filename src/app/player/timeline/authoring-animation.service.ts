import { inject, Service } from '@angular/core';
import { Animations } from '@app/core/animation/animations';
import type { Timeline } from '@app/core/animation/timeline';
import type { Tween } from '@app/core/animation/tween';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import type { LayerBox, LayerEvent } from '@app/core/events/course-events';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { TimelineProgress } from '@app/course/controls';
import {
  ContentPlaybackEventEffectEnum as Effect,
  ContentPlaybackEventTypeEnum as EventType,
  type LayerEventRecord,
  type LayerRecord,
  type TriggerActionName,
  type TriggerRecord,
} from '@app/player/page-data';
import {
  bringsIn,
  type RegisteredLayerRecord,
  shrinks,
  tweensOfEffect,
  tweensOfUprightContent,
} from './layer-effects';
import {
  asksForItsTime,
  isBoundToHotspot,
  isKnownType,
  isOnTimeline,
  lengthOfEffect,
  VIDEOS,
} from './timeline-events';

/** When a layer is on the stage, in seconds of the page. */
export interface LayerTimingRecord {
  layerid: number;
  startTime?: number;
  endTime?: number;
}

/** How long a pin takes to appear. */
const PIN_FADE = 0.5;

/**
 * The timeline of the page that is being played, on which its layers come and go, and the effects that
 * triggers and hotspots run beside it. Each player has its own.
 */
@Service({ autoProvided: false })
export class AuthoringAnimationService extends TimelineProgress {
  private readonly animations = inject(Animations);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly eventBus = inject(EventsService);
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly log = inject(Log);
  private readonly runtime = inject(RuntimeService);

  timeline?: Timeline;
  registeredLayers: RegisteredLayerRecord[] = [];
  events: LayerEventRecord[] = [];
  /** By "layer_" and the layer's id, for what plays and for the parts of assessments. */
  readonly eventsForLayer = new Map<string, LayerTimingRecord>();
  /** The videos and sounds on the page. */
  readonly media = new Set<{ playsWithPage(): boolean }>();

  /** The targets in which the learner has put dragged layers. */
  private currentDropTargetForDragObject?: ReadonlyMap<number, LayerBox>;
  private usedChoicesVisible?: boolean;
  /** While the timeline is put back where it was, which is no news. */
  private isSilent = false;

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

  /** Forgets the page before. Its layers' ids come again on the next one. */
  startPage(): void {
    this.animations.kill();
    this.timeline = undefined;
    this.registeredLayers = [];
    this.events = [];
    this.eventsForLayer.clear();
  }

  /** Builds the page's timeline and plays it from the start time, or only goes there. */
  runSequence(
    layers: LayerRecord[],
    events: LayerEventRecord[],
    triggers: TriggerRecord[],
    startTime = 0,
    seekOnly = false,
  ): void {
    this.events = events;
    this.currentDropTargetForDragObject = this.runtime.getValueForKey(
      'AssessmentDragndropCurrentDropTargetForDragObject',
    );
    this.usedChoicesVisible = this.runtime.getValueForKey('AssessmentDragndropUsedChoicesVisible');
    const timeline = this.initializeTimeline();
    const timed = events.filter((event) => {
      const layer = layers.find(({ id }) => id === event.layerid);
      if (!layer || !isKnownType(layer)) return false;
      if (!this.eventShouldBeAddedToTimeline(layer, event, triggers)) return false;
      if (asksForItsTime(layer)) this.buildEventsForLayer(event);
      return true;
    });
    timeline.add(
      timed.flatMap((event) => this.tweensFor(event, triggers, lengthOfEffect(event, timed))),
      0,
    );
    if (seekOnly) {
      this.isSilent = true;
      timeline.time = startTime;
      this.isSilent = false;
      return;
    }
    this.eventBus.broadcast('TIMELINE_WILL_RUN');
    timeline.play(startTime);
    if (startTime > 0) this.eventBus.broadcast('TIMELINE_SAYS_SEEK_AND_PLAY', -1, startTime);
  }

  /** Whether an event plays on the timeline; the others belong to hotspots and triggers. */
  eventShouldBeAddedToTimeline(
    layer: LayerRecord,
    event: LayerEventRecord,
    triggers: TriggerRecord[],
  ): boolean {
    if (event.layerid <= 0 || isBoundToHotspot(this.events, event.layerid)) return false;
    return isOnTimeline(layer, event, (...actions) =>
      this.isLayerTargetOfTriggersOfTypes(layer.id, triggers, actions),
    );
  }

  isLayerTargetOfTriggersOfTypes(
    layerId: number,
    triggers: TriggerRecord[],
    actions: TriggerActionName[],
  ): boolean {
    return triggers.some(
      ({ action, properties }) =>
        actions.includes(action) &&
        properties.some(
          ({ key, value }) =>
            key === 'triggerlayerid' &&
            this.helper.arrayOfLayerIdsIncludesLayerWithId(value, layerId),
        ),
    );
  }

  /** Runs an effect at once, beside the timeline. */
  effectForEvent(event: LayerEvent): void {
    for (const tween of this.tweensFor(event)) this.animations.run(tween);
  }

  /** Runs a layer's way in or out for its hotspot. */
  effectForEventHotSpot(
    { layerid, time }: Pick<LayerEvent, 'layerid' | 'time'>,
    layerEvents: LayerEventRecord[],
    type: number,
  ): void {
    const event = layerEvents.find((one) => one.layerid === layerid && one.type === type);
    if (event) this.effectForEvent({ ...event, time });
  }

  getStartEffectForLayer(layerId: number): LayerEventRecord | undefined {
    return this.getEffectForLayer(layerId, EventType.EVENT_TYPE_START);
  }

  getEndEffectForLayer(layerId: number): LayerEventRecord | undefined {
    return this.getEffectForLayer(layerId, EventType.EVENT_TYPE_END);
  }

  /** Whether the page is where the layer's video or sound plays, which lasts so many seconds. */
  isMediaLayerActive(layerId: number, duration: number): boolean {
    const timing = this.eventsForLayer.get(`layer_${layerId}`);
    if (!timing || !this.timeline) return false;
    const { startTime = -Infinity, endTime = Infinity } = timing;
    const { time } = this.timeline;
    return time >= startTime && time <= endTime && !(time > startTime + duration);
  }

  /** Lets a pin of an exercise appear where the page is now, or with the page when it's restored. */
  addTweenForAssessmentHotspotPin(
    pin: HTMLElement,
    _record: unknown,
    _style: unknown,
    isRestoring: boolean,
  ): void {
    const { time, totalDuration, isPlaying } = this;
    // On a page that stands still, it's there at once.
    const canFade = isPlaying && time < totalDuration - PIN_FADE;
    const fade: Tween = {
      target: pin,
      from: { x: 0, y: 0, scale: 1, opacity: 0 },
      to: { x: 0, y: 0, opacity: 1 },
      duration: PIN_FADE,
    };
    this.timeline?.add([fade], isRestoring ? 0 : canFade ? time : time - PIN_FADE);
  }

  removeTweenForAssessmentHotspotPin(pin: HTMLElement): void {
    this.animations.killTweensOf(pin);
  }

  private initializeTimeline(): Timeline {
    this.timeline?.kill();
    const timeline = this.animations.timeline({
      delay: 1,
      update: () => {
        const { progress, time, totalDuration } = timeline;
        this.tell(() =>
          this.eventBus.broadcast('updateContentProgressWithValue', progress, time, totalDuration),
        );
      },
      complete: () =>
        this.tell(() =>
          this.eventBus.broadcast('timelineDidCompleteNotification', timeline.progress),
        ),
    });
    return (this.timeline = timeline);
  }

  private buildEventsForLayer({ layerid, type, time, effect }: LayerEventRecord): void {
    const key = `layer_${layerid}`;
    const timing = this.eventsForLayer.get(key) ?? { layerid };
    if (type === EventType.EVENT_TYPE_START) timing.startTime = time;
    // An end without an effect leaves the layer on the stage.
    const leaves = type === EventType.EVENT_TYPE_END && effect !== Effect.EVENT_EFFECT_DISABLED;
    if (leaves) timing.endTime = time;
    this.eventsForLayer.set(key, timing);
  }

  private getEffectForLayer(layerId: number, type: number): LayerEventRecord | undefined {
    return this.events.find((event) => event.layerid === layerId && event.type === type);
  }

  private tweensFor(event: LayerEvent, triggers: TriggerRecord[] = [], length?: number): Tween[] {
    const registered = this.registeredLayers.find(({ layer }) => layer.id === event.layerid);
    if (!registered) {
      this.log.warn('A layer with an effect is not drawn', event.layerid);
      return [];
    }
    const { layerid, time } = event;
    const effect = this.effectOf(event, registered.layer, triggers);
    const tweens = tweensOfEffect({ effect, time }, registered, this.opacityOf(layerid), length);
    if (!tweens.length) this.log.error('effect not implemented', effect);
    const told = tweens.map((tween) => ({
      ...tween,
      onStart: () => this.tell(() => this.eventBus.broadcast('tweenDidStartNotification', event)),
      onComplete: () =>
        this.tell(() => this.eventBus.broadcast('tweenDidCompleteNotification', event)),
    }));
    const hasShrunk =
      tweens.length === 1 &&
      bringsIn(effect) &&
      this.events.some((one) => one.layerid === layerid && shrinks(one.effect));
    return hasShrunk ? [...told, ...tweensOfUprightContent(time, registered)] : told;
  }

  private effectOf(
    { effect, type, layerid }: LayerEvent,
    layer: LayerRecord,
    triggers: TriggerRecord[],
  ): number {
    // Browsers on iOS don't play a video that is still fading in.
    const isShownAtOnce =
      type === EventType.EVENT_TYPE_START &&
      VIDEOS.includes(layer.type) &&
      this.device.isIOSDeviceInBrowser() &&
      !triggers.some((one) => this.helper.arrayOfLayerIdsIncludesLayerWithId(one.layerid, layerid));
    return isShownAtOnce ? Effect.EVENT_EFFECT_DISPLAY : effect;
  }

  /** A choice that has been used may have to stay out of sight. */
  private opacityOf(layerId: number): number {
    const isUsed = this.currentDropTargetForDragObject?.has(layerId) === true;
    return this.usedChoicesVisible === false && isUsed ? 0 : 1;
  }

  private tell(news: () => void): void {
    if (!this.isSilent) news();
  }
}
