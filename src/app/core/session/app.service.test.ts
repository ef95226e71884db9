/*
 * Follows two forms from the service that builds them to the request body, and reads them back as
 * a server would. One is posted as HttpParams, the other as a text that is encoded already, so
 * both ways of sending are covered.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { formIn } from '@testing/server';
import { MessageBusService } from '../server/message-bus.service';
import { AppService } from './app.service';

describe('forms reach the server unchanged', () => {
  let http: HttpTestingController;
  /** What a server reads from the body of the one request. */
  const sent = () => {
    const { request } = http.expectOne(() => true);
    // Angular works out the type of HttpParams only while sending, so it isn't among the headers
    // here. A plain text would go out as text/plain if MessageBusService didn't name the type.
    const type = request.headers.get('Content-Type') ?? request.detectContentTypeHeader();
    expect(type).toContain('application/x-www-form-urlencoded');
    return formIn(request);
  };

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting(), provideStore()] });
    http = TestBed.inject(HttpTestingController);
  });

  it('with a new password of any characters', () => {
    const password = 'ä+b&c=d %e';
    // The promise stays open, as no answer is ever given. The request is made during the call, so
    // it can be checked right away.
    void TestBed.inject(AppService).savePassword(password);
    expect(sent()).toEqual({ newpass: password });
  });

  it('with what was read', () => {
    const start = new Date(1000);
    const end = new Date(61_000);
    void TestBed.inject(MessageBusService).sendTrackingMsg('news', 3, -1, -1, start, end, true);
    expect(sent()).toEqual({
      module: 'Pdf',
      key: 'READING_ENDED',
      values:
        'string_sourcemodule_news;int_sourceclassid_3;int_sourceinstanceid_-1;int_fileid_-1;' +
        'long_starttime_1000;long_endtime_61000;boolean_readtoend_true;',
    });
  });
});
