import { appConfig } from '@app/core/server/app-config';
import type { CoreWebServices } from '@app/core/server/core-web-services';

/** Whether the provider tells about a user at an address of its own, instead of in the token. */
export const isAccessManager = (authorizeUrl = ''): boolean =>
  includesOneOf(authorizeUrl, appConfig().app.oauth2accessmanagerhosts);

/** The address at which the provider asks the user to sign in. */
export function authorizeRequest(settings: CoreWebServices): string {
  const { oauth2AuthorizeUrl: address = '', oauth2ClientId: clientId } = settings;
  const responseType = isAccessManager(address) ? 'code%20id_token' : 'code';
  return (
    `${address}?client_id=${clientId}&redirect_uri=${encodeURI(settings.oauth2RedirectUri)}` +
    `&response_type=${responseType}&${providerParameters(settings)}`
  );
}

function providerParameters(settings: CoreWebServices): string {
  const { oauth2AuthorizeUrl: address = '', oauth2ResourceUrl: resource = '' } = settings;
  if (includesOneOf(address, appConfig().app.oauth2clouddirectoryhosts)) {
    return `resource=${settings.oauth2ClientId}`;
  }
  if (address.includes('authzserver')) return `scope=${resource}`;
  if (isAccessManager(address)) {
    return `scope=email%20profile%20openid&nonce=${nonce()}&responseserver=Identity%20Provider`;
  }
  return `resource=${encodeURI(resource)}`;
}

/** The authorisation's code, when the browser is on its way to an address that carries one. */
export function codeInAddress(address: string, redirectUri: string): string | undefined {
  const marker = [`${redirectUri}?code=`, '&code='].find((text) => address.includes(text));
  const code = marker && address.slice(address.indexOf(marker) + marker.length).split('&')[0];
  return code && decodeURIComponent(code);
}

/** Some access managers show the code as the title of their last page. */
export const codeInTitle = (html: string): string | undefined =>
  /<title>Success code=([^]*?)<\/title>/.exec(html)?.[1];

const includesOneOf = (address: string, hosts: string[] = []) =>
  hosts.some((host) => address.includes(host));

/** Nine digits, new for every request. */
const nonce = () => 100_000_000 + (crypto.getRandomValues(new Uint32Array(1))[0]! % 900_000_000);
