/*
 * Leads from a channel to its playlists, and from an open playlist to its videos. The channel's id
 * comes from the server's settings, the playlists hang on that id, and the videos hang on openId;
 * each of these steps is a request of its own that can be reloaded. Which of the three counts at
 * the moment is decided in answer. Both lists are sorted before they are kept, so the pages are
 * cut from playlists already in order.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe, TruncatePipe } from '@app/core/view/text.pipes';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { PagerComponent } from '@app/ui/pager.component';
import { pagesOf } from '@app/ui/pages';
import { map } from 'rxjs';
import type { Playlist, PlaylistItem } from './playlist';
import { PlaylistPictureComponent } from './playlist-picture.component';
import { type Video, VideoDialogComponent } from './video-dialog.component';
import { MOST_PLAYLISTS, WidgetSocialService } from './widget-social.service';

/** So many playlists are on a phone at a time. Elsewhere there are as many as YouTube tells. */
const PHONE_PAGE = 10;

/** The playlists of the installation's channel at YouTube, and the videos in them. */
@Component({
  selector: 'vl-widget-social',
  imports: [
    CasingPolicyPipe,
    EmptyListComponent,
    I18nKeyPipe,
    PagerComponent,
    PlaylistPictureComponent,
    TruncatePipe,
    WidgetFrameComponent,
  ],
  templateUrl: './widget-social.component.html',
  styleUrl: './widget-social.component.scss',
})
export class WidgetSocialComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly dialog = inject(MatDialog);
  protected readonly service = inject(WidgetSocialService);
  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();

  /** Null when the installation has none. */
  protected readonly channel = reloadable(() =>
    this.coreWebServices
      .getWsProperty$('context', 'youtube.channelid')
      .pipe(map(({ value }) => value)),
  );
  /**
   * A channel of null becomes undefined here, so the loader's argument is a text and not null.
   */
  private readonly playlists = reloadable(
    (channel) => this.service.getPlaylist(channel).pipe(map(newestFirst)),
    () => this.channel.value() ?? undefined,
  );
  /** The playlist whose videos are shown. */
  protected readonly openId = signal<string | undefined>(undefined);
  protected readonly videos = reloadable(
    (playlist) => this.service.getPlaylistItems(playlist).pipe(map(newestFirst)),
    this.openId,
  );
  /**
   * The order of the checks matters. Without a channel, its own request is the answer, whether it
   * is pending, has failed or found none; after that an open playlist goes before the list of
   * playlists.
   */
  protected readonly answer = computed(() => {
    if (!this.channel.value()) return this.channel;
    return this.openId() ? this.videos : this.playlists;
  });

  /**
   * Elsewhere than on phones a page holds 50, which is also the most that the service asks for, so
   * everything fits on one page.
   */
  protected readonly pages = pagesOf(
    this.playlists.value,
    this.isPhone ? PHONE_PAGE : MOST_PLAYLISTS,
  );

  protected play({ snippet: { title, resourceId } }: PlaylistItem): void {
    const data: Video = { title, address: this.service.playerAddress(resourceId.videoId) };
    this.dialog.open(VideoDialogComponent, { data });
  }
}

/**
 * Compares the dates as texts, which gives the order of time as long as they are all written in
 * the same ISO form. The list that came in stays as it was, since toSorted makes a new one.
 */
const newestFirst = <T extends Playlist | PlaylistItem>(all: T[]): T[] =>
  all.toSorted((one, other) => other.snippet.publishedAt.localeCompare(one.snippet.publishedAt));
