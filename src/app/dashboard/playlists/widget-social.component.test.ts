/*
 * Tests the playlists widget against faked answers from YouTube and from the app's own server. The
 * helpers date their data by a day number, so a higher number means newer, and the answers list
 * the oldest first. An order such as "List 2, List 1" therefore shows that the widget has sorted
 * them.
 */
import type { HttpRequest } from '@angular/common/http';
import { button } from '@testing/page';
import { openWidget } from '@testing/widget';
import type { Playlist, PlaylistItem } from './playlist';
import { WidgetSocialComponent } from './widget-social.component';

/**
 * Day 2 becomes 2026-01-02T00:00:00.000Z, the same in any time zone.
 */
const published = (day: number) => new Date(Date.UTC(2026, 0, day)).toISOString();
const playlist = (day: number): Playlist => ({
  id: `list${day}`,
  snippet: { title: `List ${day}`, description: 'Films', publishedAt: published(day) },
  contentDetails: { itemCount: 2 },
});
const video = (day: number): PlaylistItem => ({
  snippet: {
    title: `Video ${day}`,
    publishedAt: published(day),
    resourceId: { videoId: `v${day}` },
    thumbnails: { default: { url: `/${day}.png` } },
  },
});

describe('the playlists', () => {
  // The first playlist's videos are refused with 403, the others have two. The "&" after "list1"
  // keeps list10 to list19 from matching too.
  const open = (count: number, { isPhone = false, channel = 'harlen' } = {}) =>
    openWidget(
      WidgetSocialComponent,
      {
        '/youtube.channelid': { value: channel },
        '/v3/playlists': { items: Array.from({ length: count }, (_, day) => playlist(day + 1)) },
        '/v3/playlistItems': ({ url }: HttpRequest<unknown>) =>
          url.includes('list1&') ? 403 : { items: [video(1), video(2)] },
      },
      { isPhone },
    );

  it('say what is missing without a channel, and ask nobody else', async () => {
    // The setting arrives as the text "null", not as a null value, and has to count as no channel.
    const { find, requests } = open(1, { channel: 'null' });
    expect((await find('vl-empty-list')).textContent).toContain('You need a YouTube channelid');
    expect(requests.some(({ url }) => url.includes('/youtube/v3/'))).toBe(false);
  });

  it('come with the newest first, and play a video until it is closed', async () => {
    const { find, texts, requests } = open(2);
    await find('.playlist img');
    // A picture that can't be had leaves its playlist in place.
    expect(texts('.playlist b')).toEqual(['List 2', 'List 1']);
    // YouTube is none of those that may know who is signed in.
    const outside = requests.filter(({ url }) => url.includes('/youtube/v3/'));
    // One request for the playlists and one for the thumbnails of each of the two.
    expect(outside.map(({ withCredentials }) => withCredentials)).toEqual([false, false, false]);

    // The first one is List 2, whose videos can be had.
    (await find('.playlist')).click();
    await find('.videos button');
    expect(texts('.videos button')).toEqual(['Video 2', 'Video 1']);
    (await button('Video 2')).click();
    await vi.waitFor(() =>
      expect(document.querySelector('iframe')?.src).toBe('https://www.youtube.com/embed/v2'),
    );
    (await button('close')).click();
    await vi.waitFor(() => expect(document.querySelector('iframe')).toBeNull());

    (await button('back')).click();
    await find('.playlist');
  });

  it('come in pages on a phone', async () => {
    const { find, texts } = open(21, { isPhone: true });
    await find('.playlist');
    expect(texts('.playlist b')).toHaveLength(10);
    // With ten to a page, 21 lists run from 21 to 12, from 11 to 2, and then 1 alone, where "next"
    // is disabled.
    for (const [press, first, isLast] of [
      ['next', 'List 11', false],
      ['next', 'List 1', true],
      ['previous', 'List 11', false],
    ] as const) {
      (await button(press)).click();
      await vi.waitFor(() => expect(texts('.playlist b')[0]).toBe(first));
      expect((await button('next')).disabled).toBe(isLast);
    }
  });
});
