import { Directive, inject } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';

/**
 * Opens the links of the texts in this element beside the phone app, in which they would take the
 * app's own place, and no way would lead back. In a browser they are links like any other.
 */
@Directive({
  selector: '[provideAppFriendlyLinks]',
  host: { '(click)': 'follow($event)' },
})
export class AppFriendlyLinksDirective {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly opener = inject(OutsideAddressOpener);

  protected follow(event: Event): void {
    if (!this.device.deviceIsApp()) return;
    const link = (event.target as Element).closest('a[href]');
    const address = link?.getAttribute('href');
    // What follows a "#" is a screen of the app.
    if (!address || address.startsWith('#')) return;
    event.preventDefault();
    this.opener.open(address, link?.getAttribute('target') ?? '_system');
  }
}
