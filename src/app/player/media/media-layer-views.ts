/*
 * Ties six layer types to functions that bring in their component by dynamic import. Reading the
 * table loads no player; the import runs when a function is called, and later calls get the same
 * module instead of loading it again.
 */
import { ContentPlaybackLayerTypeEnum as LayerType, type LayerViews } from '@app/player/page-data';

/** The views of videos and sounds. */
export const mediaLayerViews: LayerViews = {
  [LayerType.TYPE_VIDEO]: () =>
    import('./video-switch.component').then((m) => m.VideoSwitchComponent),
  [LayerType.TYPE_SOUND]: () =>
    import('./sound-layer.component').then((m) => m.SoundLayerComponent),
  [LayerType.TYPE_VIMEO]: () =>
    import('./vimeo-layer.component').then((m) => m.VimeoLayerComponent),
  [LayerType.TYPE_YOUTUBE]: () =>
    import('./youtube-layer.component').then((m) => m.YoutubeLayerComponent),
  [LayerType.TYPE_TWENTYTHREE]: () =>
    import('./twentythree-layer.component').then((m) => m.TwentythreeLayerComponent),
  [LayerType.TYPE_MSSTREAM]: () =>
    import('./msstream-layer.component').then((m) => m.MsstreamLayerComponent),
};
