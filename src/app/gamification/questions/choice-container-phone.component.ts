/*
 * Lays out the answers of the current question and lets them appear one after the other. On
 * LEVEL_SHOW_MULTIPLE_CHOICE it takes the choices from the game, makes an entry for each and then
 * broadcasts LEVEL_SHOW_ENTRY with the id of each answer, which the answers themselves listen for.
 * Showing and emptying both run as timed steps through one subject, so that only the latest goes
 * on.
 */
import { Component, computed, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { type GamificationChoice, GamificationService, StageMoves } from '@app/gamification/engine';
import { type Observable, Subject, switchAll, take, tap, timer } from 'rxjs';
import { GamificationMultipleChoicePhoneComponent } from './multiple-choice-phone.component';

/** The answers of a question, one above the other. They make room when one is confirmed. */
@Component({
  selector: 'vl-gamification-choice-container-phone',
  imports: [GamificationMultipleChoicePhoneComponent],
  providers: [StageMoves],
  template: `
    <div
      id="vl-gamification-multiple-choice-container-phone"
      class="vl-gamification-multiple-choice-container-phone"
      [style.grid-template-rows]="'repeat(' + rows() + ', 1fr)'"
    >
      @for (entry of entries(); track entry) {
        <vl-gamification-multiple-choice-phone
          [choice]="entry.choice"
          [index]="$index"
          [isLowest]="$index === rows() - 1"
        />
      }
    </div>
  `,
  styles: `
    @use 'places';

    :host {
      @include places.screen;

      top: places.$head;
      bottom: places.$gap;
      left: 0;
      width: places.$half;
      pointer-events: none;
    }

    div {
      position: relative;
      top: 0;
      display: grid;
      grid-template-columns: 100%;
      gap: places.$gap;
      height: 100%;
    }

    vl-gamification-multiple-choice-phone {
      pointer-events: auto;
    }
  `,
})
export class GamificationChoiceContainerPhoneComponent {
  private readonly events = inject(EventsService);
  private readonly game = inject(GamificationService);
  private readonly moves = inject(StageMoves);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** New ones for each question, also for one that is asked again. */
  protected readonly entries = signal<{ choice: GamificationChoice }[]>([]);
  /**
   * At least four rows, so that two answers take a quarter of the height each and not half. Six
   * answers make six rows.
   */
  protected readonly rows = computed(() => Math.max(this.entries().length, 4));
  /** The last one counts: an end that comes late takes no new answers away. */
  private readonly steps = new Subject<Observable<unknown>>();

  constructor() {
    // Also stops the answers that have yet to appear when the question is hidden before all are
    // in.
    this.steps.pipe(switchAll(), takeUntilDestroyed()).subscribe();
    // The entries stay for the length of the move, since emptying the list at once would cut off
    // their exit.
    const hide = ({ duration }: GameMove) =>
      this.steps.next(timer(duration * 1000).pipe(tap(() => this.entries.set([]))));
    // Down by about one row: 25% with four rows, 20% with five.
    const moveDown = ({ delay }: GameMove) =>
      this.moveTo({ top: `${100 / this.rows()}%`, duration: 0.5, delay });
    listenToEvents({
      LEVEL_SHOW_MULTIPLE_CHOICE: (move) => this.show(move),
      LEVEL_CLICK_CHECK_ANSWER: moveDown,
      LEVEL_TIME_HAS_RUN_OUT: moveDown,
      LEVEL_HIDE_QUESTION: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }

  private show({ delay = 0, staggerDelay }: GameMove & { staggerDelay: number }): void {
    const choices = this.game.getCurrentElement()?.choices ?? [];
    // The template tracks these wrappers by identity, so new ones make new answer components,
    // which begin neither selected nor closed.
    this.entries.set(choices.map((choice) => ({ choice })));
    // Puts the grid back at the top at once, as the question before has left it a row lower.
    this.moveTo({ top: '0%', duration: 0 });
    // delay is in seconds, but staggerDelay in milliseconds. With 0.5, 100 and three choices,
    // choice0 comes at 500 ms, choice1 at 600 and choice2 at 700. Without choices the step ends at
    // once.
    this.steps.next(
      timer(delay * 1000, staggerDelay).pipe(
        take(choices.length),
        tap((index) => this.events.broadcast('LEVEL_SHOW_ENTRY', `choice${index}`)),
      ),
    );
  }

  private moveTo({ top, ...move }: GameMove & { top: string }): void {
    // The grid is moved, not the host, which keeps its place on the screen.
    const target = this.element.firstElementChild as HTMLElement;
    this.moves.run({ target, to: { top }, ...move, ease: 'strong-in-out' });
  }
}
