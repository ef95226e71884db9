import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA } from '@angular/material/dialog';
import { DialogLayoutComponent } from '../view/dialog-layout.component';
import type { ServerAvailabilityData } from './server-availability-dialog';

/** Shown one after another while the server stays silent. */
const ERROR_MESSAGES = [
  'Please wait - trying to contact server ...',
  'Still trying - please wait ...',
  'Hang on ...',
  'No reply from server yet ...',
  'Still trying to contact server ...',
  'We were unable to get in contact with server. You can continue to wait or come back later.',
];

/**
 * Stands before the app until the server answers again. Its texts are fixed, because the server
 * couldn't deliver them.
 */
@Component({
  selector: 'server-availability-dialog',
  imports: [DialogLayoutComponent],
  template: `
    <vl-dialog-layout heading="Server not available!">
      <p role="status">{{ message() }}</p>
      <p>You may:</p>
      <ul>
        <li>try waiting a bit longer.</li>
        <li>try shutting down the app and starting it again.</li>
        <li>try at a later time.</li>
      </ul>
      <p>Sorry for the inconvenience.</p>
    </vl-dialog-layout>
  `,
  styles: `
    ul {
      padding-left: 20px;
    }
  `,
})
export class ServerAvailabilityDialogComponent {
  private readonly data = inject<ServerAvailabilityData>(MAT_DIALOG_DATA);

  protected readonly message = () =>
    ERROR_MESSAGES[Math.min(this.data.failedProbes(), ERROR_MESSAGES.length - 1)];
}
