/*
 * Plays the server to LoginService: a test starts a call, answers the requests it sends by hand,
 * and then compares the result with what is left in localStorage and in the phone's secrets. The
 * call is kept as a promise and awaited only after its answer is flushed, for nothing else would
 * ever settle it. What localStorage holds when a call starts is part of the case, so the order of
 * signIn(), the call and later changes to the record matters.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { usePhoneBridge } from '@testing/phone-bridge';
import { oneDialogWith } from '@testing/dialogs';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { EventsService } from '../events/events.service';
import { RuntimeService } from '../events/runtime.service';
import { readCurrentUser, removeCurrentUser } from '../server/current-user';
import { isSignInRunning } from '../server/last-sign-in';
import { LoginService } from './login.service';

const SERVER = 'https://velmora.test:443';
/**
 * One answer serves both the password sign-in and the session check. Its id decides whose kept
 * answers survive, its token what secure storage gets.
 */
const answer = { id: 3, username: 'bo', language: 'sv', locale: 'sv_SE', token: 'secret' };

/** The service as inside the phone app, where sign-ins can be remembered. */
function create() {
  const { secrets } = usePhoneBridge();
  TestBed.configureTestingModule({ providers: [provideHttpClientTesting()] });
  const http = TestBed.inject(HttpTestingController);
  return { login: TestBed.inject(LoginService), http, secrets };
}

describe('LoginService', () => {
  describe('asks whether the user is signed in', () => {
    // Nothing has been stored about remembering yet, which counts as yes, so the check itself
    // hands the token to secure storage.
    it('and keeps the record without its token, which only the secure storage holds', async () => {
      const { login, http, secrets } = create();
      const check = login.authenticated();
      http.expectOne(`${SERVER}/webservices/public/core/user/authenticated`).flush(answer);
      await check;
      expect(readCurrentUser()).toMatchObject({ username: 'bo', userdata: { id: 3 } });
      expect(JSON.stringify(localStorage)).not.toContain('secret');
      expect(secrets.get('loginToken')).toBe('secret');
    });

    // Only the 401 makes authenticated() remove the record and reject. It swallows the other two
    // failures, so the promise resolves and the record stays.
    it.each([
      { status: 401, statusText: 'Unauthorized', isSignedIn: false },
      { status: 500, statusText: 'Server Error', isSignedIn: true },
      { status: 0, statusText: '', isSignedIn: true },
    ])('and takes only a 401 for a no ($status)', async ({ isSignedIn, ...failure }) => {
      signIn();
      const { login } = create();
      // Both handlers are attached before the answer comes, so the rejection is caught and becomes
      // a plain false.
      const check = login.authenticated().then(
        () => true,
        () => false,
      );
      requestTo('/authenticated').flush(null, failure);
      expect(await check).toBe(isSignedIn);
      expect(readCurrentUser() !== undefined).toBe(isSignedIn);
    });

    // The record goes while the first request is under way, so the text in storage no longer
    // equals the one read at the start. The good answer is dropped unread and the question put
    // again; with no record on either side of the second request, its 401 counts.
    it('and asks again when another tab has signed the user out meanwhile', async () => {
      signIn();
      const { login } = create();
      const check = expect(login.authenticated()).rejects.toMatchObject({ status: 401 });
      removeCurrentUser();
      requestTo('/authenticated').flush(answer);
      // The second request leaves only after the promises of the first have run on, so it can't be
      // expected at once.
      const again = await vi.waitFor(() => requestTo('/authenticated'));
      again.flush(null, { status: 401, statusText: 'Unauthorized' });
      await check;
      expect(readCurrentUser()).toBeUndefined();
    });

    // The reverse case: no record at the start, but one by the time the 401 arrives. That refusal
    // may be older than the sign-in and must not remove the new record.
    it('and asks again when the visitor has signed in meanwhile', async () => {
      const { login } = create();
      const check = login.authenticated();
      signIn();
      requestTo('/authenticated').flush(null, { status: 401, statusText: 'Unauthorized' });
      const again = await vi.waitFor(() => requestTo('/authenticated'));
      again.flush(answer);
      await check;
      expect(readCurrentUser()).toBeDefined();
    });
  });

  describe('signs in with a password', () => {
    // The mark is set before login() first waits, so it can be read right after the call. It ends
    // once the record is stored.
    it('and lets other requests doubt whose session it is only until then', async () => {
      const { login } = create();
      const signedIn = login.login('bo', 'right', false);
      expect(isSignInRunning()).toBe(true);
      requestTo('/core/user/login').flush(answer);
      expect(await signedIn).toBe(true);
      expect(isSignInRunning()).toBe(false);
    });

    it('and finds nothing of a user who has only gone', async () => {
      // The user who signs in has id 3. The 33 is there because it begins with the same digit: a
      // comparison of bare prefixes would keep it, while only CACHE3_ and CACHEPUBLIC_ may stay.
      for (const id of [3, 7, 33, 'PUBLIC']) localStorage.setItem(`CACHE${id}_news`, '[]');
      const { login } = create();
      const signedIn = login.login('bo', 'right', false);
      requestTo('/core/user/login').flush(answer);
      await signedIn;
      const kept = Object.keys(localStorage).filter((key) => key.startsWith('CACHE'));
      expect(kept.sort()).toEqual(['CACHE3_news', 'CACHEPUBLIC_news']);
    });

    it('of any characters', async () => {
      const { login, http } = create();
      void login.login('bo', 'lösen+ord&€', false);
      const { request } = http.expectOne(`${SERVER}/webservices/core/user/login`);
      // Splitting "Basic abc" gives an empty text and "abc". atob then yields one character for
      // each byte, and these have to be read as UTF-8: ö takes two bytes and € three.
      const [, credentials = ''] = request.headers.get('Authorization')?.split('Basic ') ?? [];
      const bytes = Uint8Array.from(atob(credentials), (character) => character.charCodeAt(0));
      expect(new TextDecoder().decode(bytes)).toBe('bo:lösen+ord&€');
      // Reads the body as a server would. Unescaped, the + would turn into a space and the & would
      // end the password, leaving "lösen ord".
      const form = new URLSearchParams(String(request.serializeBody()));
      expect(form.get('password')).toBe('lösen+ord&€');
    });

    it('also when kept answers fill the storage', async () => {
      const { login } = create();
      const done = login.login('bo', 'velmora', false);
      // Only the first write from here on fails, with 22, the code of a QuotaExceededError. It is
      // set up after login() has begun, so that it meets a write that follows the answer.
      vi.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
        throw Object.assign(new Error('full'), { code: 22 });
      });
      requestTo('/login').flush(answer);
      expect(await done).toBe(true);
      expect(readCurrentUser()?.username).toBe('bo');
    });

    // An older record is there first, and it must not pass for the new user's when no write
    // succeeds. The result is undefined and not false, since false would mean a wrong password.
    it('and says so when the device has no room for the record', async () => {
      signIn();
      const { login } = create();
      const done = login.login('bo', 'velmora', false);
      vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
        throw Object.assign(new Error('full'), { code: 22 });
      });
      requestTo('/login').flush(answer);
      expect(await done).toBeUndefined();
      expect(readCurrentUser()).toBeUndefined();
      await oneDialogWith('is full');
    });

    it.each([true, false])('and remembers it when asked to: %s', async (remember) => {
      const { login, secrets } = create();
      // A leftover from before: without "remember" the sign-in has to remove it, and the later
      // session check must not put a token back.
      secrets.set('loginToken', 'of an earlier sign-in');
      const done = login.login('Bo', 'velmora', remember);
      requestTo('/login').flush(answer);
      expect(await done).toBe(true);
      // The record has the name as typed, "Bo", not the "bo" of the answer.
      expect(readCurrentUser()?.username).toBe('Bo');

      // The next start of the app finds the session, and must not remember it on its own.
      const check = login.authenticated();
      requestTo('/authenticated').flush(answer);
      await check;
      expect(secrets.get('loginToken')).toBe(remember ? 'secret' : undefined);
    });

    it.each([
      { status: 401, result: false },
      { status: 503, result: undefined },
      { status: 0, result: undefined },
    ])('and tells a refusal from a lack of an answer: $status', async ({ status, result }) => {
      vi.useFakeTimers();
      const { login } = create();
      const done = login.login('bo', 'velmora', true);
      // The session check gives up after 15 seconds, but the password sign-in sets no limit of its
      // own. Twice that time passes here, and the answer still counts.
      const request = requestTo('/login');
      // It may take its time.
      await vi.advanceTimersByTimeAsync(30_000);
      request.flush(null, { status, statusText: 'any' });
      expect(await done).toBe(result);
      expect(readCurrentUser()).toBeUndefined();
    });
  });

  it('signs in with a token only when the server then knows the user', async () => {
    const { login, http } = create();
    // The order matters. After the 200 there is a record; the 401 removes it, so the 500, which by
    // itself changes nothing, finds nobody and gives false. Straight after the 200, the 500 would
    // leave the record and give true.
    for (const status of [200, 401, 500]) {
      const done = login.loginWithToken('bo', 'secret');
      http.expectOne(`${SERVER}/tokenlogin/index.jsp`).flush('welcome');
      // Lets loginWithToken() go on from the welcome page to its second request, which is what
      // decides.
      await Promise.resolve();
      requestTo('/authenticated').flush(answer, { status, statusText: 'any' });
      expect(await done).toBe(status === 200);
    }
  });

  // The paths are the requests in their order: the token is checked, then used, then the session
  // is asked for. Typing is looked at after the check, so with it the first request is also the
  // last.
  it.each([
    { hasTyped: false, paths: ['/token', '/index.jsp', '/authenticated'], signIns: 1 },
    { hasTyped: true, paths: ['/token'], signIns: 0 },
  ])(
    'takes the sign-in that a phone gives late, unless somebody types: $hasTyped',
    async (late) => {
      vi.useFakeTimers();
      const { login, secrets } = create();
      secrets.set('loginUserName', 'bo').set('loginToken', 'secret');
      let wake = () => undefined as unknown;
      // The real get is taken out before it is replaced; the new one passes on to it only after
      // wake().
      const { get } = window.phoneBridge!.secureStorage!;
      const isAwake = new Promise((resolve) => (wake = () => resolve(undefined)));
      window.phoneBridge!.secureStorage!.get = (key) => isAwake.then(() => get(key));
      const isSignedIn = vi.fn();
      TestBed.inject(EventsService).on('loginWasSuccessful', isSignedIn);

      const start = login.signInWithRememberedToken();
      requestTo('/login.autologin').flush({ value: 'true' });
      // Long enough for the wait for the phone to run out. The start then ends with false, so that
      // a password can be asked for, and the token stays remembered.
      await vi.advanceTimersByTimeAsync(3000);
      expect(await start).toBe(false);
      expect(secrets.get('loginToken')).toBe('secret');
      // The listener sits on the document, so the event has to bubble up to it, and before the
      // phone wakes.
      if (late.hasTyped) document.body.dispatchEvent(new Event('input', { bubbles: true }));
      wake();
      for (const path of late.paths) {
        (await vi.waitFor(() => requestTo(path))).flush(answer);
      }
      // Lets what is still pending finish; otherwise a count of zero might only mean "not yet".
      await vi.advanceTimersByTimeAsync(0);
      expect(isSignedIn).toHaveBeenCalledTimes(late.signIns);
    },
  );

  describe('signs out', () => {
    it.each([
      { body: { action: 'https://portal.test/' }, status: 200, redirect: 'https://portal.test/' },
      { body: null, status: 204, redirect: undefined },
      { body: null, status: 401, redirect: undefined },
    ])('once the server has no session: $status', async ({ body, status, redirect }) => {
      signIn();
      localStorage.setItem('CACHE7_news', '["of the user"]');
      localStorage.setItem('CACHEPUBLIC_texts', '["of everybody"]');
      const { login, http, secrets } = create();
      secrets.set('loginToken', 'secret');
      const runtime = TestBed.inject(RuntimeService);
      // A redirect left from before must not outlive a sign-out whose answer names none.
      runtime.setValueWithKey('logoutredirect', 'of an earlier sign-out');
      const done = login.logout();
      http
        .expectOne(`${SERVER}/webservices/core/user/logout`)
        .flush(body, { status, statusText: 'any' });
      expect(await done).toBe(true);
      expect(runtime.getValueForKey('logoutredirect')).toBe(redirect);
      expect(secrets.size).toBe(0);
      // The user's own answers are gone and the public ones kept; lastSignOut is what the sign-out
      // itself leaves behind.
      expect(Object.keys(localStorage).sort()).toEqual(['CACHEPUBLIC_texts', 'lastSignOut']);
    });

    // A 503 doesn't say that the session is over, so logout() returns before it clears anything.
    it('not when the server fails: the user stays signed in', async () => {
      signIn();
      const { login } = create();
      const done = login.logout();
      requestTo('/logout').flush(null, { status: 503, statusText: 'Busy' });
      expect(await done).toBe(false);
      expect(readCurrentUser()).toBeDefined();
    });
  });

  // Left as it is, the slash would split the name into two parts of the path; encoded it becomes
  // %2F.
  it('asks for a user name that holds a slash as one part of the path', () => {
    const { login, http } = create();
    void login.isUserLocked('north/bo');
    void login.isExcemptFromTwoFactor('north/bo');
    http.expectOne(`${SERVER}/webservices/public/core/user/locked/north%2Fbo`);
    http.expectOne(`${SERVER}/webservices/public/core/user/twofactorskip/north%2Fbo`);
  });
});
