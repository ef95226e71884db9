/*
 * Draws a button for each supplier, with its picture or, without one, its title as HTML. The list
 * comes from the service through `reloadable`, which the frame also gets, so that it can show
 * waiting and failure. A click hands the supplier's link to the window helper, which knows how to
 * open it on the device at hand.
 */
import { Component, inject } from '@angular/core';
import { WindowOpenHelperService } from '@app/core/files/window-open-helper.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe, PlainTextPipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import type { SupplierLink } from './supplier-link';
import { WidgetSupplierLinksService } from './widget-supplier-links.service';

/** A tile for each supplier, which opens the supplier's own pages. */
@Component({
  selector: 'vl-widget-supplierlinks',
  imports: [CasingPolicyPipe, I18nKeyPipe, PlainTextPipe, SafePipe, WidgetFrameComponent],
  template: `
    <vl-widget-frame
      headClass="vl-supplierlinks-top"
      [heading]="'core::supplierlinks' | i18nkey | casingpolicy"
      [answer]="supplierLinks"
    >
      <div class="tiles">
        @for (supplier of supplierLinks.value(); track $index) {
          <button type="button" [title]="supplier.title | plaintext" (click)="open(supplier)">
            @if (supplier.thumbnail) {
              <img
                [src]="pictures + supplier.thumbnail | safe: 'url'"
                [alt]="supplier.title | plaintext"
              />
            } @else {
              <span [innerHTML]="supplier.title | safe: 'html'"></span>
            }
          </button>
        }
      </div>
    </vl-widget-frame>
  `,
  styles: `
    .tiles {
      display: flex;
      flex-wrap: wrap;
      gap: 12px;
      padding: 0 16px 16px;
    }

    button {
      display: grid;
      place-items: center;
      width: 100px;
      height: 100px;
      padding: 4px;
      overflow: hidden;
      border: 1px solid var(--mat-sys-outline-variant);
      border-radius: 4px;
      background: none;
      color: inherit;
      font: inherit;
      overflow-wrap: anywhere;
      cursor: pointer;

      &:hover {
        border-color: currentcolor;
      }

      &:focus-visible {
        outline: 2px solid var(--mat-sys-primary);
        outline-offset: 2px;
      }
    }

    span {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 4;
      hyphens: auto;
      hyphenate-limit-chars: 10;
    }

    img {
      width: 100%;
      height: 100%;
      object-fit: contain;
    }
  `,
})
export class WidgetSupplierLinksComponent {
  private readonly service = inject(WidgetSupplierLinksService);
  private readonly windows = inject(WindowOpenHelperService);

  /**
   * Ends with a slash, so a thumbnail's path must not begin with one: 'a/laces.png' becomes
   * '/vfs/a/laces.png' below the prefix.
   */
  protected readonly pictures = `${inject(CoreWebServices).cwsUrlPrefix}/vfs/`;
  protected readonly supplierLinks = reloadable(() => this.service.getSupplerLinks());

  /**
   * Passes the link on unfiltered. That a `javascript:` link opens nothing, as the test expects,
   * rests on the helper, so keep opening through it. A click takes effect only after the label of
   * the close button is there.
   */
  protected async open({ link }: SupplierLink): Promise<void> {
    const features = await this.windows.windowOpenOptionsHelperWithLocalizedDoneButtonLabel();
    // The helper returns the function that opens, hence the second pair of brackets. For an in-app
    // browser, '_system' means the phone's own browser.
    this.windows.windowOpenMethodHelper()(link, '_system', features);
  }
}
