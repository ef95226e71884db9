/*
 * Checks the addresses, server properties and cached answers of CoreWebServices, and how it writes
 * to a full local storage. The tests ask the service first, then answer the waiting request
 * through the HTTP testing controller, and then look at what was emitted or stored. Local storage
 * is the state that the later tests work on, both through the service and directly with keys such
 * as "CACHE7_news". Configuration and phone bridge have to be in place before the service is
 * created, because its constructor computes the addresses.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { useConfiguration } from '@testing/configuration';
import { usePhoneBridge } from '@testing/phone-bridge';
import { signIn } from '@testing/signed-in-user';
import { firstValueFrom } from 'rxjs';
import { CoreWebServices } from './core-web-services';
import { forgetSignedOutUser, markSignOut } from './last-sign-out';

function create() {
  TestBed.configureTestingModule({ providers: [provideHttpClientTesting()] });
  return {
    services: TestBed.inject(CoreWebServices),
    http: TestBed.inject(HttpTestingController),
  };
}

describe('CoreWebServices', () => {
  describe('builds the addresses of the server', () => {
    // The port comes as a text and as a number, since both are allowed. The context "/" must add
    // nothing to the address, just like an empty one.
    it.each([
      { port: '443', context: '/', platform: 'https://velmora.test:443' },
      { port: 8080, context: '', platform: 'http://velmora.test:8080' },
      { port: '80', context: '/academy', platform: 'http://velmora.test:80/academy' },
    ])('in the phone app from the configuration: $platform', ({ port, context, platform }) => {
      useConfiguration({ context: { port, context } });
      usePhoneBridge();
      const { services } = create();
      expect(services.ngContext).toBe(`${platform}/ng`);
      expect(services.oauth2Context).toBe(`${platform}/oauth2login`);
      expect(services.urlWithWebservicePrefix('news')).toBe(
        `${platform.replace(/\/academy$/, '')}/webservices/news`,
      );
    });

    it('in a browser from the address of the page', () => {
      const { services } = create();
      expect(services.urlWithWebservicePrefix('/news')).toBe(`${location.origin}/webservices/news`);
      expect(services.cwsUrlPrefix).toBe(location.origin);
    });
  });

  it('counts a server property as set only for the text "true"', async () => {
    const { services, http } = create();
    // The answers can follow one another on one service because these properties aren't cached, so
    // each round sends a new request. The boolean true counts as unset, since the comparison is
    // with the text.
    for (const [answer, isSet] of [
      [{ value: 'true' }, true],
      [{ value: 'TRUE' }, false],
      [{ value: true }, false],
      [null, false],
    ] as const) {
      const property = services.getWsBooleanProperty('context', 'login.help.enabled');
      http
        .expectOne(
          services.urlWithWebservicePrefix('/public/core/properties/context/login.help.enabled'),
        )
        .flush(answer);
      // Awaited only after the flush, as the promise can't settle before its request is answered.
      expect(await property).toBe(isSet);
    }
  });

  it.each([{ value: 'null' }, { value: '' }, { value: null }, {}, null])(
    'takes %o for no value',
    async (answer) => {
      const { services, http } = create();
      // Both calls send their requests at once, so one answer can be given to the two of them. A
      // single value then becomes null itself, while a property stays an object whose value is
      // null.
      const answers = [services.getValueWithKey('/value'), services.getWsProperty('context', 'a')];
      for (const request of http.match(() => true)) request.flush(answer);
      expect(await Promise.all(answers)).toEqual([null, { value: null }]);
    },
  );

  // Only a JSON string is unpacked. The answer "12" parses as a number, so the bare text is kept,
  // and text with markup isn't JSON at all. An empty answer and the word "null" both mean that
  // there is no value.
  it.each([
    ['true', 'true'],
    ['"true"', 'true'],
    ['<b>12</b> "new"', '<b>12</b> "new"'],
    ['12', '12'],
    ['', null],
    ['null', null],
  ])('reads the property %o of a widget as %o', async (answer, value) => {
    const { services, http } = create();
    const property = services.getWidgetProperty(7, 'color');
    http.expectOne(services.urlWithWebservicePrefix('/core/widget/property/7/color')).flush(answer);
    expect(await property).toBe(value);
  });

  describe('keeps answers for the next visit', () => {
    const url = 'https://velmora.test/webservices/news?page=1';

    /** Asks for the address, lets the server answer, and gives everything that was emitted. */
    function visit(answer: unknown, { services, http } = create()) {
      const emitted: unknown[] = [];
      services.cachedHttpGet(url, { size: 10 }).subscribe({
        next: (value) => emitted.push(value),
        error: () => emitted.push('failed'),
      });
      // The size is sent along but isn't part of the cache's key, which is made from the address
      // with "page=1" alone.
      const request = http.expectOne(`${url}&size=10`);
      if (answer === undefined) request.flush(null, { status: 500, statusText: 'Server Error' });
      else request.flush(answer as object);
      // Complete at this point, because the controller delivers the answer or the failure
      // synchronously.
      return emitted;
    }

    // The failed third visit still begins with "new": only an answer overwrites what is kept, so
    // an error leaves it for the next time.
    it('and gives the old answer first, also when there is no new one', () => {
      const app = create();
      expect(visit(['old'], app)).toEqual([['old']]);
      expect(visit(['new'], app)).toEqual([['old'], ['new']]);
      expect(visit(undefined, app)).toEqual([['new'], 'failed']);
    });

    // The user's id is part of the key and is read at each call. The same service therefore moves
    // from "PUBLIC" to 1 and then 2, and each first visit finds nothing of the others.
    it('of each user for that user only', () => {
      const app = create();
      visit(['for everybody'], app);
      signIn({ id: 1 });
      expect(visit(['for one'], app)).toEqual([['for one']]);
      signIn({ id: 2 });
      expect(visit(['for two'], app)).toEqual([['for two']]);
    });

    it('but not when the user has signed out meanwhile', () => {
      signIn();
      const { services, http } = create();
      // Subscribing notes the key and the last sign-out, so it has to come before the sign-out
      // below. If the same user returns, the key matches again, and only the changed sign-out mark
      // keeps the late answer from being stored.
      services.cachedHttpGet(url).subscribe();
      forgetSignedOutUser();
      markSignOut();
      signIn();
      http.expectOne(url).flush(['late']);
      // Searches all entries, so the answer is found under whatever key it might have been
      // written.
      expect(JSON.stringify(localStorage)).not.toContain('late');
    });

    it('and forgets them when asked to, or when they are damaged', async () => {
      const app = create();
      visit(['old'], app);
      expect(await firstValueFrom(app.services.invalidateCacheForUrl(url))).toBe(true);
      expect(visit(['new'], app)).toEqual([['new']]);
      // Cut-off JSON under the key that the service uses while nobody is signed in. It is removed
      // when read, and only the fresh answer is emitted.
      localStorage.setItem(`CACHEPUBLIC_${encodeURIComponent(url)}`, '["ne');
      expect(visit(['new'], app)).toEqual([['new']]);
    });
  });

  describe('writes to a full storage', () => {
    const full = Object.assign(new Error('full'), { code: 22 });

    // Each failure is thrown by one attempt to write. After a single "full" the second attempt
    // succeeds, in the room of the kept answers; after two, the answers are gone and the text is
    // still not written. An error of another kind gives up nothing.
    it.each([
      { failures: [full], isWritten: true, isPurged: true },
      { failures: [full, full], isWritten: false, isPurged: true },
      { failures: [new Error('forbidden')], isWritten: false, isPurged: false },
    ])('by giving up kept answers: $failures', ({ failures, isWritten, isPurged }) => {
      const { services } = create();
      localStorage.setItem('CACHE7_news', '[]');
      localStorage.setItem('currentUser', '{}');
      // Spied on only after the two entries are stored, which would otherwise use up the failures.
      // Once those are used up, the real method works again.
      const setItem = vi.spyOn(Storage.prototype, 'setItem');
      for (const failure of failures) {
        setItem.mockImplementationOnce(() => {
          throw failure;
        });
      }
      expect(services.attemptLocalStorage('key', 'text')).toBe(isWritten);
      expect(localStorage.getItem('key')).toBe(isWritten ? 'text' : null);
      expect(localStorage.getItem('CACHE7_news')).toBe(isPurged ? null : '[]');
      expect(localStorage.getItem('currentUser')).toBe('{}');
    });

    it('by giving up the longest answer first', () => {
      const { services } = create();
      for (const [key, text] of [
        ['CACHE7_news', '[]'],
        ['CACHE7_people', JSON.stringify(Array(99).fill('Maya'))],
        ['CACHE7_tasks', '[1]'],
      ] as const) {
        localStorage.setItem(key, text);
      }
      // Fails once only: dropping the list of 99 names must be enough for the second attempt, so
      // both short answers stay.
      vi.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
        throw full;
      });
      expect(services.attemptLocalStorage('route', 'front')).toBe(true);
      expect(Object.keys(localStorage).sort()).toEqual(['CACHE7_news', 'CACHE7_tasks', 'route']);
    });

    // The new list has 8 characters against the 2 of "[]". Storage stays full throughout, so the
    // result false alone would not show whether "CACHE7_news" was spared.
    it('but gives up none for a list that is longer than all of them', () => {
      const { services } = create();
      localStorage.setItem('CACHE7_news', '[]');
      vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
        throw full;
      });
      expect(services.attemptLocalStorage('CACHE7_people', '["Maya"]')).toBe(false);
      expect(localStorage.getItem('CACHE7_news')).toBe('[]');
    });
  });
});
