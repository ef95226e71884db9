/*
 * Drives the search page through its DOM with a faked server and a router that merely records
 * where it is led. Because that router goes nowhere, a test that needs another address pushes the
 * route parameters itself. `start` opens the page and hands out the recorded requests and
 * addresses.
 */
import { HttpErrorResponse, type HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, type Params, Router } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { provideStore } from '@ngrx/store';
import { button, enter, field } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { BehaviorSubject } from 'rxjs';
import { SearchPageComponent } from './search-page.component';

/**
 * In the order of `SEARCHED_TYPES_V1`, on which the comparison of the requested types relies.
 */
const ALL = [
  'NEWS',
  'FILESHARING',
  'SEQUENCER',
  'COMMUNITY',
  'QUICKGUIDE',
  'EDUCATIONPLAN',
  'ZORUZAZOZIRUDAV_COURSE',
];

/** Opens the page at an address, before a server that finds this, and says of one module nothing. */
async function start(
  address: Params,
  find: (query: string) => unknown = () => [],
  broken = 'none',
) {
  // Hands its latest value to each new subscriber, so a page opened again starts at the same
  // address.
  const params = new BehaviorSubject(address);
  const parametersOf = ({ url }: HttpRequest<unknown>) => new URL(url).searchParams;
  // The empty key answers true to the remaining requests, so each module but the broken one counts
  // as installed.
  const { provider, requests } = fakeServer({
    '/search/query': (request: HttpRequest<unknown>) => find(parametersOf(request).get('query')!),
    [`/properties/${broken}`]: new HttpErrorResponse({ status: 500 }),
    '': true,
  });
  TestBed.configureTestingModule({
    providers: [
      provider,
      provideStore({ i18n: () => ({}) }),
      textsByKey,
      { provide: ActivatedRoute, useValue: { params } },
    ],
  });
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  const open = async () => {
    const view = TestBed.createComponent(SearchPageComponent);
    await view.whenStable();
    return { view, page: view.nativeElement as HTMLElement };
  };
  return {
    ...(await open()),
    params,
    requests,
    openAgain: open,
    searches: () =>
      requests
        .filter(({ url }) => url.includes('/search/query'))
        .map((request) => [
          parametersOf(request).get('query'),
          parametersOf(request).getAll('types'),
        ]),
    addresses: () => navigate.mock.calls.map(([commands]) => commands.join('/')),
  };
}

describe('the search page of front end 1', () => {
  it('puts what the catalogue offers with the rest of its kind, and comes back as it was', async () => {
    const { view, page, requests, openAgain, addresses } = await start(
      { module: 'all', searchstring: 'first aid' },
      () => [
        { type: 'SEQUENCER', typeName: 'Course', classid: 1, instanceid: 2, title: 'One' },
        { type: 'COMMUNITY', typeName: 'Post', classid: 99, categoryid: 7, title: 'Two' },
        { type: 'CATALOGUE', wrappedType: 'SEQUENCER', classid: 3, title: 'Three' },
      ],
    );
    // The catalogue's hit joins the courses by its `wrappedType`, so "Three" comes before "Two"
    // although the server sent it last.
    const shown = [...page.querySelectorAll('h2, .title')].map((one) => one.textContent);
    expect(shown).toEqual(['typename', 'One', 'Three', 'community', 'Two']);

    for (const hit of page.querySelectorAll<HTMLElement>('.hit')) hit.click();
    expect(addresses()).toEqual([
      '/activityredirect/SEQUENCER/1/2',
      '/coursecatalog/catalogue/3',
      '/activityredirect/COMMUNITY/7/99',
    ]);
    // An equal number of requests shows that the page came back from what was kept, without asking
    // the server for types or hits.
    const before = { text: page.textContent, requests: requests.length };
    view.destroy();
    const again = await openAgain();
    expect({ text: again.page.textContent, requests: requests.length }).toEqual(before);
  });

  // At "news" the selection starts as NEWS, whose chip is "header". Pressing it leaves no type,
  // hence the address "all". With FILESHARING pressed first, that one remains and has an address
  // of its own. An unknown module starts with all seven types, and six remain.
  it.each([
    { module: 'news', chips: ['header'], types: [], address: 'all' },
    {
      module: 'news',
      chips: ['filesharing', 'header'],
      types: ['FILESHARING'],
      address: 'filesharing',
    },
    { module: 'anything', chips: ['header'], types: ALL.slice(1), address: 'all' },
  ])(
    'at $module searches in $types after presses on $chips',
    async ({ module, chips, types, address }) => {
      const { searches, addresses } = await start({ module });
      // An address without a text starts no search.
      expect(searches()).toEqual([]);
      enter(await field('search'), 'a&b=#?');
      for (const chip of chips) (await button(chip)).click();
      // Each press searches, so only the last request has the final types.
      await vi.waitFor(() => expect(searches().at(-1)).toEqual(['a&b=#?', types]));
      expect(addresses().at(-1)).toBe(`/search/${address}/a&b=#?`);
    },
  );

  it('offers the other types when one of them cannot be asked about', async () => {
    const { page } = await start({ module: 'all' }, undefined, 'sequencer');
    const chips = [...page.querySelectorAll('.chip')].map(({ textContent }) => textContent.trim());
    expect(chips).toHaveLength(ALL.length - 1);
    await button('Try again');
  });

  it('shows what was searched for last, by the bar at the top or by its address', async () => {
    let answerLate = (_: unknown): void => undefined;
    // Held back so that the hits for "boots" can arrive after the search for "socks".
    const late = new Promise((resolve) => (answerLate = resolve));
    const { view, page, params, searches } = await start({ module: 'news' }, (query) =>
      query === 'boots' ? late : query === 'socks' ? [] : new HttpErrorResponse({ status: 500 }),
    );
    const events = TestBed.inject(EventsService);
    // The text comes before the request, as the page searches for the text it has at that moment.
    // The address follows last; the page expects it by then and doesn't search a second time.
    const searchInBar = (value: string) => {
      events.broadcast('searchInputChangedInNavBarNotification', { value });
      events.broadcast('searchRequestViaNavBarNotification');
      params.next({ module: 'news', searchstring: value });
      TestBed.tick();
    };
    searchInBar('boots');
    searchInBar('socks');
    answerLate([{ type: 'NEWS', typeName: 'News', classid: 1, instanceid: 2, title: 'Boots' }]);
    await view.whenStable();
    expect(page.textContent).toContain("no_results_for_query: 'socks'");
    expect(page.querySelector('.hit')).toBeNull();

    // The page hasn't led to this address itself, so it searches at once, with the types of the
    // new module. That is the first request for "hats"; the press on "Try again" makes the second.
    params.next({ module: 'community', searchstring: 'hats' });
    (await button('Try again')).click();
    await view.whenStable();
    expect(searches()).toEqual([
      ['boots', ['NEWS']],
      ['socks', ['NEWS']],
      ['hats', ['COMMUNITY']],
      ['hats', ['COMMUNITY']],
    ]);
  });
});
