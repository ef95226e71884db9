/*
 * Lays out a heading, a file name and an optional size beside a download button. It opens nothing
 * itself: a click only emits, and the parent has to know which file is meant.
 */
import { Component, input, output } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';

/** Names a file in one line, with a button that opens it. */
@Component({
  selector: 'vl-onthejob-file',
  imports: [I18nKeyPipe],
  template: `
    <span>
      {{ heading() }}
      <span class="name">{{ filename() }}</span>
      @if (filesize(); as size) {
        <span class="name size">({{ size }})</span>
      }
    </span>
    @if (canOpen()) {
      <button
        type="button"
        class="btn btn-default"
        [attr.aria-label]="('core::download' | i18nkey) + ': ' + (filename() || heading())"
        (click)="opened.emit()"
      >
        <span class="material-icons" aria-hidden="true">download</span>
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 8px;
      min-height: 36px;
    }

    span {
      min-width: 0;
    }

    .name {
      color: var(--mat-sys-on-surface-variant);
    }

    .size {
      margin-left: 4px;
      white-space: nowrap;
    }

    .btn {
      flex: none;
      min-width: 0;
      padding: 6px;
    }
  `,
})
export class FileLineComponent {
  /** What stands first: what the file is about, or whose it is. */
  readonly heading = input.required<string>();
  /**
   * When it's missing or empty, the label of the button uses the heading instead.
   */
  readonly filename = input<string>();
  /**
   * A finished text, shown as it comes. Without it, the brackets are left out, too.
   */
  readonly filesize = input<string>();
  /**
   * False removes the button altogether rather than disabling it.
   */
  readonly canOpen = input(true);
  readonly opened = output();
}
