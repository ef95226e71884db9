/*
 * Sends the Android back button through Angular's router and a small store, with a fake phone
 * bridge that fires the event and a mock that counts how often the app is left. It is one long
 * walk, first signed out and then signed in, so each step builds on the URL, the session and the
 * count of `leave` calls that the step before it left behind.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { provideLocationMocks } from '@angular/common/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideStore, Store } from '@ngrx/store';
import { usePhoneBridge } from '@testing/phone-bridge';
import { historyReducer } from '../navigation/history.reducer';
import { BootstrapRouteService } from '../session/bootstrap-route.service';
import { setAuthenticated } from '../session/front-end-env.actions';
import { frontEndEnvReducer } from '../session/front-end-env.reducer';
import { BackButtonService } from './back-button.service';

@Component({ template: '' })
class AnyComponent {}

it("Android's back button leads home, wherever that is, and from there out of the app", async () => {
  const leave = vi.fn();
  const phone = usePhoneBridge({ app: { leave } });
  TestBed.configureTestingModule({
    providers: [
      provideHttpClientTesting(),
      provideLocationMocks(),
      provideRouter([{ path: '**', component: AnyComponent }]),
      provideStore({
        frontEndEnv: frontEndEnvReducer,
        history: historyReducer,
        // Fixed on purpose: this part of the store stays at `/` while the Router itself moves on.
        router: () => ({ state: { url: '/' } }),
      }),
    ],
  });
  TestBed.inject(BackButtonService).handleBackButton();
  const router = TestBed.inject(Router);

  await router.navigateByUrl('/resetpassword');
  phone.fire('backbutton');
  await vi.waitFor(() => expect(router.url).toBe('/index'));
  expect(leave).not.toHaveBeenCalled();
  // At `/index` the app is at home, so the same button now calls `leave` at once and navigates
  // nowhere.
  phone.fire('backbutton');
  expect(leave).toHaveBeenCalledTimes(1);

  TestBed.inject(Store).dispatch(setAuthenticated({ authenticated: true }));
  // Not awaited yet, because the promise depends on the answer that is flushed below; awaiting it
  // here would hang the test.
  const isLed = TestBed.inject(BootstrapRouteService).navigateToFront();
  TestBed.inject(HttpTestingController)
    .expectOne((one) => one.url.endsWith('/defaultfront'))
    .flush({ value: 'front/12' });
  await isLed;
  await router.navigateByUrl('/contact');
  phone.fire('backbutton');
  await vi.waitFor(() => expect(router.url).toBe('/frontinit'));
  expect(leave).toHaveBeenCalledTimes(1);
  // The query doesn't matter: the server named `front/12` as the front, so this page still counts
  // as home and the count goes from 1 to 2.
  await router.navigateByUrl('/front/12?tab=1');
  phone.fire('backbutton');
  expect(leave).toHaveBeenCalledTimes(2);

  TestBed.inject(BackButtonService).leadBackToCourses();
  await vi.waitFor(() => expect(router.url).toBe('/mycourses'));
});
