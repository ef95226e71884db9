import { computed, DestroyRef, effect, inject, type Signal, signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import type { CourseOrientation } from '@app/course/chrome';
import { ContentTypes, SequencerService } from '@app/course/sequencer';

/** The shortest way of a swipe, in pixels. */
const SWIPE = 50;

const KEEPS_STRIP: (number | undefined)[] = [ContentTypes.TYPE_PAGE, ContentTypes.TYPE_UNDEFINED];

/**
 * The strip of controls at the side of a phone that lies on its side. Some courses want it over the
 * content: there it comes and goes by swipes, and with the pauses of the page.
 */
export class PhoneStrip {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly runtime = inject(RuntimeService);
  private readonly sequencer = inject(SequencerService);

  private readonly isWanted = signal(false);
  private stopListening?: () => void;

  private readonly canMove = computed(
    () =>
      this.device.deviceIsPhone() &&
      this.sequencer.verticalMenuSetting !== 'FIXED' &&
      this.orientation() === 'landscape',
  );
  private readonly isOverlay = computed(
    () => this.canMove() && this.runtime.getValueForKey('menuRealEstateType') === 'OVERLAY',
  );

  /** Where other items have to come first, it's the way out, and stays. */
  readonly isHidden = computed(
    () =>
      (this.canMove() && this.languageSelectorIsVisible()) ||
      (this.isOverlay() &&
        !this.isWanted() &&
        !this.sequencer.currentSequenceItemHasUnfulfilledPrerequisites()),
  );

  constructor(
    private readonly orientation: Signal<CourseOrientation>,
    private readonly contentType: Signal<number | undefined>,
    private readonly languageSelectorIsVisible: Signal<boolean>,
  ) {
    const show = () => this.isWanted.set(true);
    const hide = () => this.isWanted.set(false);
    listenToEvents({
      courseMenuWillShow: show,
      courseMenuWillHide: hide,
      playbackToggledStateNotification: (isPlaying) => this.isWanted.set(!isPlaying),
      timelineDidCompleteNotification: (progress) => this.isWanted.set(progress === 1),
      toggleProgressBarWithStateNotification: (isVisible) => {
        if (isVisible) show();
      },
      SCORMDidInitializeNotification: () => this.listenToSwipes(),
    });
    effect(() => {
      if (this.isOverlay()) this.listenToSwipes();
      else this.stopListening?.();
    });
    inject(DestroyRef).onDestroy(() => this.stopListening?.());
  }

  /** Frames keep the touches of their content for themselves. */
  private listenToSwipes(): void {
    if (!this.isOverlay()) return;
    this.stopListening?.();
    const listening = new AbortController();
    this.stopListening = () => listening.abort();
    listenToSwipesIn(document, listening.signal, (isToLeft) => this.isWanted.set(isToLeft));
    if (!KEEPS_STRIP.includes(this.contentType())) this.isWanted.set(false);
  }
}

/** Listens to a page and to those in its frames, as far as they come from the same server. */
function listenToSwipesIn(
  page: Document,
  signal: AbortSignal,
  listener: (isToLeft: boolean) => void,
): void {
  listenToSwipesOn(page, signal, listener);
  const listenToFrame = ({ contentDocument }: HTMLIFrameElement) => {
    if (contentDocument) listenToSwipesIn(contentDocument, signal, listener);
  };
  page.querySelectorAll<HTMLIFrameElement>('iframe, frame').forEach(listenToFrame);
  // Contents may load others at any time.
  page.addEventListener('load', ({ target }) => listenToFrame(target as HTMLIFrameElement), {
    signal,
    capture: true,
  });
}

/**
 * Hears the touches themselves: of the pointers, the browser gives up those that begin on something that
 * scrolls, as most contents do.
 */
function listenToSwipesOn(
  page: Document,
  signal: AbortSignal,
  listener: (isToLeft: boolean) => void,
): void {
  let start: Touch | undefined;
  const options = { signal, passive: true };
  page.addEventListener(
    'touchstart',
    ({ touches }) => (start = touches.length === 1 ? touches[0] : undefined),
    options,
  );
  page.addEventListener(
    'touchend',
    ({ changedTouches: [end] }) => {
      if (!start || !end) return;
      const way = end.clientX - start.clientX;
      const isLevel = Math.abs(way) > 2 * Math.abs(end.clientY - start.clientY);
      if (isLevel && Math.abs(way) >= SWIPE) listener(way < 0);
    },
    options,
  );
}
