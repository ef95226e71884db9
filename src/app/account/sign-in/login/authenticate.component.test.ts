import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { useConfiguration } from '@testing/configuration';
import { usePhoneBridge } from '@testing/phone-bridge';
import { fakeServer } from '@testing/server';
import { AuthenticateComponent } from './authenticate.component';
import { LoginPageService } from './login-page.service';

/** The sign-in page on a phone. */
async function open(address: string, answers: Record<string, unknown>) {
  const { provider, requests } = fakeServer(answers);
  TestBed.configureTestingModule({
    providers: [provider, provideRouter([{ path: 'login', component: AuthenticateComponent }])],
  });
  const device = TestBed.inject(DeviceDiscoveryService);
  vi.spyOn(device, 'deviceIsPhone').mockReturnValue(true);
  vi.spyOn(device, 'browserIsSafari').mockReturnValue(false);
  const leaveFor = vi.spyOn(TestBed.inject(OutsideAddressOpener), 'leaveFor').mockReturnValue(true);
  const harness = await RouterTestingHarness.create(address);
  await harness.fixture.whenStable();
  const page = harness.routeNativeElement!;
  return {
    page,
    leaveFor,
    requests,
    value: (id: string) => page.querySelector<HTMLInputElement>(`#${id}`)?.value,
    isHidden: () => page.querySelector('.vl-sign-in__content--hidden') !== null,
  };
}

describe('AuthenticateComponent', () => {
  it.each([
    ['nothing', { value: 'null' }],
    ['a failure', 500],
  ])('shows itself when %s comes back from the single sign-on', async (_, answer) => {
    const { isHidden, leaveFor, requests } = await open('/login?a=1&b=2', {
      '/core/user/ssoredirect': answer,
    });
    await vi.waitFor(() => expect(isHidden()).toBe(false));
    const query = requests.find(({ url }) => url.includes('ssoredirect'))?.urlWithParams;
    expect(query).toContain('?params=a%3D1%26b%3D2%26&cookies=');
    expect(leaveFor).not.toHaveBeenCalled();
  });

  it('stays hidden while it leaves for the single sign-on', async () => {
    const address = 'https://sign-on.test/';
    const { isHidden, leaveFor } = await open('/login', {
      '/core/user/ssoredirect': { value: address },
    });
    await vi.waitFor(() => expect(leaveFor).toHaveBeenCalledExactlyOnceWith(address));
    expect(isHidden()).toBe(true);
  });

  it('shows itself when the single sign-on is slow, and still leaves for it', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
    const { isHidden, leaveFor } = await open('/login', {
      '/core/user/ssoredirect': async () => {
        await vi.advanceTimersByTimeAsync(4000);
        return { value: 'https://sign-on.test/' };
      },
    });
    await vi.waitFor(() => expect(leaveFor).toHaveBeenCalledOnce());
    expect(isHidden()).toBe(false);
  });

  it('shows itself at once when everything has been fetched before', async () => {
    useConfiguration({ context: { formenabled: 'true' } });
    const { provider } = fakeServer({ '/ssoredirect': { value: null }, '': { value: 'true' } });
    TestBed.configureTestingModule({ providers: [provider] });
    TestBed.inject(LoginPageService).prefetch();
    await vi.waitFor(() => expect(localStorage).toHaveLength(26));
    TestBed.resetTestingModule();

    const silent = fakeServer({ '': () => new Promise(() => undefined) });
    TestBed.configureTestingModule({ providers: [silent.provider, provideRouter([])] });
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    const { nativeElement } = TestBed.createComponent(AuthenticateComponent);
    // After three seconds, the page shows itself in any case.
    await vi.advanceTimersByTimeAsync(2900);
    expect(
      nativeElement.querySelector('.vl-sign-in__content:not([inert]) #registerbutton'),
    ).not.toBeNull();
  });

  it('gets the texts and buttons that it lacks once the server is back', async () => {
    const answers: Record<string, unknown> = { '/user/alive': 'true', '': 502 };
    const { page } = await open('/login', answers);
    expect(page.querySelector('#registerbutton')).toBeNull();
    answers[''] = { value: 'true' };
    await vi.waitFor(() => expect(page.querySelector('#registerbutton')).not.toBeNull());
    expect(page.querySelector('label')?.textContent).toBe('true');
  });

  it('has a form wherever people may sign in with a password, with or without texts', async () => {
    useConfiguration({ context: { formenabled: 'true', openidenabled: 'true' } });
    const { page } = await open('/login', {});
    expect(page.querySelector('label')?.textContent).toBe('User name');
    expect(page.querySelector('#loginbutton')?.textContent).toContain('SIGN IN');
  });

  it.each([
    ['as the user wanted', 'null', 'true', ['bo', 'secret'], true],
    ['but not against the wish of the user', 'true', 'false', ['', ''], true],
    ['but not against that of the installation', 'false', 'true', ['', ''], false],
  ])('fills in what it remembers %s', async (_, value, wish, filledIn, isKept) => {
    const { secrets } = usePhoneBridge();
    secrets.set('loginScreenPassword', 'secret');
    localStorage.setItem('loginScreenUserName', 'bo');
    localStorage.setItem('loginRememberMe', wish);
    const page = await open('/login', { '/login.app.rememberme.enabled': { value } });
    expect([page.value('loginusername'), page.value('loginpassword')]).toEqual(filledIn);
    expect(secrets.has('loginScreenPassword')).toBe(isKept);
    expect(localStorage.getItem('loginScreenUserName') !== null).toBe(isKept);
  });

  it('offers to remember the user only where it does, which is in the app', async () => {
    const answers = { '/login.app.rememberme.enabled': { value: 'true' } };
    const box = async () =>
      (await open('/login', answers)).page.querySelector('[name=rememberMeEnabled]');
    expect(await box()).toBeNull();
    TestBed.resetTestingModule();
    usePhoneBridge();
    expect(await box()).not.toBeNull();
  });

  it('lets the support staff in by the left and then the right corner', async () => {
    const { page } = await open('/login', {});
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    const [left, right] = page.querySelectorAll<HTMLElement>('vl-support-corners button');
    right!.click();
    expect(navigate).not.toHaveBeenCalled();
    left!.click();
    right!.click();
    expect(navigate).toHaveBeenCalledExactlyOnceWith(['/oauth2']);
  });
});
