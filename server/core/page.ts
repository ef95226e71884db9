/*
 * Puts a piece of HTML into the frame that all these pages share, and sends it as a whole
 * document. Only the title is escaped here; `content` and `language` go in as they are, so a
 * caller has to put outside text through `escapeHtml` first.
 */
import type { FastifyReply } from 'fastify';

/**
 * Every sign is replaced in a single pass, so the "&" of a new reference isn't escaped again: "<"
 * becomes "&#60;". Numeric references also work in the SVG of pictures.ts.
 */
export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/** Sends one of the platform's own pages: those that the app leaves for. `content` is HTML. */
export function sendPage(
  reply: FastifyReply,
  { title, content, language }: { title: string; content: string; language: string },
): FastifyReply {
  // The styles stand in the page itself, so it needs no stylesheet of the app.
  return reply.type('text/html; charset=utf-8').send(`<!doctype html>
<html lang="${language}">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <link rel="icon" href="/ng/gfx/icon.svg" type="image/svg+xml" />
    <title>${escapeHtml(title)}</title>
    <style>
      body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #f4f2f0;
        color: #404041; font: 16px/1.5 Helvetica, Arial, sans-serif; }
      main { box-sizing: border-box; width: min(36rem, 100vw - 2rem); margin: 1rem; padding: 2rem;
        background: #fff; border-radius: 8px; box-shadow: 0 2px 12px rgb(0 0 0 / 12%); }
      h1 { margin: 0 0 1rem; font-size: 1.5rem; }
      a { color: #a32020; }
      .button { display: inline-block; padding: 0.5rem 1.25rem; border: 0; border-radius: 4px;
        background: #a32020; color: #fff; font: inherit; text-decoration: none; cursor: pointer; }
      li { margin: 0.25rem 0; }
      li button { padding: 0; border: 0; background: none; color: #a32020; font: inherit;
        text-decoration: underline; cursor: pointer; }
      footer { margin-top: 2rem; font-size: 0.8125rem; color: #6d6e71; }
    </style>
  </head>
  <body>
    <main>
      <h1>${escapeHtml(title)}</h1>
      ${content}
      <footer>Velmora demonstration server</footer>
    </main>
  </body>
</html>
`);
}
