/*
 * Draws the course menu from the sequencer's data and from the ControlsState it shares with the
 * other controls. Navigation events and the presence of a course start a request for the learner's
 * records, which end up in a map of statuses by item id. Opening the menu or resizing the window
 * measures how tall the panel has to be. Closing goes out as the broadcast courseMenuWillHide and
 * isn't written to the state here, while leaving the course is handed to the exit from
 * injectCourseExit.
 */
import {
  booleanAttribute,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { type CourseOrientation, injectCourseExit } from '@app/course/chrome';
import { ContentTypes, type ItemStatus, SequencerService } from '@app/course/sequencer';
import { fromEvent } from 'rxjs';
import { ControlsState } from './controls-state';
import { CourseNavigationMenuItem } from './course-navigation-menu-item.component';
import { statusOf } from './item-status';
import { PlaybackPageIndicatorComponent } from './playback-page-indicator.component';

/**
 * Shows the course's chapters and how far the learner is with them, leads to each item, and closes the
 * course. It grows out of the controls over the content.
 */
@Component({
  selector: 'vl-course-navigation-menu',
  imports: [CourseNavigationMenuItem, I18nKeyPipe, PlaybackPageIndicatorComponent],
  templateUrl: './course-navigation-menu.component.html',
  styleUrl: './course-navigation-menu.component.scss',
  host: {
    class: 'vl-course-navigation-menu-container',
    '[class.is-open]': 'state.menuIsOpen()',
    '[class.is-leaving]': 'exit.isRequested()',
    '[style.height.px]': 'height()',
    '(document:keydown.escape)': 'hideByKey($event)',
  },
})
export class CourseNavigationMenuComponent {
  private readonly events = inject(EventsService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly log = inject(Log);
  protected readonly sequencer = inject(SequencerService);
  protected readonly state = inject(ControlsState);

  /** The id of the player's element with the content, which the menu covers. */
  readonly attachTo = input.required<string>();
  readonly contentType = input<number>();
  readonly screenOrientation = input.required<CourseOrientation>();
  readonly displayContentViaInlinedPopup = input(false, { transform: booleanAttribute });

  protected readonly exit = injectCourseExit();
  protected readonly deviceIsPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  /** The page around the app closes the course. */
  protected readonly isSimpleUser =
    inject(RuntimeService).getValueForKey('simpleuser') === true && !this.deviceIsPhone;

  protected readonly hasCourse = computed(() => this.contentType() !== ContentTypes.TYPE_UNDEFINED);
  protected readonly panelClass = computed(() =>
    this.deviceIsPhone
      ? `vl-phone-${this.screenOrientation()}-course-navigation-menu-contents`
      : 'vl-horizontal-course-navigation-menu-contents',
  );

  /** Of the content above the controls, in pixels. */
  protected readonly height = signal<number | undefined>(undefined);
  protected readonly statuses = signal<ReadonlyMap<number, ItemStatus>>(new Map());
  /**
   * The newest request, kept only to be compared with one that has just been answered.
   */
  private latestStatuses?: Promise<unknown>;

  constructor() {
    const initialize = () => void this.populateCMIData();
    listenToEvents({
      navigationFromLMSHasOccurredNotification: initialize,
      navigationFromSCOHasOccurredNotification: initialize,
    });
    fromEvent(window, 'resize')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.calculateAndSetMenuBounds());
    // Runs when the menu opens, and while it is open also when an input changes that the measuring
    // has read inside this effect.
    effect(() => {
      if (this.state.menuIsOpen()) this.calculateAndSetMenuBounds();
    });
    // populateCMIData reads the statuses only after its await, outside the effect's tracking, so
    // setting them doesn't start another request.
    effect(() => {
      if (this.hasCourse()) initialize();
    });
  }

  protected userRequestedCourseHide(): void {
    this.events.broadcast('courseMenuWillHide');
  }

  /** The key may have been meant for a dialog above. */
  protected hideByKey(event: Event): void {
    if (!this.state.menuIsOpen() || event.defaultPrevented) return;
    event.preventDefault();
    this.userRequestedCourseHide();
  }

  protected userRequestedCloseCourse(): void {
    this.exit.request();
  }

  private async populateCMIData(): Promise<void> {
    const request = (this.latestStatuses = this.sequencer.getCMIData());
    try {
      const records = await request;
      // Two notifications in quick succession start two requests. If the first is answered last,
      // it no longer equals latestStatuses and its older records are dropped.
      if (request !== this.latestStatuses) return;
      // A copy, because the signal tells its readers only about a new map. Items without a record
      // in this answer, or with one that statusOf can't read, keep their former status.
      const statuses = new Map(this.statuses());
      for (const record of records) {
        const status = statusOf(record);
        if (status) statuses.set(record.itemid, status);
      }
      this.statuses.set(statuses);
    } catch (error) {
      // The menu goes on with the statuses it had. The callers drop the promise, so a rejection
      // has to end here.
      this.log.warn('The course menu does not know what the learner has done', error);
    }
  }

  private calculateAndSetMenuBounds(): void {
    // A phone's menu takes the screen beside the controls.
    if (this.deviceIsPhone) return;
    // An inlined popup is looked up among the host's ancestors, other content by its id in the
    // whole document. If there is none, the height keeps its last value.
    const content = this.displayContentViaInlinedPopup()
      ? this.host.closest('#inlinepopupcontents')
      : document.getElementById(this.attachTo());
    if (!content) return;
    const { bottom } = this.host.getBoundingClientRect();
    // From the top of the content down to the menu's own lower edge: with the content starting at
    // 40 and the edge at 640, the height is 600 pixels.
    this.height.set(bottom - content.getBoundingClientRect().top);
    this.events.broadcast('courseNavigationMenuDidCalculateAndSetBoundsNotificiation');
  }
}
