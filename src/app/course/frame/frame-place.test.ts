import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { SequencerService } from '@app/course/sequencer';
import { FramePlace } from './frame-place';

@Component({ template: '' })
class PlayerComponent {
  readonly place = new FramePlace();
}

describe('FramePlace', () => {
  it.each([
    ['upright', 'portrait', { width: 390, height: 320 }],
    ['on its side', 'landscape', { width: 330, height: 380 }],
  ] as const)('leaves the controls their room in half the screen of a phone %s', (_, way, room) => {
    const device = DeviceDiscoveryService.prototype;
    vi.spyOn(device, 'deviceIsPhone').mockReturnValue(true);
    vi.spyOn(device, 'deviceIsAndroid').mockReturnValue(true);
    vi.spyOn(device, 'deviceOrientation').mockReturnValue(way);
    Object.assign(window, { innerWidth: 390, innerHeight: 380 });
    TestBed.configureTestingModule({
      providers: [
        { provide: SequencerService, useValue: {} },
        {
          provide: CoursePlaybackHelperService,
          useValue: { getInlinePopupBounds: () => undefined },
        },
      ],
    });
    TestBed.inject(RuntimeService).setValueWithKey('menuRealEstateType', 'OCCUPY');
    expect(TestBed.createComponent(PlayerComponent).componentInstance.place.room()).toEqual(room);
  });
});
