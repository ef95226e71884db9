/*
 * Draws whole pages with the Page helper and checks when their layers report that they are ready,
 * what pictures and texts look like, and how layers follow a hotspot. The tests stand in for the
 * browser: they dispatch the load, error and pointer events themselves and move the clock on by
 * hand. After each such step a page has to settle before its state is read, since views load
 * through promises and reports wait for a render.
 */
import { Component, input } from '@angular/core';
import { ContentPlaybackLayerTypeEnum as LayerType, type LayerRecord } from '@app/player/page-data';
import { eventWith, layerWith, Page } from '@testing/drawn-page';

/**
 * Loads without trouble but never broadcasts that it has initialized, so its layer becomes ready
 * through the timeout alone.
 */
@Component({ template: '' })
class SilentView {
  readonly layer = input<LayerRecord>();
}

const FILE = { directory: '/a', filename: 'b.png' };

describe('the layers of a page', () => {
  beforeEach(() => Page.configure());

  it('report once each, whatever becomes of them', async () => {
    // Just these two are faked, so that promises still resolve by themselves while the ten seconds
    // pass by hand.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    Page.addViews({
      200: () => Promise.reject(new Error('The server is gone')),
      201: async () => SilentView,
    });
    const page = new Page({
      layers: [
        layerWith({ id: 1, htmltext: '<p>Hello</p>' }),
        layerWith({ id: 2, type: LayerType.TYPE_IMAGE, ...FILE }),
        layerWith({ id: 3, type: LayerType.TYPE_FLASH }),
        layerWith({ id: 4, type: 200 }),
        layerWith({ id: 5, type: 201 }),
      ],
    });
    const missing = page.hear('courseLaunchedWithMissingResourcesErrorNotification');
    await page.settle();
    // The text has drawn itself, 3 has no view and the view of 4 fails to load. The picture in 2
    // still waits for its file, and 5 stays silent.
    expect(page.ready.sort()).toEqual([1, 3, 4]);

    page.find('#layer_2 img').dispatchEvent(new Event('error'));
    // Layer 1 has reported before, so this second notice must not add it again.
    page.events.broadcast('layerDirectiveDidInitializeNotification', 1);
    await page.settle();
    expect([page.ready, missing.length]).toEqual([[1, 3, 4, 2], 1]);

    // As long as the layer component waits. Layer 5 reports now; the timers of the others find
    // them ready and do nothing.
    await vi.advanceTimersByTimeAsync(10_000);
    await page.settle();
    expect(page.ready).toEqual([1, 3, 4, 2, 5]);
  });

  // Letterbox keeps the proportions and is also what a missing mode means: 200 by 100 shrinks by
  // half to 100 by 50, and 10 by 10 grows to 100 by 100.
  it.each([
    { mode: undefined, natural: [200, 100], fits: ['100px', '50px'] },
    { mode: 'letterbox', natural: [100, 200], fits: ['50px', '100px'] },
    { mode: 'letterbox', natural: [10, 10], fits: ['100px', '100px'] },
    { mode: 'stretch', natural: [200, 100], fits: ['100%', '100%'] },
    { mode: 'none', natural: [200, 100], fits: ['', ''] },
  ])('fit a picture of $natural in ($mode)', async ({ mode, natural, fits }) => {
    const type = LayerType.TYPE_IMAGE;
    const page = new Page({
      layers: [layerWith({ id: 1, type, height: 100, scalemode: mode, ...FILE })],
    });
    await page.settle();
    const picture = page.find<HTMLImageElement>('#layer_1 img');
    // An image's natural sizes are read-only, so assigning them would not work; they are defined
    // on the element itself.
    Object.defineProperties(picture, {
      naturalWidth: { value: natural[0] },
      naturalHeight: { value: natural[1] },
    });
    picture.dispatchEvent(new Event('load'));
    await page.settle();
    expect([picture.style.width, picture.style.height]).toEqual(fits);
  });

  it('show the text itself where its picture is missing', async () => {
    const text = { htmltext: '<p>Have a <b>nice</b> day</p>', renderasimage: true, locale: 'en' };
    const page = new Page({ layers: [layerWith({ id: 7, ...text })] });
    await page.settle();
    const picture = page.find<HTMLImageElement>('#layer_7 img');
    // The layer isn't ready while its picture is neither loaded nor failed. The alternative text
    // is the layer's text without its tags.
    expect([picture.alt, page.ready]).toEqual(['Have a nice day', []]);
    expect(picture.src).toMatch(/\/assets\/7_en\.png$/);
    picture.dispatchEvent(new Event('error'));
    await page.settle();
    expect([page.find('#layer_7 b').textContent, page.ready]).toEqual(['nice', [7]]);
  });

  it('come and go with the hotspot that they are bound to', async () => {
    const hotspot = layerWith({ id: 1, type: LayerType.TYPE_HOTSPOT });
    // Types 1 and 2 are a layer's entry and exit. Type 3 ties it to hotspot 1, where bindeventid 1
    // follows the pointer and 2 follows clicks.
    const bound = (layerid: number, bindeventid: number) => [
      eventWith({ layerid, type: 1 }),
      eventWith({ layerid, type: 2 }),
      eventWith({ layerid, type: 3, bindtolayerid: 1, bindeventid }),
    ];
    const page = new Page({
      layers: [hotspot, layerWith({ id: 2 }), layerWith({ id: 3 })],
      events: [...bound(2, 1), ...bound(3, 2)],
    });
    await page.begin();
    // Spied on after the page has begun, so that effects of the start don't count, and mocked so
    // that nothing really animates.
    const run = vi.spyOn(page.animation, 'effectForEvent').mockReturnValue();
    for (const event of ['click', 'mouseenter', 'click', 'mouseleave', 'click']) {
      page.find('#layer_1').dispatchEvent(new Event(event));
    }
    // A click shows and hides in turn, whatever the pointer does meanwhile.
    expect(run.mock.calls.map(([{ layerid, type }]) => [layerid, type])).toEqual([
      [3, 1],
      [2, 1],
      [3, 2],
      [2, 2],
      [3, 1],
    ]);
  });
});
