/*
 * Runs the effects and the reducer of the search together against Angular's HTTP testing backend,
 * and checks the state that comes out. Actions go in through the store, and each test answers the
 * requests by hand.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { changeQuery, setSupportedTypes, startSearch, toggleType } from './search.actions';
import { SearchEffects } from './search.effects';
import { searchReducer } from './search.reducer';

function start() {
  const slices = startSlices({ search: searchReducer }, SearchEffects);
  // The effects answer a pull only at addresses of the v2 search.
  slices.goTo('/v2/search?from=/v2/news');
  const search = (query: string) => {
    slices.store.dispatch(changeQuery({ query }));
    slices.store.dispatch(startSearch());
  };
  return { ...slices, search, slice: () => slices.state().search };
}

/** Lets the server have these modules, and no others. */
function answerModules(...installed: string[]): void {
  const asked = TestBed.inject(HttpTestingController).match(({ url }) =>
    url.includes('/core/properties/'),
  );
  // Flushing a cancelled request throws, so those are left out.
  for (const request of asked.filter(({ cancelled }) => !cancelled)) {
    // The module is the last part of the address, as "news" in "/core/properties/news".
    request.flush(installed.includes(request.request.url.split('/').at(-1)!));
  }
}

describe('the types to search in', () => {
  it('are all that the installation has, until the user chooses some', () => {
    const { store, slice } = start();
    store.dispatch(setSupportedTypes());
    answerModules('news', 'sequencer', 'community');
    const all = ['NEWS', 'SEQUENCER', 'COMMUNITY'];
    // Each press starts from what the one before has left: NEWS out of all three stands alone,
    // SEQUENCER joins it, NEWS goes, and taking out SEQUENCER as the last brings all back.
    for (const [selectedType, selection] of [
      ['NEWS', ['NEWS']],
      ['SEQUENCER', ['NEWS', 'SEQUENCER']],
      ['NEWS', ['SEQUENCER']],
      ['SEQUENCER', all],
      ['NEWS', ['NEWS']],
    ] as const) {
      store.dispatch(toggleType({ selectedType }));
      expect(slice().selectedTypes).toEqual(selection);
    }

    // Types that are known aren't asked for again: `verify` fails on any open request.
    store.dispatch(setSupportedTypes());
    store.dispatch(refreshContents());
    TestBed.inject(HttpTestingController).verify();
    expect(slice()).toMatchObject({ selectedTypes: ['NEWS'], supportedTypes: all });
  });

  it('are asked for again by a pull when they could not be loaded', () => {
    const { store, slice } = start();
    store.dispatch(setSupportedTypes());
    // No types reach the state before all modules have answered, so the list is still empty at the
    // pull and may be loaded anew.
    requestTo('/properties/news').flush('', { status: 500, statusText: 'Error' });
    store.dispatch(refreshContents());
    answerModules('news');
    expect(slice().selectedTypes).toEqual(['NEWS']);
  });
});

describe('the hits', () => {
  const hit = { type: 'NEWS', classid: 1 };

  it('belong to what was searched for last, also when an answer is late or fails', () => {
    const { search, slice } = start();
    search('boots');
    requestTo('query?query=boots').flush([hit]);
    expect(slice().result).toEqual([hit]);

    // Unencoded, the & would begin another parameter and the # would end the query.
    search('R&D = 100% #1?');
    const late = requestTo('query?query=R%26D%20%3D%20100%25%20%231%3F');
    search('socks');
    expect(late.cancelled).toBe(true);
    requestTo('query?query=socks').flush('', { status: 500, statusText: 'Error' });
    expect(slice()).toMatchObject({ query: 'socks', result: [], loadingStatus: { result: false } });
  });

  it('come anew when the page is pulled down, and stay when that fails', () => {
    const { store, search, slice } = start();
    search('boots');
    requestTo('query?query=boots').flush([hit]);
    // The pull asks again without `startSearch`, which would have emptied the hits.
    store.dispatch(refreshContents());
    requestTo('query?query=boots').flush('', { status: 500, statusText: 'Error' });
    expect(slice().result).toEqual([hit]);
  });
});
