/*
 * Shows a drawing as a small picture inside a button, and a click opens a dialog that shows it
 * larger. The address comes from the parent and goes both into the image and, unchanged, into the
 * dialog's data.
 */
import { Component, input } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { elementDialogs } from '../element-dialogs';
import { ZoomDrawingDialogComponent } from './zoom-drawing-dialog.component';

/** A drawing in small, which a click shows in full. */
@Component({
  selector: 'vl-drawing-thumbnail',
  imports: [I18nKeyPipe, SafePipe],
  template: `
    <button type="button" (click)="zoom()">
      <img [src]="picture() | safe: 'url'" [alt]="'assessment::assessmentYourAnswer' | i18nkey" />
      <span class="material-icons" aria-hidden="true">zoom_in</span>
    </button>
  `,
  styles: `
    button {
      position: relative;
      display: block;
      max-width: 400px;
      margin: 8px 16px;
      padding: 0;
      border: 1px solid rgb(0 0 0 / 20%);
      background: none;
      cursor: zoom-in;
    }

    img {
      display: block;
      max-width: 100%;
      max-height: 130px;
    }

    span {
      position: absolute;
      right: 8px;
      bottom: 8px;
    }
  `,
})
export class DrawingThumbnailComponent {
  /**
   * Has to be called while the component is being created, since the function uses `inject`.
   */
  private readonly open = elementDialogs();

  /** Its data address. */
  readonly picture = input.required<string>();

  /**
   * The dialog gets the address as it is at the click. Its width is 48px more than the image's
   * 1024px, to leave room for padding at the sides.
   */
  protected zoom(): void {
    void this.open(ZoomDrawingDialogComponent, { data: this.picture(), width: '1072px' });
  }
}
