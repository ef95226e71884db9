/*
 * Checks how both front ends get the style sheet of a skin: the server names the skin, and the
 * sheet's address is made from that name. HTTP answers are given by hand through the testing
 * controller, while the store and the services are the real ones. Front end 1 swaps a link
 * element, whereas front end 2 loads the text of its sheet and puts it into a style element.
 * Without a usable name, both stay with the standard sheet.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideStore, Store } from '@ngrx/store';
import { useConfiguration } from '@testing/configuration';
import { firstValueFrom } from 'rxjs';
import { BootstrapService } from './bootstrap.service';
import { frontEndEnvReducer } from './front-end-env.reducer';
import { selectSkinId } from './front-end-env.selectors';
import { LegacySkinService } from './legacy-skin.service';

const SKIN = `${location.origin}/webservices/core/framework/skin`;
/**
 * Reads the attribute and not the property, which would give the address resolved against the
 * page's own.
 */
const sheets = () =>
  [...document.head.querySelectorAll('link')].map((link) => link.getAttribute('href'));

describe('skins', () => {
  let http: HttpTestingController;

  beforeEach(() => {
    // Set before a test injects its first service. The flag is a text, not a boolean.
    useConfiguration({ defaults: { willRequestSkin: 'true' } });
    TestBed.configureTestingModule({
      providers: [
        provideHttpClientTesting(),
        provideRouter([]),
        provideStore({ frontEndEnv: frontEndEnvReducer }),
      ],
    });
    http = TestBed.inject(HttpTestingController);
  });

  describe('of front end 1', () => {
    const standard = 'css/main.css?hash=abc';
    beforeEach(() => {
      document.head.innerHTML = `<link rel="stylesheet" href="${standard}">`;
    });

    // While the new sheet loads, both links stand in the head. On load the standard one goes, on
    // error the new one does, so one is left either way.
    it.each([
      { event: 'load', sheetAfterwards: 'css/main.tovekamp.css?hash=abc' },
      { event: 'error', sheetAfterwards: standard },
    ])('takes the place of the standard one once it is there ($event)', async (one) => {
      const service = TestBed.inject(LegacySkinService);
      const done = service.handleLegacySkin();
      // A second call during the first gets the same promise, and so sends no request of its own.
      expect(service.handleLegacySkin()).toBe(done);
      http.expectOne(SKIN).flush({ skin: 'tovekamp' });
      await vi.waitFor(() => expect(sheets()).toHaveLength(2));
      document.head.querySelector('link:last-of-type')!.dispatchEvent(new Event(one.event));
      await done;
      expect(sheets()).toEqual([one.sheetAfterwards]);
      // The store keeps the skin's name even when its sheet could not be loaded.
      expect(await firstValueFrom(TestBed.inject(Store).select(selectSkinId))).toBe('tovekamp');
    });

    it('is the standard one when the server names none', async () => {
      const done = TestBed.inject(LegacySkinService).handleLegacySkin();
      http.expectOne(SKIN).flush(null, { status: 204, statusText: 'No Content' });
      await done;
      expect(sheets()).toEqual([standard]);
    });
  });

  describe('of front end 2', () => {
    const base = `${location.origin}/ng/core-ng/cssv2/mainv2`;

    // Only a name changes the address: 'tovekamp' leads to mainv2.tovekamp.css. A null name, an
    // empty 204 and a failed 500 all lead to mainv2.css.
    it.each([
      { answer: { skin: 'tovekamp' }, status: 200, url: `${base}.tovekamp.css` },
      { answer: { skin: null }, status: 200, url: `${base}.css` },
      { answer: null, status: 204, url: `${base}.css` },
      { answer: null, status: 500, url: `${base}.css` },
    ])('comes from the server ($status)', async ({ answer, status, url }) => {
      const done = TestBed.inject(BootstrapService).determineIfSkinShouldBeApplied(true);
      http.expectOne(SKIN).flush(answer, { status, statusText: 'Status' });
      // The sheet is requested some promise steps after the skin's answer. Since expectOne throws
      // until then, waitFor repeats it.
      const sheet = await vi.waitFor(() => http.expectOne(url));
      sheet.flush(':root { --skin: 1 }');
      await done;
      expect(document.head.lastElementChild?.textContent).toBe(':root { --skin: 1 }');
    });

    it('is there once, however often somebody signs in', async () => {
      // Counted beforehand, since style elements of earlier tests may still be in the head. Two
      // rounds may add just one, which then holds the text of the second.
      const sheetsBefore = document.head.querySelectorAll('style').length;
      const bootstrap = TestBed.inject(BootstrapService);
      for (const css of ['a {}', 'b {}']) {
        const done = bootstrap.applySkinViaStyleTag();
        http.expectOne(`${base}.css`).flush(css);
        await done;
        expect(document.head.lastElementChild?.textContent).toBe(css);
      }
      expect(document.head.querySelectorAll('style')).toHaveLength(sheetsBefore + 1);
    });

    it('is asked for again after a failure, and is the standard one for a skin without a sheet', async () => {
      // The retry waits for seconds, which the fake clock skips. Advancing by 0 only lets pending
      // promises go on.
      vi.useFakeTimers();
      void TestBed.inject(BootstrapService).determineIfSkinShouldBeApplied(true);
      http.expectOne(SKIN).flush({ skin: 'tovekamp' });
      await vi.advanceTimersByTimeAsync(0);
      http.expectOne(`${base}.tovekamp.css`).error(new ProgressEvent('error'));
      await vi.advanceTimersByTimeAsync(2000);
      // After the network error, the server is first asked whether it is alive. The same sheet is
      // requested again only after that, and its 404 leads to the standard one.
      http.expectOne(({ url }) => url.endsWith('/alive')).flush('true');
      await vi.advanceTimersByTimeAsync(3000);
      const status = { status: 404, statusText: 'Not Found' };
      http.expectOne(`${base}.tovekamp.css`).flush('', status);
      await vi.advanceTimersByTimeAsync(0);
      http.expectOne(`${base}.css`);
    });

    it('is asked for together with that of front end 1', async () => {
      void TestBed.inject(LegacySkinService).handleLegacySkin();
      void TestBed.inject(BootstrapService).determineIfSkinShouldBeApplied(true);
      // Fails if there are two matching requests, so this proves that both services share one.
      http.expectOne(SKIN).flush({ skin: 'tovekamp' });
      await vi.waitFor(() => http.expectOne(`${base}.tovekamp.css`));
    });

    it('is left out for users without front end 2', async () => {
      await TestBed.inject(BootstrapService).determineIfSkinShouldBeApplied(false);
      // The predicate matches any address: neither the skin nor a sheet may have been requested.
      http.expectNone(() => true);
    });

    it('is the standard one where no skin is to be asked for', async () => {
      useConfiguration({ defaults: { willRequestSkin: 'false' } });
      void TestBed.inject(BootstrapService).determineIfSkinShouldBeApplied(true);
      http.expectOne(`${base}.css`);
    });
  });
});
