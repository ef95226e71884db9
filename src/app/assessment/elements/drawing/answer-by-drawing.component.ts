import { Component, inject, input, output } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { EventsService } from '@app/core/events/events.service';
import {
  AnswerByDrawingDialogComponent,
  type DrawingResult,
} from './answer-by-drawing-dialog.component';

/** Lets the learner draw when they click what stands between its tags. */
@Component({
  selector: 'vl-answer-by-drawing',
  template: '<ng-content />',
  host: { '(click)': 'draw()' },
})
export class AnswerByDrawingComponent {
  private readonly dialogs = inject(MatDialog);
  private readonly events = inject(EventsService);

  /** The picture to start from. */
  readonly imageAsBase64String = input<string>();
  readonly disabled = input(false);
  readonly onAnswerByDrawingResult = output<DrawingResult>();

  protected draw(): void {
    if (this.disabled()) return;
    this.events.broadcast('playbackShouldPause');
    this.dialogs
      .open<AnswerByDrawingDialogComponent, string | undefined, DrawingResult | false>(
        AnswerByDrawingDialogComponent,
        {
          data: this.imageAsBase64String(),
          disableClose: true,
          width: '1072px',
          maxWidth: '100vw',
        },
      )
      .afterClosed()
      .subscribe((result) => {
        if (result) this.onAnswerByDrawingResult.emit(result);
      });
  }
}
