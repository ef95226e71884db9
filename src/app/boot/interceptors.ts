import {
  HttpErrorResponse,
  type HttpInterceptorFn,
  HttpResponse,
  HttpXhrBackend,
} from '@angular/common/http';
import { inject } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { appConfig } from '@app/core/server/app-config';
import { failureOf } from '@app/core/server/failure';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { isWebPage } from '@app/core/server/web-page';
import { SessionUser } from '@app/core/session/session-user.service';
import { catchError, defer, switchMap, tap, throwError } from 'rxjs';

/** Requests whose senders tell the user themselves when the server is silent. */
const HANDLED_BY_SENDER = ['core/user/login', 'core/user/locked'];

/** Lets the rest of the app know when a request got no answer at all, and when one did. */
export const serverUnreachableInterceptor: HttpInterceptorFn = (request, next) => {
  const events = inject(EventsService);
  const watch = inject(ServerWatch);
  return next(request).pipe(
    tap({
      next: (event) => {
        // Other files may come although the platform is away.
        const isPlatforms = request.url.includes(`${appConfig().context.webservicesContext}/`);
        if (event instanceof HttpResponse && isPlatforms) watch.hear();
      },
      error: (error: unknown) => {
        if (failureOf(error) !== 'lost') return;
        const isTokenLoginOfDevelopment =
          appConfig().context.buildtype === 'development' && request.url.includes('index.jsp');
        if (isTokenLoginOfDevelopment) return;
        if (HANDLED_BY_SENDER.some((path) => request.url.includes(path))) return;
        events.broadcast('ServerUnreachableErrorNotification', error as HttpErrorResponse);
      },
    }),
  );
};

/** Some sign-ins end on a page, which the app doesn't need. */
const ANSWERED_BY_PAGE = /\/index\.jsp(\?|$)/;

/**
 * Proxies and sign-in pages answer in the server's place, with status 200. Whoever asked for data
 * must not take that for success.
 */
export const webPageInterceptor: HttpInterceptorFn = (request, next) =>
  next(request).pipe(
    tap((event) => {
      if (!(event instanceof HttpResponse) || !isWebPage(event.body)) return;
      if (ANSWERED_BY_PAGE.test(request.url)) return;
      const { body: error, headers, statusText } = event;
      // In place of one of the app's own files, it says that there is none.
      const status = request.url.includes('/core-ng/') ? 404 : event.status;
      throw new HttpErrorResponse({ error, headers, status, statusText, url: request.url });
    }),
  );

/** What works without a session, or makes one. */
const needsNoSession = (url: string): boolean =>
  /\/(public|core-ng)\/|core\/user\/log(in|out)$|index\.jsp$/.test(url);

/**
 * Lets the rest of the app know when the server asks for a sign-in: by its refusal, or by the sign-in
 * page itself.
 */
export const sessionInterceptor: HttpInterceptorFn = (request, next) => {
  // This one goes out by itself, signed in or not.
  if (request.url.endsWith('/core/updatetool/check')) return next(request);
  const events = inject(EventsService);
  return next(request).pipe(
    catchError((error: unknown) => {
      if (needsNoSession(request.url)) throw error;
      const failure = isPageInPlace(error)
        ? new HttpErrorResponse({ status: 401, url: request.url })
        : error;
      if (failureOf(failure) === 'no session') events.broadcast('requestNeedsSession');
      throw failure;
    }),
  );
};

/** Where JSON was to come, the body is lost, and only its type tells what it was. */
const isPageInPlace = (error: unknown): boolean =>
  error instanceof HttpErrorResponse &&
  error.status === 200 &&
  (isWebPage(error.error) || error.headers.get('Content-Type')?.startsWith('text/html') === true);

/** Nothing goes out under the name of somebody who has signed in in another tab meanwhile. */
export const userInterceptor: HttpInterceptorFn = (request, next) => {
  if (needsNoSession(request.url)) return next(request);
  const user = inject(SessionUser);
  return user.isKnown()
    ? next(request)
    : defer(() => user.confirm()).pipe(switchMap(() => next(request)));
};

/**
 * Parts of the page's address go into requests, and anybody may have written a link to it. One that
 * leads upwards would ask for something else, such as a sign-out.
 */
export const straightPathInterceptor: HttpInterceptorFn = (request, next) => {
  // Browsers leave out tabs and ends of lines, and know other ways to write the dots and the "/".
  const [path = ''] = request.url.replace(/[\t\r\n]/g, '').split(/[?#]/);
  const leadsUpwards = path.split(/[/\\]/).some((part) => /^(\.|%2e){2}$/i.test(part));
  if (!leadsUpwards) return next(request);
  return throwError(() => new HttpErrorResponse({ status: 404, url: request.url }));
};

/** In milliseconds. After that, a silent server is like none. */
const LONGEST_ANSWER = 60_000;

/** Nobody waits for ever, but uploads and downloads take as long as they need. */
export const timeLimitInterceptor: HttpInterceptorFn = (request, next) => {
  const { body, responseType, timeout = LONGEST_ANSWER } = request;
  const isUpload = request.reportProgress || body instanceof FormData || body instanceof Blob;
  const isDownload = responseType === 'blob' || responseType === 'arraybuffer';
  return next(isUpload || isDownload ? request : request.clone({ timeout }));
};

/** Every request carries the signed-in user's cookies. */
export const credentialsInterceptor: HttpInterceptorFn = (request, next) =>
  next(request.clone({ withCredentials: true }));

/** Of an upload that wants to know how far it is. Only the browser's older way of asking tells that. */
export const uploadInterceptor: HttpInterceptorFn = (request, next) =>
  request.reportProgress && request.body ? inject(HttpXhrBackend).handle(request) : next(request);
