/*
 * Lays out two levels of a folder at once: its own files in a first container, then a container
 * for each subfolder with that one's folders and files. Folders of the second level are tiles that
 * only report their id when pressed. The component keeps no state, so going deeper means that the
 * parent passes in another folder.
 */
import { AsyncPipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import type { FileCategory } from '@app/files/data';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementComponent } from '@app/ui/content-element/content-element.component';
import { FileTileComponent } from './file-tile.component';
import { FolderIconComponent } from './folder-icon.component';

/** A folder as tiles: its own files first, and then a row for each folder in it. */
@Component({
  selector: 'vl-file-grid',
  imports: [
    AsyncPipe,
    BitByBitPipe,
    ContentElementComponent,
    ContentElementContainerComponent,
    FileTileComponent,
    FolderIconComponent,
    I18nKeyV2Pipe,
    SafePipe,
  ],
  template: `
    @if (folder().entries.length) {
      <vl-contentelement-container [displayScrollButtons]="false">
        @for (file of folder().entries | bitByBit; track file.id) {
          <vl-file-tile [file]="file" />
        }
      </vl-contentelement-container>
    }
    @for (row of folder().subCategories; track row.id) {
      <vl-contentelement-container>
        <h2 vl-contentelement-container-title [innerHTML]="row.title | safe: 'html'"></h2>
        @for (inner of row.subCategories; track inner.id) {
          <vl-contentelement [thumbnailImageUrl]="false" (click)="chooseFolder.emit(inner.id)">
            <vl-folder-icon thumbnail />
            <span title [innerHTML]="inner.title | safe: 'html'"></span>
            <span teaser [innerHTML]="inner.teaser | safe: 'html'"></span>
          </vl-contentelement>
        }
        @for (file of row.entries | bitByBit; track file.id) {
          <vl-file-tile [file]="file" [hasPicture]="file.hasThumbnail === true" />
        }
        @if (!row.subCategories.length && !row.entries.length) {
          <p>{{ 'filesharing::nothing_here' | i18nkeyv2 | async }}</p>
        }
      </vl-contentelement-container>
    }
  `,
  styleUrl: './tiles.scss',
})
export class FileGridComponent {
  /**
   * Its lists and those of each direct subfolder must be arrays, because their lengths are read
   * unchecked. An empty subfolder shows a message, but a folder with neither files nor subfolders
   * renders nothing at all. Of the innermost folders only id, title and teaser are used.
   */
  readonly folder = input.required<FileCategory>();
  /**
   * Carries the id of a pressed folder tile. The titles of the rows aren't pressable, so the
   * direct subfolders are never reported.
   */
  readonly chooseFolder = output<number>();
}
