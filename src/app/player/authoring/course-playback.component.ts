import { Directive, inject, signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { LazyDialogs } from '@app/core/view/lazy-dialogs';
import { loadMessageDialog } from '@app/core/view/message-dialog';
import { endSessionWithWindow, SCORMAPIWrapperService, SCORMService } from '@app/course/scorm';
import {
  CourseMovesService,
  type CoursePlayer,
  CourseTroubleService,
  type SequenceItem,
  SequencerService,
} from '@app/course/sequencer';
import { AuthoringService, type PagePlaybackData } from '@app/player/page-data';
import { AuthoringTriggerService } from '@app/player/triggers';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { PagePlayback } from './page-playback';

/** For a learner whose results the server may not keep. */
const NO_SESSION = `An error has occurred which will prevent your progress from being registered in the system.

To resolve the issue please try to restart the app.

If the problem persists please contact your line manager.`;

/**
 * Plays the pages of a course, one after the other: it opens the session of each, fetches it, and ends
 * the session when the learner goes on. The screens of pages and of assessments extend it, and show it
 * by `vl-course-stage`.
 */
@Directive()
export abstract class CoursePlaybackComponent implements CoursePlayer {
  protected readonly authoring = inject(AuthoringService);
  protected readonly dialogs = inject(LazyDialogs);
  protected readonly eventBus = inject(EventsService);
  protected readonly log = inject(Log);
  protected readonly playback = inject(PagePlayback);
  protected readonly runtime = inject(RuntimeService);
  protected readonly scorm = inject(SCORMService);
  protected readonly sequencer = inject(SequencerService);
  protected readonly triggerService = inject(AuthoringTriggerService);
  protected readonly trouble = inject(CourseTroubleService);
  private readonly api = inject(SCORMAPIWrapperService);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly questions = inject(ConfirmDialogService);

  readonly isLoading = this.playback.isLoading;
  readonly layers = this.playback.layers;
  readonly events = this.playback.events;
  readonly triggers = this.playback.triggers;
  readonly itemHasUnfulfilledPrerequisites = signal(false);
  readonly currentSequenceItem = signal<SequenceItem | null>(null);

  /** How many exercises beside the layers have to report before the next page starts. */
  protected additionalNumberOfRegisteringObjects = 0;
  /** The learner leaves the course for another part of the app. */
  protected coursePlayBackShouldFinishFlag = false;

  /** While the learner is at one item. What comes later changes nothing. */
  private visit = new AbortController();
  private hasToldOfMissingResources = false;

  constructor() {
    const moves = inject(CourseMovesService);
    moves.attach(this);
    endSessionWithWindow();
    listenToEvents({
      TriggerRoutingRequestNotification: ({ routingMessage }) => moves.show(routingMessage),
      authoringAdlNavRequestNotification: (identifierref) => this.goToItem(identifierref),
      courseLaunchedWithMissingResourcesErrorNotification: () => this.tellOfMissingResources(),
    });
  }

  async initialize(): Promise<void> {
    const item = this.sequencer.currentSequenceItem();
    if (!item) return;
    this.visit.abort();
    const { signal } = (this.visit = new AbortController());
    this.isLoading.set(true);
    this.currentSequenceItem.set(item);
    this.adjustLayoutForPlayerStarted();
    const isBlocked = await this.trouble.attempt(() =>
      this.sequencer.itemHasUnfulfilledPrerequisites(item),
    );
    if (isBlocked === undefined || signal.aborted) return;
    this.itemHasUnfulfilledPrerequisites.set(isBlocked);
    if (isBlocked) {
      this.layers.set([]);
      this.isLoading.set(false);
    } else if ((await this.initializeSCO(item)) && !signal.aborted) {
      this.initializePlayerAndHandles();
      this.getData().catch((error: unknown) => this.log.error('A page could not be shown', error));
    }
  }

  reset(isFinishing: boolean): unknown {
    this.coursePlayBackShouldFinishFlag = isFinishing;
    this.leavePage();
    const hasSession = this.runtime.isApiInUse() && !this.itemHasUnfulfilledPrerequisites();
    return hasSession ? this.unloadPage() : undefined;
  }

  /** Fetches what there is to show. Called when the session is open. */
  protected async getData(): Promise<void> {
    const item = this.currentSequenceItem();
    if (!item) return;
    const { signal } = this.visit;
    const left = new Promise<undefined>((resolve) =>
      signal.addEventListener('abort', () => resolve(undefined)),
    );
    const page = await this.trouble.attempt(() =>
      Promise.race([this.authoring.getLayersWithCurrentSequenceItem(item), left]),
    );
    if (page && !signal.aborted) this.onGetPlaybackData(page);
  }

  /** Ends the session. */
  protected async unloadPage(): Promise<void> {
    await this.scorm.unloadPage('completed');
  }

  /** Makes ready for a page. Called before each one. */
  protected initializePlayerAndHandles(): void {
    this.playback.open();
  }

  /** From now on, the controls don't move the page. */
  protected resetPlayerHandles(): void {
    this.playback.leave();
  }

  protected onGetPlaybackData(page: PagePlaybackData): void {
    this.playback.show(page, this.additionalNumberOfRegisteringObjects);
  }

  protected timelinePause(): void {
    this.playback.pause();
  }

  protected async displayModalWithTitleAndBody(title: string, body: string): Promise<void> {
    await this.dialogs.open('page-message', loadMessageDialog, {
      data: {
        title: () => title,
        text: () => body,
        buttons: [{ label: () => 'OK', value: undefined }],
      },
    });
  }

  /** False when the learner has left instead. */
  private async initializeSCO(item: SequenceItem): Promise<boolean> {
    const isPage = this.runtime.getValueForKey('CoursePlaybackPlayerType') !== 'Assessment';
    if (isPage) this.authoring.fetchAhead(item);
    let hasFailed = false;
    const open = async () => {
      try {
        // Whoever opens a page has done it.
        await this.scorm.loadPage(isPage ? 'completed' : undefined);
        return true;
      } catch (error) {
        if (hasFailed) throw error;
        hasFailed = true;
        this.log.error('The session of a page could not be opened', error);
        return false;
      }
    };
    const isOpen = await this.trouble.attempt(open);
    if (isOpen !== false) return isOpen === true;
    await this.displayModalWithTitleAndBody('Oh no!', NO_SESSION);
    return (await this.trouble.attempt(open)) === true;
  }

  private leavePage(): void {
    this.visit.abort();
    this.isLoading.set(true);
    this.timelinePause();
    this.resetPlayerHandles();
    this.triggerService.resetState();
  }

  /** A button of the page leads to another item, which opens when this one's session has ended. */
  private async goToItem(identifierref: string): Promise<void> {
    if (this.sequencer.navigationItemHasBeenClicked) return;
    this.sequencer.navigationItemHasBeenClicked = true;
    this.leavePage();
    let isRequested = false;
    await this.trouble.attempt(async () => {
      // At a second try, the session may be closed already.
      if (!isRequested) {
        await this.api.doSetValue('adl.nav.request', `{target=${identifierref}}choice`);
      }
      isRequested = true;
      if (this.runtime.isApiInUse()) await this.unloadPage();
    });
  }

  /** Lets the frame hide its bars. The stage finds its place by itself. */
  private adjustLayoutForPlayerStarted(): void {
    const isPhone = this.device.deviceIsPhone();
    if (!isPhone && !this.device.deviceIsTablet()) return;
    this.eventBus.broadcast(
      'adjustLayoutForPlayerStartedNotification',
      isPhone ? 'showWithNoTopPaddingAndNoBackgroundColor' : 'showWithNoTopPadding',
    );
  }

  /** Once on each screen, however many there are. */
  private tellOfMissingResources(): void {
    if (this.hasToldOfMissingResources) return;
    this.hasToldOfMissingResources = true;
    void this.questions.confirm({
      title: 'core::missing_resource',
      text: 'core::missing_resource_description',
      showCancelBtn: false,
    });
  }
}
