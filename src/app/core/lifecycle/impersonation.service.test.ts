/*
 * Runs the start of an impersonation against a stubbed HTTP backend: open() signs an administrator
 * in, puts a route into the address and starts the service, and the test then answers the requests
 * by hand. The returned settled spy tells whether the service's promise has resolved, so a test
 * can also show that it stays pending. The cases cover success, a lost answer, an id below 1, and
 * an address or a refusal that leaves the user as before.
 */
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { OutsideAddressOpener } from '../files/outside-address';
import { readCurrentUser } from '../server/current-user';
import { ImpersonationService } from './impersonation.service';

describe('ImpersonationService', () => {
  function open(route: string) {
    signIn({ username: 'administrator' });
    // The service reads the address as soon as it is started below, so the route has to be in
    // place first.
    location.hash = route;
    const dispatch = vi.fn();
    const leaveFor = vi.fn();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClientTesting(),
        { provide: OutsideAddressOpener, useValue: { leaveFor } },
        { provide: Store, useValue: { dispatch } },
      ],
    });
    const settled = vi.fn();
    void TestBed.inject(ImpersonationService).handleImpersonation().then(settled);
    const answer = (id: number) =>
      requestTo(`/core/user/impersonate/${id}`).flush({ id, username: 'other', token: 'secret' });
    return { answer, settled, dispatch, leaveFor };
  }

  afterEach(() => void (location.hash = ''));
  const username = () => readCurrentUser()?.username;

  it('lets an administrator act as the user in the address', async () => {
    const { answer, settled, dispatch } = open('#/impersonate/1234');
    answer(1234);
    await vi.waitFor(() => expect(settled).toHaveBeenCalled());
    expect(username()).toBe('other');
    // The answer carries a token, which must not end up in the stored user.
    expect(localStorage.getItem('currentUser')).not.toContain('secret');
    expect(dispatch.mock.calls.flat().map(({ type }) => type as string)).toEqual([
      '[Env] Impersonate',
      '[AppMenu] Get Menu',
      '[AppMenu] Get Legacy Menu',
    ]);
  });

  it('sees that it acts as the other user also when only the answer was lost', async () => {
    const { settled } = open('#/impersonate/1234');
    requestTo('/impersonate/1234').error(new ProgressEvent('error'));
    // The id 1234 isn't the one from before the request, so the service takes this as proof that
    // the switch took place.
    requestTo('/user/authenticated').flush({ id: 1234, username: 'other', impersonate: true });
    await vi.waitFor(() => expect(settled).toHaveBeenCalled());
    expect(username()).toBe('other');
  });

  it('leaves for the user administration with an id below 1, and holds the start up', async () => {
    const { answer, settled, leaveFor } = open('#/impersonate/-1');
    answer(-1);
    await vi.waitFor(() => expect(leaveFor).toHaveBeenCalled());
    expect(leaveFor.mock.calls[0]![0]).toMatch(/\/ng\/admin\/.*&menu=%2Fadmin%2F/);
    // After leaving, the service awaits a promise that never resolves.
    expect(settled).not.toHaveBeenCalled();
  });

  it('goes on with the same user without such an address, or when the server refuses', async () => {
    const plain = open('#/front');
    await vi.waitFor(() => expect(plain.settled).toHaveBeenCalled());
    // TestBed can't be configured again once something was injected, and open() does both.
    TestBed.resetTestingModule();
    const refused = open('#/impersonate/5');
    requestTo('/impersonate/5').flush(null, { status: 403, statusText: '' });
    await vi.waitFor(() => expect(refused.settled).toHaveBeenCalled());
    expect(username()).toBe('administrator');
  });
});
