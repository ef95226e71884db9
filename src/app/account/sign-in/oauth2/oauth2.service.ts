import { HttpClient, HttpParams } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import { EventsService } from '@app/core/events/events.service';
import { appConfig } from '@app/core/server/app-config';
import { encodeBase64 } from '@app/core/server/base64';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { readCurrentUser, removeCurrentUser } from '@app/core/server/current-user';
import { LoginService } from '@app/core/session/login.service';
import { firstValueFrom } from 'rxjs';
import { decodeJwt, encodeJwt } from './json-web-token';
import { isAccessManager } from './oauth2-provider';

const basic = (name: string, secret: string) => `Basic ${encodeBase64(`${name}:${secret}`)}`;

/**
 * Turns the code that an OAuth2 provider gave to the user into a session at the server. A failure
 * rejects with a text that names the stage.
 */
@Service()
export class OAuth2Service {
  private readonly bridge = inject(PhoneBridge);
  private readonly events = inject(EventsService);
  private readonly http = inject(HttpClient);
  private readonly loginService = inject(LoginService);
  private readonly settings = inject(CoreWebServices);

  /** Without these settings no provider can sign anybody in. */
  get isSetUp(): boolean {
    const { oauth2AuthorizeUrl, oauth2ClientId, oauth2TokenUrl } = this.settings;
    return Boolean(
      oauth2AuthorizeUrl &&
      oauth2ClientId &&
      oauth2TokenUrl &&
      (!isAccessManager(oauth2AuthorizeUrl) || appConfig().app.oauth2tokensigningkey),
    );
  }

  async oauth2login(code: string): Promise<void> {
    if (isAccessManager(this.settings.oauth2AuthorizeUrl))
      await this.accessmanageroauth2login(code);
    else await this.microsoftoauth2login(code);
    this.events.broadcast('oauth2WasSuccessful');
  }

  /** The access token itself is the password, and names the user. */
  private async microsoftoauth2login(code: string): Promise<void> {
    const { oauth2ClientId: clientId = '', oauth2ClientSecret: secret } = this.settings;
    const { data } = await stage('microsoftoauth2login error (1)', () =>
      this.nativePost(
        this.settings.oauth2TokenUrl ?? '',
        {
          grant_type: 'authorization_code',
          client_id: clientId,
          redirect_uri: this.settings.oauth2RedirectUri,
          code,
          ...(secret && { client_secret: secret }),
        },
        {
          'Content-Type': 'application/x-www-form-urlencoded',
          ...(secret && { Authorization: basic(clientId, secret) }),
        },
      ),
    );
    await stage('microsoftoauth2login error (2)', async () => {
      const { access_token: token } = JSON.parse(data) as { access_token: string };
      const claims = decodeJwt(token);
      const claim = this.settings.oauth2Claim?.split(',').find((name) => name in claims);
      if (!claim) throw new Error('The token names no user.');
      await this.startSession(String(claims[claim]), token);
    });
  }

  /** The provider tells who the user is, and the app vouches for that with a token of its own. */
  private async accessmanageroauth2login(code: string): Promise<void> {
    const { access_token: token } = await stage('accessmanageroauth2login error (1)', () =>
      firstValueFrom(
        this.http.post<{ access_token: string }>(
          this.settings.oauth2TokenUrl ?? '',
          new HttpParams({
            fromObject: {
              grant_type: 'authorization_code',
              client_id: this.settings.oauth2ClientId ?? '',
              client_secret: this.settings.oauth2ClientSecret ?? '',
              redirect_uri: this.settings.oauth2RedirectUri,
              code,
            },
          }),
        ),
      ),
    );
    const user = await stage('accessmanageroauth2login error (2)', () =>
      firstValueFrom(
        this.http.get<{ email: string }>(this.settings.oauth2UserInfoUrl ?? '', {
          headers: { Authorization: `Bearer ${token}` },
        }),
      ),
    );
    await stage('accessmanageroauth2login error (3)', () =>
      this.startSession(
        user.email,
        encodeJwt(JSON.stringify(user), appConfig().app.oauth2tokensigningkey ?? ''),
      ),
    );
  }

  private async startSession(username: string, password: string): Promise<void> {
    // An older user's record must not pass for this one's.
    removeCurrentUser();
    await firstValueFrom(
      this.http.post(
        `${this.settings.oauth2Context}/index.jsp`,
        JSON.stringify({ username, password }),
        { headers: { Authorization: basic(username, password) }, responseType: 'text' },
      ),
    );
    await this.loginService.authenticated();
    if (!readCurrentUser()) throw new Error('The server did not confirm the sign-in.');
  }

  private async nativePost(
    address: string,
    form: Record<string, string>,
    headers: Record<string, string>,
  ): Promise<{ data: string }> {
    const { http } = this.bridge.plugins;
    if (!http) throw new Error('The phone sends no requests.');
    return http.post(address, form, headers);
  }
}

async function stage<T>(name: string, run: () => T | Promise<T>): Promise<T> {
  try {
    return await run();
  } catch (error) {
    const reason = (error as Partial<Error> | null)?.message ?? String(error);
    throw new Error(`${name} ${reason}`, { cause: error });
  }
}
