/*
 * Previews one file of an answer inside a Material dialog, or offers a button that opens it
 * elsewhere. The state signal drives the template: images, audio and video start as 'loading',
 * with the spinner and the still invisible media element in the same grid cell. The element's own
 * load or error event then moves the state to 'shown' or 'failed'. In 'failed' the media element
 * gives way to the button, which hands the same address to HelperService.
 */
import { Component, inject, signal } from '@angular/core';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogTitle,
} from '@angular/material/dialog';
import { CourseDirectionDirective, CourseTextPipe } from '@app/assessment/run';
import type { AnswerFile } from '@app/core/events/course-events';
import { HelperService } from '@app/core/files/helper.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { SpinnerComponent } from '@app/ui/spinner.component';

/** Shows a file that belongs to the learner's answer, or opens it outside where the app can't show it. */
@Component({
  selector: 'vl-assessment-comment-file-preview-dialog',
  imports: [
    CourseTextPipe,
    EnterLeaveAnimation,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
    SpinnerComponent,
  ],
  template: `
    <header>
      <h2 mat-dialog-title>{{ file.fileName }}</h2>
      <button
        type="button"
        class="close"
        mat-dialog-close
        [aria-label]="'core::close' | coursetext"
      >
        <span class="material-icons" aria-hidden="true">close</span>
      </button>
    </header>
    <mat-dialog-content>
      @if (state() === 'failed') {
        <button type="button" class="btn btn-default" (click)="open()">{{ file.fileName }}</button>
      } @else {
        @if (state() === 'loading') {
          <vl-spinner enterLeaveAnimation />
        }
        @switch (file.contentType) {
          @case ('image') {
            <img
              [class.is-shown]="state() === 'shown'"
              [src]="address"
              [alt]="file.fileName"
              (load)="state.set('shown')"
              (error)="state.set('failed')"
            />
          }
          @case ('audio') {
            <audio
              [class.is-shown]="state() === 'shown'"
              [src]="address"
              controls
              autoplay
              (loadedmetadata)="state.set('shown')"
              (error)="state.set('failed')"
            ></audio>
          }
          @case ('video') {
            <video
              [class.is-shown]="state() === 'shown'"
              [src]="address"
              controls
              autoplay
              playsinline
              (loadedmetadata)="state.set('shown')"
              (error)="state.set('failed')"
            ></video>
          }
        }
      }
    </mat-dialog-content>
    <mat-dialog-actions class="vl-buttons">
      <button type="button" class="btn btn-start" mat-dialog-close>
        {{ 'core::ok' | coursetext }}
      </button>
    </mat-dialog-actions>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      min-height: 50vh;
    }

    header {
      display: flex;
      align-items: center;
    }

    h2 {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    .close {
      flex: none;
      width: 44px;
      height: 44px;
      margin: 0 8px;
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      cursor: pointer;
    }

    mat-dialog-content {
      display: grid;
      flex: 1;
      place-items: center;
    }

    mat-dialog-content > * {
      grid-area: 1 / 1;
    }

    img,
    audio,
    video {
      max-width: 100%;
      opacity: 0;
      transition: opacity 250ms;

      &.is-shown {
        opacity: 1;
      }
    }

    audio {
      width: 480px;
    }

    video {
      width: 640px;
      aspect-ratio: 4 / 3;
    }
  `,
  hostDirectives: [CourseDirectionDirective],
})
export class AssessmentCommentFilePreviewDialog {
  private readonly helper = inject(HelperService);

  /**
   * Has to come before address and state, as both initialisers read it.
   */
  protected readonly file = inject<AnswerFile>(MAT_DIALOG_DATA);
  /**
   * The folder goes in unchanged, so it has to bring its own leading slash; the name is encoded,
   * since a "#" or "?" in it would otherwise end the path. A dir of "/a/b" with the name "my
   * file.png" ends in "/vfs/a/b/my%20file.png".
   */
  protected readonly address = `${inject(CoreWebServices).cwsUrlPrefix}/vfs${this.file.dir}/${encodeURIComponent(this.file.fileName)}`;
  /**
   * The three kinds listed here have to match the cases of the template. A kind with a case but
   * missing here would never get its element, and one listed without a case would spin for ever,
   * as no event would end 'loading'. Other kinds begin as 'failed' and so show the button at once.
   */
  protected readonly state = signal<'loading' | 'shown' | 'failed'>(
    ['image', 'audio', 'video'].includes(this.file.contentType) ? 'loading' : 'failed',
  );

  /**
   * Leaves the state at 'failed', so the button stays and the learner can open the file again.
   */
  protected open(): void {
    void this.helper.openFile(this.address);
  }
}
