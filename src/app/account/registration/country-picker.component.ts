import { Component, computed, input, output } from '@angular/core';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { CountryNamePipe } from '@app/ui/language-flag/country-name.pipe';
import type { RegistrationCountry } from './registration';

/** Asks for the country that the new account is for. */
@Component({
  selector: 'vl-country-picker',
  imports: [CasingPolicyPipe, CountryNamePipe],
  template: `
    <h1 class="vl-registration-register-header">{{ title() | casingpolicy }}</h1>
    <div class="vl-country-picker__tiles">
      @for (tile of tiles(); track tile.code) {
        <button type="button" (click)="picked.emit(tile.country)">
          <span [class]="'login-flag-' + tile.code" [style.background-image]="tile.flag"></span>
          {{ tile.code | countryname: language() }}
        </button>
      }
    </div>
    <button type="button" class="vl-registration-go-back-btn btn btn-default" (click)="left.emit()">
      {{ back() | casingpolicy }}
    </button>
  `,
  host: { class: 'card vl-country-picker' },
})
export class CountryPickerComponent {
  readonly countries = input.required<RegistrationCountry[]>();
  /** That of the countries' names. */
  readonly language = input<string>();
  readonly title = input<string>();
  readonly back = input<string>();
  readonly picked = output<RegistrationCountry>();
  readonly left = output<void>();

  protected readonly tiles = computed(() =>
    this.countries().map((country) => {
      const code = country.a2.toLowerCase();
      const flag = `url(gfx/flags/${code}.svg)`;
      return { country, code, flag };
    }),
  );
}
