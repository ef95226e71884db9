/*
 * Offers a button that asks for the drag and drop exercise to be reset. It moves nothing itself:
 * the layer button reports the press, and this component turns it into a broadcast for those who
 * listen.
 */
import { Component, inject, input } from '@angular/core';
import { CourseTextPipe } from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import type { LayerRecord } from '@app/player/page-data';
import { LayerButtonComponent } from './layer-button.component';

/** Puts everything back that was dragged. */
@Component({
  selector: 'vl-assessment-dragndropreset-btn',
  imports: [CourseTextPipe, LayerButtonComponent],
  template: `
    <vl-layer-button
      [layer]="layer()"
      (pressed)="events.broadcast('userRequestedResetDragndropExerciseNotification')"
    >
      {{ 'assessment::dragndropReset' | coursetext }}
    </vl-layer-button>
  `,
})
export class AssessmentDragndropResetButtonComponent {
  readonly layer = input.required<LayerRecord>();
  /**
   * Not private, because the template broadcasts through it directly.
   */
  protected readonly events = inject(EventsService);
}
