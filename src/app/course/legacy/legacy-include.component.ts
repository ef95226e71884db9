import { Component, inject } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { BackLinkComponent } from '@app/course/frame';
import { canBeShown, isUpload } from './uploads';

/**
 * Shows a page of the server's older web interface. A link to it may come from anybody: what people have
 * uploaded gets no rights here, or it could act as the reader.
 */
@Component({
  selector: 'vl-legacy-include',
  imports: [BackLinkComponent, I18nKeyPipe, SafePipe],
  template: `
    <vl-back-link (back)="goBack()" />
    @if (!isUpload) {
      <iframe
        id="velmoramain"
        name="velmoramain"
        title="Velmora"
        [src]="url | safe: 'resourceUrl'"
      ></iframe>
    } @else {
      <a class="btn btn-default" download [href]="url">{{ 'core::download' | i18nkey }}</a>
      @if (canBeShown) {
        <iframe
          id="velmoramain"
          name="velmoramain"
          title="Velmora"
          sandbox
          [src]="url | safe: 'resourceUrl'"
        ></iframe>
      }
    }
  `,
  styles: `
    :host {
      display: block;
      max-width: 1100px;
      margin: 0 auto 24px;
    }

    iframe {
      display: block;
      width: 100%;
      height: 580px;
      margin-top: 8px;
      border: 0;
      background: #fff;
    }
  `,
})
export class LegacyIncludeComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly router = inject(Router);

  protected readonly url = this.addressOfPage();
  protected readonly isUpload = isUpload(this.url);
  protected readonly canBeShown = canBeShown(this.url);

  protected goBack(): void {
    void this.router.navigate(['frontinit']);
  }

  /** What the app's address has after a question mark belongs to the page. */
  private addressOfPage(): string {
    const { params, queryParams } = inject(ActivatedRoute).snapshot;
    const query = new URLSearchParams(queryParams).toString();
    return `${this.coreWebServices.cwsUrlPrefix}/${params['legacyurl']}${query && `?${query}`}`;
  }
}
