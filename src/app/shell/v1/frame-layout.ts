import type { PlayerLayoutState } from '@app/core/events/event-names';
import { palette } from '@app/core/view/palette';

/** How a screen fills the frame: a player or a PDF reader in one of its ways, or a plain page ("hide"). */
export interface FullScreenLayout {
  state: PlayerLayoutState | 'showNoBackgroundColor' | 'hide';
  /** In pixels; centres a player's stage. */
  topPadding?: number;
}

/** What a full-screen layout adds to the styles of the container around the screen. */
export function stylesFor(
  { state, topPadding = 0 }: FullScreenLayout,
  /** Of the bar in pixels. */
  barHeight: number,
  /** Of the window below a bar that stays. */
  height: string,
): Record<string, string> {
  const { $sitebackground } = palette();
  switch (state) {
    case 'hide':
      return {};
    case 'show':
      return {
        background: '#000000',
        padding: `${topPadding > 0 ? topPadding : barHeight}px 0 0`,
        height,
      };
    case 'showNoBackgroundColor':
      return { background: $sitebackground, padding: `${barHeight}px 0 0` };
    case 'showWithNoTopPadding':
      return { background: '#000000', padding: '0', height };
    case 'showWithNoTopPaddingAndNoBackgroundColor':
      return { background: $sitebackground, padding: '0', height };
  }
}
