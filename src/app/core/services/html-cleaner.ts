import DOMPurify from 'dompurify';

/** The players whose frames may stand in texts from outside, besides the server's own pages. */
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
  if (tagName === 'iframe' && !isKnownFrame((node as Element).getAttribute('src')))
    node.parentNode?.removeChild(node);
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

function isKnownFrame(address: string | null): boolean {
  if (!address || !URL.canParse(address, location.href)) return false;
  const { protocol, host, hostname } = new URL(address, location.href);
  return (
    /^https?:$/.test(protocol) &&
    (host === location.host ||
      VIDEO_HOSTS.some((known) => hostname === known || hostname.endsWith(`.${known}`)))
  );
}
