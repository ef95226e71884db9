/*
 * Translates a skin from the server into CSS declarations, grouped by the part of the bar they
 * belong to. It keeps no state, so the same skin, chapter count and prefix give the same result; a
 * missing optional colour, line or image becomes an empty string.
 */
import { cssUrl } from '@app/core/view/css-url';
import type { HorizontalTOCSkin } from './horizontal-toc-skin';

type Styles = Record<string, string>;

/**
 * "404041" becomes "#404041", "#fff" stays as it is, and a missing colour stays empty.
 */
const dressed = (colour = '') => (!colour || colour.startsWith('#') ? colour : `#${colour}`);

/**
 * A width of 0 gives no line at all, whatever the style; a width of 2 alone gives "2px none
 * transparent".
 */
const lineOf = (width = 0, style = '', colour = ''): string =>
  width ? `${width}px ${style || 'none'} ${colour || 'transparent'}` : '';

/** What the skin makes of the parts of the bar. */
export function stylesOfHorizontalTOC(
  skin: HorizontalTOCSkin,
  numberOfSequenceRootChapter: number,
  cwsUrlPrefix: string,
): Record<'container' | 'background' | 'menu' | 'entry' | 'label' | 'separator', Styles> {
  const { backgroundImage, menuItemFixedPadding: padding = 0 } = skin;
  const width = `${skin.width}px`;
  const height = `${skin.height}px`;
  // Rounded down so that the entries together never exceed the bar: three chapters get 33% each.
  const share = `${Math.floor(100 / numberOfSequenceRootChapter)}%`;
  // The container's last two keys come from the skin: orientation "left" with position 10 yields
  // `left: 10px`.
  return {
    container: {
      width,
      height,
      color: dressed(skin.color),
      'font-family': skin.fontFamily,
      'font-size': skin.fontSize,
      [skin.positionXOrientation]: `${skin.positionX}px`,
      [skin.positionYOrientation]: `${skin.positionY}px`,
    },
    background: {
      'background-color': dressed(skin.backgroundColor),
      border: lineOf(skin.borderWidth, skin.borderStyle, dressed(skin.borderColor)),
      'background-image': backgroundImage ? cssUrl(`${cwsUrlPrefix}/vfs${backgroundImage}`) : '',
    },
    menu: { width, height, 'line-height': height },
    entry: { width: share, 'max-width': share, height },
    label: { 'padding-left': `${padding}px`, 'padding-right': `${padding}px` },
    separator: {
      height,
      'border-right': lineOf(
        skin.menuItemSeparatorWidth,
        skin.menuItemSeparatorStyle,
        skin.menuItemSeparatorColor,
      ),
    },
  };
}
