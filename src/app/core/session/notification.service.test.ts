/*
 * Runs NotificationService against a push plugin made here, with the real store, and watches the
 * router instead of letting it navigate. create() starts the service and hands back a tap() that
 * acts as the user touching a notification. Whether the store says "authenticated" at that moment
 * decides between opening a route and keeping one in localStorage, so the tests dispatch
 * setAuthenticated at different points. The registration of the device is followed by its request
 * to the server.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { provideRouter, Router } from '@angular/router';
import { provideStore, Store } from '@ngrx/store';
import { usePhoneBridge } from '@testing/phone-bridge';
import { formIn, requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import type { PushNotification, PushPlugin } from '../bridge/phone-plugins';
import { EventsService } from '../events/events.service';
import { MUST_BE_ANSWERED } from '../view/lazy-dialogs';
import { LazySnackBar } from '../view/lazy-snack-bar';
import { setAuthenticated } from './front-end-env.actions';
import { frontEndEnvReducer } from './front-end-env.reducer';
import { NotificationService } from './notification.service';

type Data = NonNullable<PushNotification['additionalData']>;

@Component({ template: 'Anything' })
class AnyDialog {}

async function create(own: Partial<PushPlugin> = {}, { isReady = true } = {}) {
  // Does nothing until the service registers its handler. The tap() that create() returns looks
  // this variable up at each call, so it reaches the handler whenever that was set.
  let tap: (notification: PushNotification) => void = () => undefined;
  const push: PushPlugin = {
    requestPermission: async () => undefined,
    getToken: async () => 'a:token+',
    onMessage: () => undefined,
    onBackgroundMessage: (handler) => (tap = handler),
    ...own,
  };
  const phone = usePhoneBridge(isReady ? { push } : {});
  const getReady = () => {
    // The plugin has to be there before the event fires, since the event is what makes the service
    // look for it.
    window.phoneBridge!.push = push;
    phone.fire('deviceready');
  };
  TestBed.configureTestingModule({
    providers: [
      provideHttpClientTesting(),
      provideRouter([]),
      provideStore({ frontEndEnv: frontEndEnvReducer }),
    ],
  });
  const notifications = TestBed.inject(NotificationService);
  // The router has no routes here, so a real navigation would fail.
  const open = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  await notifications.initializePushNotifications();
  return { getReady, notifications, open, tap: (additionalData: Data) => tap({ additionalData }) };
}

describe('NotificationService', () => {
  const ids = { classid: 4, instanceid: 5 };

  // Each row gives the data, the route for a signed-in user and the one kept for later. The two
  // can differ: news 4/5 opens as /news/4 but is kept as /news/4/5. A customroute replaces the
  // route of a SEQUENCER and is ignored for NEWS.
  it.each<[Data, now: string, afterSignIn: string]>([
    [{ type: 'SEQUENCER', ...ids }, '/mycourses/elearning/4/5', '/mycourses/elearning/4/5'],
    [{ type: 'SEQUENCER', customroute: 'front', ...ids }, '/front', 'front'],
    [{ type: 'NEWS', customroute: 'front', ...ids }, '/news/4', '/news/4/5'],
    [{ type: 'COMMUNITY', ...ids }, '/community/4/5', '/mobilecommunity/thread/4/5'],
    [
      { type: 'LEARNINGSPACE', ...ids },
      '/mycourses/learningspace/4/5?active-tab=activityfeed',
      '/mycourses/learningspace/4/5?active-tab=activityfeed',
    ],
  ])('opens what %j is about, or keeps it for after the sign-in', async (data, now, later) => {
    const { open, tap } = await create();
    tap(data);
    expect(open).not.toHaveBeenCalled();
    expect(localStorage.getItem('notification_induced_route_before_login')).toBe(later);

    TestBed.inject(Store).dispatch(setAuthenticated({ authenticated: true }));
    tap(data);
    // Exactly once covers both taps: the first, without a session, must not have navigated.
    expect(open).toHaveBeenCalledExactlyOnceWith(now, expect.anything());
  });

  it('takes away what was asked on the screen before, but nothing that has to be answered', async () => {
    const { tap } = await create();
    const dialogs = TestBed.inject(MatDialog);
    const hideMenus = vi.fn();
    TestBed.inject(EventsService).on('appMenuShouldHideNotification', hideMenus);
    // Both dialogs refuse to be closed by the user, but only the options of this one mark it as
    // waiting for an answer. disableClose alone doesn't keep the other open.
    const password = dialogs.open(AnyDialog, MUST_BE_ANSWERED);
    dialogs.open(AnyDialog, { disableClose: true });
    TestBed.inject(Store).dispatch(setAuthenticated({ authenticated: true }));
    tap({ type: 'SEQUENCER', ...ids });
    await vi.waitFor(() => expect(dialogs.openDialogs).toEqual([password]));
    expect(hideMenus).toHaveBeenCalledOnce();
    password.close();
  });

  it('opens public news for everybody, in place of the sign-in', async () => {
    const { open, tap } = await create();
    const stopSignIn = vi.fn();
    TestBed.inject(EventsService).on('clearLoginNavigationTimeout', stopSignIn);
    tap({ type: 'NEWS', publiclink: 'true', ...ids });
    expect(stopSignIn).toHaveBeenCalled();
    // Public news needs a style sheet of its own, asked for over HTTP; the test answers it before
    // it looks for the route.
    const sheet = TestBed.inject(HttpTestingController).expectOne((one) => /mainv2/.test(one.url));
    sheet.flush('');
    await vi.waitFor(() => expect(open).toHaveBeenCalledWith('/publicnews/4', expect.anything()));
    // Nothing is kept for after a sign-in, as there is none to wait for.
    expect(localStorage).toHaveLength(0);
  });

  // Nobody is signed in, so without `foreground` this tap would store a route. The empty storage
  // shows that it didn't.
  it('only shows what arrives while the app is in front', async () => {
    const { open, tap } = await create();
    const notice = vi.spyOn(TestBed.inject(LazySnackBar), 'open').mockResolvedValue(false);
    tap({ type: 'SEQUENCER', foreground: true, ...ids });
    expect(notice).toHaveBeenCalled();
    expect(open).not.toHaveBeenCalled();
    expect(localStorage).toHaveLength(0);
  });

  it('goes on without an answer of the phone, which still counts when it comes', async () => {
    vi.useFakeTimers();
    signIn({ id: 7 });
    let answer: (token: string) => void = () => undefined;
    // The token stays open until answer() is called. create() waits for the service to start, so
    // the clock has to move on before `start` is awaited, or neither would end.
    const start = create({ getToken: () => new Promise((resolve) => (answer = resolve)) });
    await vi.advanceTimersByTimeAsync(3000);
    await start;
    TestBed.inject(Store).dispatch(setAuthenticated({ authenticated: true }));
    // By now the start is over and the user signed in, so the token's arrival alone has to bring
    // about the registration.
    answer('late');
    const { request } = await vi.waitFor(() => requestTo('/mobile/device/register'));
    expect(formIn(request)).toMatchObject({ registrationId: 'late' });
  });

  // The start finds no push plugin, and the sign-in comes before the phone is ready. Registration
  // has to follow without a further call from outside.
  it('asks a phone that has its plugin late', async () => {
    signIn({ id: 7 });
    const { getReady } = await create({}, { isReady: false });
    TestBed.inject(Store).dispatch(setAuthenticated({ authenticated: true }));
    getReady();
    const { request } = await vi.waitFor(() => requestTo('/mobile/device/register'));
    expect(formIn(request)).toMatchObject({ registrationId: 'a:token+' });
  });

  it('registers the device for the signed-in user, unless the phone gave no token', async () => {
    signIn({ id: 7 });
    const { notifications } = await create();
    notifications.registerDeviceForPushNotifications();
    const { request } = TestBed.inject(HttpTestingController).expectOne((one) =>
      one.url.endsWith('/mobile/device/register'),
    );
    expect(formIn(request)).toEqual({ userid: '7', registrationId: 'a:token+' });

    // A new injector gives a service that hasn't seen the first token. The refused permission must
    // neither make create() fail nor lead to any request.
    TestBed.resetTestingModule();
    const refused = await create({ requestPermission: () => Promise.reject(new Error('refused')) });
    refused.notifications.registerDeviceForPushNotifications();
    TestBed.inject(HttpTestingController).expectNone(() => true);
  });
});
