/*
 * Puts one layer on a page, sends it a start, an end and two jumps in time, and reads from the
 * frame's address whether the video is there. The slash in the clip id must arrive as %2F, or it
 * would split the path.
 */
import { eventWith, layerWith, Page } from '@testing/drawn-page';
import { MsstreamLayerComponent } from './msstream-layer.component';

describe('a video of Microsoft Stream', () => {
  it('is there while its layer is, also when the learner goes back', async () => {
    Page.configure();
    Page.addViews({ 14: async () => MsstreamLayerComponent });
    const page = new Page({ layers: [layerWith({ id: 1, type: 14, clipid: 'a/b' })] });
    await page.begin();
    const isThere = async () => {
      await page.settle();
      return page.find('iframe').getAttribute('src')?.includes('/embed/video/a%2Fb?') ?? false;
    };
    const seen = [await isThere()];
    for (const type of [1, 2]) {
      page.events.broadcast('tweenDidStartNotification', eventWith({ layerid: 1, type }));
      seen.push(await isThere());
    }
    // The layer lasts from 2 to 8, so a jump to 5 brings the video back and one to 9 removes it.
    page.animation.eventsForLayer.set('layer_1', { layerid: 1, startTime: 2, endTime: 8 });
    for (const time of [5, 9]) {
      page.animation.timeline = { time } as typeof page.animation.timeline;
      page.events.broadcast('TIMELINE_SAYS_SEEK_AND_PLAY', undefined, time);
      seen.push(await isThere());
    }
    expect(seen).toEqual([false, true, false, true, false]);
  });
});
