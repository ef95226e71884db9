/*
 * Checks that a YouTube player is destroyed with its layer even if it never became ready. The
 * mocked constructor calls none of its callbacks, so onReady doesn't run, and resetting the test
 * bed destroys the component.
 */
import { TestBed } from '@angular/core/testing';
import { ContentPlaybackLayerTypeEnum as LayerType } from '@app/player/page-data';
import { layerWith, Page } from '@testing/drawn-page';
import { YoutubeLayerComponent } from './youtube-layer.component';

it('takes the player of a film with it, though that was still loading', async () => {
  const destroy = vi.fn();
  // An arrow function couldn't be called with "new".
  const Player = vi.fn(function (this: object) {
    Object.assign(this, { destroy });
  });
  vi.stubGlobal('YT', { Player });
  Page.configure();
  Page.addViews({ [LayerType.TYPE_YOUTUBE]: async () => YoutubeLayerComponent });
  await new Page({ layers: [layerWith({ id: 1, type: LayerType.TYPE_YOUTUBE })] }).settle();
  expect(Player).toHaveBeenCalledOnce();
  TestBed.resetTestingModule();
  expect(destroy).toHaveBeenCalledOnce();
  vi.unstubAllGlobals();
});
