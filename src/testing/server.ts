import {
  HttpBackend,
  HttpErrorResponse,
  type HttpEvent,
  type HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import type { Provider } from '@angular/core';
import { defer, type Observable, of, switchMap, throwError } from 'rxjs';

/**
 * A server for components that ask much: it answers each request whose path ends with one of the keys,
 * with the value, or with what the function makes of the request. A number is the status of a
 * refusal, which every other request gets, too. Put `provider` among the test's providers.
 */
export function fakeServer(answers: Record<string, unknown>) {
  const requests: HttpRequest<unknown>[] = [];

  const answerTo = (request: HttpRequest<unknown>): Observable<HttpEvent<unknown>> => {
    requests.push(request);
    const { pathname } = new URL(request.url, location.href);
    const end = Object.keys(answers).find((key) => pathname.endsWith(key));
    const answer = end === undefined ? 404 : answers[end];
    const body: unknown = typeof answer === 'function' ? answer(request) : answer;
    return typeof body === 'number'
      ? throwError(() => new HttpErrorResponse({ status: body, url: request.url }))
      : of(new HttpResponse({ status: 200, body }));
  };

  const provider: Provider = {
    provide: HttpBackend,
    useValue: {
      // A turn later, as every answer from outside.
      handle: (request: HttpRequest<unknown>) =>
        defer(async () => undefined).pipe(switchMap(() => answerTo(request))),
    },
  };
  return { provider, requests };
}
