/*
 * Plays the question about cookies through for several users of one device. Each `start` builds a
 * new service from the two server answers it is given, so an acceptance that carries over must
 * have been kept outside the service.
 */
import { TestBed } from '@angular/core/testing';
import { signIn } from '@testing/signed-in-user';
import { CoreWebServices, type ServerPropertyAnswer } from '../server/core-web-services';
import { CookiePolicyService } from './cookie-policy.service';

describe('CookiePolicyService', () => {
  async function start(enabled: Promise<boolean>, url: Promise<ServerPropertyAnswer>) {
    // Drops the service of the round before, much as a restart of the app would.
    TestBed.resetTestingModule();
    const coreWebServices = TestBed.inject(CoreWebServices);
    vi.spyOn(coreWebServices, 'getWsBooleanProperty').mockReturnValue(enabled);
    vi.spyOn(coreWebServices, 'getWsProperty').mockReturnValue(url);
    const service = TestBed.inject(CookiePolicyService);
    await service.handleCookiePolicy();
    return service;
  }
  const isShown = (service: CookiePolicyService) =>
    service.cookiePolicyEnabled() && !service.cookiePolicyAccepted();

  it('asks each user of a device once', async () => {
    const url = Promise.resolve({ value: '/cookies' });
    signIn({ id: 1 });
    const first = await start(Promise.resolve(true), url);
    expect([isShown(first), first.cookiePolicyUrl()]).toEqual([true, '/cookies']);
    first.acceptCookiePolicy();
    expect(isShown(first)).toBe(false);
    expect(isShown(await start(Promise.resolve(true), url))).toBe(false);
    signIn({ id: 2 });
    expect(isShown(await start(Promise.resolve(true), url))).toBe(true);
  });

  it("doesn't ask again who has accepted before the sign-in, but whoever signs in next", async () => {
    const answers = [Promise.resolve(true), Promise.resolve({ value: null })] as const;
    // Nobody has signed in yet. User 1, the first to do so, takes this acceptance over; user 2 is
    // asked, and user 1 still isn't when coming back.
    (await start(...answers)).acceptCookiePolicy();
    for (const { id, isAsked } of [
      { id: 1, isAsked: false },
      { id: 2, isAsked: true },
      { id: 1, isAsked: false },
    ]) {
      signIn({ id });
      expect(isShown(await start(...answers))).toBe(isAsked);
    }
  });

  it('asks nobody without a policy, and has no link without its address', async () => {
    const failure = Promise.reject(new Error());
    // Marks the rejection as handled. The promise exists before a service waits for it, and could
    // otherwise be reported as an unhandled rejection.
    failure.catch(() => undefined);
    // If the server can't say whether there is a policy, that counts as none.
    expect(isShown(await start(failure as Promise<boolean>, failure as never))).toBe(false);
    expect(isShown(await start(Promise.resolve(false), failure as never))).toBe(false);
    // A failed and an empty address end alike: the question is still shown, but `cookiePolicyUrl`
    // stays undefined.
    for (const url of [failure, Promise.resolve({ value: null })]) {
      const service = await start(Promise.resolve(true), url as never);
      expect([isShown(service), service.cookiePolicyUrl()]).toEqual([true, undefined]);
    }
  });
});
