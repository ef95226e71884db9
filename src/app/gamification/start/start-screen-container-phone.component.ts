/*
 * Shows and hides the start screen by events, adds the extras that run on while it is open
 * (swinging, beating and the turning of the cards), and turns clicks into dispatched actions. The
 * parts' own coming and going is the work of StartPartDirective, which listens to the same show
 * events. The extras begin with the show event of their part and stop in rest, which runs when the
 * container has gone, on GENERAL_ABANDON_SHIP and on destruction.
 */
import { Component, computed, DestroyRef, ElementRef, inject, viewChild } from '@angular/core';
import { Animations } from '@app/core/animation/animations';
import type { Timeline } from '@app/core/animation/timeline';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ReplacePipe } from '@app/core/view/text.pipes';
import {
  GamificationDispatchService,
  GamificationService,
  StageMoves,
} from '@app/gamification/engine';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { AuthoredHtmlDirective } from '@app/ui/authored-html.directive';
import { StartPartDirective } from './start-part.directive';

/** How long each card shows, in seconds. */
const CARD_TIME = 5;

/** Where each game begins: what it's about, how the player stands, and all ways on. */
@Component({
  selector: 'vl-gamification-start-screen-container-phone',
  imports: [AuthoredHtmlDirective, I18nKeyPipe, ReplacePipe, SafePipe, StartPartDirective],
  providers: [StageMoves],
  templateUrl: './start-screen-container-phone.component.html',
  styleUrl: './start-screen-container-phone.component.scss',
})
export class GamificationStartScreenContainerPhoneComponent {
  private readonly animations = inject(Animations);
  private readonly confirmDialog = inject(ConfirmDialogService);
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly moves = inject(StageMoves);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly game = inject(GamificationService);

  protected readonly data = this.game.gameData;
  /**
   * Statuses PENDING, ACCEPTED and some third one give 2. Without game data the count is 0.
   */
  protected readonly openChallenges = computed(
    () =>
      (this.data()?.challenges ?? []).filter(({ status }) =>
        ['PENDING', 'ACCEPTED'].includes(status),
      ).length,
  );

  private readonly cards = viewChild.required<ElementRef<HTMLElement>>('cards');
  /**
   * Not required, unlike the other queries: the bars are missing when there is no description, and
   * turnCards tells by that.
   */
  private readonly firstBar = viewChild<ElementRef<HTMLElement>>('firstBar');
  private readonly secondBar = viewChild<ElementRef<HTMLElement>>('secondBar');
  private readonly days = viewChild.required<ElementRef<HTMLElement>>('days');
  private readonly exit = viewChild.required<ElementRef<HTMLElement>>('exit');
  private readonly count = viewChild.required<ElementRef<HTMLElement>>('count');
  private readonly start = viewChild.required<ElementRef<HTMLElement>>('start');
  private readonly hiscores = viewChild.required<ElementRef<HTMLElement>>('hiscores');
  private readonly challenges = viewChild.required<ElementRef<HTMLElement>>('challenges');

  /** Shows the description and the player's standing in turn. */
  private carousel?: Timeline;

  constructor() {
    // Takes the query and not its element, because a required query throws when read before the
    // view exists. It is read when the event comes. The pulse lasts twice as long as the move.
    const press =
      (button: () => ElementRef<HTMLElement>) =>
      ({ duration, delay }: GameMove) =>
        this.moves.pulse(button().nativeElement, { duration: duration * 2, delay }, 0.95);
    listenToEvents({
      STARTSCREEN_SHOW_CONTAINER: () => {
        this.game.setCurrentLevel();
        // A hide that still waits for its delay would otherwise set display to none on the screen
        // that has just come back.
        this.animations.killTweensOf(this.host);
        this.animations.set(this.host, { display: 'block' });
      },
      STARTSCREEN_SHOW_BADGE: ({ duration, delay = 0 }) => {
        // The swing must come before the beat, since it kills every tween of the element and would
        // take the beat with it.
        this.swing(this.days(), [-5, -35], 1.5);
        // Counts from when the badge has come: a duration of 0.5 and a delay of 1 put off the
        // first beat by 1.5.
        this.beat(this.days(), duration + delay);
      },
      STARTSCREEN_SHOW_DESCRIPTION: (move) => this.turnCards(move),
      STARTSCREEN_SHOW_GO_TO_CHALLENGES_SCREEN_BUTTON: () => {
        // The count moves only if there are open challenges and the session is open too.
        if (!this.openChallenges() || !this.game.getSessionStatusIsOpen()) return;
        this.swing(this.count(), [5, 35], 1.4);
        this.beat(this.count());
      },
      STARTSCREEN_SHOW_EXIT_BUTTON: () => this.swing(this.exit(), [5, 35], 1.5),
      STARTSCREEN_CLICK_START: press(this.start),
      STARTSCREEN_CLICK_ADVANCE_TO_HISCORE_SCREEN: press(this.hiscores),
      STARTSCREEN_CLICK_CHALLENGES: press(this.challenges),
      STARTSCREEN_HIDE_DESCRIPTION: () => this.carousel?.pause(),
      // The container goes after the event's delay, and the extras run on until then.
      STARTSCREEN_HIDE_CONTAINER: ({ delay }) => {
        const to = { display: 'none' };
        const onComplete = () => this.rest();
        this.animations.run({ target: this.host, to, duration: 0, delay, onComplete });
      },
      GENERAL_ABANDON_SHIP: () => this.rest(),
    });
    inject(DestroyRef).onDestroy(() => {
      // The carousel is only paused by rest, as the next show builds another one; here it is ended
      // for good.
      this.rest();
      this.carousel?.kill();
    });
  }

  /**
   * In training mode the player has to confirm first. Anything but true, undefined included, means
   * that the game doesn't start.
   */
  protected async userRequestedStartGameNotification(): Promise<void> {
    if (this.data()?.trainingMode) {
      const isSure = await this.confirmDialog.confirm(
        {
          title: 'gamification::confirm',
          text: 'gamification::start_though_completed',
          okText: 'core::ok',
          cancelText: 'core::cancel',
        },
        { width: '350px' },
      );
      if (isSure !== true) return;
    }
    this.dispatch('STARTSCREEN_CLICK_START');
  }

  /**
   * Takes the name of an action, which the template can pass as a plain string, and looks up the
   * action itself. The union keeps out names that don't belong to this screen.
   */
  protected dispatch(
    action:
      | 'STARTSCREEN_ADVANCE_TO_HISCORE_SCREEN'
      | 'STARTSCREEN_CLICK_CHALLENGES'
      | 'STARTSCREEN_CLICK_EXIT'
      | 'STARTSCREEN_CLICK_START',
  ): void {
    this.dispatcher.dispatchAction({ type: this.dispatcher.actions[action] });
  }

  private turnCards({ duration }: GameMove): void {
    // The former timeline would otherwise go on moving the same elements alongside the new one.
    this.carousel?.kill();
    const [first, second] = [this.firstBar()?.nativeElement, this.secondBar()?.nativeElement];
    // Without a description, there is one card only.
    if (!first || !second) return;
    const cards = this.cards().nativeElement;
    // A bar fills in just the time its card shows. The delays below use the same constant, so a
    // new value keeps them in step.
    const grow = { from: { scaleX: 0 }, to: { scaleX: 1 }, duration: CARD_TIME };
    // Starting over on completion makes the loop. The callback can name the constant because it
    // runs only after the assignment.
    const carousel = this.animations.timeline({ complete: () => carousel.restart() });
    // The slide and the second bar carry the same delay, which is the time the first bar takes to
    // fill. The first entry puts the cards back to 0% for each new round.
    carousel.add([
      { target: cards, from: { left: '0%', opacity: 0 }, to: { opacity: 1 }, duration },
      { target: first, ...grow, ease: 'linear' },
      { target: cards, to: { left: '-100%' }, duration, delay: CARD_TIME },
      { target: second, ...grow, ease: 'linear', delay: CARD_TIME },
    ]);
    carousel.play();
    this.carousel = carousel;
  }

  /** Swings without end. */
  private swing(
    element: ElementRef<HTMLElement>,
    angles: [number, number],
    duration: number,
  ): void {
    const target = element.nativeElement;
    // Without this, each show would add one more endless swing to the one that still runs.
    this.animations.killTweensOf(target);
    // [5, 35] becomes { rotation: 5 } and { rotation: 35 }. The result of map is no longer a pair
    // to the type checker, hence the ! on to.
    const [from, to] = angles.map((rotation) => ({ rotation }));
    const endless = { repeat: Infinity, thereAndBack: true, ease: 'strong-in-out' as const };
    this.animations.run({ target, from, to: to!, duration, ...endless });
  }

  /** Calls for attention now and then. */
  private beat(element: ElementRef<HTMLElement>, after = 0): void {
    // Waits 5 to 10 seconds on top of after: with an after of 1.5 and a random 0.4, that is 1.5 +
    // 5 + 2 = 8.5. The random part keeps the badge and the count from beating in step.
    this.animations.run({
      target: element.nativeElement,
      from: { scale: 1 },
      to: { scale: 1.25 },
      duration: 0.25,
      delay: after + 5 + Math.random() * 5,
      repeat: 3,
      thereAndBack: true,
      ease: 'strong-out',
      // Called without after, which counts for the first round only. The chain has no end of its
      // own: it stops when the waiting tween is killed, by rest or by a new swing.
      onComplete: () => this.beat(element),
    });
  }

  /**
   * May be called repeatedly, and before any carousel exists. It does need the view, because the
   * three queries are required. A new element that swings or beats must be added to this list, or
   * it would run on after the screen has gone.
   */
  private rest(): void {
    this.carousel?.pause();
    for (const element of [this.days, this.exit, this.count]) {
      this.animations.killTweensOf(element().nativeElement);
    }
  }
}
