import { computed, effect, inject, Service, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type Bounds, DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { SequencerService } from '@app/course/sequencer';
import { filter, fromEvent, merge } from 'rxjs';

/** Pages are made for a stage of this size. */
const STAGE: Bounds = { width: 1024, height: 580 };
/** What a phone's controls take from one side. */
const PHONE_CONTROLS = 60;
/** However low a window is, a page stays large enough to be seen. */
const LEAST_HEIGHT = 200;
/** However low a page is in a narrow window, the course's menu over it has room for its list. */
const HEIGHT_FOR_MENU = 450;

type Styles = Record<string, string>;

/**
 * Fits the stage of pages into the window, between the bars of a phone, or into the popup in which a
 * course plays.
 */
@Service({ autoProvided: false })
export class StageScaling {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly runtime = inject(RuntimeService);
  private readonly sequencer = inject(SequencerService);

  readonly isPhone = this.device.deviceIsPhone();
  private readonly isTablet = this.device.deviceIsTablet();
  /** The course wants a phone's controls beside its pages, and not over them. */
  private readonly hasMargin =
    this.isPhone && this.runtime.getValueForKey('menuRealEstateType') === 'OCCUPY';

  private readonly windowSize = signal(this.readWindow());
  /** Where the frame has put the page. */
  private readonly place = signal({ top: 0, width: window.innerWidth });
  private readonly popup = computed(() => this.helper.getInlinePopupBounds());
  readonly isPopup = computed(() => this.popup() !== undefined);

  private readonly room = computed<Bounds>(() => {
    const popup = this.popup();
    if (popup) return popup;
    const { width, height } = this.windowSize();
    const { top, width: placeWidth } = this.place();
    const room = height - top - this.helper.getPlaybackControllerHeight();
    if (this.isPhone) return { width, height: room };
    return { width: placeWidth, height: this.isTablet ? room : Math.max(room, LEAST_HEIGHT) };
  });

  /** From which side a phone's controls take room. They may come and go when it lies. */
  private readonly controlsSide = computed(() => {
    const { width, height } = this.room();
    if (!this.isPhone) return undefined;
    if (width <= height) return 'bottom';
    return this.hasMargin || this.sequencer.verticalMenuSetting === 'FIXED' ? 'right' : undefined;
  });

  /** How large one of the stage's pixels is drawn. */
  readonly scaleFactor = computed(() => {
    const { width, height } = this.room();
    // Upright, the same width stays free, as a margin.
    const isNarrower = this.hasMargin || this.controlsSide() === 'right';
    const widthForPage = width - (isNarrower ? PHONE_CONTROLS : 0);
    const factor = Math.min(widthForPage / STAGE.width, height / STAGE.height);
    const canGrow = this.isPhone || this.sequencer.sequence()?.authoringUpscaleEnabled !== false;
    return canGrow ? factor : Math.min(factor, 1);
  });

  /** What the page shows is a list, which takes all of the height. */
  readonly isList = signal(false);
  readonly stageHeight = computed(() => {
    if (!this.isList()) return STAGE.height;
    const controls = this.controlsSide() === 'bottom' ? PHONE_CONTROLS : 0;
    return (this.room().height - controls) / this.scaleFactor();
  });

  /** Of the box in whose middle the stage stands. */
  readonly containerStyle = computed<Styles>(() => {
    const { height } = this.room();
    // In a desktop's window, the controls follow a page that is lower than the room.
    const fillsRoom = this.isPhone || this.isTablet || this.isPopup() || this.isList();
    const pageHeight = Math.round(STAGE.height * this.scaleFactor());
    const side = this.controlsSide();
    return {
      height: `${fillsRoom ? height : Math.max(pageHeight, Math.min(height, HEIGHT_FOR_MENU))}px`,
      ...(side && { [`padding-${side}`]: `${PHONE_CONTROLS}px` }),
    };
  });

  /** Of the stage as it is drawn. */
  readonly stageStyle = computed<Styles>(() => ({
    width: `${STAGE.width * this.scaleFactor()}px`,
    height: `${this.stageHeight() * this.scaleFactor()}px`,
  }));

  /** Of the page, which is as large as the stage was made. */
  readonly componentStyle = computed((): Styles => {
    const factor = String(this.scaleFactor());
    // Phones with iOS misplace players of videos in what is scaled.
    return this.isPhone && this.device.deviceIsIOS()
      ? { zoom: factor, '--stage-zoom': factor }
      : { transform: `scale(${factor})` };
  });

  constructor() {
    // A phone's keyboard makes the window lower, and a video may fill it. The page stays as it is then.
    merge(fromEvent(window, 'resize'), fromEvent(document, 'fullscreenchange'))
      .pipe(
        filter(() => !this.isForSomethingElse()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.windowSize.set(this.readWindow()));
    effect(() =>
      this.runtime.setValueWithKey('courseplayerAppliedScaleFactor', this.scaleFactor()),
    );
  }

  /** Measures again where the frame has put the page. */
  measure(page: HTMLElement): void {
    const { top, width } = page.getBoundingClientRect();
    const place = { top: top + window.scrollY, width };
    const known = this.place();
    if (place.top !== known.top || place.width !== known.width) this.place.set(place);
  }

  private readWindow() {
    const { innerWidth, innerHeight } = window;
    // A tablet with Android always reports itself as lying, also when it's held upright.
    if (this.isTablet && this.device.deviceIsAndroid()) {
      return { width: innerWidth, height: innerHeight, innerWidth };
    }
    return {
      width: Math.floor(this.device.reportedDeviceWidth()),
      height: this.device.reportedDeviceHeight(),
      innerWidth,
    };
  }

  private isForSomethingElse(): boolean {
    const { activeElement, fullscreenElement } = document;
    const isVideo = !!fullscreenElement && fullscreenElement !== document.documentElement;
    const isTyping = activeElement?.matches('input, textarea, [contenteditable]') === true;
    const isTurned = window.innerWidth !== this.windowSize().innerWidth;
    return isVideo || ((this.isPhone || this.isTablet) && isTyping && !isTurned);
  }
}
