import { Component, input } from '@angular/core';
import { MatDialogActions, MatDialogContent, MatDialogTitle } from '@angular/material/dialog';

/** What the dialogs of the core look like: a heading, the content, and a row of buttons. */
@Component({
  selector: 'vl-dialog-layout',
  imports: [MatDialogActions, MatDialogContent, MatDialogTitle],
  template: `
    @if (heading() !== undefined) {
      <h2 mat-dialog-title>{{ heading() }}</h2>
    } @else {
      <div class="vl-logo"></div>
    }
    <mat-dialog-content><ng-content /></mat-dialog-content>
    <mat-dialog-actions class="vl-buttons"><ng-content select="button" /></mat-dialog-actions>
  `,
  styles: `
    /* As wide as the dialog, which takes this width when it has none of its own. */
    :host {
      display: block;
      width: 450px;
      min-width: 100%;
      max-width: 100%;
    }
    .vl-logo {
      margin-bottom: 0;
    }
    mat-dialog-content {
      text-wrap: pretty;
    }
    mat-dialog-content ::ng-deep > * {
      margin-block: 0 16px;

      &:last-child {
        margin-bottom: 0;
      }
    }
    mat-dialog-actions {
      min-height: 0;
      padding: 12px 24px 20px;
    }
  `,
})
export class DialogLayoutComponent {
  /** Without one, the platform's logo stands there. */
  readonly heading = input<string>();
}
