import { booleanAttribute, Component, inject, input } from '@angular/core';
import { CourseMovesService, SequencerService } from '@app/course/sequencer';

/** The controls beside a course's content. A stub, which leads to every item, and out. */
@Component({
  selector: 'vl-playback-controller',
  template: `
    <button type="button" (click)="moves.previous()">Previous</button>
    <button type="button" (click)="moves.next()">Next</button>
    <select aria-label="Go to" #items (change)="moves.to(+items.value)">
      @for (item of sequencer.flattenedItems(); track item) {
        <option [value]="item.id" [selected]="item === sequencer.currentSequenceItem()">
          {{ item.title }}
        </option>
      }
    </select>
    <button type="button" (click)="moves.exit()">Close course</button>
  `,
  styles: `
    :host {
      position: fixed;
      bottom: 0;
      right: 0;
      z-index: 1050;
    }
  `,
})
export class PlaybackControllerComponent {
  /** The id of the player's element with the content. */
  readonly attachTo = input.required<string>();
  /** One of ContentTypes. */
  readonly contentType = input<number>();
  readonly displayContentViaInlinedPopup = input(false, { transform: booleanAttribute });
  readonly languageSelectorIsVisible = input(false, { transform: booleanAttribute });

  protected readonly moves = inject(CourseMovesService);
  protected readonly sequencer = inject(SequencerService);
}
