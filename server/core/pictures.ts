import type { FastifyReply } from 'fastify';
import { escapeHtml } from './page.ts';

/** The same text always gives the same number, so everything keeps its own picture. */
const seedOf = (text: string): number =>
  [...text].reduce((seed, character) => (seed * 31 + character.charCodeAt(0)) % 9973, 7);

/** A picture of soft shapes, for courses and whatever else has one. */
export function sendCover(reply: FastifyReply, about: string): FastifyReply {
  const seed = seedOf(about);
  const hue = seed % 360;
  const circle = (part: number): string => {
    const [x, y, radius] = [
      (seed * part) % 674,
      (seed * part * 7) % 420,
      70 + ((seed * part) % 150),
    ];
    return `<circle cx="${x}" cy="${y}" r="${radius}" fill="hsl(${hue + part * 12} 60% 70% / 28%)" />`;
  };
  return sendSvg(
    reply,
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 674 420" width="674" height="420">
  <defs>
    <linearGradient id="sky" x2="1" y2="1">
      <stop stop-color="hsl(${hue} 45% 42%)" />
      <stop offset="1" stop-color="hsl(${hue + 40} 50% 26%)" />
    </linearGradient>
  </defs>
  <rect width="674" height="420" fill="url(#sky)" />
  ${[1, 2, 3, 4, 5].map(circle).join('\n  ')}
</svg>`,
  );
}

/** A person's picture: the initials on a colour of their own. */
export const sendPortrait = (reply: FastifyReply, initials: string): FastifyReply =>
  sendSvg(
    reply,
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200">
  <rect width="200" height="200" fill="hsl(${seedOf(initials) % 360} 40% 38%)" />
  <text x="100" y="100" dy="0.35em" text-anchor="middle" fill="#fff"
    font-family="system-ui, sans-serif" font-size="84">${escapeHtml(initials)}</text>
</svg>`,
  );

const sendSvg = (reply: FastifyReply, picture: string): FastifyReply =>
  reply.type('image/svg+xml').send(picture);
