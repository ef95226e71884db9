/*
 * Holds the inputs for editing the profile. What is typed belongs in the draft of
 * ProfileScreenService, not in this component, so it outlives the form and can be saved from
 * outside, as the phone dialog does with its own update button.
 */
import { Component, inject, input } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { keepTyped } from '@app/core/view/keep-typed';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { CountryNamePipe } from '@app/ui/language-flag/country-name.pipe';
import { RichTextEditorComponent } from '@app/ui/rich-text-editor/rich-text-editor.component';
import { ChoiceFieldComponent } from '../fields/choice-field.component';
import { PropertyFieldComponent } from '../fields/property-field.component';
import { TextFieldComponent } from '../fields/text-field.component';
import { ProfileItemComponent } from './profile-item.component';
import { ProfileScreenService } from './profile-screen.service';

/** The profile for editing. What the user may not change stays readable. */
@Component({
  selector: 'vl-profile-form',
  imports: [
    CasingPolicyPipe,
    ChoiceFieldComponent,
    CountryNamePipe,
    I18nKeyPipe,
    MatCheckbox,
    ProfileItemComponent,
    PropertyFieldComponent,
    RichTextEditorComponent,
    TextFieldComponent,
  ],
  templateUrl: './profile-form.component.html',
  styleUrl: './profile-form.component.scss',
})
export class ProfileFormComponent {
  /**
   * The phone dialog passes 175; a parent that gives nothing gets 300.
   */
  readonly editorHeight = input(300);
  protected readonly state = inject(ProfileScreenService);

  constructor() {
    // Called during construction, while there is an injection context and before the template is
    // first rendered.
    keepTyped();
  }
}
