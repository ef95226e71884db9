import { inject, Injectable, type Provider } from '@angular/core';
import {
  DateAdapter,
  MAT_DATE_FORMATS,
  MAT_DATE_LOCALE,
  MAT_NATIVE_DATE_FORMATS,
  type MatDateFormats,
  NativeDateAdapter,
} from '@angular/material/core';
import { MatDatepickerIntl } from '@angular/material/datepicker';
import { readCurrentUser } from '@app/core/server/current-user';
import { Ri18nService } from '@app/core/texts/ri18n.service';

/**
 * Lets Material's date and time pickers speak as the signed-in user does. A screen with pickers puts
 * it among its component's `providers`, so that their code comes with that screen.
 */
export const provideDatePickers = (): Provider[] => [
  { provide: MAT_DATE_LOCALE, useFactory: localeOfDates },
  { provide: DateAdapter, useClass: LocalDateAdapter },
  { provide: MAT_DATE_FORMATS, useValue: FORMATS },
  { provide: MatDatepickerIntl, useClass: DatePickerTexts },
];

const TIME: Intl.DateTimeFormatOptions = {
  hour: '2-digit',
  minute: '2-digit',
  hourCycle: 'h23',
};

const FORMATS: MatDateFormats = {
  ...MAT_NATIVE_DATE_FORMATS,
  display: { ...MAT_NATIVE_DATE_FORMATS.display, timeInput: TIME, timeOptionLabel: TIME },
};

/** Some countries count their years otherwise, or write other digits. The calendar can't. */
function localeOfDates(): string {
  const { language = navigator.language, locale = '' } = readCurrentUser()?.userdata ?? {};
  const known = /^[a-z]{2}_[A-Z]{2}$/.test(locale) ? locale.replace('_', '-') : language;
  return `${known}-u-ca-gregory-nu-latn`;
}

/** Reads what is typed in the order in which the user's country writes a date: "1.2.2027". */
@Injectable()
class LocalDateAdapter extends NativeDateAdapter {
  override parse(value: unknown, parseFormat?: unknown): Date | null {
    if (typeof value !== 'string') return super.parse(value, parseFormat);
    if (!value.trim()) return null;
    const numbers = (value.match(/\d+/g) ?? []).map(Number);
    const order = new Intl.DateTimeFormat(this.locale as string)
      .formatToParts()
      .map(({ type }) => type)
      .filter((type) => ['day', 'month', 'year'].includes(type));
    // Without a year, this one is meant.
    if (numbers.length === 2) numbers.splice(order.indexOf('year'), 0, this.today().getFullYear());
    const [day, month, year] = ['day', 'month', 'year'].map(
      (type) => numbers[order.indexOf(type as 'day')] ?? NaN,
    ) as [number, number, number];
    const date = new Date(year < 100 ? year + 2000 : year, month - 1, day);
    return date.getMonth() === month - 1 ? date : this.invalid();
  }
}

/** What screen readers say of the pickers' buttons, as far as there are words for it. */
@Injectable()
class DatePickerTexts extends MatDatepickerIntl {
  private readonly texts = inject(Ri18nService);

  constructor() {
    super();
    void this.translate();
  }

  private async translate(): Promise<void> {
    const [open, close, previous, next, month, day] = await Promise.all(
      ['open_calendar', 'close', 'previous', 'next', 'choose_month', 'choose_date'].map((key) =>
        this.texts.getLocalizedValueWithKey(`core::${key}`).catch(() => ''),
      ),
    );
    this.openCalendarLabel = open || this.openCalendarLabel;
    this.closeCalendarLabel = close || this.closeCalendarLabel;
    if (previous) this.prevMonthLabel = this.prevYearLabel = this.prevMultiYearLabel = previous;
    if (next) this.nextMonthLabel = this.nextYearLabel = this.nextMultiYearLabel = next;
    this.switchToMultiYearViewLabel = month || this.switchToMultiYearViewLabel;
    this.switchToMonthViewLabel = day || this.switchToMonthViewLabel;
    this.changes.next();
  }
}
