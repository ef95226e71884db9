import { Component, computed, input } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { type Activity, StatusPipe } from '../data';

/**
 * How the user stands with an activity of front end 1. That it has to be repeated counts for more than
 * its result. An activity with a status of its own kind has none here: show its `customStatusField`.
 */
@Component({
  selector: 'vl-activity-status',
  imports: [I18nKeyPipe, StatusPipe],
  template: `
    @if (expiry() === 'WARNING') {
      <div class="vl-dot" [class]="'IN_PROGRESS' | status">{{ 'activities::renew' | i18nkey }}</div>
    } @else if (expiry() === 'EXPIRED') {
      <div class="vl-dot" [class]="'FAILED' | status">{{ 'activities::expired' | i18nkey }}</div>
    } @else if (activity().statusText && !activity().customStatusField) {
      <div class="vl-dot" [class]="activity().status | status">{{ activity().statusText }}</div>
    }
  `,
  styles: `
    /* Some languages need more than a line for it. */
    .vl-dot {
      white-space: normal;
    }
  `,
})
export class ActivityStatusComponent {
  readonly activity = input.required<Activity>();

  protected readonly expiry = computed(() => this.activity().expiryHolder?.status);
}
