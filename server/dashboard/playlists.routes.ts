/*
 * Answers requests for playlists and their films in the nested form of YouTube's data interface,
 * and serves a player page and a channel page beside them. Both data routes read the same
 * playlists: the first lists them with the number of films, the second takes one of their ids and
 * lists its films. Texts follow the language of the request.
 */
import type { FastifyInstance } from 'fastify';
import type { Playlist, PlaylistItem } from '../../src/app/dashboard/playlists/playlist.ts';
import { pictureOf } from '../activities/activity-record.ts';
import { playlists } from '../company/films.ts';
import { escapeHtml, sendPage } from '../core/page.ts';
import { inLanguage, languageOf, textOf } from '../core/texts.ts';
import { FILES } from '../course/pages/page.ts';

/** Stands in for YouTube: its data interface, its player and the page of a channel. */
export function playlistRoutes(server: FastifyInstance): void {
  server.get('/demonstration/youtube/v3/playlists', (request) => ({
    items: playlists.map(({ id, title, description, published, films }): Playlist => ({
      id,
      snippet: {
        title: inLanguage(title, languageOf(request)),
        description: inLanguage(description, languageOf(request)),
        publishedAt: published.toISOString(),
      },
      contentDetails: { itemCount: films.length },
    })),
  }));
  server.get<{ Querystring: { playlistId?: string } }>(
    '/demonstration/youtube/v3/playlistItems',
    (request, reply) => {
      const playlist = playlists.find(({ id }) => id === request.query.playlistId);
      // A missing or unknown playlistId gives 404, whereas a playlist without films gives an empty
      // list.
      if (!playlist) return reply.code(404).send();
      const items = playlist.films.map(({ id, title, published, course }): PlaylistItem => {
        // A film has no picture of its own here: it borrows that of the course it belongs to, and
        // the same address serves for both sizes.
        const url = pictureOf({ type: 'SEQUENCER', classid: course });
        return {
          snippet: {
            title: inLanguage(title, languageOf(request)),
            publishedAt: published.toISOString(),
            resourceId: { videoId: id },
            thumbnails: { default: { url }, medium: { url } },
          },
        };
      });
      return reply.send({ items });
    },
  );

  // There is one film, whatever its name.
  server.get('/demonstration/embed/:video', (_, reply) =>
    reply.type('text/html; charset=utf-8').send(`<!doctype html>
<title>Film</title>
<body style="margin: 0; background: #000">
  <video src="/vfs${FILES}/scanning.webm" controls autoplay muted loop
    style="width: 100vw; height: 100vh"></video>
</body>`),
  );
  // The channel in the path isn't read, so each channel shows the titles of all playlists.
  server.get('/demonstration/channel/:channel/playlists', (request, reply) => {
    const language = languageOf(request);
    // Titles go straight into markup, so characters such as & and < have to be escaped first.
    const entries = playlists.map(
      ({ title }) => `<li>${escapeHtml(inLanguage(title, language))}</li>`,
    );
    return sendPage(reply, {
      language,
      title: textOf('demonstration', 'channel', language),
      content: `<ul>${entries.join('')}</ul>`,
    });
  });
}
