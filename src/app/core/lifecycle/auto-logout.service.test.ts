import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { usePhoneBridge } from '@testing/phone-bridge';
import { RuntimeService } from '../events/runtime.service';
import { OutsideAddressOpener } from '../files/outside-address';
import { CoreWebServices } from '../server/core-web-services';
import { AutoLogoutService } from './auto-logout.service';
import { SignOutService } from './sign-out.service';

describe('AutoLogoutService', () => {
  async function start(value: string | null) {
    const signOut = vi.fn();
    const leaveFor = vi.fn((_address: string) => true);
    const coreWebServices = {
      getWsProperty: async () => ({ value }),
      ngContext: 'https://velmora.test/ng',
    };
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        { provide: CoreWebServices, useValue: coreWebServices },
        { provide: OutsideAddressOpener, useValue: { leaveFor } },
        { provide: SignOutService, useValue: { signOut } },
      ],
    });
    const service = TestBed.inject(AutoLogoutService);
    await service.handleAutoLogout();
    return { service, signOut, leaveFor };
  }

  beforeEach(() => void vi.useFakeTimers());

  it('signs the user out within ten seconds after the allowed time without input', async () => {
    const { service, signOut } = await start('600000');
    vi.advanceTimersByTime(300_000);
    window.dispatchEvent(new Event('keyup'));
    vi.advanceTimersByTime(600_000);
    expect(signOut).not.toHaveBeenCalled();
    vi.advanceTimersByTime(10_000);
    expect(signOut).toHaveBeenCalledOnce();

    service.destroy();
    vi.advanceTimersByTime(600_000);
    expect(signOut).toHaveBeenCalledOnce();
  });

  it('keeps the user signed in who is busy in another tab', async () => {
    const { service, signOut } = await start('600000');
    vi.advanceTimersByTime(599_000);
    const [otherTab, thirdTab] = [1, 2].map(() => new BroadcastChannel('last-activity'));
    const heard = new Promise((resolve) => (thirdTab!.onmessage = resolve));
    otherTab!.postMessage(Date.now());
    await heard;
    vi.advanceTimersByTime(60_000);
    expect(signOut).not.toHaveBeenCalled();
    for (const tab of [otherTab!, thirdTab!]) tab.close();
    service.destroy();
  });

  it.each([null, 'null', '', '0', '-5', 'ten minutes'])(
    'is off with the setting %o',
    async (value) => {
      const { signOut } = await start(value);
      vi.advanceTimersByTime(86_400_000);
      expect(signOut).not.toHaveBeenCalled();
    },
  );

  it("leaves for the server's page after a sign-out in a browser", async () => {
    const { service, leaveFor } = await start(null);
    service.reset();
    expect(leaveFor).toHaveBeenLastCalledWith(
      `https://velmora.test/ng/public/loggedout.jsf?t=${Date.now()}`,
    );
    TestBed.inject(RuntimeService).setValueWithKey('logoutredirect', 'https://portal.test/');
    service.reset();
    expect(leaveFor).toHaveBeenLastCalledWith('https://portal.test/');
  });

  it('goes back to the first screen after a sign-out in the phone app', async () => {
    usePhoneBridge();
    const { service, leaveFor } = await start(null);
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    service.reset();
    expect(navigate.mock.calls[0]![0]).toEqual(['index']);
    expect(leaveFor).not.toHaveBeenCalled();
  });
});
