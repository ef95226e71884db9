/*
 * Checks what becomes of a typed text while it is sent, refused, accepted, taken back or left
 * behind by a user who signs out. A small effect turns each send action into a request that the
 * test answers by hand, through the list `requests`. Each test begins with `write`, which starts
 * the store and leaves one draft, "Yes", under the key "answer 41".
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { startSlices } from '@testing/slice';
import { type Action, createAction } from '@ngrx/store';
import { Subject, take } from 'rxjs';
import { TypedTexts } from '../navigation/typed-texts.service';
import { setAuthenticated } from '../session/front-end-env.actions';
import { requestEffect } from './request-effect';
import { Drafts } from './drafts.service';

const send = createAction('[Test] Send');
const sendSuccess = createAction('[Test] Send Success');
let requests: Subject<Action>[];

class SendingEffects {
  readonly send$ = requestEffect(send, () => {
    const request = new Subject<Action>();
    requests.push(request);
    // Ends the request with its first action, as an HTTP call ends with its response.
    return request.pipe(take(1));
  });
}

function write() {
  requests = [];
  const { store } = startSlices({ i18n: () => ({}) }, SendingEffects);
  const drafts = TestBed.inject(Drafts);
  drafts.write('answer 41', { text: 'Yes' });
  return {
    store,
    drafts,
    text: () => drafts.at('answer 41')?.text,
    // With `true`, texts that the app keeps from page to page count as well, as they do when the
    // whole page closes.
    asksBeforeClosing: () => TestBed.inject(TypedTexts).areThereAny(true),
  };
}

it('keeps a text until the server has taken it, and then closes its field', () => {
  const { drafts, text, asksBeforeClosing } = write();
  const isOpen = drafts.isOpenAt(() => 'answer 41');
  const isOtherOpen = drafts.isOpenAt(() => 'answer 42');
  isOtherOpen.set(true);
  // Nobody has opened this field: the draft at its key is enough. The other key has none and had
  // to be opened by hand.
  expect(isOpen()).toBe(true);
  drafts.send('answer 41', send());
  // The first request is still unanswered, so this press adds no second one.
  drafts.send('answer 41', send());
  expect(requests).toHaveLength(1);
  // A 409 is a refusal, not a lost answer: the text stays and can be sent again.
  requests[0]!.error(new HttpErrorResponse({ status: 409 }));
  expect(text()).toBe('Yes');
  expect(asksBeforeClosing()).toBe(true);

  drafts.send('answer 41', send());
  requests[1]!.next(sendSuccess());
  expect(text()).toBeUndefined();
  // Success closes only the field of the text that was sent.
  expect([isOpen(), isOtherOpen()]).toEqual([false, true]);
  expect(asksBeforeClosing()).toBe(false);
});

it('sends nothing that was taken back while it waited for the network', () => {
  // The browser must count as offline before the first send, or the request would go out at once.
  const network = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const { drafts, text } = write();
  drafts.send('answer 41', send());
  drafts.takeBack('answer 41');
  // Taking back stops the sending but keeps the text, so the user can go on writing.
  expect(drafts.at('answer 41')).toEqual({ text: 'Yes' });
  drafts.write('answer 41', { text: 'No' });
  network.mockReturnValue(true);
  drafts.send('answer 41', send());
  // One request for two sends: the one taken back doesn't follow once the network is there.
  expect(requests).toHaveLength(1);
  expect(text()).toBe('No');
});

it('leaves nothing to the next user', () => {
  const { drafts, store, text } = write();
  drafts.send('answer 41', send());
  // The request is still open at this moment, and the text has to go all the same.
  store.dispatch(setAuthenticated({ authenticated: false }));
  expect(text()).toBeUndefined();
});
