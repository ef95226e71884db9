import { computed, inject, Service, signal } from '@angular/core';
import type { Timeline } from '@app/core/animation/timeline';
import type { AppEvents } from '@app/core/events/event-names';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import {
  AuthoringService,
  type LayerEventRecord,
  type LayerRecord,
  type PagePlaybackData,
  type TriggerRecord,
} from '@app/player/page-data';
import { AuthoringAnimationService } from '@app/player/timeline';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';

/** How long an exercise may take to appear before its page starts without it. */
const PATIENCE = 10_000;

/** What a page waits for. */
interface Missing {
  /** Their ids. */
  layers: Set<number>;
  exercises: number;
}

/**
 * Shows one page at a time: it starts a page's timeline when all of its layers are drawn, and lets the
 * controls and the videos play, pause and search it.
 */
@Service({ autoProvided: false })
export class PagePlayback {
  private readonly animation = inject(AuthoringAnimationService);
  private readonly authoring = inject(AuthoringService);
  private readonly eventBus = inject(EventsService);
  private readonly questions = inject(ConfirmDialogService);

  readonly isLoading = signal(true);
  readonly layers = signal<LayerRecord[]>([]);
  readonly events = signal<LayerEventRecord[]>([]);
  readonly triggers = signal<TriggerRecord[]>([]);
  readonly backgroundcolor = signal('');
  readonly backgroundimage = signal('');

  private isOpen = false;
  /** Nothing before the page has come, and after it has started. */
  private readonly missing = signal<Missing | undefined>(undefined);
  /** The page has come, but its layers still wait for what they show. */
  readonly isIncomplete = computed(() => this.missing() !== undefined);
  /** Asked once on each screen. */
  private autoplayQuestion?: Promise<unknown>;

  constructor() {
    listenToEvents({
      authoringLayerDidInitializeNotification: (registered, exercise) =>
        this.handleReport(registered, exercise),
      setProgressWithUserInteraction: (progress) => {
        this.pause();
        if (this.timeline) this.timeline.progress = progress;
      },
      progressBarDragStopped: () => this.seekAndPlay(undefined, this.animation.time),
      playbackToggledStateNotification: (isPlaying) => {
        if (!isPlaying) this.pause();
        else if (this.isOver()) this.repeat();
        else this.play();
      },
      timelineDidCompleteNotification: () => this.rest(),
      playBackShouldSeekTo: (source, seconds) => {
        if (this.timeline) this.timeline.time = seconds;
        this.seekAndPlay(source, seconds);
      },
      playbackShouldPause: (source) => this.pause(source),
      playbackShouldResume: (source) => this.play(source),
    });
  }

  /** The page's timeline, while the page is open. */
  private get timeline(): Timeline | undefined {
    return this.isOpen ? this.animation.timeline : undefined;
  }

  /** Makes room for the next page. */
  open(): void {
    this.isOpen = true;
    this.missing.set(undefined);
    this.animation.startPage();
  }

  /** From now on, nobody moves the page, and it doesn't start any more. */
  leave(): void {
    this.isOpen = false;
    this.missing.set(undefined);
  }

  /** Draws a page. It starts when its layers and so many exercises have reported. */
  show(page: PagePlaybackData, exercises: number): void {
    this.layers.set(page.layers);
    this.events.set(this.authoring.ensureEndEventForEveryStartEvent(page.events));
    this.triggers.set(page.triggers);
    this.backgroundcolor.set(page.backgroundcolor);
    this.backgroundimage.set(page.backgroundimage);
    const missing = { layers: new Set(page.layers.map(({ id }) => id)), exercises };
    this.missing.set(missing);
    this.startWhenReady(missing);
    if (exercises > 0) {
      setTimeout(() => {
        missing.exercises = 0;
        this.startWhenReady(missing);
      }, PATIENCE);
    }
  }

  play(source?: number): void {
    const { timeline } = this;
    if (!timeline || this.isOver()) return;
    this.eventBus.broadcast('TIMELINE_SAYS_PLAY', source);
    timeline.play();
  }

  pause(source?: number): void {
    const { timeline } = this;
    if (!timeline || timeline.paused) return;
    this.eventBus.broadcast('TIMELINE_SAYS_PAUSE', source);
    timeline.pause();
  }

  private seekAndPlay(source: number | undefined, seconds: number): void {
    const { timeline } = this;
    if (!timeline) return;
    timeline.play();
    this.eventBus.broadcast('TIMELINE_SAYS_SEEK_AND_PLAY', source, seconds);
    this.rest();
  }

  private repeat(): void {
    if (this.timeline) this.timeline.time = 0;
    this.seekAndPlay(undefined, 0);
  }

  /** The controls then offer to play the page again. */
  private rest(): void {
    if (this.isOver()) this.pause();
  }

  /** Nothing moves any more. A video may be longer than the page. */
  private isOver(): boolean {
    const media = [...this.animation.media];
    return this.timeline?.progress === 1 && !media.some((medium) => medium.playsWithPage());
  }

  private handleReport(
    ...[registered, exercise]: AppEvents['authoringLayerDidInitializeNotification']
  ): void {
    const missing = this.missing();
    if (!missing) return;
    if (exercise) missing.exercises--;
    if (registered && missing.layers.delete(registered.layer.id)) {
      const layer = this.layers().find(({ id }) => id === registered.layer.id);
      if (layer) this.animation.registeredLayers.push({ element: registered.element, layer });
    }
    this.startWhenReady(missing);
  }

  private startWhenReady(missing: Missing): void {
    if (missing !== this.missing() || missing.layers.size > 0 || missing.exercises > 0) return;
    this.missing.set(undefined);
    this.isLoading.set(false);
    this.eventBus.broadcast('CourseContentsDidInitializeNotification');
    void this.prepareRunSequence();
  }

  private async prepareRunSequence(): Promise<void> {
    const layers = this.layers();
    await this.handleCanAutoPlayVideo(layers);
    if (this.isOpen && layers === this.layers()) {
      this.animation.runSequence(layers, this.events(), this.triggers());
    }
  }

  /** A browser may start videos and sounds only after the learner has pressed something. */
  private async handleCanAutoPlayVideo(layers: LayerRecord[]): Promise<void> {
    if (!layers.some(({ autoplay }) => autoplay)) return;
    if (!this.autoplayQuestion && !(await this.authoring.canPlayVideo())) {
      this.autoplayQuestion = this.questions.confirm({
        title: 'core::message_warning',
        text: 'core::autoplayDisabled',
        okText: 'core::play',
        showCancelBtn: false,
      });
    }
    await this.autoplayQuestion;
  }
}
