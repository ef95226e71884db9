import { booleanAttribute, Component, inject, input, model } from '@angular/core';
import {
  MatDatepicker,
  MatDatepickerInput,
  type MatDatepickerInputEvent,
  MatDatepickerToggle,
} from '@angular/material/datepicker';
import { MatFormField, MatInput, MatLabel, MatSuffix } from '@angular/material/input';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { provideDatePickers } from './date-pickers';

/** A day that is typed or picked, at 00:00, and that a button takes away again. */
@Component({
  selector: 'vl-date-field',
  imports: [
    I18nKeyPipe,
    MatDatepicker,
    MatDatepickerInput,
    MatDatepickerToggle,
    MatFormField,
    MatInput,
    MatLabel,
    MatSuffix,
  ],
  providers: [provideDatePickers()],
  template: `
    <mat-form-field subscriptSizing="dynamic">
      <mat-label>{{ label() }}</mat-label>
      <input
        matInput
        autocomplete="off"
        [placeholder]="placeholder()"
        [matDatepicker]="picker"
        [min]="min()"
        [max]="max()"
        [value]="date()"
        (dateChange)="take($event)"
      />
      <span matSuffix class="buttons">
        @if (date() && !required()) {
          <button
            type="button"
            class="btn"
            [attr.aria-label]="('core::remove' | i18nkey) + ' ' + label()"
            (click)="date.set(null)"
          >
            <span class="material-icons" aria-hidden="true">close</span>
          </button>
        }
        <mat-datepicker-toggle [for]="picker" />
      </span>
      <mat-datepicker #picker [touchUi]="isHandheld" />
    </mat-form-field>
  `,
  styles: `
    :host {
      display: block;
      width: 220px;
      max-width: 100%;
    }

    mat-form-field {
      width: 100%;
    }

    .buttons {
      display: flex;
      align-items: center;
    }

    .btn {
      min-width: 0;
      padding: 6px;
    }
  `,
})
export class DateFieldComponent {
  readonly label = input.required<string | null>();
  /** Shows while the field has the focus and is empty. */
  readonly placeholder = input('');
  readonly date = model<Date | null>(null);
  /** The picker offers no other days. */
  readonly min = input<Date | null>(null);
  readonly max = input<Date | null>(null);
  /** There always is a day: without a valid one, the last one comes back. */
  readonly required = input(false, { transform: booleanAttribute });

  private readonly device = inject(DeviceDiscoveryService);
  protected readonly isHandheld = this.device.deviceIsPhone() || this.device.deviceIsTablet();

  protected take({ target, value }: MatDatepickerInputEvent<Date>): void {
    if (value || !this.required()) this.date.set(value);
    else target.value = this.date();
  }
}
