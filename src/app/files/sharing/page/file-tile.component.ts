/*
 * Draws a file as a tile and, on a click, fetches its current entry before opening it. The entry
 * from the input serves for display and for its id; agreement and opening work with the one just
 * fetched. One signal marks a running request, which shows the spinner and holds back further
 * clicks.
 */
import { Component, computed, DestroyRef, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { SafePipe } from '@app/core/view/safe.pipe';
import { type FileEntry, FileSharingV2Mk2Service } from '@app/files/data';
import { ContentElementComponent } from '@app/ui/content-element/content-element.component';
import { FileTypeComponent } from '@app/ui/file-type/file-type.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { finalize } from 'rxjs';

/** A shared file as a tile, which opens the file as the server has it now. */
@Component({
  selector: 'vl-file-tile',
  imports: [ContentElementComponent, FileTypeComponent, SafePipe, SpinnerComponent],
  template: `
    <vl-contentelement [thumbnailImageUrl]="picture()" (click)="onEntryClicked()">
      @if (picture()) {
        <vl-file-type class="badge" [extension]="file().extension" />
      } @else {
        <vl-file-type thumbnail [extension]="file().extension" />
      }
      @if (isOpening()) {
        <vl-spinner />
      }
      <span title [innerHTML]="file().title | safe: 'html'"></span>
      <span teaser [innerHTML]="file().teaser | safe: 'html'"></span>
    </vl-contentelement>
  `,
  styleUrls: ['./tiles.scss', './file-tile.component.scss'],
})
export class FileTileComponent {
  private readonly files = inject(FileSharingV2Mk2Service);
  private readonly notice = inject(FailureNotice);
  private readonly destroyRef = inject(DestroyRef);
  private readonly platform = inject(CoreWebServices).cwsUrlPrefix;

  readonly file = input.required<FileEntry>();
  /** Shows the server's picture of it. */
  readonly hasPicture = input(false);

  protected readonly isOpening = signal(false);
  /**
   * False without a picture, and the template then puts the file type in the thumbnail's place
   * instead of on a badge. With one, file 5 gives the prefix followed by
   * /vfs/filesharing/5/5-thumbnail.png.
   */
  protected readonly picture = computed(() => {
    const { id } = this.file();
    return this.hasPicture() && `${this.platform}/vfs/filesharing/${id}/${id}-thumbnail.png`;
  });

  protected onEntryClicked(): void {
    // A second click during the request would otherwise fetch, and open, the file twice.
    if (this.isOpening()) return;
    this.isOpening.set(true);
    // The notice of an earlier failure goes before the new attempt, which may succeed.
    this.notice.withdraw();
    this.files
      .getFile$(this.file().id)
      .pipe(
        finalize(() => this.isOpening.set(false)),
        // Whoever has left the page doesn't want it any more.
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        next: (file) => void this.open(file),
        error: (error: unknown) => void this.notice.tell(error),
      });
  }

  /**
   * Takes the fetched entry, not the input, and opens it only once isAgreedTo has resolved to
   * something truthy.
   */
  private async open(file: FileEntry): Promise<void> {
    if (await this.files.isAgreedTo(file)) this.files.doOpenFile(file);
  }
}
