import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { SafePipe } from '@app/core/view/safe.pipe';
import { BackLinkComponent } from '@app/course/frame';
import { Store } from '@ngrx/store';

/** Shows a page of the server's older web interface. */
@Component({
  selector: 'vl-legacy-include',
  imports: [BackLinkComponent, SafePipe],
  template: `
    <vl-back-link (back)="goBack()" />
    <iframe
      id="velmoramain"
      name="velmoramain"
      title="Velmora"
      [src]="url() | safe: 'resourceUrl'"
    ></iframe>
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

  private readonly path = inject(Store).selectSignal(selectRouteParam('legacyurl'));
  protected readonly url = computed(() => {
    const path = this.path();
    return path === undefined ? 'about:blank' : `${this.coreWebServices.cwsUrlPrefix}/${path}`;
  });

  protected goBack(): void {
    void this.router.navigate(['frontinit']);
  }
}
