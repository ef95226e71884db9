import { Component } from '@angular/core';
import { CatalogueRegisterConfirmComponent } from '../frame/catalogue-register-confirm.component';
import { RegistrationFrameComponent } from '../frame/registration-frame.component';
import { CatalogueRegisterQuestionsComponent } from './catalogue-register-questions.component';
import { CatalogueRegisterVeuComponent } from './catalogue-register-veu.component';

/** Registers the user for a class. */
@Component({
  imports: [
    CatalogueRegisterConfirmComponent,
    CatalogueRegisterQuestionsComponent,
    CatalogueRegisterVeuComponent,
    RegistrationFrameComponent,
  ],
  template: `
    <vl-registration-frame signupType="single">
      <ng-template let-step>
        @switch (step) {
          @case ('QUESTIONS') {
            <vl-catalogue-register-questions />
          }
          @case ('VEU') {
            <vl-catalogue-register-veu />
          }
          @case ('CONFIRM') {
            <vl-catalogue-register-confirm />
          }
        }
      </ng-template>
    </vl-registration-frame>
  `,
})
export class CourseCatalogRegisterSingleComponent {}
