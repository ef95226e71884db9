import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyReply } from 'fastify';
import { escapeHtml } from './page.ts';

/** Numbers from 0 to 1 that look random but are always the same for one text. */
const numbersFor = (text: string): number[] =>
  [...createHash('sha256').update(text).digest()].map((byte) => byte / 255);

/** A picture of soft shapes, for courses and whatever else has one. */
export function drawCover(about: string): string {
  const [colour = 0, ...places] = numbersFor(about);
  const hue = Math.round(colour * 360);
  const circle = (index: number): string => {
    const [x = 0, y = 0, size = 0] = places.slice(index * 3);
    const shape = `cx="${Math.round(x * 674)}" cy="${Math.round(y * 420)}" r="${Math.round(60 + size * 150)}"`;
    return `<circle ${shape} fill="hsl(${hue + index * 15} 60% 70% / 25%)" />`;
  };
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 674 420" width="674" height="420">
  <defs>
    <linearGradient id="sky" x2="1" y2="1">
      <stop stop-color="hsl(${hue} 45% 42%)" />
      <stop offset="1" stop-color="hsl(${hue + 40} 50% 26%)" />
    </linearGradient>
  </defs>
  <rect width="674" height="420" fill="url(#sky)" />
  ${[0, 1, 2, 3, 4].map(circle).join('\n  ')}
</svg>`;
}

export const sendCover = (reply: FastifyReply, about: string): FastifyReply =>
  sendSvg(reply, drawCover(about));

const DRAWINGS = join(import.meta.dirname, '../company/pictures');
/** How much of a drawing is shown, and how large. All are drawn as tiles. */
const FORMS = {
  tile: 'viewBox="0 0 674 420" width="674" height="420"',
  /** At the head of a page, with room for words on the left. */
  band: 'viewBox="-430 0 1254 420" width="1254" height="420"',
  /** Above the text of a course's page. */
  banner: 'viewBox="-690 0 2048 420" width="1024" height="210"',
};

/** White words stand at the lower left of a page's head, and most drawings are pale. */
const SHADE = `<radialGradient id="shade" gradientUnits="userSpaceOnUse" cx="-430" cy="420" r="800">
    <stop stop-color="#12262e" stop-opacity=".85" />
    <stop offset="1" stop-color="#12262e" stop-opacity="0" />
  </radialGradient>
  <rect x="-430" width="800" height="420" fill="url(#shade)" />
</svg>`;

/** Sends one of the company's drawings, as it fits a tile or the head of a page. */
export async function sendDrawing(
  reply: FastifyReply,
  name: string,
  form: keyof typeof FORMS = 'tile',
  hasWords = false,
): Promise<FastifyReply> {
  const drawing = await readFile(join(DRAWINGS, `${name}.svg`), 'utf8');
  reply.header('cache-control', 'private, max-age=3600');
  const picture = drawing.replace(FORMS.tile, FORMS[form]);
  return sendSvg(reply, hasWords ? picture.replace('</svg>', SHADE) : picture);
}

/** A person's picture: the uploaded one, or the initials on a colour of their own. */
export function sendPortrait(
  reply: FastifyReply,
  { initials, upload, quarterTurns }: Portrait,
): FastifyReply {
  const [colour = 0] = numbersFor(initials);
  const picture = upload
    ? `<image width="400" height="400" preserveAspectRatio="xMidYMid slice"
        href="data:${upload.type};base64,${upload.bytes.toString('base64')}" />`
    : `<rect width="400" height="400" fill="hsl(${Math.round(colour * 360)} 40% 38%)" />
      <text x="200" y="200" dy="0.35em" text-anchor="middle" fill="#fff"
        font-family="system-ui, sans-serif" font-size="168">${escapeHtml(initials)}</text>`;
  return sendSvg(
    reply,
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400" width="400" height="400">
  <g transform="rotate(${quarterTurns * 90} 200 200)">${picture}</g>
</svg>`,
  );
}

interface Portrait {
  initials: string;
  upload?: { type: string; bytes: Buffer };
  /** Clockwise. */
  quarterTurns: number;
}

/** Characters that a person can read and a simple robot can't: bent, and crossed by lines. */
export function sendCaptcha(reply: FastifyReply, characters: string): FastifyReply {
  const drawn = [...characters].map((character, index) => {
    const turn = index % 2 ? 14 : -12;
    const place = `translate(${40 + index * 34} ${index % 3 ? 50 : 42}) rotate(${turn})`;
    return `<text transform="${place}">${escapeHtml(character)}</text>`;
  });
  return sendSvg(
    reply,
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 250 70" width="250" height="70">
  <rect width="250" height="70" fill="#f4f2f0" />
  <g font-family="Georgia, serif" font-size="34" text-anchor="middle" fill="#404041">
    ${drawn.join('\n    ')}
  </g>
  <path d="M0 30 Q60 70 125 35 T250 40 M0 55 Q80 10 160 45 T250 15" fill="none" stroke="#a32020" />
</svg>`,
  );
}

const sendSvg = (reply: FastifyReply, picture: string): FastifyReply =>
  reply.type('image/svg+xml').send(picture);
