import { afterNextRender, DestroyRef, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import type { RoutingMessage } from '@app/core/events/course-events';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { opened } from '@app/core/requests/opened';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { defer, Subscription } from 'rxjs';
import type { CoursePlayer } from './course-player';
import { CourseScreenService } from './course-screen.service';
import { CourseTroubleService } from './course-trouble.service';
import { CourseWindowsService } from './course-windows.service';
import type { SequenceItem } from './sequence';
import { SequencerService } from './sequencer.service';

/** How long content may take to save and end before the learner is asked what to do. */
const PATIENCE = 20_000;

/** Opens the screen of an item. */
type Show = (route: RoutingMessage) => unknown;

/**
 * The one way to move through a course and out of it. The server files what it gets under the item
 * that is registered, so an item is left only when its content has saved and ended, and the next one
 * is registered only then. Every wait has an end, each item begins once, and of several wishes the
 * learner's latest one counts.
 */
@Service()
export class CourseMovesService {
  private readonly buttons = inject(AndroidHardwareButtonService);
  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private readonly watch = inject(ServerWatch);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  private readonly screen = inject(CourseScreenService);
  private readonly sequencer = inject(SequencerService);
  private readonly trouble = inject(CourseTroubleService);

  /** The player on the screen. */
  private player?: CoursePlayer;
  /** While its item begins. */
  private start?: Promise<void>;
  /** While its content has been asked to end. */
  private end?: Promise<void>;
  private hasEnded = false;
  /** While the content of a player that has gone still saves. */
  private remains?: Promise<void>;

  /** Stands for where the learner wants to go. */
  private wish = {};
  /** The wish that has led to the item being played. */
  private fulfilledWish?: object;
  /** How many screens are being opened from here. */
  private opening = 0;

  constructor() {
    // They stay for the run of the app, like the service itself.
    this.events.on('navigationFromLMSWillOccurNotification', () => this.endContent(false));
    this.events.on('coursePlayBackShouldFinishNotification', () => void this.finish());
    this.events.on('currentSequenceItemDidUpdateNotification', () => {
      if (this.player?.itemHasUnfulfilledPrerequisites()) {
        this.runtime.contentWithPrerequisitesDidFinish();
      }
    });
    this.events.on('navigationFromSCOHasOccurredNotification', (route) => {
      // The learner may have asked for something else while the next item was being registered.
      if (this.wish === this.fulfilledWish) void this.show(route);
    });
    this.events.on('exitFromLMSHasOccurredNotification', () =>
      this.sequencer.exitCourse(this.router),
    );
    this.trouble.leaveRequests.subscribe(() => this.leave());
    inject(CourseWindowsService).giveUp = (accessId) =>
      this.player && accessId === this.sequencer.currentComponentAccessId
        ? this.giveUp()
        : undefined;
  }

  /**
   * Lets a player take part for as long as it lives. Call it in its constructor. It's told when to play
   * the current item and when to end, and needs no listeners of its own for that.
   */
  attach(player: CoursePlayer): void {
    this.player = player;
    this.hasEnded = false;
    // Keeps notices at the foot of the page from the player's controls.
    document.body.classList.add('plays-course');
    const releaseBackButton = this.buttons.registerBackButtonCallback(() => this.exit());
    inject(DestroyRef).onDestroy(() => {
      releaseBackButton();
      this.detach(player);
      if (!this.player) document.body.classList.remove('plays-course');
    });
    afterNextRender(() => this.begin(player));
  }

  /** Does nothing while another move is under way, or at the end of the course. */
  next(show?: Show): void {
    if (this.sequencer.navigationItemHasBeenClicked) return;
    if (this.sequencer.canNavigateToNextPage()) {
      void this.move(() => this.sequencer.nextSequenceItem, show);
    }
  }

  previous(show?: Show): void {
    if (this.sequencer.navigationItemHasBeenClicked) return;
    if (this.sequencer.canNavigateToPreviousPage()) {
      void this.move(() => this.sequencer.previousSequenceItem, show);
    }
  }

  /** Also takes the place of a move under way. A chapter begins with its first item. */
  to(itemId: number): void {
    const id = this.sequencer.firstPlayableItemOf(itemId)?.id;
    if (id !== undefined) void this.move(() => this.sequencer.getSequenceItemWithId(id));
  }

  exit(): void {
    if (!this.runtime.isExitFromLMS()) void this.moveOut();
  }

  /** Opens the screen of an item. Where it's the one that is shown already, it plays the item next. */
  async show(route: RoutingMessage): Promise<void> {
    const { player, wish } = this;
    const isOpen = await this.trouble.attempt(() => this.open(route));
    if (isOpen && player && player === this.player && wish === this.wish) this.begin(player);
  }

  /** Resolves when content that the learner has left in the middle is saved. */
  async contentIsSaved(): Promise<void> {
    await this.remains;
  }

  private async move(
    step: () => SequenceItem | false | Promise<SequenceItem | null>,
    show: Show = (route) => this.show(route),
  ): Promise<void> {
    const wish = (this.wish = {});
    this.runtime.resetExitFromLMS();
    this.sequencer.navigationItemHasBeenClicked = true;
    this.sequencer.handleStartNavigateFromLMS();
    const item = await step();
    await this.end;
    if (wish !== this.wish) return;
    // Where nothing was running, nothing has told of its end.
    if (this.runtime.isNavigationFromLMS()) await this.sequencer.handleEndNavigate();
    const route = item && (await this.sequencer.getSequenceItemRoute(item));
    if (route && wish === this.wish) await show(route);
  }

  private async moveOut(): Promise<void> {
    const wish = (this.wish = {});
    this.sequencer.handleStartExitFromLMS();
    await this.end;
    if (wish === this.wish && this.runtime.isExitFromLMS())
      await this.sequencer.handleEndNavigate();
  }

  /** The learner goes on in another window. */
  private async giveUp(): Promise<void> {
    await this.moveOut();
    void this.trouble.tell('You have opened this course in another window, and can go on there.');
  }

  /** The learner goes to another part of the app, or signs out. Whoever leads there waits for the end. */
  private async finish(): Promise<void> {
    this.forgetMoves();
    this.endContent(true);
    await (this.end ?? this.remains);
    // Nothing was running, whatever the registry says.
    if (this.runtime.isApiInUse()) this.runtime.scormApiTerminatedOrFinished();
  }

  /** The course can't go on. Where not even the way out can be had, the learner goes home. */
  private leave(): void {
    this.forgetMoves();
    if (this.sequencer.isBeingLeft) void this.sequencer.leaveFor(this.router, ['/frontinit']);
    else this.sequencer.exitCourse(this.router);
  }

  private forgetMoves(): void {
    this.wish = {};
    this.runtime.resetNavigationFromLMS();
    this.runtime.resetExitFromLMS();
  }

  private async open({ commands, extras }: RoutingMessage): Promise<boolean> {
    this.opening++;
    try {
      return await opened(this.router, () => this.router.navigate(commands, extras));
    } finally {
      this.opening--;
    }
  }

  private begin(player: CoursePlayer): void {
    const start = this.play(player, this.wish)
      .catch((error: unknown) => this.log.error('An item could not be played', error))
      .finally(() => {
        if (this.start === start) this.start = undefined;
      });
    this.start = start;
  }

  private async play(player: CoursePlayer, wish: object): Promise<void> {
    await this.remains;
    if (player !== this.player || wish !== this.wish) return;
    this.fulfilledWish = wish;
    this.hasEnded = false;
    if (this.runtime.isApiInUse()) this.runtime.resetApiInUse();
    this.runtime.resetExitFromLMS();
    this.runtime.resetNavigationFromLMS();
    this.runtime.deleteWithKey('adl.nav.request');
    this.sequencer.navigationItemHasBeenClicked = false;
    const item = this.sequencer.currentSequenceItem();
    this.sequencer.currentItemId = item?.id ?? null;
    // Somebody has opened the player by its address, without a course.
    if (!item) await this.sequencer.leaveFor(this.router, ['/frontinit']);
    else await player.initialize();
  }

  private endContent(isFinishing: boolean): void {
    const { player } = this;
    if (!player || this.end || this.hasEnded) return;
    const end = this.untilEnd(player, isFinishing).finally(() => {
      if (this.end !== end) return;
      this.end = undefined;
      this.hasEnded = true;
    });
    this.end = end;
  }

  /** Resolves when the content has ended, or when nobody wants to wait any longer. */
  private async untilEnd(player: CoursePlayer, isFinishing: boolean): Promise<void> {
    // A session that is being opened can't be ended yet.
    if (this.start) await Promise.race([this.start, wait()]);
    let isAsked = true;
    while (isAsked) {
      const turn = new Subscription();
      const hasEnded = await this.endsInTime(player, isFinishing, turn);
      isAsked = !hasEnded && (await this.shallBeAskedAgain(player));
      turn.unsubscribe();
    }
    if (this.runtime.isApiInUse()) this.runtime.scormApiTerminatedOrFinished();
  }

  /** The question goes by itself when the content ends after all. */
  private async shallBeAskedAgain(player: CoursePlayer): Promise<boolean> {
    if (player !== this.player) {
      this.trouble.warnOfLoss();
      return false;
    }
    const stop = this.runtime.onceContentEnds(() => this.trouble.stopAskingAboutContent());
    const isAskedAgain = await this.trouble.askAboutSilentContent();
    stop();
    return isAskedAgain;
  }

  private endsInTime(
    player: CoursePlayer,
    isFinishing: boolean,
    turn: Subscription,
  ): Promise<boolean> {
    return new Promise((resolve) => {
      const stop = this.runtime.onceContentEnds(() => settle(true));
      const timer = setTimeout(() => settle(false), PATIENCE);
      const settle = (hasEnded: boolean) => {
        stop();
        clearTimeout(timer);
        resolve(hasEnded);
      };
      // The server may be back before the learner has chosen.
      const fail = (error: unknown) => {
        this.log.error('The content could not end', error);
        settle(false);
      };
      const ending = defer(async () => player.reset(isFinishing)).pipe(this.watch.keepAsking(fail));
      turn.add(ending.subscribe({ error: fail }));
      if (!this.runtime.isApiInUse()) settle(true);
    });
  }

  private detach(player: CoursePlayer): void {
    if (player !== this.player) return;
    if (this.opening === 0) this.leaveInTheMiddle();
    this.player = this.start = this.end = undefined;
  }

  /** The learner has gone, such as by the back button. What they did is still saved. */
  private leaveInTheMiddle(): void {
    this.forgetMoves();
    this.trouble.forget();
    if (this.start || this.end || this.runtime.isApiInUse()) {
      // So the end moves nothing, and they resume here.
      this.runtime.setValueWithKey('userRequestedTopLevelNavigation', true);
      this.endContent(true);
      const remains = this.end?.finally(() => {
        this.runtime.deleteWithKey('userRequestedTopLevelNavigation');
        if (this.remains === remains) this.remains = undefined;
      });
      this.remains = remains;
    }
    if (!this.isOnWayOut()) this.screen.giveBack();
  }

  /** The pages there give the screen back, but first they see from which front end the learner came. */
  private isOnWayOut(): boolean {
    const address = this.router.currentNavigation()?.extractedUrl.toString() ?? '';
    return /^\/sequencer\/(redirecttocourse|componentexit)\//.test(address);
  }
}

const wait = () => new Promise<void>((resolve) => setTimeout(resolve, PATIENCE));
