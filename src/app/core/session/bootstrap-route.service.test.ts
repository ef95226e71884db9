/*
 * Runs BootstrapRouteService against a real router and a fake HTTP backend, and checks at which
 * URL the router ends. Each case is made of routes in localStorage, the page's hash and, where the
 * service asks for it, the server's front page. The router's own Location is a mock, so the hash
 * counts only because the service reads it from the window.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { provideLocationMocks } from '@angular/common/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { provideRouter, Router, type UrlSegment, withRouterConfig } from '@angular/router';
import { BootstrapRouteService } from './bootstrap-route.service';

@Component({ template: '' })
class AnyComponent {}

/**
 * Makes "/forgotten" a route that nothing matches. The root has no segments, so the "?." lets it
 * match. With resolveNavigationPromiseOnError the failed navigation gives false instead of
 * rejecting, and the service gets as far as its fallback.
 */
const isKnown = (_: unknown, segments: UrlSegment[]) => segments[0]?.path !== 'forgotten';

const BEFORE_LOGIN = 'route_before_login';
const WEB_SHOP = 'webshop_route_before_login';
const NOTIFICATION = 'notification_induced_route_before_login';

describe('the first screen after a sign-in', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClientTesting(),
        provideLocationMocks(),
        provideStore({ frontEndEnv: () => ({ hasFrontEndV2: true }) }),
        provideRouter(
          [{ path: '**', canMatch: [isKnown], component: AnyComponent }],
          withRouterConfig({ resolveNavigationPromiseOnError: true }),
        ),
      ],
    });
  });
  // The hash belongs to the window and outlives TestBed, so it would be the next test's route.
  afterEach(() => (location.hash = ''));

  // A stored route comes before the hash even when it only means the front page: '/impersonate/3'
  // with '/v2/news' ends at '/front/12'. Among stored ones 'shop/1' beats '/a', and open() adds
  // the missing slash.
  it.each([
    { stored: {}, hash: '/v2/news?page=2', screen: '/v2/news?page=2' },
    { stored: { [BEFORE_LOGIN]: 'null' }, hash: '/v2/news', screen: '/v2/news' },
    {
      stored: { [BEFORE_LOGIN]: '/v2/search?from=1' },
      hash: '/login',
      screen: '/v2/search?from=1',
    },
    { stored: { [BEFORE_LOGIN]: '/a', [WEB_SHOP]: 'shop/1' }, hash: '/login', screen: '/shop/1' },
    {
      stored: { [WEB_SHOP]: '/shop', [NOTIFICATION]: '/news/1/2' },
      hash: '/',
      screen: '/news/1/2',
    },
    { stored: {}, hash: '/index', screen: '/front/12' },
    { stored: {}, hash: '/', screen: '/front/12' },
    { stored: {}, hash: '/forgotten', screen: '/front/12' },
    { stored: { [BEFORE_LOGIN]: '/v2/%E0%A4%A' }, hash: '/login', screen: '/front/12' },
    { stored: { [BEFORE_LOGIN]: '/impersonate/3' }, hash: '/v2/news', screen: '/front/12' },
  ])('is $screen for $stored and $hash', async ({ stored, hash, screen }) => {
    for (const [key, route] of Object.entries(stored)) localStorage.setItem(key, route);
    location.hash = hash;
    // Not awaited, since the promise may hang on the answer that is flushed below.
    void TestBed.inject(BootstrapRouteService).handleBootStrapRoute();
    const front = `${location.origin}/webservices/core/dashboard/defaultfront`;
    await vi.waitFor(() => {
      // Gives an empty list for the cases that never ask. A matched request is taken off the
      // backend's list, so another round doesn't flush it twice.
      for (const request of TestBed.inject(HttpTestingController).match(front)) {
        request.flush({ value: 'front/12' });
      }
      expect(TestBed.inject(Router).url).toBe(screen);
    });
    // The routes that lost are taken out as well, such as '/a' beside 'shop/1'.
    expect(localStorage.length).toBe(0);
  });

  // The store says hasFrontEndV2, so the fallback is 'v2/activities' and not 'front'.
  it.each([null, '', 'null'])("is the front end's own when the server names %o", async (value) => {
    location.hash = '/';
    const isOpen = TestBed.inject(BootstrapRouteService).handleBootStrapRoute();
    TestBed.inject(HttpTestingController)
      .expectOne((one) => one.url.endsWith('/defaultfront'))
      .flush({ value });
    await isOpen;
    expect(TestBed.inject(Router).url).toBe('/v2/activities');
  });

  it('is the one that a notification is opening already', async () => {
    location.hash = '/';
    // Left unawaited so that it is still loading when the service looks. The loading route then
    // outranks the hash '/', which alone would lead to the front page.
    void TestBed.inject(Router).navigateByUrl('/news/1');
    await TestBed.inject(BootstrapRouteService).handleBootStrapRoute();
    expect(TestBed.inject(Router).url).toBe('/news/1');
  });
});
