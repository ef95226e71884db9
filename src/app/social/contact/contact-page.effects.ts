/*
 * Answers a request for the contact text by asking the service and passing the result on as the
 * success action.
 */
import { inject } from '@angular/core';
import { loadEffect } from '@app/core/requests/load-effect';
import * as actions from './contact-page.actions';
import { selectContactContent } from './contact-page.selectors';
import { ContactService } from './contact.service';

export class ContactEffects {
  private readonly contact = inject(ContactService);

  readonly contactGetContentsEffect$ = loadEffect({
    on: actions.getContent,
    refreshOn: 'v2/contact',
    known: selectContactContent,
    // A function, so the service is asked when the effect calls it and not when the class is
    // created.
    request: () => this.contact.getContent(),
    success: (content) => actions.getContentSuccess({ content }),
  });
}
