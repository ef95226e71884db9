/*
 * Chooses what to show for each step of the wizard, and gives the frame around it the text and the
 * state of its next button. The frame hands the step to the template, while the button and the bar
 * about seats follow the step read from the store here. In the search step the button counts those
 * ticked and is off at 0; in the others this page doesn't switch it off. The steps themselves
 * share their data through the store, not through inputs.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import {
  type CatalogueRegistrationStep,
  selectSearchSelectionCount,
  selectSeatsAvailabilityStyleClass,
  selectSeatsAvailabilityTextKey,
  selectWizardCurrentStepId,
} from '@app/catalogue/data';
import { EnterLeaveAnimationWithHeightAndMarginBottom } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ReplaceV2Pipe } from '@app/core/view/text.pipes';
import { Store } from '@ngrx/store';
import { CatalogueRegisterConfirmComponent } from '../frame/catalogue-register-confirm.component';
import { RegistrationFrameComponent } from '../frame/registration-frame.component';
import { CatalogueRegisterConfirmMultipleComponent } from './catalogue-register-confirm-multiple.component';
import { CourseCatalogueRegisterMultipleRegisterComponent } from './course-catalogue-register-multiple-register.component';
import { CourseCatalogueRegisterMultipleSearchComponent } from './course-catalogue-register-multiple-search.component';

/**
 * Only steps listed here have a text. The placeholder is replaced whatever the step, and matters
 * where the text contains it: with 3 ticked, 'Choose :numberOfUsers' becomes 'Choose 3'.
 */
const NEXT_TEXTS: Partial<Record<CatalogueRegistrationStep, string>> = {
  SEARCH_USERS: 'zoruzazozirudav::multiRegistrationAddUsersButton',
  COLLEAGUE_REGISTRATION: 'zoruzazozirudav::confirm',
  CONFIRM: 'zoruzazozirudav::register',
};

/** Registers colleagues for a class. */
@Component({
  imports: [
    AsyncPipe,
    CatalogueRegisterConfirmComponent,
    CatalogueRegisterConfirmMultipleComponent,
    CourseCatalogueRegisterMultipleRegisterComponent,
    CourseCatalogueRegisterMultipleSearchComponent,
    EnterLeaveAnimationWithHeightAndMarginBottom,
    I18nKeyV2Pipe,
    RegistrationFrameComponent,
    ReplaceV2Pipe,
  ],
  template: `
    <vl-registration-frame
      signupType="multiple"
      [nextText]="nextTextKey() | i18nkeyv2 | async | replacev2: ':numberOfUsers' : ticked()"
      [nextDisabled]="isSearchStep() && ticked() === 0"
    >
      <ng-template let-step>
        @switch (step) {
          @case ('SEARCH_USERS') {
            <vl-course-catalogue-register-multiple-search />
          }
          @case ('COLLEAGUE_REGISTRATION') {
            <vl-course-catalogue-register-multiple-register />
          }
          @case ('CONFIRM') {
            <vl-catalogue-register-confirm />
            <vl-catalogue-register-confirm-multiple />
          }
        }
      </ng-template>
      @if (isSearchStep() && seatsTextKey()) {
        <div
          aux
          role="status"
          enterLeaveAnimationWithHeightAndMarginBottom
          [class]="seatsStyleClass()"
        >
          {{ seatsTextKey() | i18nkeyv2 | async }}
        </div>
      }
    </vl-registration-frame>
  `,
  styles: `
    [aux] {
      padding: var(--space-01) 20px;
      color: var(--neutral-0);
    }

    .floating-action-panel-aux-view-waiting-list-seats-available-state {
      background: var(--semantic-informative);
    }

    .floating-action-panel-aux-view-no-seats-available-state {
      background: var(--semantic-negative);
    }
  `,
})
export class CourseCatalogRegisterMultipleComponent {
  private readonly store = inject(Store);

  /**
   * The id has to be the one that the list of participants uses when it sends the user back to the
   * search, or the button and the content would follow different wizards.
   */
  private readonly stepId = this.store.selectSignal(selectWizardCurrentStepId('classroom-multi'));
  /**
   * Guards the check for 0 as well as the bar. Those ticked stop counting once they are on the
   * list, so without it the button would go off in the later steps.
   */
  protected readonly isSearchStep = computed(() => this.stepId() === 'SEARCH_USERS');
  /**
   * The cast checks nothing at run time: a step without an entry gives undefined.
   */
  protected readonly nextTextKey = computed(
    () => NEXT_TEXTS[this.stepId() as CatalogueRegistrationStep],
  );
  /** Found, but not on the list yet. */
  protected readonly ticked = this.store.selectSignal(selectSearchSelectionCount);
  /**
   * Without a key there is no bar, even in the search step.
   */
  protected readonly seatsTextKey = this.store.selectSignal(selectSeatsAvailabilityTextKey);
  /**
   * The class names come from the store and have to match those in the styles above. If one is
   * renamed on one side only, the bar loses its background, and its light text is hard to read.
   */
  protected readonly seatsStyleClass = this.store.selectSignal(selectSeatsAvailabilityStyleClass);
}
