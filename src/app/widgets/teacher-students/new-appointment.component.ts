/*
 * Collects an appointment's texts, days and times and sends it for one student or a group. The
 * texts and times live in the signal `appointment`, which the form edits and checks, while the
 * days are signals of their own. `open` resets both parts, `moveEnd` keeps the end behind the
 * start, and `creation` joins days and times into dates with `at`.
 */
import { Component, inject, signal, viewChild } from '@angular/core';
import { disabled, form, FormField, max, min, required } from '@angular/forms/signals';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { DateFieldComponent } from '@app/ui/date-field.component';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { lastDayOf } from './last-day';
import { LineFieldComponent } from './line-field.component';
import type { Addressee } from './teacher-students';
import { TeacherStudentsService } from './teacher-students.service';

/**
 * A part is null when its field has been emptied.
 */
interface Time {
  hour: number | null;
  minute: number | null;
}

/**
 * A function, so that each opening starts with new objects and not with those edited before.
 */
const emptyAppointment = () => ({
  title: '',
  message: '',
  place: '',
  allDay: false,
  start: { hour: 12, minute: 30 } as Time,
  end: { hour: 13, minute: 30 } as Time,
});
/**
 * Stands in for both times of an appointment that lasts all day, whatever the disabled fields
 * hold.
 */
const NOON: Time = { hour: 12, minute: 0 };
const MINUTE = 60_000;

/** A dialog in which a teacher makes an appointment for a student or a group. */
@Component({
  selector: 'vl-new-appointment',
  imports: [
    DateFieldComponent,
    FormField,
    I18nKeyPipe,
    LineFieldComponent,
    MatCheckbox,
    MatFormField,
    MatInput,
    MatLabel,
    ModalDialogComponent,
  ],
  templateUrl: './new-appointment.component.html',
  styleUrl: './dialogs.scss',
})
export class NewAppointmentComponent {
  private readonly service = inject(TeacherStudentsService);

  protected readonly dialog = viewChild.required(ModalDialogComponent);
  protected readonly to = signal<Addressee | undefined>(undefined);

  private readonly appointment = signal(emptyAppointment());
  protected readonly form = form(this.appointment, (path) => {
    required(path.title);
    required(path.place);
    for (const time of [path.start, path.end]) {
      // What is disabled can't be wrong.
      disabled(time, ({ valueOf }) => valueOf(path.allDay));
      required(time.hour);
      min(time.hour, 0);
      max(time.hour, 23);
      required(time.minute);
      min(time.minute, 0);
      max(time.minute, 59);
    }
  });
  protected readonly startDate = signal<Date | null>(null);
  protected readonly endDate = lastDayOf(this.startDate);
  /** Where `moveEnd` has put the end: from there it also goes back, when a slip is put right. */
  private movedEnd?: number;
  protected readonly times = [
    { day: this.startDate, time: this.form.start, text: 'assistiveteaching::start_date' },
    { day: this.endDate, time: this.form.end, text: 'assistiveteaching::end_date' },
  ];

  protected readonly creation = attempt(async () => {
    const to = this.to();
    const [start, end] = [this.startDate(), this.endDate()];
    // An invalid form sends nothing. Past this line the times that get used have numbers, which
    // `at` relies on.
    if (!to || !start || !end || !this.form().valid()) return;
    // What is left over in `times` are the start and end times.
    const { title, message, place, allDay, ...times } = this.appointment();
    await this.service.createAppointment(to, {
      title,
      message,
      place,
      allDay,
      start: at(start, allDay ? NOON : times.start),
      end: at(end, allDay ? NOON : times.end),
    });
    // Another one may be open by now.
    if (to === this.to()) this.dialog().hide();
  });

  open(to: Addressee): void {
    this.to.set(to);
    this.form().reset(emptyAppointment());
    this.startDate.set(new Date());
    this.endDate.set(new Date());
    this.dialog().show();
  }

  /** The end goes along when the start is moved past it, to an hour later. */
  protected moveEnd(): void {
    const [start, end] = [this.startDate(), this.endDate()];
    // An incomplete start, such as an hour just being retyped, must not move the end.
    if (!start || !end || !this.form.start().valid()) return;
    const times = this.appointment();
    const later = at(start, times.start);
    // Days that were never picked have seconds.
    const until = at(end, times.end).getTime();
    // An end at least a minute after the start stays, unless it was put there by this method. From
    // 12:30 to 13:30, a start of 14:00 moves the end to 15:00; putting the start back to 12:30
    // brings the end back to 13:30. Less than a minute counts as the same time, as two days set
    // one after the other can differ by milliseconds.
    if (until !== this.movedEnd && until - later.getTime() >= MINUTE) return;
    // Runs over midnight where needed: 23:30 becomes 0:30 on the next day, which is why the end's
    // day is set as well.
    later.setHours(later.getHours() + 1);
    this.movedEnd = later.getTime();
    this.endDate.set(later);
    this.form.end().value.set({ hour: later.getHours(), minute: later.getMinutes() });
  }
}

/**
 * Works on a copy, so callers may change the result without touching the day they passed. Seconds
 * and milliseconds of the day are kept, and the time is local.
 */
function at(day: Date, { hour, minute }: Time): Date {
  const date = new Date(day);
  date.setHours(hour!, minute!);
  return date;
}
