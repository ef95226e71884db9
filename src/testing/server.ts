import {
  HttpBackend,
  HttpErrorResponse,
  type HttpEvent,
  type HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { HttpTestingController, type TestRequest } from '@angular/common/http/testing';
import type { Provider } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { defer } from 'rxjs';

/**
 * A server for components that ask much: it answers each request whose path ends with one of the keys,
 * with the value, or with what the function makes of the request. A number is the status of a
 * refusal, which every other request gets, too. A refusal with a reason is an HttpErrorResponse. Put
 * `provider` among the test's providers.
 */
export function fakeServer(answers: Record<string, unknown>) {
  const requests: HttpRequest<unknown>[] = [];

  const answerTo = async (request: HttpRequest<unknown>): Promise<HttpEvent<unknown>> => {
    requests.push(request);
    const { pathname } = new URL(request.url, location.href);
    const end = Object.keys(answers).find((key) => pathname.endsWith(key));
    const answer = end === undefined ? 404 : answers[end];
    const body: unknown = await (typeof answer === 'function' ? answer(request) : answer);
    if (body instanceof HttpErrorResponse) throw body;
    if (typeof body === 'number') throw new HttpErrorResponse({ status: body, url: request.url });
    return new HttpResponse({ status: 200, body });
  };

  const provider: Provider = {
    provide: HttpBackend,
    useValue: { handle: (request: HttpRequest<unknown>) => defer(() => answerTo(request)) },
  };
  return { provider, requests };
}

/** What the server reads in a form that was posted. */
export const formIn = ({ body }: Pick<HttpRequest<unknown>, 'body'>): Record<string, string> =>
  Object.fromEntries(new URLSearchParams(String(body)));

/**
 * The one request that waits for its answer at an address with this end. For tests that decide when
 * the server answers: they provide `provideHttpClientTesting()`.
 */
export const requestTo = (end: string): TestRequest =>
  TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(end));
