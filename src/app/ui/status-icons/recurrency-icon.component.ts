import { Component, computed, input } from '@angular/core';

/** How it stands with a training that has to be repeated. The server knows the dates. */
export interface Expiry {
  expired?: boolean;
  /** It expires soon. */
  showWarning?: boolean;
}

@Component({
  selector: 'vl-recurrency-icon',
  template: `
    <span class="material-icons" aria-hidden="true" [style.color]="color()">{{
      isAlarming() ? 'priority_high' : 'history'
    }}</span>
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

  protected readonly isAlarming = computed(
    () => this.expiryHolder().expired || this.expiryHolder().showWarning,
  );
  protected readonly color = computed(() => {
    if (!this.isAlarming()) return 'var(--text-04)';
    return this.expiryHolder().expired ? 'var(--semantic-negative)' : 'var(--semantic-notice)';
  });
}
