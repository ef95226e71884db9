import { AsyncPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import type { RegistrationParticipant } from '@app/catalogue/data';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';

/**
 * Says who somebody is, in columns where there is room. Without a participant it's the head of the
 * columns, which small displays do without.
 */
@Component({
  selector: 'vl-participant',
  imports: [AsyncPipe, I18nKeyV2Pipe],
  template: `
    @for (field of fields(); track field) {
      @let text = participant()?.[field] ?? ('core::' + field | i18nkeyv2 | async) ?? '';
      @let domain = text.indexOf('@') + 1;
      <span>{{ text.slice(0, domain) }}<wbr />{{ text.slice(domain) }}</span>
    }
  `,
  styleUrl: './participant.component.scss',
  host: { '[class.titles]': '!participant()' },
})
export class ParticipantComponent {
  readonly participant = input<RegistrationParticipant>();
  readonly fields = input<('username' | 'name' | 'email')[]>(['username', 'name', 'email']);
}
