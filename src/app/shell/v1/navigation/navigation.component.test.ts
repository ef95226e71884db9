/*
 * Renders the bar with a real router and store but a fake HTTP backend, and checks its items, the
 * marked item, impersonation, the basket and the change of language. A test first fills the
 * answers, then calls show() and waits with until(), which flushes open requests before each
 * check. The order matters where the bar reads something at its creation, such as the kind of
 * device. Later changes are sent as broadcast events or as navigations.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { frontEndEnvReducer } from '@app/core/session/front-end-env.reducer';
import { provideRouterStore, routerReducer } from '@ngrx/router-store';
import { BootstrapRouteService } from '@app/core/session/bootstrap-route.service';
import { provideStore } from '@ngrx/store';
import { dialogTexts } from '@testing/dialogs';
import { menuItem } from '@testing/menu-item';
import { signIn } from '@testing/signed-in-user';
import { NavigationComponent } from './navigation.component';

/**
 * Stands in for every routed screen, so the tests can go to any address without loading what
 * belongs there.
 */
@Component({ template: '' })
class Screen {}

describe('NavigationComponent', () => {
  /** What the server answers, by a part of the path; everything else is an empty value. */
  let answers: Record<string, unknown>;

  beforeEach(() => {
    signIn();
    answers = {
      navigationitems: [menuItem('news')],
      'profile/enabled': { value: 'true' },
      canchangelanguageinnavbar: false,
    };
    TestBed.configureTestingModule({
      providers: [
        provideHttpClientTesting(),
        provideRouter([{ path: '**', component: Screen }]),
        provideStore({ frontEndEnv: frontEndEnvReducer, router: routerReducer }),
        provideRouterStore(),
      ],
    });
  });

  // Answers what is open at this moment; requests that follow from an answer need another call.
  // The first key that occurs in the address wins, so a key must not be part of an address meant
  // for a later one. The condition looks at the key and not at the answer, which lets false be
  // sent as false.
  function answer(): void {
    for (const request of TestBed.inject(HttpTestingController).match(() => true)) {
      const path = Object.keys(answers).find((part) => request.request.url.includes(part));
      request.flush(path ? (answers[path] as object) : { value: '' });
    }
  }

  async function show() {
    const fixture = TestBed.createComponent(NavigationComponent);
    // A required input throws when it is read without a value, so it is set before the first
    // change detection.
    fixture.componentRef.setInput('customNavBarHeight', 70);
    fixture.autoDetectChanges();
    const bar = fixture.nativeElement as HTMLElement;
    return {
      bar,
      items: () => [...bar.querySelectorAll('#appMenuItems li')].map((entry) => entry.textContent),
      /** Answers requests until the bar has got so far. */
      until: (check: () => void) =>
        vi.waitFor(() => {
          // Repeated at each attempt, since one answer may set off the next request, as the web
          // shop's does for the basket.
          answer();
          check();
        }),
    };
  }

  // The disabled "guides" stays everywhere, although it is hidden on devices, because being
  // disabled is checked first. "desk" goes in the app only, and "admin" on the tablet only, as its
  // link leads to the server's administration.
  it.each([
    ['a desktop', {}, ['news', 'guides', 'more', 'desk', 'admin']],
    ['a tablet', { deviceIsTablet: true }, ['news', 'guides', 'more', 'desk']],
    ['the phone app', { deviceIsApp: true }, ['news', 'guides', 'more', 'admin']],
  ])('offers what can be used on %s', async (_, device, expected) => {
    for (const [test, result] of Object.entries(device)) {
      const service = TestBed.inject(DeviceDiscoveryService);
      // Has to happen before show(), because the bar asks for the tablet once, when it is created.
      // The cast only satisfies the types; the name may be that of another method.
      vi.spyOn(service, test as 'deviceIsTablet').mockReturnValue(result);
    }
    answers['navigationitems'] = [
      menuItem('news'),
      menuItem('guides', '/guides', { disabled: true, hiddenondevices: true }),
      menuItem('more', undefined, { routerLink: false, link: null }),
      menuItem('desk', '/desk', { hiddenondevices: true }),
      menuItem('admin', '/ng/admin/core-ng/menu.xhtml', { routerLink: false }),
    ];
    const { bar, items, until } = await show();
    await until(() => expect(items().map((text) => text!.trim())).toEqual(expected));
    expect(bar.querySelector('.navbar-item-disabled a')).toBeNull();
  });

  it('marks the item of the current screen, or of the part of the app that it belongs to', async () => {
    answers['navigationitems'] = [
      menuItem('courses', '/mycourses'),
      menuItem('portfolio', '/mycourses/portfolio'),
      menuItem('news'),
    ];
    const { bar, until } = await show();
    await until(() => expect(bar.querySelector('#menuItem2')).not.toBeNull());
    const marked = () =>
      [...bar.querySelectorAll('[aria-current=page]')].map(({ textContent }) => textContent);
    // The first address has no item of its own and falls to "courses". The second one also begins
    // with /mycourses, yet only the closer match "portfolio" is marked. A query doesn't matter.
    for (const [address, item] of [
      ['/mycourses/tag/5', 'courses'],
      ['/mycourses/portfolio', 'portfolio'],
      ['/mycourses?state=NOT_PASSED', 'courses'],
      ['/news', 'news'],
    ] as const) {
      await TestBed.inject(Router).navigateByUrl(address);
      await until(() => expect(marked()).toEqual([item]));
    }
  });

  it("shows another user's items, name and picture after an impersonation", async () => {
    answers['profile/picture'] = { picture: '/administrator.png' };
    const { bar, items, until } = await show();
    const picture = () => bar.querySelector('img')?.getAttribute('src');
    await until(() => expect([items().length, Boolean(picture())]).toEqual([1, true]));
    // The new user and the new answers must be in place before the event, which makes the bar load
    // again.
    signIn({ username: 'bo', initials: 'BO', impersonate: true });
    answers['navigationitems'] = [menuItem('catalogue'), menuItem('contact')];
    answers['profile/picture'] = { picture: '/bo.png' };
    TestBed.inject(EventsService).broadcast('impersonateEvent', '8');
    // Waits without answering requests, so the moment between the two users can be seen: the old
    // picture has to go before the new one comes. With until() the new one might be there already.
    await vi.waitFor(() => expect(picture()).toBeUndefined());
    await until(() => expect(items()).toHaveLength(2));
    await until(() => expect(picture()).toContain('/bo.png'));
    expect(bar.querySelector('.vl-userchip')!.textContent).toContain('BO');
    expect(bar.querySelector('.vl-backchip')!.parentElement!.title).toContain('bo');
  });

  it('shows the basket while something is in it, and leads there once', async () => {
    answers['properties/webshop'] = true;
    answers['basket/redirect'] = 2;
    // Set on the prototype, so it holds for whichever instance the basket gets. Only a user who is
    // at home is led to the basket.
    const isAtHome = vi.spyOn(BootstrapRouteService.prototype, 'isAtHome');
    isAtHome.mockReturnValue(true);
    const { bar, until } = await show();
    const badge = () => bar.querySelector('.basketitems')?.textContent;
    await until(() => expect(badge()).toBe('2'));
    await until(() => expect(TestBed.inject(Router).url).toBe('/webshop/basket'));

    await TestBed.inject(Router).navigateByUrl('/news');
    const events = TestBed.inject(EventsService);
    events.broadcast('AddProductToBasketNotification', 3);
    await until(() => expect(badge()).toBe('3'));
    events.broadcast('basketDidUpdateNotification', 0);
    await until(() => expect(badge()).toBeUndefined());

    // A second bar has its own Basket, which loads the count of 2 again. The user stays on /news
    // although isAtHome still answers true, because the runtime service remembers whom the basket
    // was shown to.
    const anotherBar = await show();
    await anotherBar.until(() =>
      expect(anotherBar.bar.querySelector('.basketitems')?.textContent).toBe('2'),
    );
    expect(TestBed.inject(Router).url).toBe('/news');
  });

  it('tells that a change of language needs a new start', async () => {
    answers['localeChangedWarning'] = { value: 'Please start again.' };
    const { bar, until } = await show();
    const events = TestBed.inject(EventsService);
    // The first event brings the spinner; the second one removes it and opens exactly one dialog
    // with the server's text.
    events.broadcast('UpdateLocaleNotification');
    await until(() => expect(bar.querySelector('.navbar-userdata-spinner')).not.toBeNull());
    events.broadcast('UpdateLocaleCompletedNotification');
    await until(() => expect(dialogTexts()).toEqual([expect.stringContaining('start again')]));
    expect(bar.querySelector('.navbar-userdata-spinner')).toBeNull();
  });
});
