/*
 * Shows the learning blocks as a calendar and opens one door at a time. The loaded container is
 * the state that all share: the places and today's block are computed from it, and setOpened
 * writes a changed copy back into it. A press goes through open, which waits for the door to fall,
 * marks the block as opened, tells the server, and passes the activity it gets to start.
 * Separately, an effect reports the calendar's height to the parent.
 */
import {
  Component,
  computed,
  DestroyRef,
  effect,
  type ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { type Activity, ActivitiesService, ActivityType } from '@app/activities/data';
import { reloadable } from '@app/core/requests/reloadable';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { injectSight, SnowfallComponent, type WidgetHeightReport } from '@app/dashboard/widget';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { layoutChanges } from '@app/ui/layout-changes';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { distinctUntilChanged, firstValueFrom, map, timer } from 'rxjs';
import { LearningBlockComponent, OPENING_TIME } from './learning-block.component';
import { blockForToday, type LearningBlock, placesOf } from './learning-blocks';
import { LearningBlocksService } from './learning-blocks.service';

/**
 * The keys are the values that labelHorizontalPosition and labelVerticalPosition can take, so a
 * new value there needs an entry here.
 */
const SIDES = { LEFT: 'start', CENTER: 'center', RIGHT: 'end' };
const HEIGHTS = { TOP: 'start', MIDDLE: 'center', BOTTOM: 'end' };

/** A calendar whose doors open one after another, each onto something to learn. */
@Component({
  selector: 'vl-widget-learningblocks',
  imports: [
    EmptyListComponent,
    FailedListComponent,
    I18nKeyPipe,
    LearningBlockComponent,
    PlainTextPipe,
    SafePipe,
    SnowfallComponent,
    SpinnerComponent,
  ],
  templateUrl: './widget-learning-blocks.component.html',
  styleUrl: './widget-learning-blocks.component.scss',
})
export class WidgetLearningBlocksComponent {
  readonly widgetIndex = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();

  protected readonly service = inject(LearningBlocksService);
  private readonly activities = inject(ActivitiesService);
  private readonly failureNotice = inject(FailureNotice);
  private readonly destroyRef = inject(DestroyRef);
  private readonly sight = injectSight();

  protected readonly learningBlocks = reloadable(() => this.service.getLearningBlocks());
  /**
   * Without a container there are no blocks: places is then empty, and learningBlockForToday
   * undefined.
   */
  private readonly blocks = computed(() => this.learningBlocks.value()?.blocks ?? []);
  protected readonly places = computed(() => placesOf(this.blocks()));
  protected readonly learningBlockForToday = computed(() => blockForToday(this.blocks()));
  /** The block whose door is opening, or whose activity is on its way. There is one at a time. */
  protected readonly requested = signal<number | undefined>(undefined);

  protected readonly sides = SIDES;
  protected readonly heights = HEIGHTS;
  private readonly calendar = viewChild<ElementRef<HTMLElement>>('calendar');

  constructor() {
    // Runs again when the calendar's element appears or is replaced; the cleanup ends the
    // subscription to the former element first.
    effect((onCleanup) => {
      const calendar = this.calendar();
      if (!calendar) return;
      // A layout change that leaves the height as it was is not reported again.
      const heights = layoutChanges(calendar).pipe(
        map(() => calendar.nativeElement.offsetHeight),
        distinctUntilChanged(),
      );
      const reports = heights.subscribe((aHeight) =>
        this.suppliedHeightForWidgetWithIndex.emit({ anIndex: this.widgetIndex(), aHeight }),
      );
      onCleanup(() => reports.unsubscribe());
    });
  }

  protected async open(block: LearningBlock): Promise<void> {
    // Checked and set before the first await, so a second press on any door is dropped until the
    // finally block clears it.
    if (this.requested() !== undefined) return;
    this.requested.set(block.id);
    try {
      // A door falls while its block is requested but not yet opened, and this wait holds that
      // state for 2000 ms. It is skipped for a block opened earlier, or when mayMove says no.
      if (!block.opened && this.sight.mayMove()) await firstValueFrom(timer(OPENING_TIME));
      if (this.destroyRef.destroyed) return;
      // Comes before the request, so the activity's picture with a spinner replaces the door while
      // the server answers.
      this.setOpened(block, true);
      const { instanceid } = this.learningBlocks.value()!;
      const activity = await firstValueFrom(
        this.service.setBlockWithIdentifierIsOpened(instanceid, block.id),
      );
      // Whoever has gone elsewhere meanwhile stays there.
      if (activity && !this.destroyRef.destroyed) await this.start(block, activity);
    } catch (error) {
      if (this.destroyRef.destroyed) return;
      // setOpened copies blocks, so this one still has the value from before the press: false
      // brings the door back, true leaves the block open.
      this.setOpened(block, block.opened);
      void this.failureNotice.tell(error);
    } finally {
      this.requested.set(undefined);
    }
  }

  /**
   * Replaces the block and the container by copies, because a signal given the same object again
   * would not notify the computed values.
   */
  private setOpened({ id }: LearningBlock, opened: boolean): void {
    const blocks = this.blocks().map((one) => (one.id === id ? { ...one, opened } : one));
    this.learningBlocks.set({ ...this.learningBlocks.value()!, blocks });
  }

  private async start({ launchImmediately }: LearningBlock, activity: Activity): Promise<void> {
    // The -1 stands for an id that the answer lacks; launchCourse gets the activity as it came.
    const { type, classid = -1, instanceid = -1 } = activity;
    // A SEQUENCER is launched unless launchImmediately is exactly false, so undefined launches
    // too. Other types go to their page, whatever the block says, and an activity without a type
    // is launched.
    if (type && (type !== ActivityType.SEQUENCER || launchImmediately === false)) {
      this.activities.navigateToActivity(type, classid, instanceid);
    } else {
      await this.activities.launchCourse(activity);
    }
  }
}
