/*
 * Brings a learner or a previewer from a course address to the first item to play. Once earlier
 * content is saved, it purges the shared sequence and skin state, writes the ids and the language
 * into SequencerService, loads the course and navigates to the item's route. The order matters,
 * since loading reads back from that service what the access or preview step put there. Steps
 * report through their results: false or undefined ends the start quietly, while null means a
 * course without an item to show. Waiting steps may outlive the component, so destruction and an
 * exit by the user are checked before it navigates.
 */
import { Component, DestroyRef, inject, input, numberAttribute, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatDialog } from '@angular/material/dialog';
import { ActivatedRoute, Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoveredPageService } from '@app/core/navigation/covered-page.service';
import { LEADS_BACK } from '@app/core/navigation/visit';
import { selectCourseLaunchedViaFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { SequencerHorizontalTOCSkinService } from '@app/course/chrome';
import { PlaybackControllerComponent } from '@app/course/controls';
import {
  ContentTypes,
  type CourseInternationalization,
  CourseMovesService,
  CourseScreenService,
  CourseTroubleService,
  CourseWindowsService,
  type SequenceItem,
  SequencerService,
  SequencerSkinService,
} from '@app/course/sequencer';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { chooseCourseLanguage } from './course-language-chooser-dialog.component';
import { ResumeCourseDialogComponent } from './resume-course-dialog.component';

/** The addresses at which somebody tries out one item, without traces. */
const PREVIEW = 'sequencer/component/preview/';
/**
 * The closing slash keeps the two apart: this address does not start with PREVIEW, so each has to
 * be tested by itself.
 */
const PREVIEW_OF_ADMINISTRATION = 'sequencer/component/previewadmin/';

/**
 * Address values come as text or not at all. Anything that is no number becomes 0, which the code
 * below reads as "not given"; "12.7" becomes 12.
 */
const integer = (value: unknown): number => Math.trunc(numberAttribute(value, 0));

/**
 * Every course starts here: it settles the learner's access and the language, loads the course, offers
 * to go on where the learner was, and gives way to the player of the first item.
 */
@Component({
  selector: 'vl-sequencer',
  imports: [PlaybackControllerComponent, SpinnerComponent],
  template: `
    <vl-spinner />
    @if (deviceIsPhone) {
      <div id="mockcoursecontents"></div>
      <vl-playback-controller
        attachTo="mockcoursecontents"
        [contentType]="contentTypes.TYPE_UNDEFINED"
      />
    }
  `,
  styles: `
    vl-spinner {
      position: fixed;
      inset: 0;
      z-index: 1200;
      margin: auto;
    }
    :host(.is-on-background) vl-spinner {
      color: var(--text-01);
    }
    #mockcoursecontents {
      position: fixed;
      inset: 0;
      z-index: 1010;
    }
  `,
  host: { '[class.is-on-background]': 'isLaunchedViaFrontEndV2()' },
})
export class SequencerComponent implements OnInit {
  /**
   * A required input throws when read before it is bound, so it is read from ngOnInit on and not
   * in the constructor or a field.
   */
  readonly componentid = input.required({ transform: integer });
  readonly componentaccessid = input(0, { transform: integer });
  /** Passed on as it is. */
  readonly gsonlisteners = input<string>();
  readonly internationalizationid = input(0, { transform: integer });
  readonly itemid = input(0, { transform: integer });
  /**
   * Used for nothing but the preview token of administration.
   */
  readonly exitModule = input<string>();

  private readonly coveredPage = inject(CoveredPageService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialog = inject(MatDialog);
  private readonly log = inject(Log);
  private readonly moves = inject(CourseMovesService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  private readonly screen = inject(CourseScreenService);
  private readonly sequencer = inject(SequencerService);
  private readonly skins = inject(SequencerSkinService);
  private readonly tocSkin = inject(SequencerHorizontalTOCSkinService);
  private readonly trouble = inject(CourseTroubleService);
  private readonly windows = inject(CourseWindowsService);

  protected readonly isLaunchedViaFrontEndV2 = inject(Store).selectSignal(
    selectCourseLaunchedViaFrontEndV2,
  );
  protected readonly contentTypes = ContentTypes;
  protected readonly deviceIsPhone = inject(DeviceDiscoveryService).deviceIsPhone();

  /** Chosen on the course's page, for this start alone. */
  private readonly wantedItemId = this.runtime.getValueForKey('LaunchCourseWithItemId');
  /**
   * True from the moment the earlier content is saved until the item's route is about to be shown.
   * It stays true when a start ends early, so that destruction still clears up after it.
   */
  private isStarting = false;
  /**
   * Checked once, just before navigating, so that a learner who left during the loading is not
   * pulled into the player.
   */
  private userHasExitedFromCourse = false;

  constructor() {
    // The question whether to go on shall not stand there without its words and buttons.
    inject(Ri18nService).getLocalizationForPlugin('sequencer');
    // The handler copies isStarting instead of setting true: an exit notified before the purge
    // belongs to the content of before and must not stop this start.
    listenToEvents({
      // Content of before may end while it waits.
      exitFromPlayerHasOccurredNotification: () => (this.userHasExitedFromCourse = this.isStarting),
    });
    // After a completed start the flag is false, and troubles that belong to the player now
    // showing are left alone.
    this.destroyRef.onDestroy(() => {
      if (this.isStarting) this.trouble.forget();
    });
  }

  ngOnInit(): void {
    // The field above has already read the value at construction. Deleting it here keeps a later
    // start from jumping to the same item.
    this.runtime.deleteWithKey('LaunchCourseWithItemId');
    void this.start();
  }

  /**
   * Runs the whole start. Every step depends on the one before, so the chain of && skips the rest
   * as soon as one of them fails.
   */
  private async start(): Promise<void> {
    // Must come before the purge below, which clears state that is shared with the content still
    // being saved.
    await this.moves.contentIsSaved();
    // Nothing has been taken or purged yet, so leaving here disturbs nobody.
    if (this.destroyRef.destroyed) return;
    this.isStarting = true;
    this.screen.take();
    this.sequencer.purgeSequenceState();
    this.skins.purgeSequencerSkinState();
    // The ids are set after the purge, so that it cannot touch them.
    this.sequencer.currentComponentId = this.componentid();
    this.sequencer.currentComponentAccessId = this.componentaccessid();
    const hasAccess = this.determineIfPlaybackAsPreview()
      ? await this.setupForPreviewPlayback()
      : await this.setupAccess();
    const isReady = hasAccess && (await this.applyPlayerSettings());
    const item = isReady && (await this.loadCourse());
    // Only null means an empty course. False and undefined, from a refused or failed step, fall
    // through to the return two lines below.
    if (item === null) return this.leaveEmptyCourse();
    const route = item && (await this.sequencer.getSequenceItemRoute(item));
    if (!route || this.userHasExitedFromCourse || this.destroyRef.destroyed) return;
    // Cleared before the navigation, because that may destroy this component, and the destroy
    // handler would then forget troubles that are no longer its own.
    this.isStarting = false;
    await this.moves.show(route);
  }

  /**
   * The request to leave goes out only after the message has been dealt with, so that the learner
   * can read why.
   */
  private async leaveEmptyCourse(): Promise<void> {
    await this.trouble.tell('This course has no pages yet.');
    this.trouble.leaveRequests.next();
  }

  /** A learner's results count, whatever words their address has: only the route makes a preview. */
  private determineIfPlaybackAsPreview(): boolean {
    // Takes the configured paths of this route and its ancestors, not the address typed in, so
    // parameters cannot imitate a preview. A route without a configuration counts as an empty
    // path.
    const paths = this.route.snapshot.pathFromRoot.map(
      ({ routeConfig }) => routeConfig?.path ?? '',
    );
    const isOfAdministration = paths.some((path) => path.startsWith(PREVIEW_OF_ADMINISTRATION));
    const isPreview = isOfAdministration || paths.some((path) => path.startsWith(PREVIEW));
    // Both flags are written at every start, also as false, so that a preview does not carry over
    // into a learner's run. loadCourse and canResumeAt read the first one.
    this.runtime.setValueWithKey('preview', isPreview);
    this.runtime.setValueWithKey('previewadmin', isOfAdministration);
    const exitModule = this.exitModule();
    if (isOfAdministration && exitModule) {
      // Component 12, no item, language 3 and exit module "x" give "12_0_3_x"; what is not given
      // stays in its place as 0.
      const token = [this.componentid(), this.itemid(), this.internationalizationid(), exitModule];
      this.runtime.setValueWithKey('previewtoken', token.join('_'));
    } else {
      // Otherwise the token of an earlier preview would remain.
      this.runtime.deleteWithKey('previewtoken');
    }
    return isPreview;
  }

  /**
   * Distinguishes three answers: true goes on, false sends the user to their courses, and
   * undefined ends the start without navigating.
   */
  private async setupForPreviewPlayback(): Promise<boolean> {
    const isAllowed = await this.trouble.attempt(() =>
      this.sequencer.isPreviewAllowed(this.componentid()),
    );
    // eslint-disable-next-line app/late-answer -- whoever has left gets no answer
    if (isAllowed === false) void this.router.navigate(['mycourses'], { replaceUrl: true });
    if (!isAllowed) return false;
    // An address without a language gives 0, which is kept as null.
    this.sequencer.selectedI18NId = this.internationalizationid() || null;
    return true;
  }

  /** Whoever comes by a link, or again after a reload, has no controls yet, or those of another course. */
  private async applyPlayerSettings(): Promise<boolean> {
    const skin = await this.trouble.attempt(() => this.skins.getLegacySkin(this.componentid()));
    if (skin) this.skins.applyLegacySkin(skin);
    // Only undefined stops the start. A skin that is empty in another way is merely not applied.
    return skin !== undefined;
  }

  /** Finds out under what the learner's work is kept, and in which language they learn. */
  private async setupAccess(): Promise<boolean> {
    // Read once, before any waiting, in the order in which getI18Ns takes them.
    const ids = [this.componentid(), this.componentaccessid(), this.gsonlisteners() ?? ''] as const;
    const languageId = this.internationalizationid();
    if (languageId) {
      this.sequencer.selectedI18NId = languageId;
      // With both a language and an access id in the address there is nothing left to ask the
      // server.
      if (this.componentaccessid() > 0) return true;
    }
    const access = await this.trouble.attempt(() => this.sequencer.getI18Ns(...ids));
    if (!access) return false;
    // The request was needed for the access alone; the language from the address stands, and the
    // list is ignored.
    if (languageId) return true;
    // A single language is taken without asking. With an empty list the language is undefined, and
    // the course still starts, with null for both selections.
    const language =
      access.i18ns.length > 1 ? await this.chooseLanguage(access.i18ns) : access.i18ns[0];
    // Undefined means a declined choice only if there was something to choose from, hence the
    // second condition.
    if (!language && access.i18ns.length > 1) {
      // Destruction also ends the choice with undefined; whoever has already left must not be
      // navigated again.
      if (!this.destroyRef.destroyed) this.userRequestedDismissModal();
      return false;
    }
    this.sequencer.selectedI18NId = language?.id ?? null;
    this.sequencer.selectedI18N_ISO639_1 = language?.language.iso639_1 ?? null;
    return true;
  }

  /** Nothing when the learner would rather not start. */
  private async chooseLanguage(
    i18ns: CourseInternationalization[],
  ): Promise<CourseInternationalization | undefined> {
    const languages = i18ns.map(({ language }) => ({
      id: language.iso639_1,
      title: language.languageLocalized,
    }));
    // Destruction completes the stream without a value. firstValueFrom would then reject, so the
    // default turns it into undefined, the same as a declined choice.
    const choice = await firstValueFrom(
      chooseCourseLanguage(this.dialog, languages).pipe(takeUntilDestroyed(this.destroyRef)),
      { defaultValue: undefined },
    );
    // Found by identity, so the dialog has to hand back the very object it was given; a copy would
    // give index -1 and thus undefined. Both lists have the same order, so the position fits.
    return choice && i18ns[languages.indexOf(choice)];
  }

  /** Leads back to the page from which the course was to start, unless that one only starts it. */
  private userRequestedDismissModal(): void {
    // The counterpart of the take in start.
    this.screen.giveBack();
    // Replacing the address keeps the browser's back button from starting the course again.
    const extras = { replaceUrl: true, state: LEADS_BACK };
    void this.router.navigateByUrl(this.coveredPage.wayBack(), extras);
  }

  private async loadCourse(): Promise<SequenceItem | null | undefined> {
    // Read from the service and not from the inputs, since the earlier steps may have settled the
    // language there.
    const { currentComponentId, currentComponentAccessId, selectedI18NId } = this.sequencer;
    // Previews keep nothing that several windows could mix up.
    const isFree =
      !this.runtime.getValueForKey('preview') && this.windows.take(currentComponentAccessId!);
    // The first content that opens a session begins with a fresh one.
    this.runtime.setValueWithKey('shouldResetAPI', true);
    const course = await this.trouble.attempt(() =>
      this.sequencer.getSequence(currentComponentId!, currentComponentAccessId!, selectedI18NId),
    );
    if (!course) return undefined;
    // Only the skin decides whether the start goes on. The claim on the window runs beside the
    // request for the course and is awaited here without using its result, so that no item is
    // determined before it is settled.
    const [skin] = await Promise.all([
      this.trouble.attempt(() => this.skins.getNavigationSkinForItem()),
      isFree,
      // The course goes on without its bar of chapters.
      this.tocSkin
        .getHorizontalTOCSkinForItem()
        .catch((error: unknown) => this.log.warn('The bar of chapters has no look', error)),
    ]);
    return skin === undefined ? undefined : this.determineSequenceItemToDisplay();
  }

  /**
   * Order of preference: the item in the address, the one chosen on the course's page, the latest
   * one if the learner agrees, and else the first of the course.
   */
  private async determineSequenceItemToDisplay(): Promise<SequenceItem | null | undefined> {
    const { latestItemId } = this.sequencer.sequence() ?? {};
    // An itemid of 0 falls through to the chosen one: 0 and 42 give 42, and the learner is not
    // asked about resuming.
    let id = this.itemid() || this.wantedItemId;
    if (id === undefined && latestItemId !== undefined && this.canResumeAt(latestItemId)) {
      const isResuming = await this.displayResumeCourseDialog(latestItemId);
      // The dialog has gone with the screen.
      if (isResuming === undefined) return undefined;
      // Another window may have begun the course while the learner was asked.
      await this.windows.take(this.sequencer.currentComponentAccessId!);
      // Whoever declines leaves id undefined and so begins with the first item.
      if (isResuming) id = latestItemId;
    }
    // A chapter starts with its first item.
    const item = id === undefined ? undefined : this.sequencer.firstPlayableItemOf(id);
    // An id for which nothing playable is found also leads to the first item, not to an error.
    return item
      ? this.sequencer.getSequenceItemWithId(item.id)
      : this.sequencer.firstSequenceItem();
  }

  /**
   * An index of 0 is the first item, where going on and starting over would be the same, so there
   * is nothing to ask.
   */
  private canResumeAt(itemId: number): boolean {
    return (
      !this.runtime.getValueForKey('preview') &&
      (this.sequencer.sequence()?.items.length ?? 0) > 1 &&
      this.sequencer.getSequenceItemIndexWithItemId(itemId) > 0 &&
      this.sequencer.isResumeCourseEnabled()
    );
  }

  private displayResumeCourseDialog(itemId: number): Promise<boolean | undefined> {
    // The latest id may be that of a chapter, so the title is taken from the item that would
    // really open.
    const itemTitle = this.sequencer.firstPlayableItemOf(itemId)?.title ?? '';
    const dialog = this.dialog.open<ResumeCourseDialogComponent, unknown, boolean>(
      ResumeCourseDialogComponent,
      { width: '50%', minHeight: 200, disableClose: true, data: { itemTitle } },
    );
    // Escape and clicks beside the dialog do not close it, so undefined comes from a closing
    // without an answer.
    return firstValueFrom(dialog.afterClosed());
  }
}
