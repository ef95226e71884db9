/*
 * Slides a bar up from the bottom edge with the latest message and down again after a while, or
 * when the button is pressed. The host stays in the page and rests 60 px below its place; only its
 * contents depend on the signal. The steps are chained by onComplete: up, wait, down, then clear
 * the message. There is no queue, so a new message replaces the one that shows.
 */
import { Component, ElementRef, inject, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameEvents } from '@app/core/events/game-events';
import { Log } from '@app/core/events/log';
import { SafePipe } from '@app/core/view/safe.pipe';
import { StageMoves } from '@app/gamification/engine';

/**
 * Taken from the event map, so that it follows the first argument of the event.
 */
type Message = GameEvents['showGamificationSnackBarNotification'][0];

/** Confirms at the bottom of the stage what the player has done. */
@Component({
  selector: 'vl-gamification-snackbar',
  imports: [SafePipe],
  providers: [StageMoves],
  template: `
    @if (message(); as message) {
      <div class="text">
        @if (message.title) {
          <strong [innerHTML]="message.title | safe: 'html'"></strong>
          @if (message.description) {
            :&nbsp;
          }
        }
        <span [innerHTML]="message.description | safe: 'html'"></span>
      </div>
      <button type="button" class="gamificationsnackbarokbtn" (click)="slideOut()">OK!</button>
    }
  `,
  styles: `
    :host {
      position: absolute;
      z-index: 9;
      inset: auto 0 0;
      display: flex;
      align-items: center;
      gap: 8px;
      height: 60px;
      padding: 0 16px;
      background: var(--game-dark);
      color: var(--game-light);
      translate: 0 60px;
    }

    .text {
      display: -webkit-box;
      flex: 1;
      overflow: hidden;
      line-height: 18px;
      overflow-wrap: anywhere;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 3;
    }

    button {
      flex: none;
      min-width: 48px;
      min-height: 44px;
      border: 0;
      background: none;
      color: inherit;
      font-weight: bold;
      cursor: pointer;
    }
  `,
  host: { id: 'gamificationsnackbar', role: 'status' },
})
export class GamificationSnackbarComponent {
  private readonly log = inject(Log);
  private readonly moves = inject(StageMoves);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly message = signal<Message | undefined>(undefined);

  constructor() {
    listenToEvents({
      showGamificationSnackBarNotification: (message) => {
        this.log.info('showGamificationSnackBarNotification', message);
        // Set before the slide, or the bar would rise empty.
        this.message.set(message);
        // The same 60 as the height and the translate in the styles and the target in slideOut: at
        // 60 the bar lies just below the edge, at 0 it is in full view. Change all of them
        // together.
        const [from, to] = [{ y: 60 }, { y: 0 }];
        // Three seconds in all
        const onComplete = () => this.slideOut(2.75);
        // 0.25 for the way up and 2.75 of waiting make the three seconds; the way down takes
        // another 0.25.
        const slide = { target: this.host, duration: 0.25, ease: 'strong-out' as const };
        this.moves.lead({ ...slide, from, to, onComplete });
      },
    });
  }

  /**
   * The button calls this without a delay, the end of the way up with one. The message is cleared
   * when the bar is down, so that the text doesn't go while it can still be read.
   */
  protected slideOut(delay = 0): void {
    const onComplete = () => this.message.set(undefined);
    const slide = { duration: 0.25, delay, ease: 'strong-out' as const };
    this.moves.lead({ target: this.host, to: { y: 60 }, ...slide, onComplete });
  }
}
