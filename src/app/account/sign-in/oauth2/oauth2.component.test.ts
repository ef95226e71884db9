import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import type { InAppBrowserEvent } from '@app/core/bridge/phone-plugins';
import { EventsService } from '@app/core/events/events.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { useConfiguration } from '@testing/configuration';
import { usePhoneBridge } from '@testing/phone-bridge';
import { fakeServer } from '@testing/server';
import { SupportSignInService } from '../support-sign-in.service';
import { OAuth2Component } from './oauth2.component';

const REDIRECT = 'urn:ietf:wg:oauth:2.0:oob';
const USER = { id: 3, username: 'bo', language: 'sv', locale: 'sv_SE' };

const PROVIDER = {
  oauth2clientid: 'velmora-app',
  oauth2authorizeurl: 'https://provider.test/authorize',
  oauth2tokenurl: 'https://provider.test/token',
  oauth2userinfourl: 'https://provider.test/userinfo',
  oauth2resourceurl: 'https://velmora.test/app',
  oauth2claim: 'upn,email',
};

const base64 = (value: unknown) => btoa(JSON.stringify(value));
/** Names the user by the second of the claims. */
const ACCESS_TOKEN = `${base64({ alg: 'none' })}.${base64({ email: 'bo@velmora.test' })}.`;

type Listener = (event: { url?: string }) => void;

/** The screen in the phone app, with a browser whose events the test plays. */
async function open(
  answers: Record<string, unknown> = {},
  { title = '', forSupport = false } = {},
) {
  const listeners = new Map<InAppBrowserEvent, Listener>();
  const browser = {
    addEventListener: (type: InAppBrowserEvent, listener: Listener) =>
      void listeners.set(type, listener),
    removeEventListener: (type: InAppBrowserEvent) => void listeners.delete(type),
    show: vi.fn(),
    hide: vi.fn(),
    close: vi.fn(() => listeners.get('exit')?.({})),
    executeScript: async () => `<head><title>${title}</title></head>`,
  };
  const inAppBrowser = { open: vi.fn((_address: string) => browser) };
  const post = vi.fn(async (..._request: unknown[]) => ({
    data: JSON.stringify({ access_token: ACCESS_TOKEN }),
  }));
  usePhoneBridge({ inAppBrowser, http: { post } });
  vi.spyOn(window, 'alert').mockReturnValue();

  const { provider, requests } = fakeServer({
    '/oauth2login/index.jsp': 'true',
    '/user/authenticated': USER,
    ...answers,
  });
  TestBed.configureTestingModule({ providers: [provider, provideRouter([])] });
  const signedIn = vi.fn();
  TestBed.inject(EventsService).on('loginWasSuccessful', signedIn);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  if (forSupport) TestBed.inject(SupportSignInService).begin();
  const fixture = TestBed.createComponent(OAuth2Component);
  await fixture.whenStable();
  return {
    address: inAppBrowser.open.mock.lastCall?.[0],
    browser,
    fixture,
    navigate,
    post,
    requests,
    signedIn,
    play: (event: InAppBrowserEvent, url?: string) => listeners.get(event)?.({ url }),
  };
}

/** What was sent to start the session: the user name and the password. */
const credentialsIn = ({ requests }: Awaited<ReturnType<typeof open>>) => {
  const request = requests.find(({ url }) => url.endsWith('/oauth2login/index.jsp'));
  return JSON.parse(String(request?.body)) as { username: string; password: string };
};

describe('OAuth2Component', () => {
  beforeEach(() => {
    useConfiguration({ app: PROVIDER });
  });

  it.each([
    ['a provider', {}, `response_type=code&resource=https://velmora.test/app`],
    [
      'a cloud directory',
      { oauth2clouddirectoryhosts: ['provider.test'] },
      'response_type=code&resource=velmora-app',
    ],
    [
      'an authorisation server',
      { oauth2authorizeurl: 'https://provider.test/authzserver' },
      'response_type=code&scope=https://velmora.test/app',
    ],
  ])('asks %s for a code', async (_, settings, parameters) => {
    useConfiguration({ app: { ...PROVIDER, ...settings } });
    const { address } = await open();
    expect(address).toContain(`?client_id=velmora-app&redirect_uri=${REDIRECT}&${parameters}`);
  });

  it('signs in with the token that it gets for the code, once', async () => {
    const screen = await open();
    screen.play('loadstart', 'https://provider.test/password');
    screen.play('loadstart', `${REDIRECT}?code=a%2Fb&state=1`);
    screen.play('loadstart', `${REDIRECT}?code=a%2Fb&state=1`);
    await vi.waitFor(() => expect(screen.signedIn).toHaveBeenCalledOnce());
    expect(screen.post).toHaveBeenCalledExactlyOnceWith(
      PROVIDER.oauth2tokenurl,
      {
        grant_type: 'authorization_code',
        client_id: 'velmora-app',
        redirect_uri: REDIRECT,
        code: 'a/b',
      },
      { 'Content-Type': 'application/x-www-form-urlencoded' },
    );
    expect(credentialsIn(screen)).toEqual({ username: 'bo@velmora.test', password: ACCESS_TOKEN });
    expect(screen.browser.close).toHaveBeenCalledOnce();
    // The browser's end is no decision of the user's.
    expect(screen.navigate).not.toHaveBeenCalled();
  });

  it('vouches for what an access manager says about the user', async () => {
    const key = crypto.randomUUID();
    useConfiguration({
      app: {
        ...PROVIDER,
        oauth2accessmanagerhosts: ['provider.test'],
        oauth2tokensigningkey: key,
      },
    });
    const user = { sub: 'ö', email: 'bo@velmora.test' };
    const screen = await open(
      { '/token': { access_token: 'access' }, '/userinfo': user },
      { title: 'Success code=abc' },
    );
    expect(screen.address).toMatch(/&response_type=code%20id_token&.*&nonce=\d{9}&/);
    screen.play('loadstop');
    await vi.waitFor(() => expect(screen.signedIn).toHaveBeenCalledOnce());

    const { username, password } = credentialsIn(screen);
    expect(username).toBe('bo@velmora.test');
    const [header, payload, signature] = password.split('.');
    const bytes = (text = '') => Uint8Array.from(atob(text), (one) => one.charCodeAt(0));
    expect(JSON.parse(new TextDecoder().decode(bytes(payload)))).toEqual(user);
    const { subtle } = crypto;
    const encode = (text: string) => new TextEncoder().encode(text);
    const algorithm = { name: 'HMAC', hash: 'SHA-256' };
    const hmac = await subtle.importKey('raw', encode(key), algorithm, false, ['verify']);
    const isValid = await subtle.verify(
      'HMAC',
      hmac,
      bytes(signature),
      encode(`${header}.${payload}`),
    );
    expect(isValid).toBe(true);
  });

  it.each([
    ['refuses the token', { '/oauth2login/index.jsp': 401 }],
    ["doesn't confirm the user", { '/user/authenticated': 500 }],
  ])('tells when the server %s, and offers the way back', async (_, answers) => {
    const screen = await open(answers);
    screen.play('loadstart', `${REDIRECT}?code=abc`);
    const message = expect.stringContaining('microsoftoauth2login error (2) ');
    await vi.waitFor(() => expect(alert).toHaveBeenCalledWith(message));
    expect(screen.signedIn).not.toHaveBeenCalled();
    await screen.fixture.whenStable();
    (screen.fixture.nativeElement as HTMLElement).querySelector('button')!.click();
    expect(screen.navigate).toHaveBeenCalledWith(['/index']);
  });

  it("gives the installation's settings back when a support sign-in is given up", async () => {
    useConfiguration({
      app: { ...PROVIDER, supportserver: 'https://support.test', supportclientid: 'support' },
    });
    const screen = await open({}, { forSupport: true });
    expect(screen.address).toMatch(/^https:\/\/support\.test\/.*\?client_id=support&/);
    screen.play('exit');
    expect(screen.navigate).toHaveBeenCalledWith(['/index']);
    screen.fixture.destroy();
    const { oauth2AuthorizeUrl, oauth2Claim, oauth2Context } = TestBed.inject(CoreWebServices);
    expect([oauth2AuthorizeUrl, oauth2Claim]).toEqual([
      PROVIDER.oauth2authorizeurl,
      PROVIDER.oauth2claim,
    ]);
    expect(oauth2Context).toMatch(/\/oauth2login$/);
  });
});
