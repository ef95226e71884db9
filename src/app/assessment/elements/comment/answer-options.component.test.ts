/*
 * Runs the answer options against a faked server that answers the upload setting with 'false',
 * with null or with a 500, and checks whether the button for more ways to answer is there.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { AnswerOptionsComponent } from './answer-options.component';
import { CommentDraft } from './comment-draft';

it.each([
  { answer: { value: 'false' }, offers: false },
  { answer: { value: null }, offers: false },
  { answer: 500, offers: true },
])('files can be added unless the installation is known to say no: $answer', async (one) => {
  const { provider, requests } = fakeServer({ 'answerbyupload.enabled': one.answer });
  TestBed.configureTestingModule({
    providers: [provider, provideStore({ i18n: () => ({}) }), textsByKey, CommentDraft],
  });
  const fixture = TestBed.createComponent(AnswerOptionsComponent, {
    bindings: [inputBinding('context', () => ({}))],
  });
  // Three settings are read when the component is created. Judging the button before all of them
  // were asked for could find it missing too early.
  await vi.waitFor(() => expect(requests.length).toBeGreaterThanOrEqual(3));
  await fixture.whenStable();
  const button = (fixture.nativeElement as HTMLElement).querySelector('#moreAnswerTypesButton');
  expect(button !== null).toBe(one.offers);
});
