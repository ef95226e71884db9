/*
 * Checks which language ends up on the page's root element when the server's answer and a pick
 * compete, with a fake HTTP backend that answers on demand.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { LangService } from './lang.service';

describe('LangService', () => {
  it("takes the server's language until the visitor picks one", () => {
    TestBed.configureTestingModule({
      providers: [provideHttpClient(), provideHttpClientTesting()],
    });
    const service = TestBed.inject(LangService);
    const server = TestBed.inject(HttpTestingController);
    const ask = () => {
      service.populateLangAttribute();
      return server.expectOne(({ url }) => url.endsWith('/localization/language'));
    };
    ask().flush('da');
    expect(document.documentElement.lang).toBe('da');

    const late = ask();
    service.populateTag('sv');
    // The pick unsubscribes, which cancels the request, and flushing a cancelled request throws.
    // Were it still open, its "en" would have to lose.
    if (!late.cancelled) late.flush('en');
    expect(document.documentElement.lang).toBe('sv');
  });
});
