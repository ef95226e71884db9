import { afterNextRender, Directive, ElementRef, inject } from '@angular/core';
import { DeviceDiscoveryService } from '../device/device-discovery.service';

/** Marks a check box inside the iOS app, so that its touch handling leaves the taps on it alone. */
@Directive({ selector: '[needsclick]' })
export class NeedsClickDirective {
  constructor() {
    const device = inject(DeviceDiscoveryService);
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    if (!device.deviceIsApp() || !device.deviceIsIOS()) return;
    afterNextRender(() => {
      for (const part of nativeElement.querySelectorAll('.mdc-checkbox, label')) {
        part.classList.add('needsclick');
      }
    });
  }
}
