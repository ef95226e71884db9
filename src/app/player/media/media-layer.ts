import { Directive, inject, type OnInit } from '@angular/core';
import type { LayerEvent } from '@app/core/events/course-events';
import { listenToEvents } from '@app/core/events/events.service';
import { LayerView } from '@app/player/layers';
import {
  ContentPlaybackEventEffectEnum as Effect,
  ContentPlaybackEventTypeEnum as EventType,
} from '@app/player/page-data';
import { AuthoringAnimationService } from '@app/player/timeline';

/** Players take a moment to settle where they were moved, and between a pause and what follows it. */
const SETTLING = 100;

type Command = 'play' | 'pause' | 'move';

/**
 * Keeps a video or a sound in step with its page: it starts and stops with its layer, and pauses, goes on
 * and moves with the page's timeline. When the learner uses its own controls, the page follows it.
 * Triggers may play it instead.
 */
@Directive()
export abstract class MediaLayer extends LayerView implements OnInit {
  protected readonly animation = inject(AuthoringAnimationService);

  /** Nothing until the page begins: the medium follows nobody yet. */
  protected leader?: 'timeline' | 'triggers';
  /** What the player was told to do. When it tells that it has, that is no wish of the learner. */
  private readonly commands = new Set<Command>();
  protected isPlaying = false;
  protected hasPlayed = false;
  private hasEnded = false;
  private isBroken = false;
  /** The page has paused it, and lets it go on. */
  private isHeld = false;
  private pauseReport?: ReturnType<typeof setTimeout>;

  constructor() {
    super();
    this.animation.media.add(this);
    this.destroyRef.onDestroy(() => this.animation.media.delete(this));
    listenToEvents({
      tweenDidStartNotification: (event) => {
        if (this.isOwn(event, EventType.EVENT_TYPE_START) && this.isOnStageNow()) this.start();
      },
      tweenDidCompleteNotification: (event) => {
        // An end without an effect leaves the layer on the stage.
        const hasLeft = event.effect !== Effect.EVENT_EFFECT_DISABLED;
        if (this.isOwn(event, EventType.EVENT_TYPE_END) && hasLeft) this.stop();
      },
      TIMELINE_SAYS_PAUSE: (source) => {
        if (!this.isToFollow(source) || !this.isPlaying) return;
        this.stop();
        this.isHeld = true;
      },
      TIMELINE_SAYS_PLAY: (source) => {
        if (this.isToFollow(source) && this.playsWithPage()) this.start();
      },
      TIMELINE_SAYS_SEEK_AND_PLAY: (source, seconds) => {
        if (this.isToFollow(source)) this.goTo(seconds);
      },
      navigationFromLMSWillOccurNotification: () => {
        this.leader = undefined;
        this.stop();
      },
    });
  }

  ngOnInit(): void {
    Object.assign(this.host.triggerProxy, {
      doesRespondToMediaTriggers: () => (this.leader = 'triggers'),
      doesNotRespondToMediaTriggers: () => (this.leader = 'timeline'),
      triggerPlayMedia: () => {
        if (this.hasPlayed) this.move(0);
        this.start();
      },
      triggerResumeMedia: () => this.start(),
      triggerStopMedia: () => this.stop(),
    });
  }

  /** It plays as long as the page does, or goes on with it. */
  playsWithPage(): boolean {
    const isDue = this.startsWithLayer && this.isActive() && !this.hasEnded;
    const isWanted = this.isPlaying || this.isHeld || isDue;
    return this.leader === 'timeline' && !this.isBroken && isWanted;
  }

  // What the player can do

  protected abstract play(): void;
  protected abstract pause(): void;
  protected abstract moveTo(seconds: number): void;
  /** In seconds. */
  protected abstract duration(): number;

  // How it goes together with the page

  protected get startsWithLayer(): boolean {
    return this.layer().autoplay === true;
  }

  protected get leadsPage(): boolean {
    return true;
  }

  // What the player tells

  protected handlePlay(): void {
    this.isPlaying = true;
    this.hasPlayed = true;
    this.hasEnded = false;
    clearTimeout(this.pauseReport);
    if (this.isWish('play')) this.eventBus.broadcast('playbackShouldResume', this.layer().id);
  }

  protected handlePause(): void {
    this.isPlaying = false;
    if (!this.isWish('pause')) return;
    // It may only be moved, or at its end.
    this.pauseReport = setTimeout(() => {
      if (this.isActive()) this.eventBus.broadcast('playbackShouldPause', this.layer().id);
    }, SETTLING);
  }

  protected handleMove(seconds: number): void {
    this.hasEnded = false;
    const start = this.timing?.startTime;
    if (!this.isWish('move') || start === undefined) return;
    clearTimeout(this.pauseReport);
    this.eventBus.broadcast('playBackShouldSeekTo', this.layer().id, start + seconds);
    this.start();
  }

  protected handleEnd(): void {
    this.isPlaying = false;
    this.hasEnded = true;
    this.commands.delete('pause');
    clearTimeout(this.pauseReport);
    // The page may only have waited for it.
    const { progress } = this.animation;
    if (progress === 1) this.eventBus.broadcast('timelineDidCompleteNotification', progress);
    if (this.leader !== 'triggers') return;
    const scope = this.layer();
    setTimeout(() =>
      this.eventBus.broadcast('TRIGGER_EVENT_MEDIA_ENDED', { sourceLayerId: scope.id, scope }),
    );
  }

  /** It can't be played: the page starts without it, and the learner is told. */
  protected handleFailure(): void {
    this.isBroken = true;
    this.reportReady();
    this.eventBus.broadcast('courseLaunchedWithMissingResourcesErrorNotification');
  }

  /** Browsers may start nothing before the learner has pressed something. */
  protected handleRefusal(): void {
    this.commands.delete('play');
    this.isPlaying = false;
  }

  protected start(): void {
    this.isHeld = false;
    if (this.isPlaying) return;
    // From now on, though the player tells so later: it may have to stop before.
    this.isPlaying = true;
    this.commands.add('play');
    this.play();
  }

  protected stop(): void {
    this.isHeld = false;
    if (!this.isPlaying) return;
    this.isPlaying = false;
    this.commands.add('pause');
    this.pause();
  }

  private get timing() {
    return this.animation.eventsForLayer.get(`layer_${this.layer().id}`);
  }

  private isActive(): boolean {
    return this.animation.isMediaLayerActive(this.layer().id, this.duration());
  }

  /** While the page is paused, its timeline can be searched, and passes many layers. */
  private isOnStageNow(): boolean {
    return !this.timing || this.animation.timeline?.paused === false;
  }

  private isOwn({ layerid, type }: LayerEvent, wanted: number): boolean {
    return (
      layerid === this.layer().id &&
      type === wanted &&
      this.leader === 'timeline' &&
      this.startsWithLayer
    );
  }

  /** The page's answer to what came from here is for the others. */
  private isToFollow(source: number | undefined): boolean {
    return this.leader === 'timeline' && source !== this.layer().id;
  }

  private isWish(command: Command): boolean {
    const wasTold = this.commands.delete(command);
    return !wasTold && this.leader === 'timeline' && this.leadsPage;
  }

  private goTo(seconds: number): void {
    if (!this.isActive()) {
      this.stop();
      if (this.hasPlayed) this.move(0);
      return;
    }
    // Whoever waits for the learner isn't started by the page.
    if (!this.startsWithLayer && !this.isPlaying && !this.isHeld) return;
    this.move(seconds - (this.timing?.startTime ?? 0));
    setTimeout(() => {
      const isRunning = this.animation.timeline?.paused === false;
      if (isRunning && this.isActive() && !this.destroyRef.destroyed) this.start();
    }, SETTLING);
  }

  private move(seconds: number): void {
    this.hasEnded = false;
    this.commands.add('move');
    this.moveTo(seconds);
  }
}
