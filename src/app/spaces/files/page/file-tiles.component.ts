/*
 * Draws the files of a folder as tiles, part by part. The marker at the end raises the count when
 * it comes near, the computed slice grows with it, and the marker disappears when no files are
 * left. A tile gets a picture only if the parent allows pictures and the file itself has a
 * thumbnail.
 */
import { Component, computed, input, signal } from '@angular/core';
import type { FileEntry } from '@app/spaces/file-sharing';
import { ListEndComponent } from '@app/ui/list-end.component';
import { FileTileComponent } from './file-tile.component';

/** How many tiles are drawn at once. */
const PART = 24;

/** The files of a folder as tiles. */
@Component({
  selector: 'vl-file-tiles',
  imports: [FileTileComponent, ListEndComponent],
  template: `
    @for (file of drawn(); track file.id) {
      <vl-file-tile [file]="file" [hasPicture]="hasPictures() && file.hasThumbnail === true" />
    }
    @if (drawn().length < files().length) {
      <vl-list-end (near)="count.set(count() + part)" />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class FileTilesComponent {
  readonly files = input.required<readonly FileEntry[]>();
  /** Shows the server's pictures of them. */
  readonly hasPictures = input(false);

  protected readonly part = PART;
  protected readonly count = signal(PART);
  /**
   * With 60 files, 24, then 48, then 60 are drawn.
   */
  protected readonly drawn = computed(() => this.files().slice(0, this.count()));
}
