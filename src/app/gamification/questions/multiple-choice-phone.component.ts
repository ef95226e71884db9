/*
 * Shows one answer and takes its clicks and hovering. Neither changes the component directly: they
 * are dispatched as actions with the id of the answer, and the events that come in set the signals
 * and start the moves. All answers hear the same events, so each compares the id with its own.
 * Once an answer is confirmed or the time is up, isClosed stops further input, and the answer
 * leaves or stays depending on isSelected.
 */
import { Component, computed, ElementRef, inject, input, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import {
  anyUpTo,
  type GamificationChoice,
  GamificationDispatchService,
  GamificationService,
  StageMoves,
} from '@app/gamification/engine';
import { AuthoredHtmlDirective } from '@app/ui/authored-html.directive';
import { FittedTextDirective } from './fitted-text.directive';

/** One answer. Each question makes its own. */
@Component({
  selector: 'vl-gamification-multiple-choice-phone',
  imports: [AuthoredHtmlDirective, FittedTextDirective],
  providers: [StageMoves],
  template: `
    <button
      type="button"
      [class.isHovered]="isHovered()"
      [class.isClosed]="isClosed()"
      [attr.aria-pressed]="isSelected()"
      (click)="choose()"
      (mouseenter)="hover(actions.LEVEL_MOUSEOVER_ENTRY)"
      (mouseleave)="hover(actions.LEVEL_MOUSEOUT_ENTRY)"
    >
      <span class="text" fittedText>
        <span dir="auto" [authoredHtml]="choice().text"></span>
      </span>
    </button>
  `,
  styleUrl: './multiple-choice-phone.component.scss',
  host: {
    class: 'vl-gamification-multiple-choice',
    '[id]': 'id()',
    '[attr.data-index]': 'index()',
  },
})
export class GamificationMultipleChoicePhoneComponent {
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly game = inject(GamificationService);
  private readonly moves = inject(StageMoves);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly choice = input.required<GamificationChoice>();
  readonly index = input.required<number>();
  /** It stands in the lowest row, which the answers leave when they move down. */
  readonly isLowest = input(false);

  protected readonly actions = this.dispatcher.actions;
  /**
   * Has to match the names that the container broadcasts in LEVEL_SHOW_ENTRY: the first answer is
   * choice0.
   */
  protected readonly id = computed(() => `choice${this.index()}`);
  protected readonly isHovered = signal(false);
  protected readonly isSelected = signal(false);
  /** The answer is confirmed, or the time is up. */
  protected readonly isClosed = signal(false);

  constructor() {
    listenToEvents({
      LEVEL_SHOW_ENTRY: (entry) => {
        if (entry !== this.id()) return;
        this.moves.appear(this.element, { duration: 0.5 }, { scale: 0, ease: 'default' });
      },
      LEVEL_MOUSEOVER_ENTRY: ({ focusedEntry }) => {
        if (focusedEntry === this.id()) this.isHovered.set(true);
      },
      LEVEL_MOUSEOUT_ENTRY: ({ focusedEntry }) => {
        if (focusedEntry === this.id()) this.isHovered.set(false);
      },
      LEVEL_CLICK_ENTRY: ({ clickedEntry, ...move }) => {
        // Sets and clears in one go, so that one answer at most is selected. If choice0 was chosen
        // and choice2 is clicked, choice0 turns false, and choice2 turns true and pulses.
        this.isSelected.set(clickedEntry === this.id());
        if (this.isSelected()) this.moves.pulse(this.element, move, 0.95);
      },
      // Set in every answer, not only in the chosen one, so that the choice can't change after it
      // has been confirmed.
      LEVEL_CLICK_CHECK_ANSWER: () => this.isClosed.set(true),
      LEVEL_TIME_HAS_RUN_OUT: () => this.isClosed.set(true),
      LEVEL_REMOVE_UNCLICKED_ENTRIES: (move) => this.makeRoom(move),
      LEVEL_REMOVE_CLICKED_ENTRY: ({ duration }) => {
        // The others have their own exit in makeRoom(), so only the chosen one goes here.
        if (this.isSelected()) this.moves.vanish(this.element, { duration }, { scale: 1 });
      },
      // Whoever leaves the game may do so at any point, so this takes every answer away, chosen or
      // not.
      GENERAL_ABANDON_SHIP: (move) => this.moves.vanish(this.element, move, { scale: 1 }),
    });
  }

  protected choose(): void {
    // The button isn't disabled in the template, so a late click still arrives and has to be
    // dropped here.
    if (this.isClosed()) return;
    const { correct, text, choiceid } = this.choice();
    this.dispatcher.dispatchAction({
      type: this.actions.LEVEL_CLICK_ENTRY,
      args: {
        clickedEntry: this.id(),
        correct,
        question: this.game.getCurrentElement()?.question ?? '',
        choice: text,
        choiceid,
      },
    });
  }

  protected hover(
    type: typeof this.actions.LEVEL_MOUSEOVER_ENTRY | typeof this.actions.LEVEL_MOUSEOUT_ENTRY,
  ): void {
    // Stops both kinds of hovering, so an answer that is hovered when it closes keeps isHovered.
    if (this.isClosed()) return;
    this.dispatcher.dispatchAction({ type, args: { focusedEntry: this.id() } });
  }

  /** Only the chosen answer stays. */
  private makeRoom({ duration, delay }: GameMove): void {
    const target = this.element;
    if (!this.isSelected()) {
      // The answers that weren't chosen drop, tilt and fade out.
      const to = { y: 100, rotation: anyUpTo(22.5), opacity: 0 };
      this.moves.run({ target, to, duration, delay, ease: 'strong-in' });
    } else if (this.isLowest()) {
      // The container moves down by a row when the answer is confirmed, which would carry the
      // lowest one out of its box, so it goes up in return. With four rows that is index 3. With
      // three answers none stands there, and the chosen one just moves along.
      this.moves.run({ target, to: { top: '-100%' }, duration, delay, ease: 'strong-in-out' });
    }
  }
}
