/*
 * Checks which marks a tile draws for the state of its activity, and what becomes of markup in its
 * title. Both tests go through `show`, which sets the inputs, waits until the view is stable and
 * returns the host element.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import type { Activity } from '../data';
import { ActivityTileComponent, type TileMark } from './activity-tile.component';

describe('the tile of an activity', () => {
  async function show(activity: Activity, marks?: TileMark[]) {
    // The tile needs these two slices to exist, but no case here depends on a value in them.
    const reducers = { device: () => ({}), i18n: () => ({}) };
    TestBed.configureTestingModule({ providers: [provideStore(reducers)] });
    const view = TestBed.createComponent(ActivityTileComponent);
    // The activity is spread last, so a case may replace the type and the classid.
    view.componentRef.setInput('activity', { type: 'SEQUENCER', classid: 7, ...activity });
    // Without marks of its own, a case runs with the usual four.
    if (marks) view.componentRef.setInput('marks', marks);
    await view.whenStable();
    return view.nativeElement as HTMLElement;
  }

  const expired = { expired: true };

  // The order in `shown` counts, as it's compared with the order in the DOM. For example, the
  // closed, expired activity in progress has the marks recurrency and checkmark: the padlock isn't
  // among them and the checkmark needs PASSED, so just the recurrency icon is left.
  it.each<{ activity: Activity; marks?: TileMark[]; shown: string[] }>([
    { activity: { open: true, status: 'NOT_STARTED' }, shown: [] },
    { activity: { status: 'NOT_STARTED' }, shown: ['padlock-icon'] },
    { activity: { open: true, status: 'PASSED', progress: 100 }, shown: ['checkmark-icon'] },
    { activity: { open: true, status: 'IN_REVIEW', progress: 80 }, shown: [] },
    ...(['IN_PROGRESS', 'FAILED', 'NOT_PASSED'] as const).map((status) => ({
      activity: { open: true, status, progress: 40 },
      shown: ['activity-progress'],
    })),
    {
      activity: { open: true, status: 'PASSED', expiryHolder: expired },
      shown: ['recurrency-icon', 'checkmark-icon'],
    },
    {
      activity: { open: false, status: 'IN_PROGRESS', expiryHolder: expired },
      marks: ['recurrency', 'checkmark'],
      shown: ['recurrency-icon'],
    },
    {
      activity: { open: true, status: 'NOT_STARTED' },
      marks: ['checkmark', 'progressFromStart'],
      shown: ['activity-progress'],
    },
  ])('with $activity has $shown of the marks $marks', async ({ activity, marks, shown }) => {
    const tile = await show(activity, marks);
    const found = tile.querySelectorAll('.contentelement__thumbnail > *');
    // Plain divs in the thumbnail aren't marks and would spoil the comparison.
    const names = [...found].map(({ localName }) => localName).filter((name) => name !== 'div');
    expect(names).toEqual(shown.map((name) => `vl-${name}`));
  });

  it('keeps the formatting of its texts, but runs nothing of them', async () => {
    const tile = await show({ title: '<i>Fire</i> safety<img src="x" onerror="alert(1)">' });
    const title = tile.querySelector('.contentelement__title')!;
    expect(title.textContent.trim()).toBe('Fire safety');
    expect(title.querySelector('i')).not.toBeNull();
    expect(title.innerHTML).not.toContain('onerror');
  });
});
