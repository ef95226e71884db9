/*
 * Tests the password reset against a fake server, on a simulated phone that already remembers a
 * sign-in. `open` builds the screen, waits until its card is shown and returns helpers that fill
 * in the form, send it and look at the outcome. The fake server keeps using the object of answers
 * that a test passes in, so a test can change what the server says between two attempts.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { enter, finderIn } from '@testing/page';
import { usePhoneBridge } from '@testing/phone-bridge';
import { fakeServer } from '@testing/server';
import { ResetPasswordComponent } from './reset-password.component';

/** The screen of a phone app that remembers the sign-in of "bo". */
async function open(answers: Record<string, unknown>) {
  const { secrets } = usePhoneBridge();
  secrets.set('loginScreenPassword', 'old');
  localStorage.setItem('loginScreenUserName', 'bo');
  const texts = {
    '/core.security.password.usecaptcha': { value: 'null' },
    '/user.resetpasswordvalidationnoentry': { value: 'Fill in everything' },
    '/user.resetpasswordvalidationinvalidemail': { value: 'No address' },
    '/user.resetpasswordvalidationsuccessfulreset': { value: 'Look into <b>your mail</b>' },
  };
  // `Object.assign` fills the caller's own object instead of a copy, which is what lets a test
  // change an answer later. The inner spread puts the caller's entries last, so that a captcha
  // setting of 'true' wins over the default 'null'.
  const { provider, requests } = fakeServer(Object.assign(answers, { ...texts, ...answers }));
  TestBed.configureTestingModule({ providers: [provider, provideRouter([])] });
  const fixture = TestBed.createComponent(ResetPasswordComponent);
  // A form outside the document can't be submitted by a click, and its fields can't take the
  // focus.
  document.body.append(fixture.nativeElement);
  const find = finderIn(fixture);
  // Until the texts are there the card is hidden, and the component ignores a submission.
  await find('.vl-fading-card--show');
  return {
    find,
    sent: () => requests.filter(({ method }) => method === 'POST'),
    isRemembered: () =>
      secrets.has('loginScreenPassword') && localStorage.getItem('loginScreenUserName') === 'bo',
    async submit(email: string, answer?: string) {
      for (const [id, value] of Object.entries({ email, answer })) {
        // An answer left out means that there is no captcha field to look for; an empty one is
        // typed in as such.
        if (value !== undefined) enter(await find(`#${id}`), value);
      }
      (await find('.vl-resetpassword-submit-btn')).click();
      return (await find('.vl-message-row--open .vl-message-row__text > span')).textContent;
    },
  };
}

describe('ResetPasswordComponent', () => {
  // The first two rows each leave one field empty. The third fills in both, but "bo" is no e-mail
  // address, which gives the other message.
  it.each([
    { email: '', answer: 'x1', message: 'Fill in everything' },
    { email: 'bo', answer: '', message: 'Fill in everything' },
    { email: 'bo', answer: 'x1', message: 'No address' },
  ])('sends nothing for "$email" with "$answer"', async ({ email, answer, message }) => {
    const screen = await open({ '/core.security.password.usecaptcha': { value: 'true' } });
    expect(await screen.submit(email, answer)).toContain(message);
    expect(screen.sent()).toEqual([]);
  });

  it('forgets the remembered sign-in once the server has made a new password', async () => {
    const refusal = new HttpErrorResponse({
      status: 400,
      error: '{"localizedMessage":"Unknown"}',
    });
    const answers: Record<string, unknown> = { '/user/resetpassword': refusal };
    const screen = await open(answers);
    expect(await screen.submit('a+b@c.example')).toContain('Unknown');
    // A refusal leaves the old password valid, so what the phone remembers has to stay.
    expect(screen.isRemembered()).toBe(true);

    answers['/user/resetpassword'] = 'OK';
    await screen.submit('a+b@c.example');
    await screen.find('.vl-message-row--positive b');
    expect(screen.isRemembered()).toBe(false);
    // After the success the card is dimmed, so this third click sends nothing: the two bodies
    // below are the refused attempt and the accepted one.
    (await screen.find('.vl-resetpassword-submit-btn')).click();
    // The plus sign has to travel as %2B, since a bare one means a space in a form body. The
    // answer "null" is the service's default where there is no captcha.
    expect(screen.sent().map((request) => request.serializeBody())).toEqual(
      Array(2).fill('email=a%2Bb%40c.example&answer=null'),
    );
  });
});
