import { Directive, inject, signal } from '@angular/core';
import {
  CourseMovesService,
  CourseTroubleService,
  type CoursePlayer,
  type SequenceItem,
  SequencerService,
} from '@app/course/sequencer';
import { SCORMService } from '@app/course/scorm';
import {
  AuthoringService,
  type LayerEventRecord,
  type LayerRecord,
  type PagePlaybackData,
  type TriggerRecord,
} from '@app/player/page-data';

/**
 * Plays the pages of a course, one after the other. What shows them extends it: the page's own screen
 * and that of assessments. A stub, which fetches a page and neither draws nor times it.
 */
@Directive()
export abstract class CoursePlaybackComponent implements CoursePlayer {
  protected readonly authoring = inject(AuthoringService);
  protected readonly scorm = inject(SCORMService);
  protected readonly sequencer = inject(SequencerService);
  protected readonly trouble = inject(CourseTroubleService);

  readonly isLoading = signal(true);
  readonly itemHasUnfulfilledPrerequisites = signal(false);
  readonly currentSequenceItem = signal<SequenceItem | null>(null);
  readonly layers = signal<LayerRecord[]>([]);
  readonly events = signal<LayerEventRecord[]>([]);
  readonly triggers = signal<TriggerRecord[]>([]);

  /** How many exercises beside the layers have to report before the page starts. */
  protected additionalNumberOfRegisteringObjects = 0;
  /** The learner leaves the course for another part of the app. */
  protected coursePlayBackShouldFinishFlag = false;

  constructor() {
    inject(CourseMovesService).attach(this);
  }

  async initialize(): Promise<void> {
    const item = this.sequencer.currentSequenceItem();
    if (!item) return;
    this.currentSequenceItem.set(item);
    const isBlocked = await this.trouble.attempt(() =>
      this.sequencer.itemHasUnfulfilledPrerequisites(item),
    );
    if (isBlocked === undefined) return;
    this.itemHasUnfulfilledPrerequisites.set(isBlocked);
    if (isBlocked) return;
    await this.trouble.attempt(() => this.scorm.loadPage());
    this.initializePlayerAndHandles();
    void this.getData();
  }

  reset(isFinishing: boolean): unknown {
    this.coursePlayBackShouldFinishFlag = isFinishing;
    this.resetPlayerHandles();
    return this.unloadPage();
  }

  protected async getData(): Promise<void> {
    const item = this.currentSequenceItem();
    if (item) this.onGetPlaybackData(await this.authoring.getLayersWithCurrentSequenceItem(item));
  }

  protected async unloadPage(): Promise<void> {
    await this.scorm.unloadPage('completed');
  }

  protected initializePlayerAndHandles(): void {}

  protected resetPlayerHandles(): void {}

  protected onGetPlaybackData({ layers, events, triggers }: PagePlaybackData): void {
    this.layers.set(layers);
    this.events.set(events);
    this.triggers.set(triggers);
    this.isLoading.set(false);
  }
}
