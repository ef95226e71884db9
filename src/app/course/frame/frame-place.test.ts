/*
 * Checks the room that FramePlace works out for a phone in both orientations and for a tablet.
 * Device, window and helper are replaced by fixed values, so that the expected sizes follow from
 * plain subtraction.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { SequencerService } from '@app/course/sequencer';
import { FramePlace } from './frame-place';

@Component({ template: '' })
class PlayerComponent {
  /**
   * FramePlace injects an ElementRef and ends its subscriptions with its owner, so a component has
   * to create it.
   */
  readonly place = new FramePlace();
}

describe('FramePlace', () => {
  function start(controls = 0) {
    TestBed.configureTestingModule({
      providers: [
        { provide: SequencerService, useValue: {} },
        {
          provide: CoursePlaybackHelperService,
          useValue: {
            // Without popup bounds, the room is worked out from the window.
            getInlinePopupBounds: () => undefined,
            getPlaybackControllerHeight: () => controls,
          },
        },
      ],
    });
    TestBed.inject(RuntimeService).setValueWithKey('menuRealEstateType', 'OCCUPY');
    return TestBed.createComponent(PlayerComponent);
  }

  it.each([
    ['upright', 'portrait', { width: 390, height: 320 }],
    ['on its side', 'landscape', { width: 330, height: 380 }],
  ] as const)('leaves the controls their room in half the screen of a phone %s', (_, way, room) => {
    const device = DeviceDiscoveryService.prototype;
    vi.spyOn(device, 'deviceIsPhone').mockReturnValue(true);
    vi.spyOn(device, 'deviceIsAndroid').mockReturnValue(true);
    vi.spyOn(device, 'deviceOrientation').mockReturnValue(way);
    // Set before start(), as FramePlace reads the window when it is created. The window is wider
    // than high in both cases, so the reported orientation decides: upright leaves 380 - 60 = 320
    // of the height, on its side 390 - 60 = 330 of the width.
    Object.assign(window, { innerWidth: 390, innerHeight: 380 });
    expect(start().componentInstance.place.room()).toEqual(room);
  });

  it("stays within the page's margins on a wide tablet", async () => {
    vi.spyOn(DeviceDiscoveryService.prototype, 'deviceIsTablet').mockReturnValue(true);
    vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(15, 0, 1164));
    Object.assign(window, { innerWidth: 1194, innerHeight: 834 });
    const { componentInstance: player, nativeElement } = start(70);
    // It looks anew whenever something moves.
    (nativeElement as HTMLElement).dispatchEvent(new Event('scroll'));
    // Until the host is measured, its width counts as infinite and the room is 1194 wide. Then the
    // smaller width, 1164, wins, and the controls leave 834 - 70 = 764 of the height.
    await vi.waitFor(() => expect(player.place.room()).toEqual({ width: 1164, height: 764 }));
  });
});
