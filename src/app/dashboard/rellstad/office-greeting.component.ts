/*
 * Shows a text letter by letter, or at once when nothing may move. Screen readers get the whole
 * text from the start, as the typed one is hidden from them.
 */
import { Component, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { map, of, switchMap, take, timer } from 'rxjs';

/** The computer on the desk types a text. */
@Component({
  selector: 'vl-office-greeting',
  template: `
    <span class="sr-only">{{ text() }}</span>
    <span aria-hidden="true">{{ typed() }}<span class="cursor">|</span></span>
  `,
  styles: `
    :host {
      display: block;
    }

    .cursor {
      animation: blink 1s steps(2, jump-none) infinite;
    }

    :host(.still) .cursor {
      animation: none;
    }

    @keyframes blink {
      to {
        opacity: 0;
      }
    }
  `,
  host: { '[class.still]': '!mayMove()' },
})
export class OfficeGreetingComponent {
  readonly text = input.required<string>();
  /** Without it, the whole text is there at once. */
  readonly mayMove = input.required<boolean>();

  /**
   * A new text breaks off the typing of the last one. Whether it may move is asked once, when a
   * text arrives.
   */
  protected readonly typed = toSignal(
    toObservable(this.text).pipe(switchMap((text) => (this.mayMove() ? type(text) : of(text)))),
  );
}

/**
 * Counts from 0, hence one step more than there are letters: "Hi" gives "", "H" and "Hi".
 */
const type = (text: string) =>
  timer(2500, 50).pipe(
    take(text.length + 1),
    map((length) => text.slice(0, length)),
  );
