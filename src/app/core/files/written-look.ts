/**
 * What people write is written on wide, white paper, and shown on phones and coloured grounds. Here it
 * gets sizes and colours that fit them.
 */

/**
 * The share of the place's own colour in all letters that are coloured in a text. Front end 2 sets it:
 * its ground has a colour itself. What is coloured within them keeps theirs there, or it would get less
 * of the place's own with each.
 */
const OWN_SHARE = 'var(--letters-of-place, 0%)';
const OUTER_SHARE = 'var(--letters-of-letters, 0%)';

/** Many pages write in a dark grey instead. */
const BLACK = /^(black|windowtext|rgb\((\d\d?), \2, \2\))$/i;

/** Elements whose background hides the ground below them. */
const grounds = new WeakSet<Element>();
const coloured = new WeakSet<Element>();

export function fitColours(element: HTMLElement): void {
  const { style } = element;
  const ground = element.getAttribute('bgcolor');
  if (ground) style.backgroundColor ||= ground;
  if (element.localName === 'font') style.color ||= element.getAttribute('color') ?? '';

  if (isIn(grounds, element.parentElement)) return;
  const isInColoured = isIn(coloured, element.parentElement);
  if (hidesGround(style)) {
    grounds.add(element);
    style.color ||= 'black';
  } else if (!isInColoured && BLACK.test(style.color)) {
    style.color = '';
  } else if (style.color) {
    coloured.add(element);
    const share = isInColoured ? OUTER_SHARE : OWN_SHARE;
    style.color = `color-mix(in srgb, currentColor ${share}, ${style.color})`;
  }
}

const isIn = (group: WeakSet<Element>, element: Element | null): boolean =>
  element !== null && (group.has(element) || isIn(group, element.parentElement));

/** Pictures do, and so do colours, unless one can see through them. */
const hidesGround = ({ backgroundColor, backgroundImage }: CSSStyleDeclaration): boolean =>
  backgroundImage.includes('(') ||
  !/^$|^(transparent|initial|inherit|unset|revert|revert-layer)$|^rgba.*, 0(\.[0-4]\d*)?\)$/.test(
    backgroundColor,
  );

/**
 * Keeps pictures, films, tables and the boxes around them within their place, in their shape, and none larger
 * than it was.
 */
export function fitSize(element: HTMLElement): void {
  const { localName, style } = element;
  if (localName === 'pre') style.whiteSpace = 'pre-wrap';
  const isBox = style.width && !/^(td|th|tr|col|colgroup)$/.test(localName);
  if (!isBox && !/^(img|video|audio|iframe|table)$/.test(localName)) return;
  const limit = style.maxWidth;
  style.maxWidth = '100%';
  if (limit) style.maxWidth = `min(100%, ${limit})`;
  const [width, height] = [pixels(element, 'width'), pixels(element, 'height')];
  if (localName === 'table') {
    // In Safari, no limit holds for tables. Word processors write points.
    const own = style.width || (width && `${width}px`);
    if (own) style.width = `min(100%, ${own})`;
    // Its columns would become as narrow as a letter.
    style.overflowWrap = 'break-word';
    return;
  }
  // Beside a long text, a table would leave it no room.
  if (width && element.closest('td, th')) style.minWidth = `${Math.min(width, 150)}px`;
  const shape =
    shapeOfBox(element) ??
    (width && height ? `${width} / ${height}` : undefined) ??
    (element.localName === 'iframe' && !height ? '16 / 9' : undefined);
  if (shape) {
    style.aspectRatio = shape;
    style.height = 'auto';
  } else if (height) {
    style.objectFit = 'contain';
  }
}

/** Whatever else it's written in depends on the place. */
function pixels(element: HTMLElement, side: 'width' | 'height'): number | undefined {
  const size = element.style[side] || element.getAttribute(side) || '';
  return /^[\d.]+(px)?$/.test(size) ? parseFloat(size) || undefined : undefined;
}

/**
 * Players offer their films laid over a box that gets its shape from a padding. In a text, nothing lies
 * over anything: the box loses its padding, and the shape is for the film.
 */
export function shapeOfBox({ parentElement: box, style }: HTMLElement): string | undefined {
  if (style.position !== 'absolute' || !box) return undefined;
  const { paddingTop, paddingBottom } = box.style;
  const padding = [paddingTop, paddingBottom].find((side) => side.endsWith('%'));
  if (!padding) return undefined;
  style.position = '';
  box.style.padding = '0';
  box.style.height = 'auto';
  return `100 / ${parseFloat(padding)}`;
}
