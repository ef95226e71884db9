/*
 * Reads the sessions of the registration from the store and only displays them: it has no inputs
 * and dispatches nothing. It therefore shows whichever registration the store holds at the time,
 * and that has to be loaded before this step. When colleagues are registered, it stands above the
 * lists of people in the last step.
 */
import { AsyncPipe, DatePipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import {
  selectRegistrationHasSingleSession,
  selectRegistrationSessions,
} from '@app/catalogue/data';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { LanguageIconComponent } from '@app/ui/status-icons/status-icons';
import { Store } from '@ngrx/store';

/** Shows when and where the class takes place, before anybody is registered for it. */
@Component({
  selector: 'vl-catalogue-register-confirm',
  imports: [
    AsyncPipe,
    DatePipe,
    EnterLeaveAnimation,
    I18nKeyV2Pipe,
    LanguageIconComponent,
    SafePipe,
  ],
  templateUrl: './catalogue-register-confirm.component.html',
  styles: `
    .session {
      display: grid;
      grid-template-columns: 24px minmax(0, 1fr);
      gap: var(--space-01);
      align-items: start;
      margin: var(--space-03) 0;
    }

    .material-icons,
    vl-language-icon {
      justify-self: center;
      font-size: 20px;
    }

    span:not(.material-icons) {
      grid-column: 2;
    }
  `,
})
export class CatalogueRegisterConfirmComponent {
  private readonly store = inject(Store);
  protected readonly sessions = this.store.selectSignal(selectRegistrationSessions);
  /**
   * Worked out by a selector, not from sessions() here, so what counts as a single session has to
   * be changed in the store.
   */
  protected readonly hasSingleSession = this.store.selectSignal(selectRegistrationHasSingleSession);
}
