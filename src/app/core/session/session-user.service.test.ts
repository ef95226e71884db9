/*
 * Lets the server name the session's user after a doubt has come up, and checks that only the
 * user's id decides whether the tab may go on.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { SessionUser } from './session-user.service';

it.each([
  [{ id: 7 }, true],
  [{ id: 7, impersonate: true }, true],
  // The same manager in another tab, where the server's own pages have begun it
  [{ id: 8, impersonate: true }, false],
])('whether the session of %o is that of user 7: %s', async (user, isTheirs) => {
  signIn({ id: 7 });
  const { provider } = fakeServer({ '/user/authenticated': { username: 'bo', ...user } });
  TestBed.configureTestingModule({ providers: [provider] });
  const session = TestBed.inject(SessionUser);
  session.take();
  // The focus event raises the count of doubts that take() had just noted as confirmed, so the
  // user counts as unknown until the server has answered.
  window.dispatchEvent(new Event('focus'));
  expect(session.isKnown()).toBe(false);
  const confirmed = session.confirm();
  await (isTheirs ? confirmed : expect(confirmed).rejects.toThrow('Another user'));
  expect(session.hasChanged()).toBe(!isTheirs);
});
