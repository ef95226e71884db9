/*
 * Takes one registration through a dialog, from opening it to saving it. `open` has to come first:
 * it sets the course, the draft and the files, from a given registration or to the defaults of a
 * new one. While no course is set, submitting searches for courses by title; once there is one, it
 * saves what `draft` and `resources` hold. The list outside shows a change only after it has been
 * loaded again.
 */
import { Component, inject, input, signal, viewChild } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { type Reloadable, reloadable } from '@app/core/requests/reloadable';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ValignOnKbdFocusDirective } from '@app/core/view/valign-on-kbd-focus.directive';
import { DateFieldComponent } from '@app/ui/date-field.component';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { firstValueFrom } from 'rxjs';
import { courseQuery, dayText, NO_GROUP } from '../../search';
import { FoundComponent } from '../found.component';
import {
  isStored,
  type OnTheJobCourseSummary,
  type OnTheJobRegistration,
  type OnTheJobResource,
  type OnTheJobStatus,
} from '../on-the-job';
import { OnTheJobWidgetService } from '../on-the-job-widget.service';
import { FileUploadComponent } from './file-upload.component';

interface Draft {
  date: Date | null;
  status: OnTheJobStatus;
  comment: string;
}

/** A new one, for which a course has to be chosen first, or one that the user has already. */
interface Editing {
  registration?: OnTheJobRegistration;
}

/** A dialog that registers a user for a course, or changes such a registration. */
@Component({
  selector: 'vl-onthejob-editor',
  imports: [
    DateFieldComponent,
    FileUploadComponent,
    FormField,
    FoundComponent,
    I18nKeyPipe,
    MatFormField,
    MatInput,
    MatLabel,
    ModalDialogComponent,
    RichTextEditorComponent,
    SafePipe,
    ValignOnKbdFocusDirective,
  ],
  templateUrl: './registration-editor.component.html',
  styleUrl: './registration-editor.component.scss',
})
export class RegistrationEditorComponent {
  readonly userId = input.required<number>();
  /** Those that the user has. They are loaded anew after each change. */
  readonly registrations = input.required<Reloadable<OnTheJobRegistration[]>>();

  private readonly service = inject(OnTheJobWidgetService);
  private readonly dialog = viewChild.required(ModalDialogComponent);

  protected readonly courseTitle = signal('');
  private readonly query = signal<{ title: string } | undefined>(undefined);
  protected readonly courses = reloadable(
    ({ title }) =>
      this.service.getCoursesByTitle(title, { startdate: '', enddate: '', groupid: NO_GROUP }),
    this.query,
  );

  protected readonly editing = signal<Editing>({});
  protected readonly course = signal<OnTheJobCourseSummary | undefined>(undefined);
  protected readonly draft = signal<Draft>({ date: null, status: 'ONGOING', comment: '' });
  /**
   * The form writes what is entered back into `draft`, which is where `save` reads it.
   */
  protected readonly fields = form(this.draft);
  protected readonly resources = signal<OnTheJobResource[]>([]);

  protected readonly save = attempt(
    async () => {
      // Each call of `open` sets a new object, even for the same registration. Comparing it after
      // the request tells whether the dialog is still the one that was submitted: if registration
      // 10 was opened while 9 was being saved, the dialog stays.
      const editing = this.editing();
      const { date, status, comment } = this.draft();
      const values = [dayText(date), status, comment, this.resources()] as const;
      // The `!` relies on `onSubmit`, which runs this only when there is a course.
      const saving = editing.registration
        ? this.service.updateUserRegistration(editing.registration.id, ...values)
        : this.service.addUserRegistration(this.course()!.id, this.userId(), ...values);
      // A failed request rejects here, so the dialog isn't hidden and keeps what was entered.
      await firstValueFrom(saving);
      this.registrations().reload();
      // The manager may have gone on to another one.
      if (this.editing() === editing) this.dialog().hide();
    },
    () => this.registrations().reload(),
  );

  open(registration?: OnTheJobRegistration): void {
    this.editing.set({ registration });
    this.course.set(registration?.course);
    // A date of 0 or less counts as none, so the field is empty instead of showing a day around
    // 1970.
    this.draft.set({
      date: registration && registration.date > 0 ? new Date(registration.date) : null,
      status: registration?.status ?? 'ONGOING',
      comment: registration?.comment ?? '',
    });
    this.resources.set(registration?.resources ?? []);
    this.dialog().show();
  }

  protected onSubmit(): void {
    // The query is a new object each time, so the signal changes even when the same title is
    // searched for twice.
    if (this.course()) void this.save.run();
    else this.query.set({ title: courseQuery(this.courseTitle()) });
  }

  /** Marks a stored file to be removed when the registration is saved, or keeps it after all. */
  protected removeResource(resource: OnTheJobResource): void {
    // A stored file stays in the list with `active` flipped, so doing it again brings it back; any
    // other is dropped by its name. Array and entry are replaced, not changed in place: they may
    // still belong to the registration, which must stay as it was if the dialog is given up.
    // `resource` has to be the current entry, as the object from before a flip matches nothing.
    this.resources.update((all) =>
      isStored(resource)
        ? all.map((one) => (one === resource ? { ...one, active: !one.active } : one))
        : all.filter((one) => isStored(one) || one.filename !== resource.filename),
    );
  }
}
