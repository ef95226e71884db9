import { DatePipe } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FileLineComponent } from './file-line.component';
import type { OnTheJobRegistration } from './on-the-job';
import { OnTheJobWidgetService } from './on-the-job-widget.service';

/** The registrations of one course or of one user, each with its files and a button. */
@Component({
  selector: 'vl-onthejob-registrations',
  imports: [BitByBitPipe, DatePipe, EmptyListComponent, FileLineComponent, I18nKeyPipe],
  templateUrl: './registration-list.component.html',
  styleUrl: './registration-list.component.scss',
})
export class RegistrationListComponent {
  readonly registrations = input.required<OnTheJobRegistration[]>();
  /** What all of them have in common. It isn't repeated. */
  readonly of = input.required<'COURSE' | 'USER'>();
  /** The button of this one was pressed: its user is to be shown, or itself to be edited. */
  readonly chosen = output<OnTheJobRegistration>();

  protected readonly service = inject(OnTheJobWidgetService);
  protected readonly isOfUser = computed(() => this.of() === 'USER');
}
