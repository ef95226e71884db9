/*
 * Checks the held orientation through a stubbed plugin, and the end of a turn through window
 * events. The timers are fake, because the service compares Date.now() with the time of the last
 * turn and defers its broadcast by a timeout.
 */
import { TestBed } from '@angular/core/testing';
import { usePhoneBridge } from '@testing/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { ScreenOrientationService } from './screen-orientation.service';

describe('ScreenOrientationService', () => {
  beforeEach(() => void vi.useFakeTimers());

  function start(isTablet: boolean) {
    const setOrientation = vi.fn(async () => undefined);
    usePhoneBridge({ screenOrientation: { setOrientation } });
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsTablet').mockReturnValue(isTablet);
    TestBed.inject(ScreenOrientationService).handleScreenOrientation();
    return setOrientation;
  }

  it.each([
    [true, 'landscape'],
    [false, 'portrait'],
  ])('on a tablet (%o) holds the screen in %s', async (isTablet, orientation) => {
    const setOrientation = start(isTablet);
    await vi.advanceTimersByTimeAsync(250);
    expect(setOrientation).toHaveBeenCalledExactlyOnceWith(orientation);
  });

  it('tells when a turn has ended while a course allows it', () => {
    start(false);
    const events = TestBed.inject(EventsService);
    const turned = vi.fn();
    events.on('screenOrientationAnimationDidEndNotification', turned);
    const turn = () => {
      window.dispatchEvent(new Event('orientationchange'));
      window.dispatchEvent(new Event('resize'));
      vi.advanceTimersByTime(1000);
    };

    // No course has started, so the service doesn't listen to the window yet.
    turn();
    expect(turned).not.toHaveBeenCalled();
    events.broadcast('courseWithArbitraryScreenOrientationDidStartNotification');
    turn();
    // turn() has moved the clock on by 1000 ms, and the service only accepts a resize less than
    // 1000 ms after the turn, so this one isn't reported.
    window.dispatchEvent(new Event('resize'));
    vi.runOnlyPendingTimers();
    expect(turned).toHaveBeenCalledOnce();
    events.broadcast('courseWithArbitraryScreenOrientationDidFinishNotification');
    turn();
    expect(turned).toHaveBeenCalledOnce();
  });
});
