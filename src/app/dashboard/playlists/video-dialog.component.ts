/*
 * Shows one video in a frame under its title. The caller hands title and address over as dialog
 * data, and the address passes through a pipe because Angular takes a frame's source only as a
 * resource URL.
 */
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA } from '@angular/material/dialog';
import { SafePipe } from '@app/core/view/safe.pipe';
import { DialogTitleComponent } from '@app/shell/v1/dialog-title.component';

export interface Video {
  /**
   * Serves as the dialog's heading and as the frame's accessible name.
   */
  title: string;
  /** The page that plays it. */
  address: string;
}

/** Plays a video until it's closed. */
@Component({
  selector: 'vl-video-dialog',
  imports: [DialogTitleComponent, SafePipe],
  template: `
    <vl-dialog-title [title]="video.title" />
    <iframe
      allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
      allowfullscreen
      [title]="video.title"
      [src]="video.address | safe: 'resourceUrl'"
    ></iframe>
  `,
  styles: `
    iframe {
      display: block;
      width: 560px;
      max-width: 100%;
      aspect-ratio: 16 / 9;
      margin-top: 12px;
      border: 0;
    }
  `,
})
export class VideoDialogComponent {
  protected readonly video = inject<Video>(MAT_DIALOG_DATA);
}
