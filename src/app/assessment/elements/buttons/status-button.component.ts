/*
 * Offers the button that leads to the assessment's status page. A press notes the current element
 * in the runtime, and then three broadcasts ask for a pause, for the answers and for the change of
 * element.
 */
import { Component, inject, input } from '@angular/core';
import { AssessmentPlayerService } from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { LayerRecord } from '@app/player/page-data';
import { LayerButtonComponent } from './layer-button.component';

/** Leads to the overview of all answers. */
@Component({
  selector: 'vl-assessment-status-btn',
  imports: [I18nKeyPipe, LayerButtonComponent],
  template: `
    <vl-layer-button
      [layer]="layer()"
      [isDisabled]="statusPage === undefined"
      (pressed)="showStatus()"
    >
      {{ 'assessment::status' | i18nkey }}
    </vl-layer-button>
  `,
})
export class AssessmentStatusButtonComponent {
  private readonly events = inject(EventsService);
  private readonly player = inject(AssessmentPlayerService);
  private readonly runtime = inject(RuntimeService);

  readonly layer = input.required<LayerRecord>();
  /**
   * Undefined means that there's no such page, and disables the button. An id of 0 would still
   * count as a page.
   */
  protected readonly statusPage = this.player.getStatusPageElementId();

  protected showStatus(): void {
    const current = this.player.getCurrentAssessmentElement();
    // Without a current element there is no id to note, so nothing is broadcast either.
    if (!current || this.statusPage === undefined) return;
    this.runtime.setValueWithKey('GoToStatusPageSourceElementId', current.elementid);
    this.events.broadcast('playbackShouldPause');
    // Asked for before the navigation, while the parts with the answers can still hear it: an
    // answering part stops listening when it's destroyed.
    this.events.broadcast('questionsShouldPostAnswersNotification');
    this.events.broadcast('navigateToElementIdNotification', this.statusPage);
  }
}
