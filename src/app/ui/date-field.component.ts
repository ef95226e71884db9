import {
  booleanAttribute,
  Component,
  ElementRef,
  inject,
  input,
  model,
  signal,
  viewChild,
} from '@angular/core';
import { DateAdapter } from '@angular/material/core';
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

/**
 * A day that is typed or picked, at 00:00, and that a button takes away again. What can't be read as one
 * is marked, and the form around it isn't sent.
 */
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
    <mat-form-field hideRequiredMarker subscriptSizing="dynamic">
      <mat-label>{{ label() }}</mat-label>
      <input
        matInput
        autocomplete="off"
        [placeholder]="placeholder()"
        [matDatepicker]="picker"
        [required]="required()"
        [min]="min()"
        [max]="max()"
        [value]="date()"
        (dateChange)="take($event)"
      />
      <span matSuffix class="buttons">
        @if ((date() || isUnreadable()) && !keepsDay()) {
          <button
            type="button"
            class="btn"
            [attr.aria-label]="('core::remove' | i18nkey) + ' ' + label()"
            (click)="clear()"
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
  /** Without a day, the form around it isn't sent. */
  readonly required = input(false, { transform: booleanAttribute });
  /** There always is a day: without a valid one, the last one comes back. */
  readonly keepsDay = input(false, { transform: booleanAttribute });

  private readonly device = inject(DeviceDiscoveryService);
  protected readonly isHandheld = this.device.deviceIsPhone() || this.device.deviceIsTablet();

  private readonly field = viewChild.required(MatInput);
  private readonly element = viewChild.required<MatInput, ElementRef<HTMLInputElement>>(MatInput, {
    read: ElementRef,
  });
  private readonly dates = inject<DateAdapter<Date>>(DateAdapter);
  protected readonly isUnreadable = signal(false);

  protected take({ target, value }: MatDatepickerInputEvent<Date>): void {
    if (!value && this.keepsDay()) {
      target.value = this.date();
      return;
    }
    const input = this.element().nativeElement;
    // The browser would take blanks for a day.
    input.value = input.value.trim();
    this.mark(!value && input.value !== '');
    this.date.set(value);
  }

  protected clear(): void {
    this.mark(false);
    this.date.set(null);
    this.element().nativeElement.value = '';
  }

  private mark(isUnreadable: boolean): void {
    this.isUnreadable.set(isUnreadable);
    this.field().errorState = isUnreadable;
    // The browser says it when the form is to be sent: this is how a day is written here.
    const example = this.dates.format(this.dates.today(), { dateStyle: 'short' });
    const message = isUnreadable ? `${this.label()}: ${example}` : '';
    this.element().nativeElement.setCustomValidity(message);
  }
}
