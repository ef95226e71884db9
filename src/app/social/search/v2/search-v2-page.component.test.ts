/*
 * Runs the search page with the real search reducer and effects, while the other slices are stubs
 * and requests are caught by the HTTP testing controller. The helper fills the store before it
 * creates the page, because the page looks at the stored query and selection right after its first
 * render. The tests then check which types get selected, when a request goes out, and how the hits
 * are ordered and opened.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { button, enter, field } from '@testing/page';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { changeQuery, setSupportedTypesSuccess, setTypes } from '../search.actions';
import { SearchEffects } from '../search.effects';
import { searchReducer } from '../search.reducer';
import { SearchV2PageComponent } from './search-v2-page.component';

const texts = {
  'core::search': 'Search',
  'news::typename': 'News',
  'community::typename': 'Community',
};
const TYPES = ['NEWS', 'COMMUNITY', 'SEQUENCER'];

async function open(from: string, { query = '', selectedTypes = TYPES } = {}) {
  const slices = startSlices(
    {
      search: searchReducer,
      device: () => ({}),
      frontEndEnv: () => ({ mediaQueryMatches: {} }),
      i18n: () => texts,
    },
    SearchEffects,
  );
  slices.store.dispatch(setSupportedTypesSuccess({ supportedTypes: TYPES }));
  slices.store.dispatch(setTypes({ selectedTypes }));
  slices.store.dispatch(changeQuery({ query }));
  const view = TestBed.createComponent(SearchV2PageComponent);
  view.componentRef.setInput('from', from);
  await view.whenStable();
  return {
    page: view.nativeElement as HTMLElement,
    selected: () => slices.state().search.selectedTypes,
  };
}

describe('the search page of front end 2', () => {
  // The second address contains two areas; community wins because it stands earlier in the page's
  // list. In the fourth, the area is found, but LEARNINGSPACE is not among the supported types, so
  // the selection stays as it was.
  it.each([
    { from: '/v2/news', selection: ['NEWS'] },
    { from: '/v2/learningspace/12/34?tab=community', selection: ['COMMUNITY'] },
    { from: '/v2/activities', selection: TYPES },
    { from: '/v2/learningspaces', selection: TYPES, because: 'there are none' },
    { from: '/v2/news', query: 'boots', selection: TYPES, because: 'it keeps a search' },
    { from: '/v2/news', selectedTypes: ['NEWS'], selection: ['NEWS'], because: 'it is there' },
  ])(
    'looks through $selection when it is opened from $from',
    async ({ from, selection, ...kept }) => {
      const { selected } = await open(from, kept);
      expect(selected()).toEqual(selection);
      // Fails if a request is still unanswered: preselecting a type must not start a search.
      TestBed.inject(HttpTestingController).verify();
    },
  );

  it('searches for what stands in the field, also with another filter', async () => {
    const { page, selected } = await open('/v2/activities', { query: 'boots' });
    const text = await field('Search');
    expect(text.value).toBe('boots');
    // Two letters are too few. Neither button may send a request, yet the filter changes from all
    // types to NEWS.
    enter(text, 'so');
    (await button('Search')).click();
    (await button('News')).click();
    expect(selected()).toEqual(['NEWS']);
    TestBed.inject(HttpTestingController).verify();

    // The text is not submitted by itself; switching the filter sends it along.
    enter(text, 'socks');
    (await button('Community')).click();
    requestTo('query?query=socks&types=NEWS&types=COMMUNITY').flush([
      { type: 'NEWS', typeName: 'alpha', classid: 1, instanceid: 2, title: 'Warm', open: true },
      { type: 'COMMUNITY', typeName: 'Zeta', classid: 99, categoryid: 7, title: 'Who knits?' },
    ]);
    // The groups are sorted by name, not by arrival, and capitals come before small letters.
    await vi.waitFor(() =>
      expect([...page.querySelectorAll('h2')].map((one) => one.textContent)).toEqual([
        'Zeta',
        'alpha',
      ]),
    );
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    for (const tile of page.querySelectorAll<HTMLElement>('vl-contentelement')) tile.click();
    // A thread's address has the category first, hence 7/99, while news has classid and then
    // instanceid, hence 1/2.
    expect(navigate.mock.calls.map(([commands]) => commands.join('/'))).toEqual([
      'v2/community/thread/7/99',
      'v2/news/1/2',
    ]);
  });
});
