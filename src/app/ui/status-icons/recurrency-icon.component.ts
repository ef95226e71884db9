/*
 * Draws a small round icon for a repeated training from two flags that the page passes in. One
 * computed value says whether either flag is set. The symbol, the spoken label and the colour all
 * build on it, so they change together.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';

/** How it stands with a training that has to be repeated. The server knows the dates. */
export interface Expiry {
  expired?: boolean;
  /** It expires soon. */
  showWarning?: boolean;
}

@Component({
  selector: 'vl-recurrency-icon',
  imports: [AsyncPipe, I18nKeyV2Pipe],
  template: `
    <span
      class="material-icons"
      role="img"
      [attr.aria-label]="meaning() | i18nkeyv2 | async"
      [style.color]="color()"
      >{{ isAlarming() ? 'priority_high' : 'history' }}</span
    >
  `,
  styles: `
    :host {
      display: inline-grid;
      place-items: center;
      width: 16px;
      height: 16px;
      vertical-align: middle;
      border-radius: 50%;
      background: var(--icon-01);
    }

    span {
      font-size: 12px;
    }
  `,
})
export class RecurrencyIconComponent {
  readonly expiryHolder = input.required<Expiry>();

  /**
   * Missing flags count as not set, so an empty object gives the calm icon.
   */
  protected readonly isAlarming = computed(
    () => this.expiryHolder().expired || this.expiryHolder().showWarning,
  );
  /**
   * Expiry outranks the warning: with both flags set the label is "activities::expired", and with
   * the warning alone "activities::renew".
   */
  protected readonly meaning = computed(() => {
    if (!this.isAlarming()) return 'activities::recurrent';
    return this.expiryHolder().expired ? 'activities::expired' : 'activities::renew';
  });
  /**
   * Asks in the same order as the label, so that colour and words agree.
   */
  protected readonly color = computed(() => {
    if (!this.isAlarming()) return 'var(--text-04)';
    return this.expiryHolder().expired ? 'var(--semantic-negative)' : 'var(--semantic-notice)';
  });
}
