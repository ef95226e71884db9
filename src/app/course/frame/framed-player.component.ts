import {
  ChangeDetectorRef,
  DestroyRef,
  Directive,
  ElementRef,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ResolveEnd, Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { unlessRefused } from '@app/core/server/failure';
import { listenToCourseMessages } from '@app/course/chrome';
import {
  CourseMovesService,
  type CoursePlayer,
  CourseTroubleService,
  type SequenceItem,
  SequencerService,
} from '@app/course/sequencer';
import { announceClosing } from './announce-closing';
import { askToEnd, END_REQUEST } from './ask-to-end';
import { LastPostsService } from './last-posts.service';
import { injectLayoutAdjustment } from './layout-adjustment';
import { showsError } from './shows-error';

/** How long a content may say nothing, once it has loaded, before the learner gets the controls. */
const PATIENCE = 10_000;

/** How long contents may take to end when they are asked, by themselves or by their launcher. */
const PATIENCE_ON_PAGE = 5_000;
const PATIENCE_WITH_LAUNCHER = 15_000;

/** What contents open their session by: the end of the path for tracking calls. */
export type TrackingInterface = 'api' | 'api_1484_11';

/**
 * Plays contents in a frame, which tell by messages when their session begins and ends. Whoever extends
 * it says where a content is, and shows itself by `vl-framed-contents`.
 */
@Directive()
export abstract class FramedPlayerComponent implements CoursePlayer {
  protected readonly coreWebServices = inject(CoreWebServices);
  protected readonly device = inject(DeviceDiscoveryService);
  protected readonly events = inject(EventsService);
  protected readonly router = inject(Router);
  protected readonly runtime = inject(RuntimeService);
  readonly sequencer = inject(SequencerService);
  private readonly changes = inject(ChangeDetectorRef);
  private readonly adjustLayout = injectLayoutAdjustment();
  private readonly destroyRef = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly lastPosts = inject(LastPostsService);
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
  private settleStart = (_failure?: Error) => {};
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
      scormApiTerminatedOrFinished: ({ adlNavRequestValue }) => {
        this.trackingInterface = undefined;
        this.endSession(adlNavRequestValue);
      },
    });
    this.lastPosts.closeWithWindow(() => this.closeContent());
    // Another screen opens. It would take the frame away without a word to the content.
    this.router.events
      .pipe(takeUntilDestroyed())
      .subscribe((event) => event instanceof ResolveEnd && this.removeFrame());
    this.startAgainWithWindow();
    this.destroyRef.onDestroy(() => {
      this.settleStart();
      this.removeFrame();
    });
  }

  protected abstract addressOf(item: SequenceItem): string;

  /** Whether the server's launcher runs the content, and speaks with the server for it. */
  protected abstract runsInLauncher(): boolean;

  async initialize(): Promise<void> {
    const item = this.sequencer.currentSequenceItem();
    if (!item) return;
    this.removeFrame();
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
    await this.trouble.attempt(() => this.load(item));
  }

  async reset(_isFinishing: boolean): Promise<void> {
    this.isLoading.set(true);
    if (this.destroyRef.destroyed) {
      // The learner has left in the middle, and nothing follows.
      this.closeContent();
      return this.lastPosts.onceSent(() => this.runtime.resetApiInUse());
    }
    const [frame] = this.frames();
    // A launcher sends only once what its content tells at the end.
    if (this.runsInLauncher() && this.runtime.isApiInUse()) {
      await unlessRefused(this.sequencer.getCMIData());
    }
    if (frame === this.frames()[0]) this.askContentToEnd();
  }

  /** Contents that never speak with the server say nothing here, either. */
  onFrameLoaded(frame: { address: string }): void {
    // A new frame has an empty page at first.
    if (!this.frame?.getAttribute('src') || !this.isSilent) return;
    if (this.hasFailed()) return this.fail();
    setTimeout(() => {
      if (this.isSilent && this.frames().includes(frame)) this.goOnWithoutSession();
    }, PATIENCE);
  }

  protected askContentToEnd(): void {
    const [frame] = this.frames();
    const end = () => {
      if (this.runtime.isApiInUse() && frame && this.frames().includes(frame)) this.endSession();
    };
    if (this.runsInLauncher()) {
      this.contentWindow?.postMessage(END_REQUEST, '*');
      setTimeout(end, PATIENCE_WITH_LAUNCHER);
    } else {
      const isHeard = this.contentWindow && askToEnd(this.contentWindow);
      // What doesn't know the question saves when its frame goes.
      setTimeout(end, isHeard ? PATIENCE_ON_PAGE : 0);
    }
  }

  protected openSession(trackingInterface: TrackingInterface): void {
    if (this.trackingInterface) return;
    this.trackingInterface = trackingInterface;
    this.announceStart();
    this.events.broadcast('CourseContentsDidInitializeNotification');
    this.showContent();
  }

  private endSession(request?: string): void {
    // Contents may say it twice, and the next one mustn't end by that.
    if (!this.frames().length) return;
    this.closeContent();
    this.isLoading.set(true);
    void this.lastPosts.onceSent(() => this.announceEnd(request));
  }

  /** The content saves as it goes. Then, the server closes the session that it may have left open. */
  private closeContent(): void {
    this.removeFrame();
    const trackingInterface = this.openInterface();
    this.trackingInterface = undefined;
    if (!trackingInterface || this.preview) return;
    const componentaccessid = String(this.sequencer.currentComponentAccessId);
    this.lastPosts.add(
      `/sequencer/tracking/${trackingInterface}/exitBeacon`,
      new URLSearchParams({ componentaccessid }),
    );
  }

  /** By what the content has its session open, if it has one. */
  protected openInterface(): TrackingInterface | undefined {
    return this.trackingInterface;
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
  private removeFrame(): void {
    const { contentWindow } = this;
    if (contentWindow && !this.lastPosts.contentsKnow) announceClosing(contentWindow);
    this.frames.set([]);
    if (contentWindow) this.changes.detectChanges();
  }

  private get frame(): HTMLIFrameElement | null {
    return this.host.nativeElement.querySelector('iframe');
  }

  private showContent(): void {
    this.isSilent = false;
    this.isLoading.set(false);
    // The button that led here rests, and has left the keyboard with nothing.
    if (document.activeElement === document.body) this.frame?.focus({ preventScroll: true });
    this.settleStart();
  }

  /** Resolves when the content has opened its session, or won't do it. */
  private load(item: SequenceItem): Promise<void> {
    this.removeFrame();
    this.isSilent = true;
    this.trackingInterface = undefined;
    this.frames.set([{ address: this.addressOf(item) }]);
    return new Promise((resolve, reject) => {
      this.settleStart = (failure) => (failure ? reject(failure) : resolve());
    });
  }

  /** The learner is asked to try again. */
  private fail(): void {
    this.removeFrame();
    this.settleStart(new Error('The content could not be loaded'));
  }

  private hasFailed(): boolean {
    return this.frame !== null && showsError(this.frame, this.runsInLauncher());
  }

  private goOnWithoutSession(): void {
    if (this.hasFailed()) return this.fail();
    this.events.broadcast('DelayedOrNoApiInitializationNotification');
    this.showContent();
  }

  /** The browser may keep the page and show it again, as it was. */
  private startAgainWithWindow(): void {
    const startAgain = ({ persisted }: PageTransitionEvent) => {
      if (persisted) void this.initialize();
    };
    window.addEventListener('pageshow', startAgain);
    this.destroyRef.onDestroy(() => window.removeEventListener('pageshow', startAgain));
  }
}
