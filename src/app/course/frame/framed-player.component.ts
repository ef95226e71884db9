import { DestroyRef, Directive, ElementRef, inject, signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { listenToCourseMessages } from '@app/course/chrome';
import {
  CourseMovesService,
  type CoursePlayer,
  CourseTroubleService,
  type SequenceItem,
  SequencerService,
} from '@app/course/sequencer';
import { injectLayoutAdjustment } from './layout-adjustment';
import { giveHeadStart } from './head-start';

/** How long a content may say nothing, once it has loaded, before the learner gets the controls. */
const PATIENCE = 10_000;

/** What contents open their session by: the end of the path for tracking calls. */
type TrackingInterface = 'api' | 'api_1484_11';

/**
 * Plays contents in a frame, which tell by messages when their session begins and ends. Whoever extends
 * it says where a content is, and shows itself by `vl-framed-contents`.
 */
@Directive()
export abstract class FramedPlayerComponent implements CoursePlayer {
  protected readonly coreWebServices = inject(CoreWebServices);
  protected readonly device = inject(DeviceDiscoveryService);
  protected readonly events = inject(EventsService);
  protected readonly runtime = inject(RuntimeService);
  readonly sequencer = inject(SequencerService);
  private readonly adjustLayout = injectLayoutAdjustment();
  private readonly destroyRef = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly trouble = inject(CourseTroubleService);

  readonly preview = Boolean(
    this.runtime.getValueForKey('preview') || this.runtime.getValueForKey('previewadmin'),
  );
  readonly isLoading = signal(true);
  readonly itemHasUnfulfilledPrerequisites = signal(false);
  /**
   * One at most. Each content has a frame of its own: the browser's back button would lead through all
   * addresses of a single one.
   */
  readonly frames = signal<{ address: string }[]>([]);

  private trackingInterface?: TrackingInterface;
  /** Ends the wait for the first word of the content. */
  private settleStart = () => {};
  private isSilent = true;

  constructor() {
    inject(CourseMovesService).attach(this);
    const show = () => this.showContent();
    listenToCourseMessages({
      scormPackageCouldDisplayPreInitializationContent: show,
      legacyAssessmentPlayerDidInitialize: show,
      legacyAssessmentPlayerWaitsForAssessmentTimeout: show,
      legacyAssessmentPlayerHasPassedOrFailedItemIdentifier: () =>
        this.events.broadcast('LegacyAssessmentPlayerHasPassedOrFailedItemIdentifierNotification'),
      scormApi1_2Intialized: () => this.openSession('api'),
      scormApi2004Intialized: () => this.openSession('api_1484_11'),
      scormApiIntialized: () => this.openSession('api_1484_11'),
      delayedOrNoApiInitialization: () => this.goOnWithoutSession(),
      scormApiTerminatedOrFinished: ({ adlNavRequestValue }) => this.endSession(adlNavRequestValue),
    });
    this.endWithWindow();
    this.destroyRef.onDestroy(() => {
      this.settleStart();
      this.removeFrame();
    });
  }

  protected abstract addressOf(item: SequenceItem): string;

  async initialize(): Promise<void> {
    const item = this.sequencer.currentSequenceItem();
    if (!item) return;
    this.frames.set([]);
    this.trackingInterface = undefined;
    this.isLoading.set(true);
    this.adjustLayout();
    const isBlocked = await this.trouble.attempt(() =>
      this.sequencer.itemHasUnfulfilledPrerequisites(item),
    );
    if (isBlocked === undefined || item !== this.sequencer.currentSequenceItem()) return;
    this.itemHasUnfulfilledPrerequisites.set(isBlocked);
    if (isBlocked) {
      this.isLoading.set(false);
      return;
    }
    this.isSilent = true;
    this.frames.set([{ address: this.addressOf(item) }]);
    await new Promise<void>((resolve) => (this.settleStart = resolve));
  }

  reset(_isFinishing: boolean): void {
    this.isLoading.set(true);
    if (this.destroyRef.destroyed) this.endAfterContent();
    else this.askContentToEnd();
  }

  /** Contents that never speak with the server say nothing here, either. */
  onFrameLoaded(frame: { address: string }): void {
    // A new frame has an empty page at first.
    if (!this.frame?.getAttribute('src')) return;
    setTimeout(() => {
      if (this.isSilent && this.frames().includes(frame)) this.goOnWithoutSession();
    }, PATIENCE);
  }

  protected askContentToEnd(): void {
    this.contentWindow?.postMessage({ message: 'TriggerCourseExitEvent' }, '*');
  }

  /** The learner has left in the middle, and the content is gone. */
  protected endAfterContent(): void {
    this.removeFrame();
    this.sendExitBeacon();
    this.runtime.resetApiInUse();
  }

  protected openSession(trackingInterface: TrackingInterface): void {
    if (this.trackingInterface) return;
    this.trackingInterface = trackingInterface;
    this.announceStart();
    this.events.broadcast('CourseContentsDidInitializeNotification');
    this.showContent();
  }

  protected endSession(request?: string): void {
    // Contents may say it twice, and the next one mustn't end by that.
    if (!this.frames().length) return;
    this.frames.set([]);
    this.isLoading.set(true);
    setTimeout(() => this.announceEnd(request));
  }

  protected announceStart(): void {
    this.runtime.scormApiIntialized();
  }

  protected announceEnd(request?: string): void {
    this.runtime.scormApiTerminatedOrFinished(request);
  }

  protected get contentWindow(): Window | null {
    return this.frame?.contentWindow ?? null;
  }

  /** At once, so that the content can save: browsers don't tell a frame that its window closes. */
  protected removeFrame(): void {
    this.frame?.remove();
    this.frames.set([]);
  }

  private get frame(): HTMLIFrameElement | null {
    return this.host.nativeElement.querySelector('iframe');
  }

  private showContent(): void {
    this.isSilent = false;
    this.isLoading.set(false);
    this.settleStart();
  }

  private goOnWithoutSession(): void {
    this.events.broadcast('DelayedOrNoApiInitializationNotification');
    this.showContent();
  }

  private endWithWindow(): void {
    if (this.preview) return;
    const end = () => {
      this.removeFrame();
      this.sendExitBeacon();
    };
    // The browser may keep the page and show it again, as it was.
    const startAgain = ({ persisted }: PageTransitionEvent) => {
      if (persisted) void this.initialize();
    };
    window.addEventListener('pagehide', end);
    window.addEventListener('pageshow', startAgain);
    this.destroyRef.onDestroy(() => {
      window.removeEventListener('pagehide', end);
      window.removeEventListener('pageshow', startAgain);
    });
  }

  /** Closes a session whose content can't do it any more. */
  private sendExitBeacon(): void {
    if (!this.trackingInterface || this.preview) return;
    giveHeadStart();
    const path = `/sequencer/tracking/${this.trackingInterface}/exitBeacon`;
    const componentaccessid = String(this.sequencer.currentComponentAccessId);
    navigator.sendBeacon(
      this.coreWebServices.urlWithWebservicePrefix(path),
      new URLSearchParams({ componentaccessid }),
    );
  }
}
