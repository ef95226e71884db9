/*
 * Draws the files of a folder in parts, so that a long folder isn't rendered at once. When the
 * marker below the rows reports that it is near, the count grows by one part, and the marker goes
 * once everything is drawn.
 */
import { Component, computed, input, signal } from '@angular/core';
import type { FileEntry } from '@app/spaces/file-sharing';
import { ListEndComponent } from '@app/ui/list-end.component';
import { FileEntryComponent } from '../entry/file-entry.component';

/** How many rows are drawn at once. */
const PART = 50;

/** The files of a folder, one below the other. */
@Component({
  selector: 'vl-file-rows',
  imports: [FileEntryComponent, ListEndComponent],
  template: `
    @for (file of drawn(); track file.id) {
      <vl-filesharingv2-file-entry [file]="file" />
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
export class FileRowsComponent {
  readonly files = input.required<readonly FileEntry[]>();

  protected readonly part = PART;
  protected readonly count = signal(PART);
  /**
   * With 120 files, 50, then 100, then 120 are drawn; slice stops at the end by itself.
   */
  protected readonly drawn = computed(() => this.files().slice(0, this.count()));
}
