import { inject, Service } from '@angular/core';
import type { RoutingMessage, TriggerAction } from '@app/core/events/course-events';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { CourseMovesService } from '@app/course/sequencer';
import {
  ContentPlaybackEventEffectEnum as Effect,
  ContentPlaybackEventTypeEnum as EventType,
  type LayerEventRecord,
  type LayerRecord,
  QuestionPlayer,
  type TriggerActionName,
  type TriggerEventName,
  type TriggerProxy,
  type TriggerRecord,
} from '@app/player/page-data';
import { AuthoringAnimationService } from '@app/player/timeline';
import { makeButton } from './make-button';

type Release = () => void;

/** What a new state of a layer ends. */
const MUTUALLY_EXCLUSIVE: Partial<Record<TriggerActionName, TriggerActionName[]>> = {
  SHOW_LAYER: ['HIDE_LAYER'],
  HIDE_LAYER: ['SHOW_LAYER'],
  RESUME_MEDIA: ['PLAY_MEDIA', 'STOP_MEDIA'],
  PLAY_MEDIA: ['RESUME_MEDIA', 'STOP_MEDIA'],
  STOP_MEDIA: ['RESUME_MEDIA', 'PLAY_MEDIA'],
};

/** In milliseconds, before a touch has an effect. */
const TOUCH_DELAY = 100;

const distinct = <T>(values: T[]): T[] => [...new Set(values)];

/**
 * Lets the learner act on a page: what they do on one layer shows or hides others, plays their media, or
 * leads through the course. The source sends each action under its own name, and the targets hear it.
 */
@Service({ autoProvided: false })
export class AuthoringTriggerService {
  private readonly animation = inject(AuthoringAnimationService);
  private readonly eventBus = inject(EventsService);
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly moves = inject(CourseMovesService);
  /** Only where an assessment is played. */
  private readonly questions = inject(QuestionPlayer, { optional: true });

  /** What triggers have done to each layer. */
  private readonly states = new Map<number, Set<TriggerActionName>>();
  /** Many layers hear an action that leads elsewhere, and one of them follows it. */
  private followed?: TriggerAction;

  constructor() {
    listenToEvents({
      TRIGGER_EVENT_MEDIA_ENDED: ({ sourceLayerId }) =>
        this.applyStateToLayer(sourceLayerId, 'STOP_MEDIA'),
      // A page that is searched brings back what a trigger has hidden, which can be hidden again then.
      tweenDidStartNotification: ({ layerid, type, effect }) => {
        if (effect === Effect.EVENT_EFFECT_DISABLED) return;
        const ended = type === EventType.EVENT_TYPE_START ? 'HIDE_LAYER' : 'SHOW_LAYER';
        this.states.get(layerid)?.delete(ended);
      },
    });
  }

  /** Lets the layer send the actions of the triggers whose source it is. */
  sourceReducer({ id, defaultLabel, label }: LayerRecord, triggers: TriggerRecord[]): void {
    const element = document.getElementById(`vl-element_${id}`);
    if (!element) return;
    const send = (event: TriggerEventName) => {
      const fired = triggers.filter((trigger) => trigger.event === event);
      for (const action of distinct(fired.map((trigger) => trigger.action))) {
        const targetLayerIds = this.targetsOf(fired.filter((trigger) => trigger.action === action));
        this.eventBus.broadcast(action, { sourceLayerId: id, targetLayerIds });
      }
    };
    const sendSoon =
      (event: TriggerEventName) =>
      ({ pointerType }: PointerEvent) =>
        setTimeout(() => send(event), pointerType === 'touch' ? TOUCH_DELAY : 0);
    for (const event of distinct(triggers.map((trigger) => trigger.event))) {
      element.style.cursor = 'pointer';
      if (event === 'USER_CLICK') {
        element.addEventListener('click', () => send(event));
        makeButton(element, defaultLabel || label);
      }
      // A touch comes and goes like a pointer.
      if (event === 'USER_MOUSE_OVER') element.addEventListener('pointerenter', sendSoon(event));
      if (event === 'USER_MOUSE_OUT') element.addEventListener('pointerleave', sendSoon(event));
    }
  }

  /** Lets the layer follow the triggers whose target it is. The functions end that. */
  targetReducer(layer: LayerRecord, triggers: TriggerRecord[], proxy: TriggerProxy): Release[] {
    return distinct(triggers.map(({ action }) => action)).map((name) => {
      const sources = triggers
        .filter(({ action }) => action === name)
        .flatMap(({ layerid }) => this.helper.arrayFromStringOfLayerIds(layerid));
      return this.eventBus.on(name, (action) => {
        if (name === 'NAVIGATION_EXIT_COURSE') {
          this.moves.exit();
        } else if (sources.includes(action.sourceLayerId)) {
          this.follow(name, action, layer, proxy);
        }
      });
    });
  }

  /** Tells the layer's view whether triggers play its media. Until then, the media follow nothing. */
  initResponderDelegates(triggers: TriggerRecord[], proxy: TriggerProxy): void {
    const isTarget = (...actions: TriggerActionName[]) =>
      triggers.some(({ action }) => actions.includes(action));
    if (triggers.length > 0) proxy.doesRespondToTriggers?.();
    else proxy.doesNotRespondToTriggers?.();
    const isPlayed =
      isTarget('PLAY_MEDIA', 'RESUME_MEDIA') && isTarget('STOP_MEDIA', 'PAUSE_MEDIA');
    if (isPlayed) proxy.doesRespondToMediaTriggers?.();
    else proxy.doesNotRespondToMediaTriggers?.();
  }

  /** False when the layer was in this state already. */
  applyStateToLayer(layerId: number, state: TriggerActionName): boolean {
    const states = this.states.get(layerId) ?? new Set();
    this.states.set(layerId, states);
    if (states.has(state)) return false;
    for (const ended of MUTUALLY_EXCLUSIVE[state] ?? []) states.delete(ended);
    states.add(state);
    return true;
  }

  resetState(): void {
    this.states.clear();
  }

  navigateToNextPage(): void {
    this.moves.next((route) => this.open(route));
  }

  navigateToPreviousPage(): void {
    this.moves.previous((route) => this.open(route));
  }

  private follow(
    name: TriggerActionName,
    action: TriggerAction,
    layer: LayerRecord,
    proxy: TriggerProxy,
  ): void {
    const [firstTarget = NaN] = action.targetLayerIds;
    const isAddressed = action.targetLayerIds.includes(layer.id);
    if (name.startsWith('NAVIGATION_')) {
      if (isAddressed || Number.isNaN(firstTarget)) this.lead(name, action);
      return;
    }
    if (!isAddressed) return;
    switch (name) {
      case 'PLAY_MEDIA':
        return proxy.triggerPlayMedia?.(action);
      case 'RESUME_MEDIA':
        return proxy.triggerResumeMedia?.(action);
      case 'STOP_MEDIA':
      case 'PAUSE_MEDIA':
        return proxy.triggerStopMedia?.(action);
      case 'SHOW_LAYER':
      case 'HIDE_LAYER': {
        if (!this.applyStateToLayer(layer.id, name)) return;
        const isEntry = name === 'SHOW_LAYER';
        const event = this.run(layer, isEntry);
        proxy[isEntry ? 'triggerShowLayer' : 'triggerHideLayer']?.({ ...action, event });
      }
    }
  }

  /** To another page or question. */
  private lead(name: TriggerActionName, action: TriggerAction): void {
    if (action === this.followed) return;
    this.followed = action;
    if (name === 'NAVIGATION_NEXT_PAGE_IN_COURSE') this.navigateToNextPage();
    if (name === 'NAVIGATION_PREVIOUS_PAGE_IN_COURSE') this.navigateToPreviousPage();
    if (!this.questions?.isReady()) return;
    if (name === 'NAVIGATION_NEXT_QUESTION') {
      this.eventBus.broadcast('userRequestedNextButtonNotification');
    }
    if (name === 'NAVIGATION_PREVIOUS_QUESTION' && this.questions.canNavigateToPreviousElement()) {
      this.eventBus.broadcast('userRequestedPreviousButtonNotification');
    }
  }

  /** Runs the layer's way in or out at once. One that has none just appears or disappears. */
  private run({ id }: LayerRecord, isEntry: boolean): LayerEventRecord {
    const event = (isEntry
      ? this.animation.getStartEffectForLayer(id)
      : this.animation.getEndEffectForLayer(id)) ?? {
      type: isEntry ? EventType.EVENT_TYPE_START : EventType.EVENT_TYPE_END,
      effect: isEntry ? Effect.EVENT_EFFECT_DISPLAY : Effect.EVENT_EFFECT_HIDE,
      layerid: id,
      bindtolayerid: -1,
      bindeventid: -1,
      locale: '',
    };
    // Who leaves is gone at the event's time, a second after it begins to.
    const time = isEntry || event.effect === Effect.EVENT_EFFECT_HIDE ? 0 : 1;
    const started = { ...event, time };
    this.animation.effectForEvent(started);
    return started;
  }

  private targetsOf(triggers: TriggerRecord[]): number[] {
    return triggers
      .flatMap(({ properties }) => properties)
      .filter(({ key }) => key === 'triggerlayerid')
      .flatMap(({ value }) => this.helper.arrayFromStringOfLayerIds(value));
  }

  private open(routingMessage: RoutingMessage): void {
    this.eventBus.broadcast('TriggerRoutingRequestNotification', { routingMessage });
  }
}
