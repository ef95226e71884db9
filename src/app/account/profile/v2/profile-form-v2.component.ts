import { AsyncPipe } from '@angular/common';
import { Component, inject, output } from '@angular/core';
import { Log } from '@app/core/events/log';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { keepTyped } from '@app/core/view/keep-typed';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { Store } from '@ngrx/store';
import { ChoiceFieldComponent } from '../fields/choice-field.component';
import { PropertyFieldComponent } from '../fields/property-field.component';
import { TextFieldComponent } from '../fields/text-field.component';
import {
  ProfileV2PropertyFieldType as FieldType,
  type ProfileCountry,
  type ProfileLanguage,
  type ProfileProperty,
  type ProfilePropertyInput,
} from '../profile';
import * as actions from '../profile.actions';
import * as selectors from '../profile.selectors';
import { ProfilePropertyComponent } from './profile-property.component';

/** The profile for editing. Each field tells the store of its change when the focus leaves it. */
@Component({
  selector: 'vl-profile-form-v2',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    ChoiceFieldComponent,
    I18nKeyV2Pipe,
    ProfilePropertyComponent,
    PropertyFieldComponent,
    RichTextEditorComponent,
    TextFieldComponent,
  ],
  templateUrl: './profile-form-v2.component.html',
  styles: `
    .names {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(130px, 1fr));
      gap: 0 var(--space-02);
    }
    vl-action-button,
    vl-rich-text-editor {
      display: block;
      margin-bottom: var(--space-03);
    }
  `,
  host: { '[inert]': 'isSaving()' },
})
export class ProfileFormV2Component {
  readonly changePassword = output();

  private readonly store = inject(Store);
  private readonly log = inject(Log);

  protected readonly profile = this.store.selectSignal(selectors.selectProfile);
  /** Whoever has emptied the text to write another one keeps its editor. */
  protected readonly savedProfile = this.store.selectSignal(selectors.selectSavedProfile);
  protected readonly isSaving = this.store.selectSignal(selectors.selectIsSaving);
  protected readonly languages = this.store.selectSignal(selectors.selectLanguages);
  protected readonly countries = this.store.selectSignal(selectors.selectCountries);
  protected readonly hideAboutMe = this.store.selectSignal(selectors.selectHideAboutMe);
  protected readonly userCanEditEmail = this.store.selectSignal(selectors.selectUserCanEditEmail);
  protected readonly changePasswordEnabled = this.store.selectSignal(
    selectors.selectChangePasswordEnabled,
  );

  constructor() {
    keepTyped();
  }

  protected onFirstNameChange(firstname: string): void {
    this.store.dispatch(actions.firstNameChanged({ firstname }));
  }

  protected onLastNameChange(lastname: string): void {
    this.store.dispatch(actions.lastNameChanged({ lastname }));
  }

  protected onAboutMeChange(aboutme: string): void {
    this.store.dispatch(actions.aboutMeChanged({ aboutme }));
  }

  protected onEmailChange(email: string): void {
    this.store.dispatch(actions.emailChanged({ email }));
  }

  protected onProfileLocaleChanged({ iso639_1: locale, languageLocalized }: ProfileLanguage): void {
    this.store.dispatch(actions.localeChanged({ locale, languageLocalized }));
  }

  protected onProfileCountryChanged({ iso: country }: ProfileCountry): void {
    this.store.dispatch(actions.countryChanged({ country }));
  }

  protected onPropertyChange(property: ProfileProperty, $event: ProfilePropertyInput): void {
    this.log.info('onPropertyChange', property, $event);
    this.store.dispatch(actions.propertyChanged({ property, $event }));
  }

  /** Dates and choices from a list can't be edited here. */
  protected hasField({ editable, fieldType }: ProfileProperty): boolean {
    return (
      editable && fieldType !== FieldType.FIELDTYPE_DATE && fieldType !== FieldType.FIELDTYPE_LIST
    );
  }
}
