/*
 * Runs the player in its frame, without the launcher, against a fake server. One group of cases
 * opens a session through the interface on the window and closes the page, the other compares the
 * frame's style at two window sizes. Both go through `open`, which has to set the access id and
 * the item before the component exists.
 */
import { TestBed } from '@angular/core/testing';
import { ContentTypes, type SequenceItem, SequencerService } from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { LegacyPlayerComponent } from './legacy-player.component';

describe('The player of old contents', () => {
  afterEach(() => vi.unstubAllGlobals());

  async function open(): Promise<HTMLIFrameElement> {
    TestBed.configureTestingModule({
      providers: [
        provideStore({ i18n: () => ({}), frontEndEnv: () => ({ hasFrontEndV2: false }) }),
        fakeServer({ '/prerequisites/5/7': [] }).provider,
      ],
    });
    const sequencer = TestBed.inject(SequencerService);
    sequencer.currentComponentAccessId = 7;
    // The address needs its own query, as the player appends `&componentaccessid=` to it.
    const item = { id: 5, type: ContentTypes.TYPE_ASSESSMENT, runtimeurl: '/old?a=b' };
    sequencer.updateCurrentSequenceItem(item as SequenceItem);
    return finderIn(TestBed.createComponent(LegacyPlayerComponent))<HTMLIFrameElement>('iframe');
  }

  it.each([
    ['API', 'LMSInitialize', 'api'],
    ['API_1484_11', 'Initialize', 'api_1484_11'],
  ])('closes a session of %s by its own interface', async (place, initialize, path) => {
    // Answers at once, as contents expect the result of `Initialize` as its return value.
    class Request {
      readonly status = 200;
      readonly responseText = 'true';
      open() {}
      send() {}
    }
    vi.stubGlobal('XMLHttpRequest', Request);
    const beacons: string[] = [];
    Object.assign(navigator, { sendBeacon: (url: string) => beacons.push(url) });
    await open();
    // The player puts its interfaces on the window while it works out the frame's address, so they
    // can be looked up only after `open`.
    const api = (window as unknown as Record<string, Record<string, (_: string) => string>>)[
      place
    ]!;
    expect(api[initialize]!('')).toBe('true');
    window.dispatchEvent(new Event('pagehide'));
    // The content of an earlier case tries to end, too: its server is gone.
    expect(beacons.at(-1)).toMatch(new RegExp(`/tracking/${path}/exitBeacon$`));
  });

  // 800 / 1024 = 0.78125 is above the least scale of 0.7, so the frame keeps its full width and is
  // scaled. 480 / 1024 is about 0.47, so it takes the window's width unscaled and scrolls.
  it.each([
    { window: [800, 900], frame: ['1024px', 'scale(0.78125)'] },
    // Nobody could read them any more.
    { window: [480, 900], frame: ['480px', 'none'] },
  ])('draws them smaller in a window of $window, within limits', async ({ window, frame }) => {
    const [innerWidth, innerHeight] = window;
    Object.assign(globalThis, { innerWidth, innerHeight });
    const { width, transform } = (await open()).style;
    expect([width, transform]).toEqual(frame);
  });
});
