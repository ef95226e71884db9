/*
 * Drives the sign-in form in the DOM against a fake server, and checks what was sent, shown and
 * remembered. show builds the form and hands back helpers that type, click and read, while a test
 * overrides the answers it cares about. Tests that call usePhoneBridge take the app's way, where
 * the login is a request and success is an event. The others take the browser's way, which ends in
 * a posted form, so they replace HTMLFormElement.submit.
 */
import { inputBinding, signal, twoWayBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { useConfiguration } from '@testing/configuration';
import { enter } from '@testing/page';
import { usePhoneBridge } from '@testing/phone-bridge';
import { fakeServer } from '@testing/server';
import { LoginFormComponent } from './login-form.component';

const USER = { id: 3, username: 'bo', language: 'sv', locale: 'sv_SE', token: 'token' };

/** The form, at a server that wants a second factor of everybody but "exempt". */
async function show(answers: Record<string, unknown> = {}) {
  // The overrides are spread last, so a test's answer wins over the default for the same path. A
  // number stands for a failing status, with 0 for no answer, and a function is asked when the
  // request comes.
  const { provider, requests } = fakeServer({
    '/core/user/authentication': { type: 'TWO_FACTOR' },
    '/twofactorskip/exempt': { value: 'true' },
    '/twofactorskip/bo': { value: 'false' },
    '/preauthenticate': 'OK',
    '/core/user/login': USER,
    '/locked/bo': { value: 'No such user or password' },
    ...answers,
  });
  TestBed.configureTestingModule({ providers: [provider, provideRouter([])] });
  const signedIn = vi.fn();
  TestBed.inject(EventsService).on('loginWasSuccessful', signedIn);
  const model = signal({ username: '', password: '', loginRememberMe: true });
  const fixture = TestBed.createComponent(LoginFormComponent, {
    bindings: [
      twoWayBinding('model', model),
      inputBinding('hasGeneralPurposeField', () => ({
        login: 'Sign in',
        confirm: 'Confirm',
        no_answer: 'No answer',
      })),
      inputBinding('rememberMeEnabled', () => true),
    ],
  });
  // Focus needs an element in the document: without this, document.activeElement could not become
  // the password field.
  document.body.append(fixture.nativeElement);
  await fixture.whenStable();

  const page = fixture.nativeElement as HTMLElement;
  const field = (id: string) => page.querySelector<HTMLInputElement>(`#${id}`)!;
  return {
    field,
    requests,
    signedIn,
    button: () => page.querySelector<HTMLButtonElement>('#loginbutton')!,
    message: () => page.querySelector('.vl-message-row--open')?.textContent,
    async submit(entries: { name?: string; secret?: string }) {
      for (const [id, value] of [
        ['loginusername', entries.name],
        ['loginpassword', entries.secret],
      ] as const) {
        // An entry left out keeps what the field holds, so the second step can type a key without
        // touching the name.
        if (value !== undefined) enter(field(id), value);
      }
      // The model has to take in what was typed before the click, or signIn would find it
      // incomplete.
      await fixture.whenStable();
      page.querySelector<HTMLButtonElement>('#loginbutton')!.click();
      await fixture.whenStable();
    },
    async goBack() {
      page.querySelector<HTMLButtonElement>('form .btn-default')!.click();
      await fixture.whenStable();
    },
  };
}

describe('LoginFormComponent', () => {
  it('asks for the confirmation key after the password, and remembers the password', async () => {
    const { secrets } = usePhoneBridge();
    const form = await show({
      '/core/user/login': () => {
        // An impatient user changes nothing about what is remembered.
        document.querySelector<HTMLButtonElement>('form .btn-default')!.click();
        return USER;
      },
    });
    expect(form.button().ariaDisabled).toBe('true');

    await form.submit({ name: ' bo ', secret: 'right' });
    expect(form.button().textContent).toContain('CONFIRM');
    expect(form.field('loginusername').disabled).toBe(true);
    expect(document.activeElement).toBe(form.field('loginpassword'));
    expect(form.field('loginpassword').value).toBe('');

    await form.goBack();
    expect(form.field('loginpassword').value).toBe('right');
    // Going back undid the first step, so the password has to pass it again before a key is
    // accepted.
    await form.submit({ secret: 'right' });

    await form.submit({ secret: '123456' });
    expect(form.requests.at(-1)?.serializeBody()).toBe('username=bo&password=123456');
    expect(form.signedIn).toHaveBeenCalledOnce();
    expect(localStorage.getItem('loginScreenUserName')).toBe('bo');
    // The field held 123456 at the last submit, but the password of the first step is what gets
    // stored, even though going back during the request reset the step.
    expect(secrets.get('loginScreenPassword')).toBe('right');
    expect(JSON.stringify(localStorage)).not.toContain('right');
  });

  it('takes one step with those who are exempt', async () => {
    usePhoneBridge();
    const form = await show();
    await form.submit({ name: 'exempt', secret: 'right' });
    expect(form.signedIn).toHaveBeenCalledOnce();
  });

  it('says what the server has against a user, and forgets what it remembered', async () => {
    const { secrets } = usePhoneBridge();
    secrets.set('loginScreenPassword', 'old');
    localStorage.setItem('loginScreenUserName', 'bo');
    const form = await show({
      '/core/user/authentication': { type: 'PLAIN' },
      '/core/user/login': 401,
    });
    // A 401 counts as a refusal: the remembered entries are dropped, and then /locked/bo supplies
    // the message.
    await form.submit({ name: 'bo', secret: 'wrong' });
    expect(form.message()).toContain('No such user or password');
    expect(form.signedIn).not.toHaveBeenCalled();
    expect(secrets.has('loginScreenPassword')).toBe(false);
    expect(localStorage.getItem('loginScreenUserName')).toBeNull();
  });

  it.each(['/core/user/authentication', '/core/user/login'])(
    'takes no missing answer for a wrong password: %s',
    async (path) => {
      const { secrets } = usePhoneBridge();
      secrets.set('loginScreenPassword', 'right');
      // The computed key stands last, so in the first case 0 replaces the PLAIN answer to the same
      // path.
      const form = await show({ '/core/user/authentication': { type: 'PLAIN' }, [path]: 0 });
      await form.submit({ name: 'bo', secret: 'right' });
      expect(form.message()).toContain('No answer');
      expect(form.field('loginpassword').value).toBe('right');
      expect(secrets.has('loginScreenPassword')).toBe(true);
    },
  );

  it('waits for a network, and then signs in by itself', async () => {
    usePhoneBridge();
    const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    const form = await show({ '/user/alive': 'false', '/core/user/login': USER });
    await form.submit({ name: 'exempt', secret: 'right' });
    // The submit has returned, yet the sign-in is still pending; the online event below sets it
    // going without another click.
    expect(form.signedIn).not.toHaveBeenCalled();
    isOnline.mockReturnValue(true);
    window.dispatchEvent(new Event('online'));
    await vi.waitFor(() => expect(form.signedIn).toHaveBeenCalledOnce());
  });

  it('can be sent again after a failure of the server', async () => {
    usePhoneBridge();
    const answers: Record<string, unknown> = { '/twofactorskip/bo': 500 };
    const form = await show(answers);
    await form.submit({ name: 'bo', secret: 'right' });
    expect(form.message()).toBeTruthy();
    // This works only if the failure cleared loading, since signIn returns at once while that is
    // set.
    await form.submit({ name: 'exempt', secret: 'right' });
    expect(form.signedIn).toHaveBeenCalledOnce();
  });

  it.each([
    ['in a browser that only seems to be online', 0],
    ['while the server takes nothing', 503],
  ])('keeps the page and its entries %s', async (_, failure) => {
    const submit = vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue();
    // The fake server reads this variable at each request, so changing it later mends the
    // connection for the same form.
    let answer: unknown = failure;
    const form = await show({ '/user/alive': () => answer });
    await form.submit({ name: 'exempt', secret: 'right' });
    expect(form.message()).toBeTruthy();
    expect(submit).not.toHaveBeenCalled();
    answer = 'false';
    // Nothing is typed here: the post goes out with the entries that survived the failure.
    await form.submit({});
    await vi.waitFor(() => expect(submit).toHaveBeenCalledOnce());
  });

  it("posts a browser's sign-in to the server, which may know the user by a digest", async () => {
    useConfiguration({ context: { config: 'tollbrisk' } });
    const posted = vi.fn();
    // A plain function is needed, since its this is the form being submitted; the fields are read
    // at that moment.
    vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (
      this: HTMLFormElement,
    ) {
      posted(this.getAttribute('action'), Object.fromEntries(new FormData(this)));
    });
    // The second factor is asked for under the typed name 12345, and the digest appears only in
    // the post.
    const form = await show({ '/twofactorskip/12345': { value: 'false' } });
    await form.submit({ name: '12345', secret: 'right' });
    expect(posted).not.toHaveBeenCalled();
    await form.submit({ secret: '123456' });
    // The digest code is imported on demand, so the post may come after the fixture is stable.
    await vi.waitFor(() =>
      expect(posted).toHaveBeenCalledExactlyOnceWith(
        'j_security_check',
        expect.objectContaining({
          j_username: '827ccb0eea8a706c4c34a16891f84e7b',
          j_password: '123456',
        }),
      ),
    );
  });
});
