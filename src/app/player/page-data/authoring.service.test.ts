/*
 * Tests the service that fetches pages, against a faked server and the browser's own functions
 * replaced by spies. It covers filling in a sparse page, adding missing end events, placing a new
 * window, and finding out whether videos may start by themselves.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { fakeServer } from '@testing/server';
import { AuthoringService } from './authoring.service';
import type { SequenceItem } from '@app/course/sequencer';
import type { LayerEventRecord } from './page-data';

const eventOf = (layerid: number, type: number, time: number): LayerEventRecord => ({
  layerid,
  type,
  time,
  effect: 3,
  bindtolayerid: -1,
  bindeventid: -1,
  locale: 'en',
});

/** All that is empty is left out. */
const SPARSE_PAGE = { layers: [{ id: 1 }], events: [{ layerid: 1 }], triggers: [{ layerid: '1' }] };

describe('AuthoringService', () => {
  let service: AuthoringService;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideStore(),
        fakeServer({ '/authoring/item/7': SPARSE_PAGE }).provider,
        AuthoringService,
      ],
    });
    service = TestBed.inject(AuthoringService);
  });

  it('makes a whole page of what the server sends', async () => {
    const page = await service.getLayersWithCurrentSequenceItem({ id: 7 } as SequenceItem);
    // Only the named parts are compared. None of them was sent, so they must come from the
    // conversion.
    expect(page).toMatchObject({
      backgroundimage: '',
      events: [{ bindtolayerid: -1 }],
      triggers: [{ properties: [] }],
    });
  });

  it('gives an end to layers that have none, behind each of their events', () => {
    const events = [eventOf(1, 1, 3), eventOf(2, 1, 15), eventOf(1, 2, 8), eventOf(2, 3, 0)];
    const ends = service
      .ensureEndEventForEveryStartEvent(events)
      .map(({ layerid, type, time, effect }) => [layerid, type, time, effect]);
    // Layer 1 has an end at 8 and stays as it was. Layer 2 has none, so an end at 10 follows both
    // its start and its bond, even though the start is at 15.
    expect(ends).toEqual([
      [1, 1, 3, 3],
      [2, 1, 15, 3],
      [2, 2, 10, 0],
      [1, 2, 8, 3],
      [2, 3, 0, 3],
      [2, 2, 10, 0],
    ]);
  });

  it('opens what a page links to in the middle of the window, and nothing that runs', () => {
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    // Left is 1200 / 2 - 800 / 2 + 100 = 300, and top is 900 / 2 - 600 / 2 + 50 = 200.
    Object.assign(window, { innerWidth: 1200, innerHeight: 900, screenX: 100, screenY: 50 });
    service.openUrl('https://example.com/', 600, 800);
    service.openUrl('javascript:alert(1)', 600, 800);
    expect(open.mock.calls).toEqual([
      [
        'https://example.com/',
        '_blank',
        expect.stringMatching(/^noopener,top=200,left=300,width=800,height=600,/),
      ],
    ]);
  });

  it.each([
    ['plays', () => Promise.resolve(), true],
    ['refuses', () => Promise.reject(new Error('NotAllowedError')), false],
    ['says nothing', () => new Promise<void>(() => undefined), true],
  ])('knows whether videos may start when the browser %s', async (_, play, canPlay) => {
    vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(play);
    // The promise that never settles loses to the timer of 20 milliseconds, which counts as a yes.
    expect(await service.canPlayVideo(20)).toBe(canPlay);
  });
});
