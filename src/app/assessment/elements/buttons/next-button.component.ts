/*
 * Shows the button that leads on and turns its press into a broadcast. Its label is chosen once,
 * from what the player says when the button is created.
 */
import { Component, inject, input } from '@angular/core';
import {
  AssessmentPlayerService,
  CourseDirectionDirective,
  CourseTextPipe,
} from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import type { LayerRecord } from '@app/player/page-data';
import { LayerButtonComponent } from './layer-button.component';

/** Leads to the next element, to the comment on the answer, or to the end. */
@Component({
  selector: 'vl-assessment-next-btn',
  imports: [CourseTextPipe, LayerButtonComponent],
  template: `
    <vl-layer-button
      [layer]="layer()"
      (pressed)="events.broadcast('userRequestedNextButtonNotification')"
    >
      {{ label | coursetext }}
    </vl-layer-button>
  `,
  hostDirectives: [CourseDirectionDirective],
})
export class AssessmentNextButtonComponent {
  private readonly player = inject(AssessmentPlayerService);

  readonly layer = input.required<LayerRecord>();
  protected readonly events = inject(EventsService);
  /**
   * Has to stay below `player`, since fields are set in the order in which they're written.
   */
  protected readonly label = this.findLabel();

  /**
   * Feedback goes first: with it, the label speaks of checking the answer even where no next
   * element can be reached. Otherwise that reach decides between going on and handing in.
   */
  private findLabel(): string {
    if (this.player.getAssessmentUsesFeedback()) return 'assessment::assessmentPlayerCheckAnswer';
    return this.player.canNavigateToNextElement()
      ? 'assessment::nextElement'
      : 'assessment::assessmentHandIn';
  }
}
