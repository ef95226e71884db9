import { createHash } from 'node:crypto';
import type { FastifyReply } from 'fastify';
import { escapeHtml } from './page.ts';

/** Numbers from 0 to 1 that look random but are always the same for one text. */
const numbersFor = (text: string): number[] =>
  [...createHash('sha256').update(text).digest()].map((byte) => byte / 255);

/** A picture of soft shapes, for courses and whatever else has one. */
export function sendCover(reply: FastifyReply, about: string): FastifyReply {
  const [colour = 0, ...places] = numbersFor(about);
  const hue = Math.round(colour * 360);
  const circle = (index: number): string => {
    const [x = 0, y = 0, size = 0] = places.slice(index * 3);
    const shape = `cx="${Math.round(x * 674)}" cy="${Math.round(y * 420)}" r="${Math.round(60 + size * 150)}"`;
    return `<circle ${shape} fill="hsl(${hue + index * 15} 60% 70% / 25%)" />`;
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
  ${[0, 1, 2, 3, 4].map(circle).join('\n  ')}
</svg>`,
  );
}

/** A person's picture: the initials on a colour of their own. */
export function sendPortrait(reply: FastifyReply, initials: string): FastifyReply {
  const [colour = 0] = numbersFor(initials);
  return sendSvg(
    reply,
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200">
  <rect width="200" height="200" fill="hsl(${Math.round(colour * 360)} 40% 38%)" />
  <text x="100" y="100" dy="0.35em" text-anchor="middle" fill="#fff"
    font-family="system-ui, sans-serif" font-size="84">${escapeHtml(initials)}</text>
</svg>`,
  );
}

const sendSvg = (reply: FastifyReply, picture: string): FastifyReply =>
  reply.type('image/svg+xml').send(picture);
