import { Component, computed, inject, input, output } from '@angular/core';
import { NeedsClickDirective } from '@app/core/view/needs-click.directive';
import { SafePipe } from '@app/core/view/safe.pipe';
import { SpinnerComponent } from '@app/ui/spinner.component';
import {
  controlFor,
  isRequired,
  optionsOf,
  type RegistrationField,
  textInputFor,
} from './registration';
import { RegistrationForm } from './registration-form';

const registrationFormElementPrefix = 'registrationFormElement';

/** One field of the registration, with the control that fits it. */
@Component({
  selector: 'vl-registration-field',
  imports: [NeedsClickDirective, SafePipe, SpinnerComponent],
  templateUrl: './registration-field.component.html',
})
export class RegistrationFieldComponent {
  protected readonly form = inject(RegistrationForm);

  readonly field = input.required<RegistrationField>();
  /** Marks a missing entry. */
  readonly isChecked = input(false);
  /** The form is on its way to the server. */
  readonly isSubmitted = input(false);
  readonly policyRequested = output<void>();

  protected readonly elementId = computed(() => registrationFormElementPrefix + this.field().id);
  protected readonly control = computed(() => controlFor(this.field()));
  protected readonly textInput = computed(() => textInputFor(this.field()));
  protected readonly options = computed(() => optionsOf(this.field()));
  protected readonly isRequired = computed(() => isRequired(this.field()));
  protected readonly value = computed(() => this.form.valueOf(this.field()));
  protected readonly isMissing = computed(
    () => this.isChecked() && this.form.missingFields().includes(this.field()),
  );

  /** Its own value is about to change the choices of other fields. */
  protected readonly isUpdating = computed(() =>
    this.form.updatingFields().includes(this.field().id),
  );
  /** Choices wait while they may be about to change. Disabled, the field would lose the focus. */
  protected readonly holdsChoices = computed(
    () => this.isSubmitted() || (this.form.optionsLoading() && !this.isUpdating()),
  );
}
