import DOMPurify from 'dompurify';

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

const purify = DOMPurify(window);

purify.addHook('uponSanitizeElement', (node, { tagName }) => {
  if (tagName !== 'iframe') return;
  const player = playerAddress((node as Element).getAttribute('src'));
  if (player) (node as Element).setAttribute('src', player);
  else node.parentNode?.removeChild(node);
});

purify.addHook('afterSanitizeAttributes', (node) => {
  if (node.hasAttribute('target')) node.setAttribute('rel', 'noopener noreferrer');
});

/**
 * Makes HTML from outside fit to be shown: formatting, inline styles, tables, pictures and known
 * video frames stay; scripts, handlers and script addresses go.
 */
export function cleanHtml(html: string): string {
  return purify.sanitize(html, {
    ADD_TAGS: ['iframe'],
    ADD_ATTR: ['allow', 'allowfullscreen', 'frameborder', 'scrolling', 'target'],
    FORBID_TAGS: ['form', 'style'],
  });
}

/** The full address, since the phone app's own page has no protocol that "//player" could take. */
function playerAddress(source: string | null): string | undefined {
  const base = 'https://localhost';
  if (!source || !URL.canParse(source, base)) return undefined;
  const { protocol, hostname, href } = new URL(source, base);
  const isPlayer = VIDEO_HOSTS.some((host) => hostname === host || hostname.endsWith(`.${host}`));
  return isPlayer && /^https?:$/.test(protocol) ? href : undefined;
}
