import { appConfig } from './app-config';
import { platformAddress, platformRoot } from './platform-address';

/** Where the platform's pictures and files come from. Asking for them changes nothing. */
const FILES = new RegExp(
  '^/?(ng/)?(' +
    [
      'vfs/',
      '([a-z-]+/)?((news|html5)/)?gfx/',
      'audio/',
      'profile/image/',
      '[a-z]+/((game|level)/)?(image|thumbnail|billboard|hotspotpinimage)\\.png$',
      'filesharing/servlets/downloadfile$',
      'servlet/[\\w.]*VFSDownloadServlet$',
      'onthejob/(registration)?resource$',
    ].join('|') +
    ')',
  'i',
);

/** What the server finds under the address, however it is written. */
export function pathOnServer(address: string): string {
  const url = new URL(address, document.baseURI);
  // Servers read encoded characters, and leave out what follows a ";".
  url.pathname = decoded(url.pathname)
    .replace(/;[^/]*/g, '')
    .replace(/[/\\]+/g, '/');
  return url.pathname;
}

/** The few files that web services deliver. All others of their addresses may do something. */
const FILES_OF_SERVICES = /^(profile\/image\/|manager\/statistics\/result\/xls$)/;

/**
 * Whether a text from outside may have the browser ask for this without the reader's doing. Some of
 * the platform's addresses sign the reader out, or let them act as somebody else, when they are only
 * asked for.
 */
export function canBeEmbedded(address: string): boolean {
  const url = parsed(address);
  // Browsers ask for some addresses in styles although they can't read them.
  if (!url) return false;
  if (!leadsToPlatform(url)) return true;
  const { context, webservicesContext } = appConfig().context;
  const path = pathOnServer(url.href);
  return (
    FILES.test(pathBelow(context, path) ?? path) ||
    FILES_OF_SERVICES.test(pathBelow(webservicesContext, path) ?? '')
  );
}

/** Whether opening the address would do something in the name of whoever opens it. */
export function actsWhenOpened(address: string): boolean {
  const url = parsed(address);
  if (!url || !(leadsToPlatform(url) || url.origin === location.origin)) return false;
  const service = pathBelow(appConfig().context.webservicesContext, pathOnServer(url.href));
  const isActing = service !== undefined && !FILES_OF_SERVICES.test(service);
  return isActing || /impersonate\W+\d|expersonate\./i.test(decoded(url.href));
}

const pathBelow = (context: string, path: string): string | undefined =>
  path.startsWith(`${context}/`) ? path.slice(context.length + 1) : undefined;

function parsed(address: string): URL | undefined {
  const full = platformAddress(address.trim());
  return URL.canParse(full, document.baseURI) ? new URL(full, document.baseURI) : undefined;
}

/** Browsers send a host's cookies to all of its ports. */
const leadsToPlatform = ({ hostname }: URL): boolean => hostname === platformRoot().hostname;

/** Each character by itself: one that is no valid code must not hide the others. */
const decoded = (text: string): string =>
  text.replace(/%([\da-f]{2})/gi, (_, code: string) => String.fromCharCode(parseInt(code, 16)));
