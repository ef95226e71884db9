import { booleanAttribute, Component, inject, input } from '@angular/core';
import { CourseMovesService } from '@app/course/sequencer';

/** The controls beside a course's content. A stub, which only leads on, back and out. */
@Component({
  selector: 'vl-playback-controller',
  template: `
    <button type="button" (click)="moves.previous()">Previous</button>
    <button type="button" (click)="moves.next()">Next</button>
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
}
