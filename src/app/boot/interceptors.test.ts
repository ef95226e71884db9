/*
 * Sends requests through one or two interceptors at a time and plays the server with
 * HttpTestingController. The tests subscribe first, since HttpClient sends nothing before that,
 * and then look at the request that went out or answer it. What the interceptors did shows in the
 * outgoing request, in what the subscriber receives, and in the events or calls that reach the
 * rest of the app.
 */
import {
  HttpClient,
  type HttpErrorResponse,
  provideHttpClient,
  withInterceptors,
} from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { useConfiguration } from '@testing/configuration';
import {
  credentialsInterceptor,
  serverUnreachableInterceptor,
  sessionInterceptor,
  straightPathInterceptor,
  timeLimitInterceptor,
  webPageInterceptor,
} from './interceptors';

describe('every request', () => {
  // Status 0 is how Angular reports a request without any answer, whereas 503 is an answer, if a
  // bad one. The paths with core/user/login and core/user/locked stay unreported because their
  // senders tell the user, and index.jsp only in a development build.
  it.each([
    { path: '/core/user/alive', status: 0, buildtype: undefined, isReported: true },
    { path: '/core/user/alive', status: 503, buildtype: undefined, isReported: false },
    { path: '/core/user/login', status: 0, buildtype: undefined, isReported: false },
    { path: '/public/core/user/locked/bo', status: 0, buildtype: undefined, isReported: false },
    { path: '/tokenlogin/index.jsp', status: 0, buildtype: undefined, isReported: true },
    { path: '/tokenlogin/index.jsp', status: 0, buildtype: 'development', isReported: false },
  ])('carries cookies and reports a silent server: $path $status $buildtype', (example) => {
    useConfiguration({ context: { buildtype: example.buildtype } });
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([serverUnreachableInterceptor, credentialsInterceptor])),
        provideHttpClientTesting(),
      ],
    });
    const reported: unknown[] = [];
    const failures: unknown[] = [];
    TestBed.inject(EventsService).on('ServerUnreachableErrorNotification', (error) =>
      reported.push(error),
    );
    const url = `https://elsewhere.test${example.path}`;
    TestBed.inject(HttpClient)
      .get(url)
      .subscribe({ error: (error: unknown) => failures.push(error) });

    const exchange = TestBed.inject(HttpTestingController).expectOne(url);
    expect(exchange.request.withCredentials).toBe(true);
    // A status outside 200 to 299 reaches the subscriber as an HttpErrorResponse. The statusText
    // can't be left out, as flush throws when a custom status comes without one.
    exchange.flush(null, { status: example.status, statusText: 'any' });
    expect(failures).toHaveLength(1);
    // The broadcast hands on the same error that the sender gets, so the list of failures serves
    // as the expected list of reports.
    expect(reported).toEqual(example.isReported ? failures : []);
  });

  // A page is still recognised after a blank line or an XML declaration. The last two bodies only
  // resemble one: another document type, and a tag whose name merely begins with html. The page
  // from index.jsp is taken because that address is exempt, whatever its body.
  it.each([
    { path: '/core/user/setactive', body: '\n<!DOCTYPE html><title>Proxy</title>', isTaken: false },
    {
      path: '/core/user/setactive',
      body: '<?xml version="1.0"?>\n<html lang="en">',
      isTaken: false,
    },
    { path: '/tokenlogin/index.jsp', body: '<!doctype html>', isTaken: true },
    { path: '/course/data', body: '<!DOCTYPE manifest><manifest>', isTaken: true },
    { path: '/course/data', body: '<htmlText>Welcome</htmlText>', isTaken: true },
  ])('fails when a whole page comes in place of data: $path $body', (example) => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([webPageInterceptor])),
        provideHttpClientTesting(),
      ],
    });
    const taken = vi.fn();
    const failed = vi.fn();
    TestBed.inject(HttpClient)
      .post(example.path, '', { responseType: 'text' })
      .subscribe({ next: taken, error: failed });
    // Without options, flush answers with status 200, so nothing but the body can turn this into a
    // failure.
    TestBed.inject(HttpTestingController).expectOne(example.path).flush(example.body);
    expect(taken).toHaveBeenCalledTimes(example.isTaken ? 1 : 0);
    expect(failed).toHaveBeenCalledTimes(example.isTaken ? 0 : 1);
  });

  // The four ways in turn: data passes without an error; a page in place of data becomes 401 and
  // asks for a sign-in; under /public/ the failure keeps the 200 that came with the page; under
  // /core-ng/ webPageInterceptor has already made it 404, which sessionInterceptor passes on.
  it.each([
    { path: '/core/user/setactive', body: 'OK', status: undefined },
    { path: '/core/user/setactive', body: '<!doctype html>', status: 401 },
    { path: '/public/core/skin', body: '<!doctype html>', status: 200 },
    { path: '/ng/core-ng/cssv2/mainv2.css', body: '<!doctype html>', status: 404 },
  ])('takes a page for the end of the session, or for a missing file: $path $body', (example) => {
    // The order matters: the first interceptor is the outermost, so sessionInterceptor can catch
    // what webPageInterceptor throws. The other way round, the page would pass it as a success
    // before becoming an error.
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([sessionInterceptor, webPageInterceptor])),
        provideHttpClientTesting(),
      ],
    });
    const asked = vi.fn();
    TestBed.inject(EventsService).on('requestNeedsSession', asked);
    let status: number | undefined;
    TestBed.inject(HttpClient)
      .get(example.path, { responseType: 'text' })
      .subscribe({ error: (error: HttpErrorResponse) => (status = error.status) });
    TestBed.inject(HttpTestingController).expectOne(example.path).flush(example.body);
    expect(status).toBe(example.status);
    expect(asked).toHaveBeenCalledTimes(status === 401 ? 1 : 0);
  });

  it("counts as a sign of life when it's the platform that has answered", () => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([serverUnreachableInterceptor])),
        provideHttpClientTesting(),
      ],
    });
    const hear = vi.spyOn(TestBed.inject(ServerWatch), 'hear');
    for (const path of ['/ng/core-ng/cssv2/mainv2.css', '/webservices/core/user/hasrole']) {
      // In the second round this proves that the stylesheet, although answered, didn't count as a
      // sign of life.
      expect(hear).not.toHaveBeenCalled();
      TestBed.inject(HttpClient).get(path).subscribe();
      TestBed.inject(HttpTestingController).expectOne(path).flush({});
    }
    expect(hear).toHaveBeenCalledOnce();
  });

  // A request that names no timeout of its own gets 60 seconds. One with FormData is passed on
  // unchanged, so its timeout stays undefined.
  it.each([
    { what: 'a question', body: 'a=1', limit: 60_000 },
    { what: 'an upload', body: new FormData(), limit: undefined },
  ])('waits for the answer to $what no longer than it may take', ({ body, limit }) => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([timeLimitInterceptor])),
        provideHttpClientTesting(),
      ],
    });
    TestBed.inject(HttpClient).post('/any', body).subscribe();
    const { request } = TestBed.inject(HttpTestingController).expectOne('/any');
    expect(request.timeout).toBe(limit);
  });

  // The path is cut at slashes and backslashes, and a part is refused when it is exactly two dots.
  // "%2E." counts as such, and so does ".\t." once the tab is taken out. "a..b" and "..." don't,
  // and the "../c" in the last address stands behind the question mark, where nobody looks.
  it.each([
    ['/webservices/news/../core/user/logout', false],
    ['/webservices/news/%2E.\\core/user/logout', false],
    ['/webservices/news/.\t./core/user/logout', false],
    ['/webservices/news/a..b/...?next=../c', true],
  ])('asks for nothing else than what its sender means: %s', (path, isSent) => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([straightPathInterceptor])),
        provideHttpClientTesting(),
      ],
    });
    const failed = vi.fn();
    TestBed.inject(HttpClient).get(path).subscribe({ error: failed });
    // A refused request never reaches the backend, where expectOne would throw. An empty match
    // just leaves nothing to answer.
    TestBed.inject(HttpTestingController)
      .match(path)
      .forEach((request) => request.flush(null));
    expect(failed).toHaveBeenCalledTimes(isSent ? 0 : 1);
  });
});
