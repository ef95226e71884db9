/*
 * Puts StageScaling into a made-up window on a made-up device and checks the numbers it comes to.
 * The window's size, the device spies, the menu setting and the course sequence must all be in
 * place before the service is injected, as it reads some of them once while it is created. Later
 * changes reach it through a resize event, a call of measure or the isList signal, and its
 * computed styles can be read straight afterwards.
 */
import { TestBed } from '@angular/core/testing';
import { type Bounds, DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import type { MenuRealEstateType } from '@app/core/events/runtime-keys';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { SequencerService } from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { StageScaling } from './stage-scaling';

type Device = 'phone' | 'iphone' | 'tablet' | 'android tablet' | 'desktop';

describe('StageScaling', () => {
  function resize(width: number, height: number): void {
    // Assigning the size doesn't reach the service by itself; it reads the window again on the
    // event. Dispatching is synchronous, so the new factor can be expected right after this call.
    Object.assign(window, { innerWidth: width, innerHeight: height });
    dispatchEvent(new Event('resize'));
  }

  function scalingOn(
    device: Device,
    [width, height]: [number, number],
    { menu = 'NONE', canGrow = true, popup }: Settings = {},
  ): StageScaling {
    Object.assign(window, { innerWidth: width, innerHeight: height });
    TestBed.configureTestingModule({ providers: [provideStore(), StageScaling] });
    const discovery = TestBed.inject(DeviceDiscoveryService);
    // The endings let 'iphone' count as a phone and 'android tablet' as a tablet, while 'desktop'
    // matches neither.
    vi.spyOn(discovery, 'deviceIsPhone').mockReturnValue(device.endsWith('phone'));
    vi.spyOn(discovery, 'deviceIsTablet').mockReturnValue(device.endsWith('tablet'));
    vi.spyOn(discovery, 'deviceIsAndroid').mockReturnValue(device === 'android tablet');
    vi.spyOn(discovery, 'deviceIsIOS').mockReturnValue(device === 'iphone');
    const helper = TestBed.inject(CoursePlaybackHelperService);
    // The bar of 70 pixels comes off the room's height: a desktop window of 900 leaves 830.
    vi.spyOn(helper, 'getPlaybackControllerHeight').mockReturnValue(
      device.endsWith('phone') ? 0 : 70,
    );
    vi.spyOn(helper, 'getInlinePopupBounds').mockReturnValue(popup);
    // Whether a phone keeps a margin is decided once, when StageScaling is created, so this has to
    // come before the injection below.
    TestBed.inject(RuntimeService).setValueWithKey('menuRealEstateType', menu);
    Object.assign(TestBed.inject(SequencerService), {
      sequence: () => ({ authoringUpscaleEnabled: canGrow }),
    });
    return TestBed.inject(StageScaling);
  }

  interface Settings {
    menu?: MenuRealEstateType;
    canGrow?: boolean;
    popup?: Bounds;
  }

  // With OCCUPY, an upright phone of 412 keeps 60 free: (412 - 60) / 1024 = 0.34375. A desktop of
  // 512 by 900 draws the page 290 high, but its container keeps 450 for the menu.
  it.each<[Device, [number, number], Settings, factor: number, height: string]>([
    ['desktop', [1280, 900], {}, 1.25, '725px'],
    ['desktop', [1280, 900], { canGrow: false }, 1, '580px'],
    ['desktop', [1280, 650], {}, 1, '580px'],
    ['desktop', [1280, 900], { popup: { width: 512, height: 580 } }, 0.5, '580px'],
    ['desktop', [512, 900], {}, 0.5, '450px'],
    ['tablet', [768, 1024], {}, 0.75, '954px'],
    ['android tablet', [768, 1024], {}, 0.75, '954px'],
    ['phone', [412, 800], { menu: 'OCCUPY' }, 0.34375, '800px'],
    ['phone', [512, 900], { menu: 'OVERLAY' }, 0.5, '900px'],
    ['phone', [1000, 290], { menu: 'OVERLAY' }, 0.5, '290px'],
    ['phone', [572, 400], { menu: 'OVERLAY' }, 0.5, '400px'],
  ])('fits the stage into a %s of %j with %j', (device, size, settings, factor, height) => {
    const scaling = scalingOn(device, size, settings);
    expect(scaling.scaleFactor()).toBe(factor);
    expect(scaling.containerStyle()['height']).toBe(height);
    expect(scaling.componentStyle()).toEqual({ transform: `scale(${factor})` });
    // The factor gets into RuntimeService through an effect, which runs with this tick and not
    // when the signal is read.
    TestBed.tick();
    const runtime = TestBed.inject(RuntimeService);
    expect(runtime.getValueForKey('courseplayerAppliedScaleFactor')).toBe(factor);
  });

  it('gives a list all of a narrow window', () => {
    // The factor is 0.5, so the stage is 580 * 0.5 = 290 high. As a list it takes the whole room,
    // 870 - 70 = 800.
    const scaling = scalingOn('desktop', [512, 870]);
    expect(scaling.stageStyle()['height']).toBe('290px');
    scaling.isList.set(true);
    expect(scaling.stageStyle()['height']).toBe('800px');
    expect(scaling.containerStyle()['height']).toBe('800px');
  });

  it('fits into a frame that leaves a margin on a tablet', () => {
    const scaling = scalingOn('tablet', [1180, 820]);
    const page = document.createElement('div');
    // Without this measurement the window's width would count, and the factor would be 1180 /
    // 1024, about 1.15.
    vi.spyOn(page, 'getBoundingClientRect').mockReturnValue({ top: 0, width: 1024 } as DOMRect);
    scaling.measure(page);
    expect(scaling.scaleFactor()).toBe(1);
  });

  it('zooms on iPhones, and follows them when they are turned, but not when they show a keyboard', () => {
    const scaling = scalingOn('iphone', [1084, 580]);
    expect(scaling.componentStyle()).toMatchObject({ zoom: '1' });
    const field = document.body.appendChild(document.createElement('input'));
    field.focus();
    // The width is the same and a field has the focus, so this passes for a keyboard. If it were
    // followed, the factor would be 290 / 580 = 0.5.
    resize(1084, 290);
    expect(scaling.scaleFactor()).toBe(1);
    // A changed width means that the phone was turned, even while the field still has the focus.
    resize(512, 1000);
    expect(scaling.scaleFactor()).toBe(0.5);
    // The document is shared with other tests, and a focused field left in it would make them
    // ignore a resize.
    field.remove();
  });
});
