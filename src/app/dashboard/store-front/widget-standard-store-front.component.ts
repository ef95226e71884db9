/*
 * Loads the tiles for one widget and for the kind of device at hand, and gives the template what
 * it needs to draw them. The device is settled once, when the component is made; it decides both
 * which list the service is asked for and which face of an item is shown. The list hangs on the
 * widget's id, and the counts hang on the list's value. Heights go the other way: `report` passes
 * them out to the parent, together with the widget's index.
 */
import { Component, inject, input, output } from '@angular/core';
import type {
  StoreFrontDeviceType,
  StoreFrontItem,
  StoreFrontSupplierLink,
} from '@app/activities/data';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { cssUrl } from '@app/core/view/css-url';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe, PlainTextPipe } from '@app/core/view/text.pipes';
import {
  injectWidgetProperty,
  WidgetFrameComponent,
  type WidgetHeightReport,
} from '@app/dashboard/widget';
import { StoreFrontActions } from './store-front-actions.service';
import { StoreFrontBoardComponent } from './store-front-board.component';
import { injectCounts } from './store-front-counts';
import { faceOf, type StoreFrontDevice, type StoreFrontFace } from './store-front-face';
import { StoreFrontPopupComponent } from './store-front-popup.component';
import { StoreFrontTileComponent } from './store-front-tile.component';
import { StorefrontStandardService } from './storefront-standard.service';

/**
 * The service wants these names instead of the app's own. As a `Record`, it doesn't compile until
 * a new kind of device has its entry too.
 */
const DEVICE_TYPES: Record<StoreFrontDevice, StoreFrontDeviceType> = {
  phone: 'TYPE_PHONE',
  tablet: 'TYPE_TABLET',
  desktop: 'TYPE_DESKTOP',
};

/** A board of tiles that the platform's administrators have put together for each kind of device. */
@Component({
  selector: 'vl-widget-standard-storefront',
  imports: [
    EnterLeaveAnimation,
    I18nKeyPipe,
    SafePipe,
    CasingPolicyPipe,
    PlainTextPipe,
    StoreFrontBoardComponent,
    StoreFrontPopupComponent,
    StoreFrontTileComponent,
    WidgetFrameComponent,
  ],
  providers: [StoreFrontActions],
  templateUrl: './widget-standard-store-front.component.html',
  styleUrl: './widget-standard-store-front.component.scss',
})
export class WidgetStandardStoreFrontComponent {
  readonly widgetId = input.required<number>();
  readonly widgetIndex = input.required<number>();
  readonly widgetHeight = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();

  private readonly service = inject(StorefrontStandardService);
  private readonly web = inject(CoreWebServices);
  protected readonly outside = inject(OutsideAddressOpener);
  protected readonly actions = inject(StoreFrontActions);

  /**
   * Read once, so it doesn't follow later changes. It has to stand above the fields that use it,
   * as they are set from top to bottom.
   */
  private readonly device = deviceOf(inject(DeviceDiscoveryService));
  protected readonly isPhone = this.device === 'phone';
  /**
   * Tablets count as 'desktop' here, although their tiles are asked for as 'TYPE_TABLET'.
   */
  protected readonly platformIdentifier = this.isPhone ? 'phone' : 'desktop';

  /**
   * Takes the signal itself and not its value, because a required input can't be read yet while
   * the fields are being set.
   */
  protected readonly storeFrontItems = reloadable(
    (id) => this.service.getStoreFrontItemsWithDeviceType(id, DEVICE_TYPES[this.device]),
    this.widgetId,
  );
  protected readonly countOf = injectCounts(this.storeFrontItems.value);
  protected readonly customTextColor = injectWidgetProperty(this.widgetId, 'customTextColor');
  protected readonly textShadowEnabled = injectWidgetProperty(this.widgetId, 'textShadowEnabled');

  constructor() {
    inject(Ri18nService).getLocalizationForPlugin('storefront');
  }

  protected faceOf(item: StoreFrontItem): StoreFrontFace | undefined {
    return faceOf(item, this.device);
  }

  /**
   * Nothing is put between the prefix and the icon, so the icon's path has to bring its own slash.
   */
  protected logoOf({ icon }: StoreFrontSupplierLink): string {
    return cssUrl(this.web.cwsUrlPrefix + icon);
  }

  protected report(aHeight: number): void {
    this.suppliedHeightForWidgetWithIndex.emit({ anIndex: this.widgetIndex(), aHeight });
  }
}

/**
 * The phone is asked about first, so it wins if both answers are true. What is neither phone nor
 * tablet is a desktop.
 */
function deviceOf(discovery: DeviceDiscoveryService): StoreFrontDevice {
  if (discovery.deviceIsPhone()) return 'phone';
  return discovery.deviceIsTablet() ? 'tablet' : 'desktop';
}
