import { CdkTextareaAutosize } from '@angular/cdk/text-field';
import { Component, input, output } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatFormField, MatInput } from '@angular/material/input';
import { MatRadioButton, MatRadioGroup } from '@angular/material/radio';

export interface RegisterQuestion<Key> {
  title: string;
  type: 'CHECKBOX' | 'RADIO' | 'SELECT' | 'TEXT';
  isRequired: boolean;
  choices: { key: Key; title: string }[];
  /** The keys of the choices that are ticked or chosen. */
  chosen: Key[];
  text: string;
  isDisabled?: boolean;
}

/** A question that has to do with a registration, and its answer. */
@Component({
  selector: 'vl-register-question',
  imports: [
    CdkTextareaAutosize,
    MatCheckbox,
    MatFormField,
    MatInput,
    MatRadioButton,
    MatRadioGroup,
  ],
  templateUrl: './register-question.component.html',
  styleUrl: './register-question.component.scss',
})
export class RegisterQuestionComponent<Key extends string | number> {
  readonly question = input.required<RegisterQuestion<Key>>();
  readonly placeholder = input<string | null>();
  /** Of a question with boxes, it's the one that gets a tick or loses it. */
  readonly chosen = output<Key>();
  readonly written = output<string>();
}
