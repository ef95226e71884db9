/*
 * Shows the button that leads back and turns its press into a broadcast. A single text key, found
 * when the button is created, decides whether it can be pressed and what its tooltip says.
 */
import { Component, inject, input } from '@angular/core';
import { MatTooltip } from '@angular/material/tooltip';
import {
  AssessmentPlayerService,
  CourseDirectionDirective,
  CourseTextPipe,
} from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import type { LayerRecord } from '@app/player/page-data';
import { LayerButtonComponent } from './layer-button.component';

/** Leads back by one element, or says why that isn't possible. */
@Component({
  selector: 'vl-assessment-prev-btn',
  imports: [CourseTextPipe, LayerButtonComponent, MatTooltip],
  template: `
    <vl-layer-button
      matTooltipPosition="above"
      [matTooltip]="obstacle | coursetext"
      [matTooltipDisabled]="!obstacle"
      [layer]="layer()"
      [isDisabled]="!!obstacle"
      (pressed)="events.broadcast('userRequestedPreviousButtonNotification')"
    >
      {{ 'assessment::previousElement' | coursetext }}
    </vl-layer-button>
  `,
  hostDirectives: [CourseDirectionDirective],
})
export class AssessmentPrevButtonComponent {
  private readonly player = inject(AssessmentPlayerService);

  readonly layer = input.required<LayerRecord>();
  protected readonly events = inject(EventsService);
  /**
   * Empty means that nothing stands in the way: the button works and the tooltip is off. Must stay
   * below `player`, which it reads while the fields are being set.
   */
  protected readonly obstacle = this.findObstacle();

  /**
   * On the first element, with no way back, the key is the one for the first page; on a later
   * element without a way back, it's the one about feedback.
   */
  private findObstacle(): string {
    if (this.player.canNavigateToPreviousElement()) return '';
    return this.player.getCurrentElementIsFirst()
      ? 'assessment::backbtndisabledforfirstpage'
      : 'assessment::backbtndisabledwithfeedback';
  }
}
