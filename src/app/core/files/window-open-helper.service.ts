import { inject, Service } from '@angular/core';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { Ri18nService } from '../texts/ri18n.service';
import { OutsideAddressOpener } from './outside-address';

export type WindowOpen = (address: string, target?: string, features?: string) => boolean;

/** How features open an outside page: the same way and with the same window features everywhere. */
@Service()
export class WindowOpenHelperService {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly texts = inject(Ri18nService);

  windowOpenMethodHelper(): WindowOpen {
    return (address, target, features) => this.opener.open(address, target, features);
  }

  windowOpenOptionsHelper(): string {
    const features = 'menubar=no,status=no,toolbar=yes,closebuttoncolor=#ffffff';
    return this.device.deviceIsIOS() ? `${features},location=no` : features;
  }

  /** The close button of the phone's browser then reads like the app's own back buttons. */
  async windowOpenOptionsHelperWithLocalizedDoneButtonLabel(): Promise<string> {
    const features = this.windowOpenOptionsHelper();
    // A page opens without the caption rather than not at all.
    const caption = await this.texts.getLocalizedValueWithKey('core::back').catch(() => '');
    return caption ? `${features},closebuttoncaption=${caption}` : features;
  }
}
