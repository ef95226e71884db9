/*
 * Drives the whole registration screen through the router, with a fake server behind it. A shared
 * helper opens the page with default answers, which each test overrides where its case differs,
 * and returns shortcuts for filling in, pressing and inspecting. The tests cover the way to a new
 * account, a refusal, going back too early, picking a country and a form that can't be loaded.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { RuntimeService } from '@app/core/events/runtime.service';
import { enter, finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import type { RegistrationField } from './registration';
import routes from './registration.routes';

/**
 * One mandatory and one optional field: only the name has to be filled in before the form can be
 * sent.
 */
const FIELDS: RegistrationField[] = [
  { id: 'name', type: 'TEXT', mapping: 'USERNAME', label: 'Name', constraint: 'MANDATORY' },
  { id: 'pin', type: 'PASSWORD', mapping: 'USERPROPERTY', label: 'Pin' },
];

/** The screen, opened with the language "sv" at a server that asks for a captcha. */
async function open(answers: Record<string, unknown> = {}) {
  // The given answers are spread last, so they replace the defaults with the same path.
  const { provider, requests } = fakeServer({
    '/registration/selectLanguage': false,
    '/registration/fields': FIELDS,
    '/registration/register': { username: 'bo', password: 'secret' },
    '/core.security.password.usecaptcha': { value: 'true' },
    ...answers,
  });
  // The catch-all route lets the screen navigate anywhere, so the tests can read the resulting URL
  // without the real pages.
  TestBed.configureTestingModule({
    providers: [
      provider,
      provideRouter([
        { path: 'registration/:language', children: routes },
        { path: '**', children: [] },
      ]),
    ],
  });
  // The 'sv' in the path is the language that the later expectations refer to.
  const harness = await RouterTestingHarness.create('/registration/sv');
  document.body.append(harness.fixture.nativeElement);
  const find = finderIn(harness.fixture);
  return {
    requests,
    find,
    isStable: () => harness.fixture.whenStable(),
    url: () => TestBed.inject(Router).url,
    message: async () => (await find('.vl-message-row--open')).textContent,
    enter: async (id: string, value: string) => enter(await find(`#${id}`), value),
    press: async (button: string) => (await find(`.vl-registration-${button}-btn`)).click(),
    // Undefined as long as no registration has been posted, which is how a held-back submission is
    // recognized.
    sent: () => requests.find(({ url }) => url.endsWith('/register')),
  };
}

describe('RegistrationComponent', () => {
  it('hands the new account over to the page that welcomes it', async () => {
    const screen = await open();
    expect((await screen.find<HTMLInputElement>('#registrationFormElementpin')).type).toBe(
      'password',
    );
    await screen.enter('registrationFormElementname', 'bo@harlen.example');
    await screen.press('register');
    // The name is filled in, but the captcha isn't: its input is marked and nothing is sent.
    await screen.find('#answer[aria-invalid=true]');
    expect(screen.sent()).toBeUndefined();

    await screen.enter('answer', 'x1+');
    await screen.press('register');
    await vi.waitFor(() => expect(screen.url()).toBe('/registrationsuccessful/sv'));
    // The optional pin is sent although it is empty, and the captcha's answer comes last. The plus
    // sign has to become %2B, since a bare one means a space in a form body.
    expect(screen.sent()?.serializeBody()).toBe('name=bo%40harlen.example&pin=&answer=x1%2B');
    // No country was picked, so the language's code 'sv' serves as the country too.
    expect(screen.sent()?.params.toString()).toBe(
      'country=sv&language=sv&fallbackcountry=gb&fallbacklanguage=en',
    );
    // Left in the store for the welcome page, which isn't part of these routes and so hasn't
    // removed it.
    expect(TestBed.inject(RuntimeService).getValueForKey('registrationpassword')).toBe('secret');
  });

  it('says why the server refuses, and keeps the entries', async () => {
    const error = { localizedMessage: 'There is a <bo> already' };
    // The angle brackets show that the server's message appears as text and isn't taken for
    // markup.
    const screen = await open({
      '/registration/register': new HttpErrorResponse({ status: 400, error }),
      '/core.security.password.usecaptcha': 500,
    });
    // No captcha is answered here: when the question about it fails, the form can still be sent.
    await screen.enter('registrationFormElementname', 'bo');
    await screen.press('register');
    expect(await screen.message()).toContain('There is a <bo> already');
    const name = await screen.find<HTMLInputElement>('#registrationFormElementname');
    expect(name.value).toBe('bo');
    // The form is open for another try, no longer locked as during the submission.
    expect(name.readOnly).toBe(false);
  });

  it('leaves no password behind when the visitor goes back while the account is made', async () => {
    // Replaced when the request arrives, so the test decides when the server answers.
    let create = (): void => undefined;
    const screen = await open({
      '/core.security.password.usecaptcha': { value: 'null' },
      '/registration/register': () =>
        new Promise((resolve) => (create = () => resolve({ password: 'secret' }))),
    });
    await screen.enter('registrationFormElementname', 'bo');
    await screen.press('register');
    await screen.press('go-back');
    await vi.waitFor(() => expect(screen.url()).toBe('/login'));
    // The account is made only after the visitor has reached the sign-in page.
    create();
    await screen.isStable();
    // The late answer must not put a password into the store that nobody would collect.
    expect(TestBed.inject(RuntimeService).getValueForKey('registrationpassword')).toBeUndefined();
  });

  it('loads the form for the country that the visitor picks', async () => {
    // Two countries are offered, so the screen starts with the picker and not with the form.
    const screen = await open({
      '/registration/selectLanguage': true,
      '/registration/availableCountries': [{ a2: 'GB' }, { a2: 'DK' }],
    });
    (await screen.find('button:has(.login-flag-dk)')).click();
    await screen.find('#registrationFormElementname');
    const request = screen.requests.find(({ url }) => url.endsWith('/fields'));
    // The code 'DK' is sent in lower case, while the language remains that of the route.
    expect(request?.params.get('country')).toBe('dk');
    expect(request?.params.get('language')).toBe('sv');
  });

  it('tells the visitor when there is no form', async () => {
    // The fields fail to load and the failure has no reason of its own, so the general error text
    // is shown.
    const screen = await open({ '/registration/fields': 500, '/core/error': { value: 'Sorry' } });
    expect(await screen.message()).toContain('Sorry');
    // The card with the back button is there even without a form.
    await screen.press('go-back');
    await vi.waitFor(() => expect(screen.url()).toBe('/login'));
  });
});
