/*
 * Checks which bars the frame shows around a screen and how much room it leaves for them. Simple
 * components with the selectors of the real bars print a word each, so the text of the frame tells
 * which are there. `show` puts a situation into the store and the device service, draws the frame,
 * answers its requests and returns the text and the styles of both containers. The later tests
 * change the layout through events alone, as a player or a PDF reader does.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { setDeviceCharacteristicsSuccess } from '@app/core/device/device.actions';
import { deviceReducer } from '@app/core/device/device.reducer';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import * as env from '@app/core/session/front-end-env.actions';
import { frontEndEnvReducer } from '@app/core/session/front-end-env.reducer';
import { BackgroundComponent } from '@app/ui/kit/background.component';
import { provideStore, Store } from '@ngrx/store';
import { requestTo } from '@testing/server';
import { BottomNavigationComponent } from './bottom-navigation/bottom-navigation.component';
import { FrontEnd2BarsComponent } from './front-end-2-bars.component';
import { FrontendV1Component } from './frontend-v1.component';
import { NavigationComponent } from './navigation/navigation.component';

/**
 * Prints both of its inputs, so that the tests can read from the text whether the bar is hidden
 * and how high it is.
 */
@Component({
  selector: 'navigation',
  template: '{{ isHidden() ? "hidden" : "top" }} {{ customNavBarHeight() }}',
})
class TopBar {
  readonly customNavBarHeight = input(0);
  readonly isHidden = input(false);
}

@Component({ selector: 'bottom-navigation', template: 'foot' })
class BarAtFoot {
  readonly hasNotch = input(false);
}

@Component({ selector: 'vl-front-end-2-bars', template: 'front end 2' })
class BarsOfFrontEnd2 {}

@Component({ selector: 'vl-background', template: 'background' })
class Background {}

describe('FrontendV1Component', () => {
  interface Situation {
    /**
     * Left out, the role stays unknown, which differs from false: the frame then shows no bar at
     * all.
     */
    hasFrontEndV2?: boolean;
    isPhone?: boolean;
    isTablet?: boolean;
    launchedFromFrontEnd2?: boolean;
    /** The height that the installation asks for; "fails" when the server doesn't answer. */
    height?: string | null;
  }

  async function show(situation: Situation) {
    const { hasFrontEndV2, launchedFromFrontEnd2, height = null } = situation;
    const { isPhone = false, isTablet = false } = situation;
    TestBed.configureTestingModule({
      providers: [
        provideHttpClientTesting(),
        provideRouter([]),
        provideStore({ device: deviceReducer, frontEndEnv: frontEndEnvReducer }),
      ],
    });
    // The real bars must be removed as well as the simple ones added, because both have the same
    // selectors.
    TestBed.overrideComponent(FrontendV1Component, {
      remove: {
        imports: [
          BackgroundComponent,
          BottomNavigationComponent,
          FrontEnd2BarsComponent,
          NavigationComponent,
        ],
      },
      add: { imports: [Background, BarAtFoot, BarsOfFrontEnd2, TopBar] },
    });
    await TestBed.compileComponents();
    const discovery = TestBed.inject(DeviceDiscoveryService);
    // The kind of device is given twice, here and in the store below, so that both sources agree.
    vi.spyOn(discovery, 'deviceIsPhone').mockReturnValue(isPhone);
    vi.spyOn(discovery, 'deviceHasNotch').mockReturnValue(false);
    const store = TestBed.inject(Store);
    const deviceModel = { isAndroid: false, isApp: false, isIOS: false, isPhone, isTablet };
    store.dispatch(setDeviceCharacteristicsSuccess({ deviceModel }));
    store.dispatch(env.setAuthenticated({ authenticated: true }));
    if (hasFrontEndV2 !== undefined) store.dispatch(env.hasOptInRoleSuccess({ hasFrontEndV2 }));
    if (launchedFromFrontEnd2) store.dispatch(env.setLaunchedViaFrontendV2());

    const fixture = TestBed.createComponent(FrontendV1Component);
    fixture.autoDetectChanges();
    const http = TestBed.inject(HttpTestingController);
    // The height is answered by itself, before the other requests, because the tests vary it and
    // let it fail.
    const property = requestTo('customnavbarheight');
    if (height === 'fails') property.flush(null, { status: 500, statusText: 'Server Error' });
    else property.flush({ value: height });
    // All other requests that are open by now get an empty answer, so that none is left to keep
    // the frame from becoming stable.
    http
      .match(() => true)
      .forEach((request) => request.flush(null, { status: 204, statusText: '' }));
    await fixture.whenStable();
    const frame = fixture.nativeElement as HTMLElement;
    const container = (name: string) => frame.querySelector<HTMLElement>(`#appComponent${name}`)!;
    return {
      fixture,
      events: TestBed.inject(EventsService),
      text: () => frame.textContent.trim(),
      outer: container('OuterContainer').style,
      inner: container('InnerContainer').style,
    };
  }

  // Texts of neighbouring bars follow each other without a space: "top 70foot" is the top bar with
  // a height of 70 and the bar at the foot. A height of 70 is expected both when the server has
  // none and when it fails, and "80" arrives as text.
  it.each<[string, Situation]>([
    ['', {}],
    ['top 70', { hasFrontEndV2: false }],
    ['top 80', { hasFrontEndV2: false, height: '80' }],
    ['top 70', { hasFrontEndV2: false, height: 'fails' }],
    ['top 70foot', { hasFrontEndV2: false, isPhone: true }],
    ['front end 2', { hasFrontEndV2: true }],
    ['front end 2background', { hasFrontEndV2: true, launchedFromFrontEnd2: true }],
    ['background', { hasFrontEndV2: true, launchedFromFrontEnd2: true, isPhone: true }],
  ])('shows "%s" with %o', async (bars, situation) => {
    const { text } = await show(situation);
    // Waits, as the bars may be drawn only after `show` has returned.
    await vi.waitFor(() => expect(text()).toBe(bars));
  });

  // On a tablet, the frame leaves 60 pixels above the screen, but none for a user who was sent
  // here from front end 2, where the background is shown in place of the bar.
  it.each([
    ['60px', false],
    ['0px', true],
  ])('leaves %s for the bar of front end 2 on a tablet', async (room, launchedFromFrontEnd2) => {
    const { outer } = await show({ hasFrontEndV2: true, isTablet: true, launchedFromFrontEnd2 });
    expect(outer.paddingTop).toBe(room);
  });

  it('makes room for a player and a PDF reader, and takes it back', async () => {
    const { events, fixture, inner, outer, text } = await show({
      hasFrontEndV2: false,
      isPhone: true,
    });

    events.broadcast('adjustLayoutForPlayerStartedNotification', 'show', 120);
    // The second notice names no padding, and the 120 pixels of the first must outlast it.
    events.broadcast('adjustLayoutForPlayerStartedNotification', 'show');
    await fixture.whenStable();
    expect([inner.paddingTop, outer.paddingTop]).toEqual(['120px', '0px']);
    // The bar at the foot has gone as well, though this is a phone.
    expect(text()).toBe('hidden 70');
    events.broadcast('adjustLayoutForPlayerEndedNotification');

    // A padding of 0 is a value of its own here: it must reach the height as "0px" and not be
    // replaced by that of the bar.
    events.broadcast('adjustLayoutForPdfViewerStartedNotification', { paddingTop: 0 });
    await fixture.whenStable();
    expect([inner.height, outer.paddingTop]).toEqual(['calc(100vh - 0px)', '0px']);
    events.broadcast('adjustLayoutForPdfViewerEndedNotification');
    await fixture.whenStable();
    // No style of either layout may stay behind on the inner container, and the outer one gets
    // back the 70 pixels for the bar.
    expect([inner.height, inner.paddingTop, outer.paddingTop]).toEqual(['', '', '70px']);
    expect(text()).toBe('top 70foot');
  });

  it('tells others that the bar hides, and hides it for them', async () => {
    const { events, fixture, text } = await show({ hasFrontEndV2: false });
    const heard: string[] = [];
    events.on('hideNavigation', () => heard.push('hide'));
    events.on('showNavigation', () => heard.push('show'));
    events.broadcast('adjustLayoutForPlayerStartedNotification', 'show');
    events.broadcast('adjustLayoutForPdfViewerStartedNotification', { paddingTop: 0 });
    events.broadcast('adjustLayoutForPdfViewerEndedNotification');
    events.broadcast('adjustLayoutForPlayerEndedNotification');
    // Each of the two starts is told as a hide, but the two ends together as a single show.
    expect(heard).toEqual(['hide', 'hide', 'show']);

    // The same event also works in the other direction: sent by somebody else, it hides the bar of
    // the frame.
    events.broadcast('hideNavigation');
    await fixture.whenStable();
    expect(text()).toBe('hidden 70');
  });

  it('leaves the navigation to the page that the app is embedded in', async () => {
    // Set before the frame is created, so that the address says "embedded" from its first moment
    // on.
    location.hash = '#/news?embedded=true';
    const { outer, text } = await show({ hasFrontEndV2: false });
    // Taken back before the checks, so that a failing one doesn't leave the address to later
    // tests.
    location.hash = '';
    expect(text()).toBe('');
    expect(outer.paddingTop).toBe('0px');
    // The rest of the app learns of the embedding through this runtime value.
    expect(TestBed.inject(RuntimeService).getValueForKey('simpleuser')).toBe(true);
  });
});
