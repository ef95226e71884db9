import { HttpBackend, HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf } from '@app/core/server/answers';
import { appConfig } from '@app/core/server/app-config';
import { map, type Observable } from 'rxjs';
import type { Playlist, PlaylistItem, Thumbnails } from './playlist';

/** As many as an answer can hold. */
export const MOST_PLAYLISTS = 50;

/** Reads a channel's playlists from YouTube itself, and knows its addresses. */
@Service()
export class WidgetSocialService {
  /** Without the app's interceptors: the user's cookies, and our notices, are for our own server. */
  private readonly http = new HttpClient(inject(HttpBackend));

  getPlaylist(channelId: string): Observable<Playlist[]> {
    return this.getItems('playlists', 'channelId', channelId);
  }

  getPlaylistItems(playlistId: string): Observable<PlaylistItem[]> {
    return this.getItems('playlistItems', 'playlistId', playlistId);
  }

  /** Those of the first video; null when there is none. */
  getPlaylistThumbnails(playlistId: string): Observable<Thumbnails | null> {
    return this.getPlaylistItems(playlistId).pipe(
      map(([first]) => first?.snippet.thumbnails ?? null),
    );
  }

  playerAddress(videoId: string): string {
    return `${appConfig().app.youtubeplayer ?? 'https://www.youtube.com/embed/'}${videoId}`;
  }

  channelAddress(channelId: string): string {
    return `${appConfig().app.youtubesite ?? 'https://www.youtube.com'}/channel/${channelId}/playlists`;
  }

  private getItems<T>(kind: string, key: string, id: string): Observable<T[]> {
    const { youtubedata = 'https://www.googleapis.com', youtubedatakey = '' } = appConfig().app;
    const query = `${key}=${id}&part=snippet,contentDetails&key=${youtubedatakey}&maxResults=${MOST_PLAYLISTS}`;
    return this.http
      .get<{ items?: T[] } | null>(`${youtubedata}/youtube/v3/${kind}?${query}`)
      .pipe(map((answer) => listOf(neededRecordOf(answer).items)));
  }
}
