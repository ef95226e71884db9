import { computed, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type Bounds, DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoursePlaybackHelperService, injectCourseOrientation } from '@app/course/chrome';
import { SequencerService } from '@app/course/sequencer';
import { layoutChanges } from '@app/ui/layout-changes';
import { fromEvent } from 'rxjs';

/** For contents that are made for no other size, and for courses that don't tell theirs. */
export const STAGE: Bounds = { width: 1024, height: 580 };
/** What a phone's controls take from one side. */
const PHONE_CONTROLS = 60;
/** However low a window is, contents stay high enough to be used. */
const LEAST_HEIGHT = 300;

/**
 * How much room contents in a frame have: between a phone's controls, in the popup in which a course
 * plays, or below the bars of a page. Create it where `inject` works, in the player's component.
 */
export class FramePlace {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly runtime = inject(RuntimeService);
  private readonly sequencer = inject(SequencerService);

  readonly isPhone = this.device.deviceIsPhone();
  readonly isHandheld = this.isPhone || this.device.deviceIsTablet();

  /** A phone's controls follow it: in half of a split screen, the window has another shape. */
  private readonly orientation = injectCourseOrientation();
  private readonly windowSize = signal(this.readWindow());
  /** Where the page's frame has put the player. */
  private readonly place = signal({ top: 0, foot: 0, width: Infinity });
  private readonly popup = computed(() => this.helper.getInlinePopupBounds(this.regardsFrontEndV2));
  readonly isPopup = computed(() => this.popup() !== undefined);

  readonly room = computed<Bounds>(() => {
    const popup = this.popup();
    if (popup) return popup;
    const { width, height } = this.windowSize();
    if (this.isPhone) {
      const lies = this.orientation() === 'landscape';
      const takesRoom =
        this.runtime.getValueForKey('menuRealEstateType') === 'OCCUPY' ||
        // There they never go away, and would cover the contents' side for good.
        (lies && this.sequencer.verticalMenuSetting === 'FIXED');
      const taken = takesRoom ? PHONE_CONTROLS : 0;
      return lies ? { width: width - taken, height } : { width, height: height - taken };
    }
    const free = height - this.helper.getPlaybackControllerHeight();
    const place = this.place();
    return {
      width: Math.min(width, place.width),
      height: this.isHandheld ? free : Math.max(free - place.top - place.foot, LEAST_HEIGHT),
    };
  });

  /** The size for contents that fit any. In a wide window, it's the one that the course asks for. */
  readonly size = computed<Bounds>(() => {
    const room = this.room();
    const takesRoom = this.isPopup() || room.width <= STAGE.width || this.device.deviceIsApp();
    if (takesRoom) return room;
    const { width, height } = this.sequencer.playbackSize;
    return width > 0 && height > 0 ? { width: Math.min(width, room.width), height } : STAGE;
  });

  constructor(readonly regardsFrontEndV2 = true) {
    const host = inject<ElementRef<HTMLElement>>(ElementRef);
    // Of an element in a line, nobody hears that its size has changed.
    host.nativeElement.style.display = 'block';
    layoutChanges(host)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        const { top, width } = host.nativeElement.getBoundingClientRect();
        // Narrow windows have a phone's bar at their foot, too.
        const foot = document.querySelector('.phonefooter')?.clientHeight ?? 0;
        this.place.set({ top: top + window.scrollY, foot, width });
      });
    fromEvent(window, 'resize')
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        const size = this.readWindow();
        // What only makes a phone's window lower is its keyboard.
        if (!this.isHandheld || size.width !== this.windowSize().width) this.windowSize.set(size);
      });
  }

  private readWindow(): Bounds {
    // The phone app's web view may have yet to turn. A browser knows its window.
    if (!this.device.deviceIsApp()) return { width: window.innerWidth, height: window.innerHeight };
    return {
      width: Math.floor(this.device.reportedDeviceWidth()),
      height: Math.floor(this.device.reportedDeviceHeight()),
    };
  }
}
