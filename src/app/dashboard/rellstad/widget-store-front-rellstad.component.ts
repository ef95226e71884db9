/*
 * Scales a drawing of fixed size to the width of its card and reports the height that follows from
 * it. Three things arrive independently of each other: the activities, whose tags become the
 * folders; the openings, from which the greeting is made; and the pictures, which decide when the
 * office is ready. On phones and tablets the pictures also start the countdown that opens the
 * screen. The mouse's place is turned back into the drawing's own pixels before the hand is moved,
 * so the hand depends on the scale that was measured last.
 */
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { ActivitiesService } from '@app/activities/data';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { readCurrentUser } from '@app/core/server/current-user';
import { reloadable } from '@app/core/requests/reloadable';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { injectSight, type WidgetHeightReport } from '@app/dashboard/widget';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { layoutChanges } from '@app/ui/layout-changes';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { catchError, map, of, take, tap, timer } from 'rxjs';
import { greetingFor, withLineBreaks } from './greeting';
import { OfficeClockComponent } from './office-clock.component';
import { OfficeGreetingComponent } from './office-greeting.component';
import { OfficeWindowComponent } from './office-window.component';
import { picturesLoaded } from './pictures-loaded';

/** The office is drawn for a card of this size, and scaled to the one that it gets. */
const WIDTH = 1280;
const HEIGHT = 725;

/** On phones and tablets, the computer's screen opens by itself after this many milliseconds. */
const TIME_TO_READ_GREETING = 4500;

/** Where the hand's finger is in its picture, and how far the hand gets. */
const FINGER = { x: 140, y: 14 };
/**
 * The hand gets no further to the right than left, and no higher than top.
 */
const REACH = { left: 945, top: 301 };

/** An office whose computer leads to the subjects of the user's activities. */
@Component({
  selector: 'vl-widget-storefront-rellstad',
  imports: [
    EmptyListComponent,
    FailedListComponent,
    I18nKeyPipe,
    OfficeClockComponent,
    OfficeGreetingComponent,
    OfficeWindowComponent,
    PlainTextPipe,
    RouterLink,
    SafePipe,
    SpinnerComponent,
  ],
  templateUrl: './widget-store-front-rellstad.component.html',
  styleUrl: './widget-store-front-rellstad.component.scss',
})
export class WidgetStoreFrontComponentRellstad {
  readonly widgetIndex = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();

  private readonly service = inject(ActivitiesService);
  private readonly texts = inject(Ri18nService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly device = inject(DeviceDiscoveryService);
  protected readonly isMobile = this.device.deviceIsPhone() || this.device.deviceIsTablet();
  protected readonly sight = injectSight();

  protected readonly activities = reloadable(() => this.service.getActivities());
  protected readonly tags = computed(() =>
    this.service.getUniqueTags(this.activities.value() ?? []),
  );

  /**
   * Undefined until the texts have answered, and an empty list when there is no such text or the
   * request fails. After the first value no other is taken, as it would draw another greeting.
   */
  private readonly openings = toSignal(
    this.texts.getLocalizedValueWithKeyAsStream('context::storeFrontWelcomeVariations').pipe(
      take(1),
      map(({ value }) => value?.split('|') ?? []),
      catchError(() => of([])),
    ),
  );
  /**
   * Stays empty until the openings are known, so that no greeting is shown that is replaced a
   * moment later. The computed value is kept, so the random choice isn't made again at each
   * rendering.
   */
  protected readonly greeting = computed(() => {
    const openings = this.openings();
    return openings ? greetingFor(readCurrentUser()?.userdata.firstname ?? '', openings) : '';
  });
  /**
   * The result can hold line break tags, so it is HTML and not plain text.
   */
  protected readonly startButtonLabel = computed(() =>
    withLineBreaks(this.texts.getplugin('context', 'storeFrontStartButton')),
  );

  /**
   * The subscription begins here, but the pictures answer through a promise, so the fields further
   * down are set by the time that openScreenInTime needs them.
   */
  protected readonly isReady = toSignal(picturesLoaded().pipe(tap(() => this.openScreenInTime())), {
    initialValue: false,
  });
  protected readonly isScreenOpen = signal(false);
  /**
   * Zero until the container has been measured.
   */
  protected readonly scaleFactor = signal(0);
  /** Out of sight until the mouse moves, which may lie on the office when it appears. */
  protected readonly hand = signal(`0 ${HEIGHT}px`);
  private readonly container = viewChild.required<ElementRef<HTMLElement>>('container');

  constructor() {
    // The container can't be read before the first rendering. The callback runs outside the
    // injection context, which is why takeUntilDestroyed is handed the DestroyRef.
    afterNextRender(() =>
      layoutChanges(this.container())
        .pipe(takeUntilDestroyed(this.destroyRef))
        .subscribe(() => this.calculateAndSetContainerSize()),
    );
  }

  protected moveHand({ clientX, clientY }: MouseEvent): void {
    const { left, top } = this.container().nativeElement.getBoundingClientRect();
    // At a scale of 0.5, a mouse 300 pixels from the left edge gives 300 / 0.5 - 140 = 460. At 560
    // pixels it would be 980, which is held at 945.
    const x = Math.min((clientX - left) / this.scaleFactor() - FINGER.x, REACH.left);
    const y = Math.max((clientY - top) / this.scaleFactor() - FINGER.y, REACH.top);
    this.hand.set(`${x}px ${y}px`);
  }

  /**
   * A change that leaves the width alone ends at the comparison, even one that the reported height
   * itself brings about, so the two can't drive each other on. A container without width has the
   * scale 0, the same as at the start, and reports nothing.
   */
  private calculateAndSetContainerSize(): void {
    const scale = this.container().nativeElement.offsetWidth / WIDTH;
    if (scale === this.scaleFactor()) return;
    this.scaleFactor.set(scale);
    const aHeight = Math.round(HEIGHT * scale);
    this.suppliedHeightForWidgetWithIndex.emit({ anIndex: this.widgetIndex(), aHeight });
  }

  /**
   * The countdown begins when the pictures are there, not when the widget is made, and ends with
   * the widget.
   */
  private openScreenInTime(): void {
    if (!this.isMobile) return;
    timer(TIME_TO_READ_GREETING)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.isScreenOpen.set(true));
  }
}
