/*
 * Draws a file as one wide button and opens it through the store. A press first asks the file
 * service for agreement, and only then is the action dispatched; what opening means is left to
 * whoever handles that action. The highlight is independent of this and affects just the look and
 * the scroll position.
 */
import { afterRenderEffect, Component, computed, ElementRef, inject, input } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { type FileEntry, FileSharingV2Mk2Service } from '@app/files/data';
import { FileTypeComponent } from '@app/ui/file-type/file-type.component';
import { Store } from '@ngrx/store';
import { openFile } from '@app/files/data/file-sharing.actions';
import { DownloadIconComponent, ViewIconComponent } from './file-icons';

/** A shared file in a list. A press on it opens the file. */
@Component({
  selector: 'vl-filesharingv2-file-entry',
  imports: [
    DownloadIconComponent,
    EnterLeaveAnimation,
    FileTypeComponent,
    PlainTextPipe,
    ViewIconComponent,
  ],
  template: `
    <button
      type="button"
      enterLeaveAnimation
      [class.highlighted]="highlight()"
      (click)="onViewFileClicked()"
    >
      <vl-file-type [extension]="file().extension" />
      <span class="texts">
        <span class="title">{{ file().title | plaintext }}</span>
        <span class="aside">{{ file().teaser | plaintext }}</span>
        @if (hasSize()) {
          <span class="aside">{{ file().fileSize }}</span>
        }
      </span>
      @if (isViewed()) {
        <vl-view-icon />
      } @else {
        <vl-download-icon />
      }
    </button>
  `,
  styleUrl: './entry.scss',
})
export class FileEntryComponent {
  private readonly store = inject(Store);
  private readonly files = inject(FileSharingV2Mk2Service);

  readonly file = input.required<FileEntry>();
  /** Frames the row and brings it into view. */
  readonly highlight = input(false);

  /**
   * A missing, empty or "-" size takes up no line in the row.
   */
  protected readonly hasSize = computed(() => ![undefined, '', '-'].includes(this.file().fileSize));
  /**
   * Chooses the icon only, not what a press does. A txt file without a url, or with an empty one,
   * gets the download icon; with a url it gets the view icon.
   */
  protected readonly isViewed = computed(
    () => this.file().extension === 'pdf' || Boolean(this.file().url),
  );

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Runs after rendering, when the row has its place. It depends on the highlight alone, so a
    // new file in the same row doesn't scroll again.
    afterRenderEffect(() => {
      if (!this.highlight()) return;
      element.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
    });
  }

  protected async onViewFileClicked(): Promise<void> {
    // Taken before the wait, so the file that was agreed to is the one that opens, even if the
    // input changes meanwhile.
    const file = this.file();
    if (await this.files.isAgreedTo(file)) this.store.dispatch(openFile({ file }));
  }
}
