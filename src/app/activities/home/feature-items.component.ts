/*
 * Draws a tile for each store front item in the store, or a placeholder as long as there are none.
 * An item's type decides both its picture and what a click does: some types have a fixed picture,
 * others bring their own, and links leave the app while routes stay within it. Width, height and
 * type also go into the class names that the style sheet works with.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementPlaceholderComponent } from '@app/ui/content-element/content-element-placeholder.component';
import { ContentElementComponent } from '@app/ui/content-element/content-element.component';
import { Store } from '@ngrx/store';
import { selectFeatureItems, type StoreFrontItem, type StoreFrontItemType } from '../data';
import { navigateToItemRoute } from '../data/features.actions';

/** Items of these types look the same everywhere. */
const PICTURES: Partial<Record<StoreFrontItemType, string>> = {
  TYPE_NEWS: 'news',
  TYPE_MESSAGE: 'messages',
  TYPE_ACTIVITIES: 'courses',
  TYPE_SUPPLIERLINK: 'supplierlinks',
  TYPE_BC_BUTTON: 'bc-button',
  TYPE_FILESHARING: 'filesharing',
  TYPE_PERCIPIO: 'percipio',
  TYPE_COMMUNITY: 'community',
  TYPE_ELEARNING: 'elearning',
};

/** The items of the user's store front, as tiles of their own sizes with the title on the picture. */
@Component({
  selector: 'vl-feature-items',
  imports: [
    AsyncPipe,
    ContentElementComponent,
    ContentElementContainerComponent,
    ContentElementPlaceholderComponent,
    I18nKeyV2Pipe,
    SafePipe,
  ],
  template: `
    <vl-contentelement-container>
      <h2 vl-contentelement-container-title>
        {{ 'storefront::featured_items' | i18nkeyv2 | async }}
      </h2>
      @for (item of items(); track item) {
        <div
          class="feature-item-variable-width feature-item-width-{{ item.width }}-height-{{
            item.height
          }} custom-feature-item-{{ item.type }}"
        >
          <vl-contentelement
            [thumbnailImageUrl]="getThumbnailImageUrl(item)"
            (click)="onFeatureItemClicked(item)"
          >
            <div class="name" [innerHTML]="item.title | safe: 'html'"></div>
          </vl-contentelement>
        </div>
      } @empty {
        <vl-contentelement-placeholder />
      }
    </vl-contentelement-container>
  `,
  styleUrl: './feature-items.component.scss',
})
export class FeatureItemsComponent {
  private readonly store = inject(Store);
  private readonly outside = inject(OutsideAddressOpener);
  private readonly coreWebServices = inject(CoreWebServices);

  protected readonly items = this.store.selectSignal(selectFeatureItems);

  /**
   * The type decides before the fields do: a supplier link that has a route as well still opens
   * its link. Where the field that counts for the type is missing, the click does nothing.
   */
  protected onFeatureItemClicked({ type, link, route }: StoreFrontItem): void {
    if (type === 'TYPE_EXTERNAL_LINK' || type === 'TYPE_SUPPLIERLINK') {
      if (link) this.outside.open(link, '_system');
    } else if (route) {
      // Goes through the store, as the tags of the start page do, instead of calling the router
      // here.
      this.store.dispatch(navigateToItemRoute({ route }));
    }
  }

  /**
   * Gives false when the item has no picture. A fixed picture wins over the item's own icon, so
   * TYPE_NEWS gets storefront-icon-news.png even if it has an icon.
   */
  protected getThumbnailImageUrl({ type, icon, externalIcon }: StoreFrontItem): string | false {
    const { ngContext, cwsUrlPrefix } = this.coreWebServices;
    const name = PICTURES[type];
    if (name) return `${ngContext}/core-ng/gfx/storefront/storefront-icon-${name}.png`;
    // Only external links keep their picture in externalIcon; the other types without a fixed
    // picture use icon.
    const path = type === 'TYPE_EXTERNAL_LINK' ? externalIcon : icon;
    // The two are joined as they are, so a slash between them has to come from one of them.
    return path ? cwsUrlPrefix + path : false;
  }
}
