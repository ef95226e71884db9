/*
 * Draws the calendar's doors as SVG and sends the one that fits a door's state. An opened door
 * leaves only its frame, today's gets a wide double door, and any other state gets a plain door
 * whose paint depends on its place.
 */
import type { FastifyReply } from 'fastify';

const PAINTS = ['#a83a33', '#2f6f73', '#3c5a88', '#7a4a2d', '#5c7a3a', '#7d4668'];

/** The doors of the calendar, each in its paint, and the frame in which an opened one hung. */
export function sendDoor(reply: FastifyReply, state = 'CLOSED', place: number): FastifyReply {
  // The type must be set before sending, or the browser would get the drawing as plain text.
  void reply.header('cache-control', 'private, max-age=3600').type('image/svg+xml');
  if (state === 'OPENED') return reply.send(FRAME);
  // The paints repeat after six places: place 7 leaves 1 and takes the second paint. The place
  // must be a whole number from 0 up for there to be a paint.
  return reply.send(state === 'ACTIVE' ? TODAYS_DOOR : doorIn(PAINTS[place % PAINTS.length]!));
}

const FRAME = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="100" height="100">
  <path d="M0 0h100v100H0zM7 7v86h86V7z" fill="#f3e6d2" />
  <path d="M7 7h86v4H11v82H7z" opacity=".25" />
</svg>`;

/**
 * The panels are translucent black and white over the paint, so they suit any colour.
 */
const doorIn = (
  paint: string,
): string => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="100" height="100">
  <rect width="100" height="100" fill="#f3e6d2" />
  <rect x="6" y="6" width="88" height="88" rx="2" fill="${paint}" />
  <path d="M14 14h72v50H14zM14 72h32v15H14zM54 72h32v15H54z" fill="#000" opacity=".16" />
  <path d="M14 64h72v-50M14 87h32v-15M54 87h32v-15" fill="none" stroke="#fff" stroke-width="1.5" opacity=".35" />
  <circle cx="11" cy="69" r="2.6" fill="#f0b64c" />
</svg>`;

const TODAYS_DOOR = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 420 280" width="420" height="280">
  <rect width="420" height="280" fill="#f3e6d2" />
  <path d="M14 14h194v252H14zM212 14h194v252H212z" fill="#8f2f2a" />
  <path d="M34 34h154v150H34zM232 34h154v150H232zM34 200h154v48H34zM232 200h154v48H232z" fill="#000" opacity=".16" />
  <path d="M34 184h154V34M232 184h154V34M34 248h154v-48M232 248h154v-48" fill="none" stroke="#fff" stroke-width="2" opacity=".3" />
  <circle cx="198" cy="192" r="6" fill="#f0b64c" /><circle cx="222" cy="192" r="6" fill="#f0b64c" />
  <path d="M14 14q98 62 196 18q98 44 196 -18" fill="none" stroke="#2f5a3c" stroke-width="16" />
  <path d="M40 32v1M86 50v1M134 54v1M180 44v1M240 44v1M286 54v1M334 50v1M380 32v1" stroke="#f0b64c" stroke-width="10" stroke-linecap="round" />
</svg>`;
