import { inject, Service } from '@angular/core';
import { appConfig } from '@app/core/server/app-config';
import { CoreWebServices } from '@app/core/server/core-web-services';

const SIGN_ON_PATH = '/auth/realms/master/protocol/openid-connect';

/**
 * The platform's support staff sign in at a server of their own. For as long as that lasts, its
 * settings take the place of the installation's.
 */
@Service()
export class SupportSignInService {
  private readonly coreWebServices = inject(CoreWebServices);
  private ownSettings?: Pick<
    CoreWebServices,
    'oauth2ClientId' | 'oauth2AuthorizeUrl' | 'oauth2TokenUrl' | 'oauth2Claim'
  >;

  get isRunning(): boolean {
    return this.ownSettings !== undefined;
  }

  begin(): void {
    const { oauth2ClientId, oauth2AuthorizeUrl, oauth2TokenUrl, oauth2Claim } =
      this.coreWebServices;
    this.ownSettings ??= { oauth2ClientId, oauth2AuthorizeUrl, oauth2TokenUrl, oauth2Claim };
    const { supportclientid, supportserver } = appConfig().app;
    Object.assign(this.coreWebServices, {
      oauth2ClientId: supportclientid,
      oauth2AuthorizeUrl: supportserver && `${supportserver}${SIGN_ON_PATH}/auth`,
      oauth2TokenUrl: supportserver && `${supportserver}${SIGN_ON_PATH}/token`,
      oauth2Context: 'supportoauth2',
      oauth2Claim: 'email',
    });
  }

  /** Puts the installation's own settings back. */
  end(): void {
    if (!this.ownSettings) return;
    Object.assign(this.coreWebServices, this.ownSettings, { oauth2Context: 'oauth2login' });
    this.ownSettings = undefined;
  }
}
