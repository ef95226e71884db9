import { AsyncPipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import type { RegistrationParticipant } from '@app/catalogue/data';
import { EnterLeaveAnimationWithHeight } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { AddRemoveButtonComponent } from './buttons/add-remove-button.component';
import { IconButtonComponent } from './buttons/icon-button.component';
import { ParticipantComponent } from './participant.component';

/** Those who get a seat, or those who are going to wait for one. */
@Component({
  selector: 'vl-participant-list',
  imports: [
    AddRemoveButtonComponent,
    AsyncPipe,
    EnterLeaveAnimationWithHeight,
    I18nKeyV2Pipe,
    IconButtonComponent,
    ParticipantComponent,
  ],
  templateUrl: './participant-list.component.html',
  styleUrl: './participant-list.component.scss',
})
export class ParticipantListComponent {
  /** The key of the heading. */
  readonly heading = input.required<string>();
  readonly participants = input.required<RegistrationParticipant[]>();
  readonly isEditable = input(false);
  /** Where the other list is. Without it, nobody can be moved there. */
  readonly otherList = input<'above' | 'below'>();
  /** Who was moved here last, and is to be noticed. */
  readonly movedId = input<number>();

  readonly moved = output<RegistrationParticipant>();
  readonly removed = output<RegistrationParticipant>();
}
