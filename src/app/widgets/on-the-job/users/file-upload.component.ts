/*
 * Lets the user choose one file in a modal dialog and uploads it. The parent calls open;
 * submitting runs the attempt, which emits the uploaded resource and then hides the dialog. The
 * dialog's own buttons are disabled while it runs, but closing the dialog in another way gives up
 * the attempt and ends the request.
 */
import { Component, inject, output, signal, viewChild } from '@angular/core';
import { outputToObservable } from '@angular/core/rxjs-interop';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { firstValueFrom, takeUntil } from 'rxjs';
import type { OnTheJobResource } from '../on-the-job';
import { OnTheJobWidgetService } from '../on-the-job-widget.service';

/** A dialog that sends a file to the server, where it waits to be saved with a registration. */
@Component({
  selector: 'vl-onthejob-upload',
  imports: [I18nKeyPipe, ModalDialogComponent],
  template: `
    <vl-modal-dialog
      dialogId="uploadFileModal"
      bodyHeight="auto"
      (closed)="upload.giveUp()"
      (submitted)="upload.run()"
    >
      <span class="vl-modal-dialog-header">{{ 'onthejob::upload' | i18nkey }}</span>
      <div class="vl-modal-dialog-body">
        <input #chooser hidden type="file" (change)="file.set(chooser.files?.[0])" />
        <button
          type="button"
          class="btn btn-outlined"
          [disabled]="upload.isRunning()"
          (click)="chooser.value = ''; chooser.click()"
        >
          {{ 'onthejob::select_file' | i18nkey }}
        </button>
        <p>{{ file()?.name }}</p>
      </div>
      <div class="vl-modal-dialog-footer">
        <button class="btn btn-start" [disabled]="!file() || upload.isRunning()">
          {{ 'onthejob::upload' | i18nkey }}
        </button>
        <button
          type="button"
          class="btn btn-default"
          [disabled]="upload.isRunning()"
          (click)="dialog().hide()"
        >
          {{ 'onthejob::cancel' | i18nkey }}
        </button>
      </div>
    </vl-modal-dialog>
  `,
  styles: `
    p {
      min-height: 1.5em;
      margin: 12px 0 0;
    }
  `,
})
export class FileUploadComponent {
  readonly uploaded = output<OnTheJobResource>();

  private readonly service = inject(OnTheJobWidgetService);
  protected readonly dialog = viewChild.required(ModalDialogComponent);
  protected readonly file = signal<File | undefined>(undefined);

  protected readonly upload = attempt(async () => {
    // Closing the dialog becomes an observable, with which takeUntil can unsubscribe from the
    // upload and so abort it.
    const isGivenUp = outputToObservable(this.dialog().closed);
    // There is a file by now, as the submit button is disabled until one has been chosen.
    const answer = this.service.uploadFilesDesktop(this.file()!).pipe(takeUntil(isGivenUp));
    // When the dialog closes early, the answer completes without a value. Without the default,
    // firstValueFrom would reject then, and giving up would count as a failure.
    const resource = await firstValueFrom(answer, { defaultValue: undefined });
    if (!resource) return;
    this.uploaded.emit(resource);
    this.dialog().hide();
  });

  open(): void {
    // The component outlives its dialog, so the file chosen last time would otherwise still be
    // there, ready to be sent again.
    this.file.set(undefined);
    this.dialog().show();
  }
}
