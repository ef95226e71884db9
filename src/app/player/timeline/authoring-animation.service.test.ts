/*
 * Drives the timeline service with its real animations and event bus, and checks what layers look
 * like and which notifications go out. A test draws its layers first, because the service finds
 * elements through `registeredLayers`, then calls `runSequence` and sets `timeline.time` to jump
 * to a moment. Effects that run beside the timeline need browser frames, which wait in `frames`
 * until `frameAt` hands them out. `told` gathers the notifications in order, and is renewed with
 * the service and the frames before each test.
 */
import { TestBed } from '@angular/core/testing';
import { Animations } from '@app/core/animation/animations';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import {
  ContentPlaybackEventEffectEnum as Effect,
  ContentPlaybackLayerTypeEnum as LayerType,
  type LayerEventRecord,
  type LayerRecord,
  type TriggerActionName,
  type TriggerRecord,
} from '@app/player/page-data';
import { provideStore } from '@ngrx/store';
import { AuthoringAnimationService } from './authoring-animation.service';

const START = 1;
const END = 2;

const layerOf = (id: number, type: number = LayerType.TYPE_TEXT, rotation = 0): LayerRecord => ({
  id,
  type,
  rotation,
  x: 0,
  y: 0,
  z: 1,
  width: 100,
  height: 100,
});

/**
 * Both bindings are -1, so the layer counts as free of hotspots and its events may go on the
 * timeline.
 */
const eventOf = (
  layerid: number,
  type: number,
  time: number,
  effect: number,
): LayerEventRecord => ({
  layerid,
  type,
  time,
  effect,
  bindtolayerid: -1,
  bindeventid: -1,
  locale: '',
});

/**
 * Layer 99 is the one that starts the trigger; the layers it acts on are listed in
 * `triggerlayerid`.
 */
const triggerOn = (layers: string, action: TriggerActionName): TriggerRecord => ({
  layerid: '99',
  event: 'USER_CLICK',
  action,
  properties: [{ key: 'triggerlayerid', value: layers }],
});

describe('AuthoringAnimationService', () => {
  let service: AuthoringAnimationService;
  let told: string[];
  let frames: FrameRequestCallback[];

  beforeEach(() => {
    frames = [];
    vi.stubGlobal('requestAnimationFrame', (frame: FrameRequestCallback) => frames.push(frame));
    TestBed.configureTestingModule({
      providers: [provideStore(), Animations, AuthoringAnimationService],
    });
    service = TestBed.inject(AuthoringAnimationService);
    told = [];
    const events = TestBed.inject(EventsService);
    const tell =
      (name: string) =>
      ({ layerid, type }: { layerid: number; type: number }) =>
        told.push(`${name} ${layerid}/${type}`);
    events.on('tweenDidStartNotification', tell('starts'));
    events.on('tweenDidCompleteNotification', tell('ends'));
    events.on('TIMELINE_WILL_RUN', () => told.push('will run'));
    events.on('TIMELINE_SAYS_SEEK_AND_PLAY', (source, time) => told.push(`at ${source}, ${time}`));
    events.on('timelineDidCompleteNotification', (progress) => told.push(`complete ${progress}`));
  });

  /** The browser draws a frame, this many seconds after the page was opened. */
  function frameAt(seconds: number): void {
    // `splice` empties the queue before the callbacks run. A frame that they ask for waits for the
    // next call; looping over the live array could go on forever.
    for (const frame of frames.splice(0)) frame(seconds * 1000);
  }

  // The inner wrapper has to be there, as effects that grow, shrink or turn look it up by its
  // class. Opacity 0 is how a layer looks before its first effect.
  function draw(layer: LayerRecord): HTMLElement {
    const element = document.createElement('div');
    element.style.opacity = '0';
    element.innerHTML = '<div class="authoringLayerInnerWrapper"></div>';
    document.body.append(element);
    service.registeredLayers.push({ element, layer });
    return element;
  }

  // Scale is read from the inner wrapper, the rest from the box around it.
  const lookOf = ({ style, firstElementChild }: HTMLElement) => {
    const { opacity, display, pointerEvents, translate } = style;
    const { scale } = (firstElementChild as HTMLElement).style;
    return [opacity, display, pointerEvents, translate, scale].join('|');
  };

  /** The same layer with each pair of effects, from 2 to 8 seconds. */
  it.each([
    {
      effects: [Effect.EVENT_EFFECT_FADE_IN, Effect.EVENT_EFFECT_FADE_OUT],
      atStart: '0|inline-block|auto|0px 0px|',
      atEnd: '0|none|none|0px 0px|',
    },
    {
      effects: [Effect.EVENT_EFFECT_MOVE_IN_LEFT, Effect.EVENT_EFFECT_BACK_OUT_TOP],
      atStart: '0|inline-block|auto|-300px 0px|',
      atEnd: '0|none|none|0px -300px|',
    },
    {
      effects: [Effect.EVENT_EFFECT_ELASTIC_IN_BOTTOM, Effect.EVENT_EFFECT_STRONG_OUT_RIGHT],
      atStart: '0|inline-block|auto|0px 300px|',
      atEnd: '0|none|none|300px 0px|',
    },
    {
      effects: [Effect.EVENT_EFFECT_RESIZE_IN, Effect.EVENT_EFFECT_ROTATE_FADE_OUT],
      atStart: '0|inline-block|auto|0px 0px|0.01 0.01',
      atEnd: '0|none|none|0px 0px|0.01 0.01',
    },
  ])('brings a layer in and takes it away by effects $effects', ({ effects, atStart, atEnd }) => {
    const layer = layerOf(1, LayerType.TYPE_TEXT, 10);
    const element = draw(layer);
    const [enters, leaves] = effects as [number, number];
    // Six seconds lie between the events, so both effects get their full second: the layer enters
    // from 2 to 3 and leaves from 7 to 8.
    service.runSequence([layer], [eventOf(1, START, 2, enters), eventOf(1, END, 8, leaves)], []);
    // Only the opacity set by `draw` is there; the timeline must not touch the other styles before
    // the layer enters.
    const before = '0||||';
    const at = (time: number) => {
      service.timeline!.time = time;
      return lookOf(element);
    };
    expect([service.totalDuration, at(1.9), at(2)]).toEqual([8, before, atStart]);
    const [inPlace, leaving] = [at(3), at(7.5)];
    expect(inPlace).toMatch(/^1\|inline-block\|auto\|0px 0px\|/);
    expect(element.style.rotate).toBe('10deg');
    expect(at(8)).toBe(atEnd);
    // Jumping back and forth has to give the same looks as playing on, down to the untouched
    // styles at 1 second.
    expect([at(7.5), at(3), at(1), at(7.5)]).toEqual([leaving, inPlace, before, leaving]);
  });

  it.each([
    { enters: Effect.EVENT_EFFECT_FADE_IN, leaves: Effect.EVENT_EFFECT_FADE_OUT },
    { enters: Effect.EVENT_EFFECT_DISPLAY, leaves: Effect.EVENT_EFFECT_STRONG_OUT_TOP },
    { enters: Effect.EVENT_EFFECT_RESIZE_IN, leaves: Effect.EVENT_EFFECT_HIDE },
  ])('shows a layer whose ways in and out lie half a second apart', ({ enters, leaves }) => {
    const element = draw(layerOf(1));
    // Half a second is shared: the way in gets 4 to 4.25, the way out 4.25 to 4.5. Hiding is
    // different, as it begins at 4.5 and takes 0.01 seconds, hence the look at 4.52.
    const events = [eventOf(1, START, 4, enters), eventOf(1, END, 4.5, leaves)];
    service.runSequence([layerOf(1)], events, []);
    const looks = [3.9, 4.25, 4.52, 9].map((time) => {
      service.timeline!.time = time;
      return [element.style.opacity, element.style.display].join(' ');
    });
    expect(looks).toEqual(['0 ', '1 inline-block', '0 none', '0 none']);
  });

  // `onTimeline` lists the event types that the timeline keeps. Pausing isn't among the actions
  // that count as playing, so it changes nothing. A video that is played and shown by triggers
  // keeps only its end, and type 50 is dropped because it isn't a known layer type.
  it.each<{ type?: number; actions: TriggerActionName[]; onTimeline: number[] }>([
    { actions: [], onTimeline: [START, END] },
    { actions: ['NAVIGATION_NEXT_PAGE_IN_COURSE', 'PAUSE_MEDIA'], onTimeline: [START, END] },
    { actions: ['SHOW_LAYER'], onTimeline: [] },
    { actions: ['HIDE_LAYER'], onTimeline: [START] },
    { actions: ['SHOW_LAYER', 'HIDE_LAYER'], onTimeline: [] },
    { type: LayerType.TYPE_VIDEO, actions: ['PLAY_MEDIA'], onTimeline: [START, END] },
    { type: LayerType.TYPE_VIDEO, actions: ['PLAY_MEDIA', 'SHOW_LAYER'], onTimeline: [END] },
    { type: LayerType.TYPE_MSSTREAM, actions: ['PLAY_MEDIA'], onTimeline: [] },
    { type: LayerType.TYPE_SOUND, actions: ['PLAY_MEDIA'], onTimeline: [] },
    { type: LayerType.TYPE_SOUND, actions: ['SHOW_LAYER'], onTimeline: [START, END] },
    { type: 50, actions: [], onTimeline: [] },
  ])('leaves to triggers what $actions do to a layer of type $type', (row) => {
    const layer = layerOf(7, row.type);
    draw(layer);
    const events = [
      eventOf(7, START, 1, Effect.EVENT_EFFECT_DISPLAY),
      eventOf(7, END, 5, Effect.EVENT_EFFECT_HIDE),
    ];
    const triggers = row.actions.map((action) => triggerOn('3,7', action));
    // Starting at 9 seconds, after both events, makes every effect on the timeline report its
    // start at once.
    service.runSequence([layer], events, triggers, 9);
    expect(told.filter((text) => text.startsWith('starts'))).toEqual(
      row.onTimeline.map((type) => `starts 7/${type}`),
    );
  });

  // The third event binds layer 4 to layer 9, which keeps all events of layer 4 off the timeline.
  // That is why it's still invisible after a start at 4 seconds.
  it('lets a layer come and go with its hotspot, also when it has shrunk before', () => {
    const layer = layerOf(4);
    const element = draw(layer);
    const events = [
      eventOf(4, START, 3, Effect.EVENT_EFFECT_FADE_IN),
      eventOf(4, END, 5, Effect.EVENT_EFFECT_RESIZE_OUT),
      { ...eventOf(4, 3, 0, 0), bindtolayerid: 9 },
    ];
    service.runSequence([layer], events, [], 4);
    expect(element.style.opacity).toBe('0');
    for (const [index, type] of [START, END, START].entries()) {
      service.effectForEventHotSpot({ layerid: 4, time: 0 }, events, type);
      frameAt(10 * index + 1);
      frameAt(10 * index + 3);
      // On the second way in, the wrapper is still at 0.01 from shrinking. A fade alone wouldn't
      // undo that, so the service adds a tween that brings the scale back to 1.
      expect(lookOf(element)).toMatch(type === START ? /^1\|.*\|(1 1)?$/ : /^0\|none\|.*0.01$/);
    }
    // The hotspot's time goes into a copy, and the page's own event keeps its time.
    expect(events[0]!.time).toBe(3);
  });

  it('tells of the run, but not of a timeline that is put back where it was', () => {
    const layer = layerOf(1, LayerType.TYPE_VIDEO);
    const element = draw(layer);
    const events = [
      eventOf(1, START, 1, Effect.EVENT_EFFECT_DISPLAY),
      eventOf(1, END, 6, Effect.EVENT_EFFECT_FADE_OUT),
      eventOf(2, START, 1, Effect.EVENT_EFFECT_DISPLAY),
    ];
    // Layer 2 was never drawn, so its event yields no tweens and no news.
    service.runSequence([layer, layerOf(2)], events, [], 3);
    expect(told.splice(0)).toEqual(['will run', 'starts 1/1', 'ends 1/1', 'at -1, 3']);

    // These values are read when `runSequence` begins, so they have to be set before it. Layer 1
    // now counts as a used choice that must stay invisible.
    TestBed.inject(RuntimeService).setValueWithKey('AssessmentDragndropUsedChoicesVisible', false);
    TestBed.inject(RuntimeService).setValueWithKey(
      'AssessmentDragndropCurrentDropTargetForDragObject',
      new Map([[1, layerOf(5)]]),
    );
    service.runSequence([layer], events, [], 3, true);
    expect([told, service.time, service.timeline!.paused]).toEqual([[], 3, true]);
    expect(element.style.opacity).toBe('0');
    // Only the seek was silent. Moving on to 6 seconds is told again, but the start at 1 second,
    // passed in silence, isn't made up for.
    service.timeline!.time = 6;
    expect(told).toEqual(['starts 1/2', 'ends 1/2', 'complete 1']);
  });

  it('knows when a video plays', () => {
    const layer = layerOf(1, LayerType.TYPE_VIDEO);
    draw(layer);
    expect(service.isMediaLayerActive(1, 5)).toBe(false);
    const isActive = (end: LayerEventRecord, duration: number, times: number[]) => {
      const start = eventOf(1, START, 2, Effect.EVENT_EFFECT_DISPLAY);
      // This forgets the drawn layers too, so the layer is drawn again before each run.
      service.startPage();
      draw(layer);
      service.runSequence([layer], [start, end], []);
      // An empty tween of 30 seconds makes the timeline long enough to reach times after the
      // layer's last event.
      service.timeline!.add([{ target: {}, to: {}, duration: 30 }], 0);
      return times.map((time) => {
        service.timeline!.time = time;
        return service.isMediaLayerActive(1, duration);
      });
    };
    const leaves = eventOf(1, END, 10, Effect.EVENT_EFFECT_FADE_OUT);
    // The video plays from 2 to 2 + 5 = 7 seconds, both included.
    expect(isActive(leaves, 5, [1, 2, 7, 7.5])).toEqual([false, true, true, false]);
    // With an unknown duration, only the layer's end at 10 limits it, because a comparison with
    // NaN is false.
    expect(isActive(leaves, NaN, [9, 11])).toEqual([true, false]);
    // A layer that stays has got an end without an effect, wherever that lies.
    const stays = eventOf(1, END, 10, Effect.EVENT_EFFECT_DISABLED);
    // The end at 10 sets no limit here, so the video is active until 2 + 20 = 22.
    expect(isActive(stays, 20, [1.5, 3, 21, 23])).toEqual([false, true, true, false]);
  });

  it('shows a video at once in browsers on iOS, unless it starts a trigger', () => {
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'isIOSDeviceInBrowser').mockReturnValue(true);
    const layers = [1, 99].map((id) => layerOf(id, LayerType.TYPE_YOUTUBE));
    const elements = layers.map(draw);
    const events = layers.map(({ id }) => eventOf(id, START, 1, Effect.EVENT_EFFECT_FADE_IN));
    // At 1.1 seconds a fade is only a tenth of the way. Layer 1 is displayed within 0.01 seconds
    // instead, while layer 99 keeps its fade because it starts the trigger.
    service.runSequence(layers, events, [triggerOn('5', 'SHOW_LAYER')], 1.1);
    expect(elements.map(({ style }) => Number(style.opacity) === 1)).toEqual([true, false]);
  });

  it.each([
    { isPlaying: true, time: 4, opacity: 0 },
    { isPlaying: true, time: 9.8, opacity: 1 },
    { isPlaying: false, time: 4, opacity: 1 },
  ])('shows a new pin at $time s, while the page plays: $isPlaying', (row) => {
    const layer = layerOf(1);
    draw(layer);
    // The page is 10 seconds long, and a pin fades in only if it's playing before 9.5. Otherwise
    // the fade is put half a second back, for example from 9.3 to 9.8, and is already over.
    service.runSequence([layer], [eventOf(1, END, 10, Effect.EVENT_EFFECT_DISABLED)], [], row.time);
    if (!row.isPlaying) service.timeline!.pause();
    const pin = document.createElement('div');
    service.addTweenForAssessmentHotspotPin(pin, null, null, false);
    frameAt(1);
    expect(Number(pin.style.opacity)).toBe(row.opacity);
    // Adding a pin must neither move the page's time nor start or stop it.
    expect([service.time, service.isPlaying]).toEqual([row.time, row.isPlaying]);
  });
});
