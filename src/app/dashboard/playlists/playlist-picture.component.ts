/*
 * Draws the picture of one playlist with the number of its videos in the corner. The playlist's id
 * drives a request for thumbnails, and the image appears once that brings a default one. The
 * number comes from the playlist itself, so it doesn't wait for the request.
 */
import { Component, inject, input } from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import type { Playlist } from './playlist';
import { WidgetSocialService } from './widget-social.service';

/** A playlist's picture, which is that of its first video, and how many it has. */
@Component({
  selector: 'vl-playlist-picture',
  template: `
    @if (thumbnails.value()?.default; as picture) {
      <img [src]="picture.url" alt="" />
    }
    <span class="count">{{ playlist().contentDetails.itemCount }}</span>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      width: 120px;
      aspect-ratio: 4 / 3;
      overflow: hidden;
      border-radius: 4px;
      background: var(--mat-sys-surface-variant);
    }

    img {
      width: 100%;
      height: 100%;
      object-fit: cover;
    }

    .count {
      position: absolute;
      right: 4px;
      bottom: 4px;
      min-width: 24px;
      padding: 2px 6px;
      border-radius: 12px;
      background: rgb(0 0 0 / 75%);
      color: #fff;
      font-size: 12px;
      text-align: center;
    }
  `,
})
export class PlaylistPictureComponent {
  private readonly service = inject(WidgetSocialService);

  readonly playlist = input.required<Playlist>();

  /**
   * The request depends on the id alone. The default size is optional in the answer, and without
   * it the plain background stays.
   */
  protected readonly thumbnails = reloadable(
    (id) => this.service.getPlaylistThumbnails(id),
    () => this.playlist().id,
  );
}
