/*
 * Shows the profile that the parent passes in, and picks out the domains that the user belongs to.
 * The profile arrives as an input, while ProfileScreenService supplies the state that is shared
 * with the rest of the screen.
 */
import { Component, computed, inject, input } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { CountryNamePipe } from '@app/ui/language-flag/country-name.pipe';
import type { UserProfile } from '../profile';
import { ProfileItemComponent } from './profile-item.component';
import { ProfileScreenService } from './profile-screen.service';

/** The profile for reading. */
@Component({
  selector: 'vl-profile-details',
  imports: [
    CasingPolicyPipe,
    CountryNamePipe,
    I18nKeyPipe,
    MatCheckbox,
    ProfileItemComponent,
    SafePipe,
  ],
  templateUrl: './profile-details.component.html',
  styles: `
    h1 {
      margin: 0;
      font-size: 28px;
    }
    .about-me ::ng-deep > :first-child {
      margin-top: 0;
    }
    /* It is there to be read. */
    mat-checkbox {
      --mat-checkbox-disabled-label-color: currentcolor;
      --mat-checkbox-disabled-unselected-icon-color: currentcolor;
      --mat-checkbox-disabled-selected-icon-color: currentcolor;
      display: block;
      margin: 0 0 16px -11px;
    }
  `,
})
export class ProfileDetailsComponent {
  readonly profile = input.required<UserProfile>();
  readonly isPhone = input.required<boolean>();
  protected readonly state = inject(ProfileScreenService);
  /**
   * Undefined when the server sent no domains, but an empty list when none of them is selected, as
   * with 'Choir' unselected alone. It recomputes when a new profile object comes in, so a change
   * made inside the old object would go unnoticed.
   */
  protected readonly userDomains = computed(() =>
    this.profile().domains?.filter(({ selected }) => selected),
  );
}
