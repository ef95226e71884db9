import DOMPurify from 'dompurify';
import { platformAddress, platformRoot } from '../server/platform-address';
import { actsWhenOpened, canBeEmbedded } from '../server/platform-paths';
import { fitColours, fitSize, shapeOfBox } from './written-look';

/**
 * The players whose frames may stand in texts from outside. The server isn't one of them: it also
 * delivers what users have uploaded, and a frame of it could act as the reader.
 */
const VIDEO_HOSTS = [
  'youtube.com',
  'youtube-nocookie.com',
  'player.vimeo.com',
  '23video.com',
  'videomarketingplatform.co',
  'microsoftstream.com',
];

/** The styles that format a text where it stands. All others could lay it over the app. */
const FORMATTING =
  /^(align|aspect-ratio|background|border|break|caption-side|clear|color|column|direction|display|flex|float|font|gap|grid|hyphens|justify|letter|line|list|margin|(max-|min-)?(height|width)|object|overflow|padding|row-gap|table|text-(?!shadow)|vertical|white-space|word)/;

/** Whatever else a style sets can make a text larger than its place. */
const KEEPS_SIZE =
  /^\s*($|color:|background(-color)?:|font-(family|style|weight):|text-(align|decoration):[a-z -]+$)/;

/** Pictures and films have their limits. */
const KEEPS_PICTURE = /^\s*((max-)?width|height|aspect-ratio|object-fit):/;

/**
 * What can without any style, too. An aligned picture may hang out of its text, and what is written from
 * right to left gets out on the side of the menu.
 */
const OUTGROWS = [
  'big, canvas, hr, marquee, nobr, option, table, img[border]:not([border="0"])',
  ':is(img, iframe):is([align=left], [align=right]), [dir]:not([dir=ltr])',
].join();

/** How styles name what the browser then asks for. Nobody can tell what a variable holds. */
const NAMES_ADDRESS = /\\|(url|src|image|image-set|var)\(/i;

/** The app's own classes, and those of its components. They place bars, dialogs and whole screens. */
const OWN_CLASS =
  /^(vl-|cdk-|mat-|mdc-|tox|nav|appmenu|phonefooter|dropdown-menu|loadingmessage|still-starting|fa-stack)/;

const OPTIONS = {
  ADD_TAGS: ['iframe'],
  ADD_ATTR: ['allow', 'allowfullscreen', 'frameborder', 'scrolling', 'target'],
  // Whatever has a "srcset" also has a "src". "download" would have a link to another host replace the app.
  FORBID_ATTR: ['download', 'id', 'overflow', 'popover', 'srcset'],
  FORBID_TAGS: [
    ...['dialog', 'form', 'style'],
    // They would send the app's own forms, tick its boxes, and open and close its dialogs.
    ...['button', 'input', 'label', 'select', 'textarea'],
  ],
};

const purify = DOMPurify(window);
/** While a text is cleaned out of whose box nothing gets. */
let isContained = false;
/** While a text is cleaned whose parts keep the sizes that they were given. */
let isLaidOut = false;
/** Whether the text that is being cleaned may become larger than its place. */
let canOutgrow = false;

purify.addHook('uponSanitizeElement', (node, { tagName }) => {
  if (tagName !== 'iframe') return;
  const frame = node as HTMLElement;
  const url = frameUrl(frame.getAttribute('src'));
  if (url && isPlayer(url)) {
    frame.setAttribute('src', url.href);
    return;
  }
  shapeOfBox(frame);
  if (url && !actsWhenOpened(url.href)) frame.before(linkTo(url));
  frame.remove();
});

purify.addHook('afterSanitizeAttributes', (node) => {
  for (const { name, value } of [...node.attributes]) checkAddress(node, name, value);
  if (node.hasAttribute('target')) node.setAttribute('rel', 'noopener noreferrer');
  // An element's name would answer for a global one of the app. Only a picture's map needs its own.
  if (node.localName !== 'map') node.removeAttribute('name');
  for (const name of [...node.classList]) if (OWN_CLASS.test(name)) node.classList.remove(name);
  const { style } = node as HTMLElement;
  if (node.hasAttribute('style')) askForNothingElse(style);
  if (!isLaidOut && node instanceof HTMLElement) fitSize(node);
  if (isContained) return;
  if (!(node instanceof HTMLElement)) {
    // Drawings and formulas can be moved without a style.
    canOutgrow = true;
    if (node.hasAttribute('style')) keepInPlace(style);
    return;
  }
  keepInPlace(style);
  // Browsers indent it by 40 pixels on both sides.
  if (node.localName === 'figure') style.marginInline ||= '0';
  fitColours(node);
  canOutgrow ||= node.matches(OUTGROWS) || !keepsSize(node);
});

function keepsSize({ localName, style }: HTMLElement): boolean {
  const isPicture = /^(img|video|iframe)$/.test(localName);
  return style.cssText
    .split(';')
    .every((one) => KEEPS_SIZE.test(one) || (isPicture && KEEPS_PICTURE.test(one)));
}

/** A text may show the platform's pictures, but neither it nor its links do anything for the reader. */
function checkAddress(node: Element, name: string, value: string): void {
  const isLink = /^(a|area)$/.test(node.localName);
  if (/^(src|poster|background)$/.test(name) || (/href$/.test(name) && !isLink)) {
    // In Firefox, each part of a formula can be a link, which would replace the app.
    const isFormulas = /href$/.test(name) && !(node instanceof SVGElement);
    if (canBeEmbedded(value) && !isFormulas) node.setAttribute(name, platformAddress(value));
    else node.removeAttribute(name);
  } else if (/href$/.test(name)) {
    // Without an address, the browser starts the app anew.
    if (!value || actsWhenOpened(value)) node.removeAttribute(name);
  } else if (node instanceof SVGElement && NAMES_ADDRESS.test(value)) {
    // Colours, masks and the like can't name a part of the drawing, since those have no ids here.
    node.removeAttribute(name);
  }
}

function askForNothingElse(style: CSSStyleDeclaration): void {
  for (const name of [...style]) {
    const value = style.getPropertyValue(name);
    const addresses: string[] = [];
    const others = value.replace(/url\((?:"([^"]*)"|([^"')]*))\)/gi, (_, quoted, plain) => {
      addresses.push(quoted ?? plain);
      return '';
    });
    // Variables, and what uses them, stay as they were written: in a shorthand, without any value, and in
    // Safari with a backslash before each "/".
    const isHidden =
      !value || name.startsWith('--') || value.includes('\\') || NAMES_ADDRESS.test(others);
    if (isHidden || !addresses.every(canBeEmbedded)) style.removeProperty(name);
  }
}

function keepInPlace(style: CSSStyleDeclaration): void {
  for (const name of [...style]) {
    const value = style.getPropertyValue(name);
    const leavesItsPlace =
      (name.startsWith('margin') && !/^(\d|auto)/.test(value)) ||
      (name.startsWith('overflow') && value === 'visible');
    if (leavesItsPlace || !FORMATTING.test(name)) style.removeProperty(name);
  }
}

/**
 * Makes HTML from outside fit to be shown: formatting, inline styles, tables, pictures and known
 * video frames stay; scripts, handlers and script addresses go, and so does what would leave the
 * text's own place in the page.
 */
export function cleanHtml(html: string): string {
  // Most titles are plain text, and long lists have thousands of them.
  if (!html.includes('<')) return html;
  canOutgrow = false;
  const clean = purify.sanitize(html, OPTIONS);
  // Huge letters, or what stands in a box without height, would cover what comes after the text.
  return canOutgrow ? `<div style="overflow: auto hidden;">${clean}</div>` : clean;
}

/**
 * The same for a text whose parts may stand anywhere in its box, and even have any size if it is laid out
 * like a page. Only for places that let nothing out: `authoredHtml`, and what users write in.
 */
export function cleanContainedHtml(html: string, isPage = true): string {
  isContained = true;
  isLaidOut = isPage;
  try {
    return purify.sanitize(html, OPTIONS);
  } finally {
    isContained = isLaidOut = false;
  }
}

/** The phone app's own page has no protocol that "//player" could take. */
function frameUrl(source: string | null): URL | undefined {
  if (!source || !URL.canParse(source, platformRoot())) return undefined;
  const url = new URL(source, platformRoot());
  return /^https?:$/.test(url.protocol) ? url : undefined;
}

const isPlayer = ({ hostname }: URL): boolean =>
  VIDEO_HOSTS.some((host) => hostname === host || hostname.endsWith(`.${host}`));

/** For a page that may not stand in a text. */
function linkTo({ href, hostname }: URL): HTMLElement {
  const link = document.createElement('a');
  link.href = href;
  link.append(hostname);
  return link;
}
