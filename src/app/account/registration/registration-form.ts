import { computed, DestroyRef, inject, Service, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Log } from '@app/core/events/log';
import { finalize, forkJoin, type Subscription } from 'rxjs';
import {
  controlFor,
  isRequired,
  optionsOf,
  type RegistrationField,
  setOptionsforFieldWithId,
} from './registration';
import { RegistrationService } from './registration.service';

/** The fields of the registration with what the visitor has entered so far. */
@Service({ autoProvided: false })
export class RegistrationForm {
  private readonly destroyRef = inject(DestroyRef);
  private readonly log = inject(Log);
  private readonly service = inject(RegistrationService);

  readonly formData = signal<RegistrationField[]>([]);
  private readonly entries = signal<Readonly<Record<string, string>>>({});

  /** The fields whose new value is about to change the choices of others. */
  readonly updatingFields = signal<readonly string[]>([]);
  readonly optionsLoading = computed(() => this.updatingFields().length > 0);
  /** The choices may not be those that go with the last value. The next value tries again. */
  readonly updateHasFailed = signal(false);
  private readonly updates = new Map<string, Subscription>();

  readonly missingFields = computed(() =>
    this.formData().filter((field) => {
      const value = this.valueOf(field);
      const isFilled = controlFor(field) === 'acceptance' ? value === 'true' : value.trim();
      return isRequired(field) && !isFilled;
    }),
  );

  readonly isPolicyAccepted = computed(
    () => !this.missingFields().some((field) => controlFor(field) === 'acceptance'),
  );

  /** A choice that isn't offered any more doesn't count, until it is offered again. */
  valueOf(field: RegistrationField): string {
    const value = this.entries()[field.id] ?? '';
    if (controlFor(field) !== 'choice') return value;
    const option = optionsOf(field).find((one) => one.value === value);
    return option && !option.disabled ? value : '';
  }

  enter(field: RegistrationField, value: string): void {
    this.entries.update((entries) => ({ ...entries, [field.id]: value }));
    if (field.triggerUpdateOnFields?.length) {
      this.getFormDataForUpdatedRegistrationField(field.id, value, field.triggerUpdateOnFields);
    }
  }

  /** What to send: all that the visitor could fill in. */
  toSend(): [name: string, value: string][] {
    return this.formData()
      .filter((field) => {
        const control = controlFor(field);
        return control === 'choice' ? optionsOf(field).length > 0 : control && control !== 'notice';
      })
      .map((field) => [field.id, this.valueOf(field)]);
  }

  /** Only the newest value of a field changes the choices that depend on it. */
  private getFormDataForUpdatedRegistrationField(
    id: string,
    value: string,
    relatedFields: { id: string }[],
  ): void {
    this.updates.get(id)?.unsubscribe();
    this.updateHasFailed.set(false);
    if (!value) return;
    this.updatingFields.update((ids) => [...ids, id]);
    const answers = relatedFields.map((related) =>
      this.service.getFormDataForUpdatedRegistrationField(id, value, related.id),
    );
    const update = forkJoin(answers)
      .pipe(
        finalize(() => this.updatingFields.update((ids) => ids.filter((one) => one !== id))),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        next: (fields) =>
          this.formData.update((data) => fields.reduce(setOptionsforFieldWithId, data)),
        error: (error: unknown) => {
          this.log.warn('The choices could not be updated', error);
          this.updateHasFailed.set(true);
        },
      });
    this.updates.set(id, update);
  }
}
