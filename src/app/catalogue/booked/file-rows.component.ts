/*
 * Renders a heading and one row per file, and keeps no state of its own. With two or more files
 * the heading becomes a button whose click emits `toggled` and nothing else; the parent has to
 * answer by changing `isOpen`, or the rows stay as they are. A click on a row emits that same file
 * object, so the parent gets back the type it passed in.
 */
import { Component, computed, input, output } from '@angular/core';
import { EnterLeaveAnimationWithHeightAndMarginBottom } from '@app/core/view/animations';
import { FileTypeComponent } from '@app/ui/file-type/file-type.component';
import { AppMenuItemComponent } from '@app/ui/kit/app-menu-item.component';
import { ForwardButtonComponent } from '@app/ui/kit/forward-button.component';
import { ChevronRightComponent } from '@app/ui/status-icons/status-icons';

/** Lists files to open. Several of them stay out of the way until somebody wants to see them. */
@Component({
  selector: 'vl-file-rows',
  imports: [
    AppMenuItemComponent,
    ChevronRightComponent,
    EnterLeaveAnimationWithHeightAndMarginBottom,
    FileTypeComponent,
    ForwardButtonComponent,
  ],
  template: `
    @if (areSeveral()) {
      <h3>
        <button type="button" [attr.aria-expanded]="isOpen()" (click)="toggled.emit()">
          {{ heading() }}
          <vl-chevron-right />
        </button>
      </h3>
    } @else if (heading()) {
      <h3>{{ heading() }}</h3>
    }
    @if (isOpen() || !areSeveral()) {
      @for (file of files(); track $index) {
        <vl-app-menu-item enterLeaveAnimationWithHeightAndMarginBottom (click)="chosen.emit(file)">
          <vl-file-type prefix [extension]="file.filename" />
          <span title>{{ file.title ?? file.filename }}</span>
          <vl-forward-button postfix />
        </vl-app-menu-item>
      }
    }
  `,
  styles: `
    :host {
      display: block;
      margin-top: 16px;
    }

    h3 {
      margin: 0 0 8px;
      font-size: var(--font-size);
    }

    button {
      display: flex;
      align-items: center;
      justify-content: space-between;
      width: 100%;
      min-height: 44px;
      padding: 0 16px;
      border: 0;
      border-radius: 8px;
      background: rgba(255, 255, 255, 0.1);
      color: var(--text-01);
      font: inherit;
      text-align: left;
      cursor: pointer;

      &:focus-visible {
        outline: 2px solid var(--text-01);
        outline-offset: -2px;
      }
    }

    vl-chevron-right {
      transition: transform 0.25s;
    }

    [aria-expanded='true'] vl-chevron-right {
      transform: rotate(90deg);
    }
  `,
})
export class FileRowsComponent<File extends { filename: string; title?: string }> {
  /**
   * Null, undefined and an empty string leave out the heading when there is at most one file. With
   * several files the button is drawn all the same, without a text.
   */
  readonly heading = input.required<string | null | undefined>();
  readonly files = input.required<readonly File[]>();
  /**
   * Counts only with several files: a single file shows its row even while this is false.
   */
  readonly isOpen = input.required<boolean>();
  readonly toggled = output();
  readonly chosen = output<File>();

  /**
   * Decides both the kind of heading and whether `isOpen` matters. One file gives false, so its
   * row shows at once; two give true, so the rows wait.
   */
  protected readonly areSeveral = computed(() => this.files().length > 1);
}
