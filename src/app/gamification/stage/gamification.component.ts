/*
 * Hosts the quiz game as one of the course's players: it checks the item's prerequisites, opens
 * the session, loads the game and then puts a new stage with all screens on the page. From then on
 * events drive the game, and this component answers them with focus, sound, the count of points
 * and lives, and the report of completion. Each start makes a token object, and the steps that
 * wait for something go on only while theirs is the current one. Ending the session runs through
 * `end`, which sends the answers first.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, DestroyRef, type ElementRef, inject, signal, viewChild } from '@angular/core';
import { Animations } from '@app/core/animation/animations';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { FramedStageComponent, injectLayoutAdjustment } from '@app/course/frame';
import { endSessionWithWindow, SCORMAPIWrapperService, SCORMService } from '@app/course/scorm';
import {
  ContentTypes,
  CourseMovesService,
  type CoursePlayer,
  CourseTroubleService,
  SequencerService,
} from '@app/course/sequencer';
import {
  GamificationAudioService,
  GamificationDispatchService,
  GamificationService,
  GameStage,
  takeFocus,
} from '@app/gamification/engine';
import { GAME_SCREENS } from './game-screens';

/**
 * Plays the quiz games of a course. It holds the game's screens, counts what they tell, and lets the
 * course know when the learner has seen a ranking: that completes the item.
 */
@Component({
  selector: 'vl-gamification',
  imports: [FramedStageComponent, NgComponentOutlet],
  providers: [Animations, GameStage],
  template: `
    <vl-framed-stage
      containerId="vl-gamification-container"
      attachTo="vl-gamification-container-phone"
      [contentType]="contentType"
      [place]="stage.place"
      [size]="stage.drawnSize()"
      [isLoading]="isLoading()"
    >
      <!-- Each game gets a stage of its own: nothing of the last one shows. -->
      @for (game of launched(); track game) {
        <div
          #board
          id="vl-gamification-container-phone"
          [style.width.px]="stage.size().width"
          [style.height.px]="stage.size().height"
          [style.scale]="stage.scale()"
        >
          @for (screen of screens; track screen) {
            <ng-container [ngComponentOutlet]="screen" />
          }
        </div>
      }
    </vl-framed-stage>
  `,
  styles: `
    #vl-gamification-container-phone {
      position: relative;
      /* Not "hidden": what waits beside the stage would scroll into it with the focus. */
      overflow: clip;
      transform-origin: top left;
      user-select: none;
      -webkit-touch-callout: none;
      -webkit-tap-highlight-color: transparent;

      ::ng-deep button {
        font-family: inherit;
      }
    }
  `,
  host: { '(window:pagehide)': 'game.sendAnswersAtOnce()' },
})
export class GamificationComponent implements CoursePlayer {
  /**
   * Provided by this component, as the stage is, so the screens inside share this instance and it
   * goes when the component goes.
   */
  private readonly animations = inject(Animations);
  private readonly audio = inject(GamificationAudioService);
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly events = inject(EventsService);
  protected readonly game = inject(GamificationService);
  private readonly runtime = inject(RuntimeService);
  private readonly scorm = inject(SCORMService);
  private readonly scormApi = inject(SCORMAPIWrapperService);
  private readonly sequencer = inject(SequencerService);
  private readonly trouble = inject(CourseTroubleService);
  protected readonly stage = inject(GameStage);
  private readonly adjustLayout = injectLayoutAdjustment();

  protected readonly contentType = ContentTypes.TYPE_GAMIFICATION;
  protected readonly screens = GAME_SCREENS;
  protected readonly isLoading = signal(true);
  /**
   * While this is true, no session gets opened for the item, so `reset` has none to end.
   */
  readonly itemHasUnfulfilledPrerequisites = signal(false);
  /** The game that plays, if one does. */
  protected readonly launched = signal<object[]>([]);
  /**
   * Undefined as long as no game is on the stage.
   */
  private readonly board = viewChild<ElementRef<HTMLElement>>('board');
  /** Another one for each game, and for none: what comes late belongs to none of them. */
  private launch = {};

  constructor() {
    inject(CourseMovesService).attach(this);
    endSessionWithWindow();
    const { actions } = this.dispatcher;
    listenToEvents({
      LEVEL_INITIALIZE: () => this.dispatcher.dispatchAction({ type: actions.LEVEL_SHOW_CONTENTS }),
      LEVEL_TEST_ADD_REWARD: ({ numberOfRewards }) => this.countAnswer(numberOfRewards),
      HISCORESCREEN_SHOW_CONTENTS: () => void this.reportCompletion(),
      STARTSCREEN_SHOW_CONTAINER: () => this.takeFocus(),
      LEVEL_SHOW_QUESTION: () => this.takeFocus(),
      GENERAL_ABANDON_SHIP: () => this.audio.silence(),
      GENERAL_DATA_WILL_LOAD: () => this.isLoading.set(true),
      GENERAL_DATA_DID_LOAD: () => this.isLoading.set(false),
      // Leaving by the game's own exit ends the item as completed, even if no ranking was shown.
      GENERAL_EXIT_GAME: () => void this.trouble.attempt(() => this.end('completed')),
      GENERAL_KILL_ALL_ANIMATIONS: () => this.animations.kill(),
      AUDIO_PLAY_SOUND_EFFECT: (request) => this.audio.playAudioWithId(request),
      appWillPauseNotification: () => this.animations.pause(),
      appDidResumeNotification: () => this.animations.resume(),
    });
    this.audio.initialize();

    inject(DestroyRef).onDestroy(() => {
      // A new token stops whatever still loads: its next comparison fails.
      this.launch = {};
      this.dispatcher.leave();
      this.audio.destroyAudioPlayerInstances();
      // The run state belongs to a service that isn't provided here, so it can outlive this
      // component and has to be cleared by hand.
      this.game.change({ challengeUserMapping: undefined });
    });
  }

  /**
   * Does nothing without a current item. When called again while an earlier start still waits, the
   * earlier one gives up at its next check.
   */
  async initialize(): Promise<void> {
    const item = this.sequencer.currentSequenceItem();
    if (!item) return;
    // An empty object will do, as only its identity is compared.
    const launch = (this.launch = {});
    this.isLoading.set(true);
    // Takes the last game's screens off the page before the new one loads.
    this.launched.set([]);
    this.adjustLayout();
    const isBlocked = await this.trouble.attempt(() =>
      this.sequencer.itemHasUnfulfilledPrerequisites(item),
    );
    // Undefined means that the attempt brought no answer. It has to be told apart from false,
    // which means that the item is free to play.
    if (isBlocked === undefined || launch !== this.launch) return;
    this.itemHasUnfulfilledPrerequisites.set(isBlocked);
    // A blocked item has nothing more to load, so the loading sign goes here.
    if (isBlocked) this.isLoading.set(false);
    else await this.launchGame(launch);
  }

  async reset(): Promise<void> {
    const { actions } = this.dispatcher;
    // Tells a game that reached the stage from one that was still loading. The first ends as
    // completed, the second with the status it already had.
    const hasPlayed = this.launched().length > 0;
    // Changed before anything is awaited, so a game that finishes loading in the meantime doesn't
    // come onto the stage.
    this.launch = {};
    this.dispatcher.dispatchAction({ type: actions.GENERAL_ABANDON_SHIP });
    // Without the course's interface, or for a blocked item, there is no session to close.
    if (!this.runtime.isApiInUse() || this.itemHasUnfulfilledPrerequisites()) return;
    // A game that never loaded leaves the item as it was.
    await this.end(
      hasPlayed ? 'completed' : () => this.scormApi.doGetValue('cmi.completion_status'),
    );
  }

  /** The session stays open until the server has all answers, but not for those that it doesn't take. */
  private async end(status: string | (() => Promise<string>)): Promise<void> {
    const areSaved = await this.game.sendAnswers();
    await this.scorm.unloadPage(status);
    // The session closes even if some answers couldn't be saved, and the learner hears of it
    // afterwards.
    if (!areSaved) this.trouble.warnOfLoss();
  }

  private async launchGame(launch: object): Promise<void> {
    const status = await this.trouble.attempt(async () => {
      // The session has to be open before a value can be read from it.
      await this.scorm.loadPage();
      return this.scormApi.doGetValue('cmi.completion_status');
    });
    if (status === undefined || launch !== this.launch) return;
    // Each start begins with fresh counts. An item that was completed on an earlier visit is
    // marked so from the beginning and isn't reported again.
    this.game.change({
      hasCompleted: status === 'completed',
      challengeUserMapping: undefined,
      rewardsObtainedInCurrentRun: 0,
      rewardsOfPreview: 0,
      currentLevel: undefined,
    });
    // The learner can leave while the game loads.
    void this.game.loadGame().then((isThere) => {
      if (!isThere || launch !== this.launch) return;
      this.isLoading.set(false);
      // Screens such as the rewards bar start listening in their constructors, so they have to
      // exist before the first action goes out. The timer below gives Angular the time to create
      // them.
      this.launched.set([launch]);
      // By then, all screens listen.
      setTimeout(() => {
        // The learner can also leave between the drawing of the stage and this timer.
        if (launch !== this.launch) return;
        this.dispatcher.dispatchAction({ type: this.dispatcher.actions.GENERAL_INIT });
        this.events.broadcast('CourseContentsDidInitializeNotification');
      });
    });
  }

  /**
   * The button that led here goes, and stands behind most that comes. Without this, the keyboard
   * would go on from there, out of the game.
   */
  private takeFocus(): void {
    const board = this.board()?.nativeElement;
    if (board) takeFocus(board);
  }

  private countAnswer(points: number): void {
    // A right answer brings its points. Any other result, even a missing one, costs a life, but
    // only in levels that limit them.
    if (this.game.runState().currentElementIsAnsweredCorrectly) this.game.markReward(points);
    else if (this.game.getLevelSetsCapOnLives()) this.game.decreaseNumberOfLivesLeft();
  }

  /** Once for each game; after a failure, with the next ranking. */
  private async reportCompletion(): Promise<void> {
    // The ranking can be shown more than once in a game, and the item may have been completed
    // before it began.
    if (this.game.runState().hasCompleted) return;
    try {
      await this.scormApi.doSetValue('cmi.completion_status', 'completed');
      // Follows the call that can fail, so the flag stays unset after a failure and the next
      // ranking tries again.
      this.game.change({ hasCompleted: true });
    } catch {
      // The end of the item reports it, too.
    }
  }
}
