import { Component, DestroyRef, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import type { InAppBrowserEvent, InAppBrowserWindow } from '@app/core/bridge/phone-plugins';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { FadingCardComponent } from '../fading-card.component';
import { MessageRowComponent } from '../message-row.component';
import { SupportSignInService } from '../support-sign-in.service';
import { authorizeRequest, codeInAddress, codeInTitle, isAccessManager } from './oauth2-provider';
import { OAuth2Service } from './oauth2.service';

/**
 * Signs the phone app's user in with an outside OAuth2 provider, whose pages show in the phone's
 * in-app browser until one of them carries the authorisation's code.
 */
@Component({
  selector: 'oauth2',
  imports: [
    CasingPolicyPipe,
    FadingCardComponent,
    I18nKeyPipe,
    MessageRowComponent,
    SpinnerComponent,
  ],
  template: `
    @if (failure()) {
      <div class="vl-sign-in__content">
        <vl-fading-card>
          <vl-message-row [text]="failure()" />
          <button type="button" class="vl-largebtn" (click)="oauth2cancelled()">
            {{ 'core::back' | i18nkey | casingpolicy }}
          </button>
        </vl-fading-card>
      </div>
    } @else {
      <vl-spinner class="loginspinner" />
    }
  `,
  host: { class: 'vl-sign-in' },
})
export class OAuth2Component {
  private readonly bridge = inject(PhoneBridge);
  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private readonly oauth2 = inject(OAuth2Service);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly router = inject(Router);
  private readonly settings = inject(CoreWebServices);
  private readonly supportSignIn = inject(SupportSignInService);

  protected readonly failure = signal('');
  private browserRef?: InAppBrowserWindow;
  private hasCode = false;

  private readonly browserEvents: [InAppBrowserEvent, (event: { url?: string }) => void][] = [
    ['exit', () => this.oauth2cancelled()],
    ['loadstart', ({ url = '' }) => this.use(codeInAddress(url, this.settings.oauth2RedirectUri))],
    ['loadstop', () => void this.readTitle()],
    // The address with the code can't be loaded either, and must not be in the log.
    [
      'loaderror',
      (event) => !this.hasCode && this.log.error('loaderrorEventHandler: error', event),
    ],
  ];

  constructor() {
    listenToEvents({
      oauth2WasSuccessful: () => this.oauth2success(),
      oauth2WasCancelled: () => this.oauth2cancelled(),
    });
    inject(DestroyRef).onDestroy(() => {
      this.closeBrowser();
      this.supportSignIn.end();
    });
    this.oauth2authorize();
  }

  protected oauth2cancelled(): void {
    void this.router.navigate(['/index']);
  }

  private oauth2authorize(): void {
    const { inAppBrowser } = this.bridge.plugins;
    if (!inAppBrowser) {
      // In a browser the server has pages for this.
      if (this.supportSignIn.isRunning) this.opener.leaveFor(this.settings.supportResourceUrl);
      else this.oauth2cancelled();
      return;
    }
    if (!this.oauth2.isSetUp) {
      this.failure.set('This sign-in is not set up.');
      return;
    }
    this.browserRef = inAppBrowser.open(
      authorizeRequest(this.settings),
      '_blank',
      'location=no,clearsessioncache=yes,clearcache=yes,toolbar=no,hardwareback=no,allowInlineMediaPlayback=yes',
    );
    this.browserRef.show();
    for (const [event, listener] of this.browserEvents) {
      this.browserRef.addEventListener(event, listener);
    }
  }

  private async readTitle(): Promise<void> {
    if (this.hasCode || !isAccessManager(this.settings.oauth2AuthorizeUrl)) return;
    const html = await this.browserRef?.executeScript('document.documentElement.innerHTML');
    this.use(codeInTitle(String(html)));
  }

  /** A code is good for one exchange, but several pages may carry it. */
  private use(code: string | undefined): void {
    if (!code || this.hasCode) return;
    this.hasCode = true;
    this.browserRef?.hide();
    this.oauth2.oauth2login(code).catch(({ message }: Error) => {
      this.closeBrowser();
      this.failure.set(message);
      alert(message);
    });
  }

  private oauth2success(): void {
    this.closeBrowser();
    this.events.broadcast('loginWasSuccessful');
  }

  /** Without its events: the browser's end would count as the user's decision to stop. */
  private closeBrowser(): void {
    for (const [event, listener] of this.browserEvents) {
      this.browserRef?.removeEventListener(event, listener);
    }
    this.browserRef?.close();
    this.browserRef = undefined;
  }
}
