/*
 * Tests the component against a GlueFrame that keeps what the page sets and lets the test speak as
 * the player. show() draws the layers and fires the load of their frames, which makes the
 * component attach to its player. From then on, tell() stands for the player's events and the
 * variable time for its position, out of a length of 60 seconds.
 */
import { ContentPlaybackLayerTypeEnum as LayerType, type LayerRecord } from '@app/player/page-data';
import { layerWith, Page } from '@testing/drawn-page';
import { TwentythreeLayerComponent } from './twentythree-layer.component';

/**
 * The component takes only the src from this code, so the onload never gets into the page.
 */
const embed = (source: string) => `<div><iframe src="${source}" onload="alert(1)"></iframe></div>`;
const FILM = embed('//video.velmora.test/player?id=1');

describe('a film of TwentyThree', () => {
  /** By their frames' order: what the page has set, and how the player tells. */
  let players: { set: unknown[][]; tell(event: string): void }[];
  let time: number;

  async function show(...layers: Partial<LayerRecord>[]): Promise<Page> {
    const page = new Page({
      layers: layers.map((layer, index) =>
        layerWith({ id: index + 1, type: LayerType.TYPE_TWENTYTHREE, autoplay: true, ...layer }),
      ),
    });
    await page.settle();
    // Fired in the order of the document, and GlueFrame is already there, so players come in the
    // order of their layers.
    for (const frame of document.querySelectorAll('iframe')) frame.dispatchEvent(new Event('load'));
    await page.settle();
    return page;
  }

  beforeEach(() => {
    players = [];
    time = 5;
    class GlueFrame {
      private readonly handlers = new Map<string, () => void>();
      readonly set = (...values: unknown[]) => void this.told.push(values);
      private readonly told: unknown[][] = [];
      constructor() {
        // Shares the list that set() fills, so the test sees later commands as well.
        players.push({ set: this.told, tell: (event) => this.handlers.get(event)?.() });
      }
      bind(event: string, handler: () => void) {
        this.handlers.set(event.replace('player:video:', ''), handler);
      }
      get(name: string, handler: (seconds: number) => void) {
        handler(name === 'duration' ? 60 : time);
      }
    }
    // Has to be there before a frame loads, or attach() would turn to the script for it.
    vi.stubGlobal('GlueFrame', GlueFrame);
    Page.configure();
    Page.addViews({ [LayerType.TYPE_TWENTYTHREE]: async () => TwentythreeLayerComponent });
  });

  afterEach(() => vi.unstubAllGlobals());

  it.each([
    { source: 'https://video.velmora.test/1', address: 'https://video.velmora.test/1' },
    { source: '//video.velmora.test/1', address: 'https://video.velmora.test/1' },
    { source: `${location.origin}/vfs/upload.html`, address: undefined },
    { source: 'javascript:alert(1)', address: undefined },
  ])('is framed from outside only: $source', async ({ source, address }) => {
    const page = await show({ embed: embed(source) });
    // Without an accepted address no frame is drawn, so its src is undefined, too.
    expect(document.querySelector<HTMLIFrameElement>('#layer_1 iframe')?.src).toBe(address);
    // Where there is nothing to frame, the page doesn't wait for it.
    expect(page.ready).toEqual(address ? [] : [1]);
  });

  it('stops the others where it plays alone, and pauses the page unless it is nearly over', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const page = await show({ embed: FILM, exclusiveplay: true }, { embed: FILM });
    const [one, other] = players;
    one!.tell('loaded');
    other!.tell('loaded');
    await page.begin();
    expect(page.ready).toEqual([1, 2]);
    vi.spyOn(page.animation, 'isMediaLayerActive').mockReturnValue(true);
    const pauses = page.hear('playbackShouldPause');

    other!.tell('play');
    one!.tell('play');
    // Only the first layer plays alone. Its start stops the other, while the other's start before
    // it left the first untouched.
    expect([one!.set, other!.set]).toEqual([[], [['playing', false]]]);
    // 60 less 59.7 leaves 0.3 seconds, under the limit of 0.5, so the pause counts as the end. At
    // 30 it's reported.
    time = 59.7;
    one!.tell('pause');
    await vi.advanceTimersByTimeAsync(150);
    expect(pauses).toEqual([]);
    time = 30;
    one!.tell('play');
    one!.tell('pause');
    await vi.advanceTimersByTimeAsync(150);
    expect(pauses).toEqual([['playbackShouldPause', 1]]);
  });
});
