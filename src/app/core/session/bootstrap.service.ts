import { HttpClient, type HttpResponse } from '@angular/common/http';
import { DOCUMENT, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { PhoneBridge } from '../bridge/phone-bridge';
import { Log } from '../events/log';
import { appConfig } from '../server/app-config';
import { CoreWebServices } from '../server/core-web-services';
import { readCurrentUser } from '../server/current-user';
import { ServerWatch } from '../server/server-watch.service';
import { AppService, type SkinAnswer } from './app.service';
import { selectAuthenticated, selectHasFrontEndV2 } from './front-end-env.selectors';

/** Any other value, the empty text included, lets the app ask for a skin. */
const NO_SKIN: unknown[] = [undefined, null, false, 'false'];

/** Gives front end 2 its style sheet, which the server keeps, and takes the phone's splash screen away. */
@Service()
export class BootstrapService {
  private readonly http = inject(HttpClient);
  private readonly app = inject(AppService);
  private readonly bridge = inject(PhoneBridge);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly document = inject(DOCUMENT);
  private readonly log = inject(Log);
  private readonly watch = inject(ServerWatch);
  private readonly willRequestSkin = !NO_SKIN.includes(appConfig().defaults.willRequestSkin);

  private readonly isSignedIn = inject(Store).selectSignal(selectAuthenticated);
  private readonly hasFrontEndV2 = inject(Store).selectSignal(selectHasFrontEndV2);
  /** The latest style sheet, or its way here. */
  private styleSheet?: Promise<void>;
  /** One for all who sign in: each sheet takes the place of the one before. */
  private readonly style = this.document.createElement('style');

  hideSplashScreen(): void {
    this.bridge.plugins.splashScreen?.hide?.();
  }

  /** Resolves when the sheet is in place, or can't be. */
  handleFrontendV2Stylesheet(): Promise<void> {
    return this.determineIfSkinShouldBeApplied(this.hasFrontEndV2());
  }

  async determineIfSkinShouldBeApplied(hasFrontEndV2: boolean | undefined): Promise<void> {
    if (hasFrontEndV2 === false) return;
    await (this.styleSheet = this.applySkin());
  }

  /**
   * Some screens of front end 2 are for everybody, such as the news: whoever hasn't got the sheet by
   * the sign-in gets it with the first of them.
   */
  async prepareFrontEnd2(): Promise<void> {
    if (this.isSignedIn()) await (this.styleSheet ??= this.applySkin());
    else if (!readCurrentUser()) await this.applySkinViaStyleTag();
  }

  hasStyleSheet(): boolean {
    return this.style.isConnected;
  }

  getV2Skin(): Promise<HttpResponse<SkinAnswer>> {
    return this.app.getSkin();
  }

  async applySkinViaStyleTag(suffix = ''): Promise<void> {
    const url = `${this.coreWebServices.ngContext}/core-ng/cssv2/mainv2${suffix}.css`;
    try {
      const sheet = this.http.get(url, {
        headers: { 'Content-Type': 'text/plain; charset=utf-8' },
        responseType: 'text',
      });
      // Nobody can read front end 2 without it.
      this.applyAtOnce(await firstValueFrom(sheet.pipe(this.watch.insist())));
    } catch (error) {
      this.log.error('No style sheet for front end 2', url, error);
      // Not every skin has one of its own.
      if (suffix) await this.applySkinViaStyleTag();
    }
  }

  private async applySkin(): Promise<void> {
    const answer = this.willRequestSkin ? await this.getV2Skin().catch(() => undefined) : undefined;
    const skin = answer?.status === 200 ? answer.body?.skin : undefined;
    await this.applySkinViaStyleTag(skin ? `.${skin}` : '');
  }

  /** What stands on the page already takes its place without gliding there. */
  private applyAtOnce(css: string): void {
    this.style.textContent = `${css} *, ::before, ::after { transition: none !important }`;
    if (!this.style.isConnected) this.document.head.append(this.style);
    this.document.body.getBoundingClientRect();
    this.style.textContent = css;
  }
}
