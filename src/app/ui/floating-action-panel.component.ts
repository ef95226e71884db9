import { Component, inject, input } from '@angular/core';
import { selectPerformanceDegredation } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { Store } from '@ngrx/store';

/**
 * The buttons that a page ends in. Small displays keep them in sight, in a bar at the bottom with room
 * for a line of text above it.
 */
@Component({
  selector: 'floating-action-panel',
  imports: [EnterLeaveAnimation],
  template: `
    <div class="floating-action-panel-aux-container" [class]="degradation()">
      <ng-content select="[aux]" />
    </div>
    <div
      class="floating-action-panel-container vl-buttons"
      enterLeaveAnimation
      [class]="['v-align-' + vAlign(), 'h-align-' + hAlign(), degradation() ?? '']"
    >
      <ng-content />
    </div>
  `,
  styleUrl: './floating-action-panel.component.scss',
})
export class FloatingActionPanelComponent {
  readonly vAlign = input<'top' | 'center' | 'bottom'>('center', { alias: 'v-align' });
  readonly hAlign = input<'left' | 'center' | 'right'>('right', { alias: 'h-align' });

  protected readonly degradation = inject(Store).selectSignal(selectPerformanceDegredation);
}
