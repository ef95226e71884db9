import type { PlayerLayoutState } from '@app/core/services/event-names';
import { palette } from '@app/core/services/palette';

/** How the containers make room: for a player or a PDF reader, or for a plain screen ("hide"). */
export interface FullScreenLayout {
  state: PlayerLayoutState | 'showNoBackgroundColor' | 'hide';
  /** In pixels; centres a player's stage. */
  topPadding?: number;
}

type Styles = Record<string, string>;

/** The inline styles of both containers; `barHeight` is the height of the bar above them in pixels. */
export function stylesFor(
  { state, topPadding }: FullScreenLayout,
  barHeight: number,
): { outer: Styles; inner: Styles } {
  const bar = `${barHeight}px`;
  const { $sitebackground } = palette();
  switch (state) {
    case 'hide':
      return { outer: { 'padding-top': bar }, inner: {} };
    case 'show':
      return {
        outer: { 'padding-top': bar },
        inner: { background: '#000000', padding: `${topPadding || barHeight}px 0 0` },
      };
    case 'showNoBackgroundColor':
      return {
        outer: { 'padding-top': '0' },
        inner: { background: $sitebackground, padding: `${bar} 0 0` },
      };
    case 'showWithNoTopPadding':
      return { outer: { 'padding-top': '0' }, inner: { background: '#000000', padding: '0' } };
    case 'showWithNoTopPaddingAndNoBackgroundColor':
      return {
        outer: { 'padding-top': '0', 'min-height': '100vh' },
        inner: { background: $sitebackground, padding: '0', height: '100vh' },
      };
  }
}
