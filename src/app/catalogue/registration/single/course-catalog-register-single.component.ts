import { Component } from '@angular/core';
import { CatalogueRegisterConfirmComponent } from '../frame/catalogue-register-confirm.component';
import { RegistrationFrameComponent } from '../frame/registration-frame.component';

/** Registers the user for a class. */
@Component({
  imports: [CatalogueRegisterConfirmComponent, RegistrationFrameComponent],
  template: `
    <vl-registration-frame signupType="single">
      <ng-template let-step>
        @switch (step) {
          @case ('CONFIRM') {
            <vl-catalogue-register-confirm />
          }
        }
      </ng-template>
    </vl-registration-frame>
  `,
})
export class CourseCatalogRegisterSingleComponent {}
