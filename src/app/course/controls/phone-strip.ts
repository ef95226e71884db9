import { computed, DestroyRef, effect, inject, type Signal, signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { listenToGesture } from '@app/core/view/gestures';
import type { CourseOrientation } from '@app/course/chrome';
import { ContentTypes, SequencerService } from '@app/course/sequencer';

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

  private listenToSwipes(): void {
    const target = this.isOverlay() ? swipeTargetFor(this.contentType()) : undefined;
    if (!target) return;
    this.stopListening?.();
    const releases = [
      listenToGesture(target, 'swipeleft', () => this.isWanted.set(true)),
      listenToGesture(target, 'swiperight', () => this.isWanted.set(false)),
    ];
    this.stopListening = () => releases.forEach((release) => release());
    if (!KEEPS_STRIP.includes(this.contentType())) this.isWanted.set(false);
  }
}

/** What the learner touches, which may be content in a frame, and in a frame of that one. */
function swipeTargetFor(contentType: number | undefined): HTMLElement | null | undefined {
  const {
    TYPE_ASSESSMENT,
    TYPE_DIPLOMA,
    TYPE_GAMIFICATION,
    TYPE_LTI,
    TYPE_PAGE,
    TYPE_SURVEY,
    TYPE_UNDEFINED,
    TYPE_VOICETRAINER,
  } = ContentTypes;
  switch (contentType) {
    case undefined:
    case TYPE_UNDEFINED:
    case TYPE_PAGE:
    case TYPE_GAMIFICATION:
    case TYPE_VOICETRAINER:
      return document.documentElement;
    case TYPE_SURVEY:
      return document.getElementById('coursecontentscontainer');
    case TYPE_DIPLOMA:
      return document.querySelector<HTMLElement>('.pdfViewerContainer');
    case TYPE_LTI:
      return bodyInFrames('coursecontents');
    case TYPE_ASSESSMENT:
      return bodyInFrames('velmoramain', 'coursecontents');
    default:
      return bodyInFrames('coursecontents', 'coursecontents');
  }
}

/** Frames from other servers can't be reached. */
function bodyInFrames(...ids: string[]): HTMLElement | undefined {
  const page = ids.reduce<Document | null | undefined>(
    (outer, id) => outer?.querySelector<HTMLIFrameElement>(`iframe#${id}`)?.contentDocument,
    document,
  );
  return page?.body;
}
