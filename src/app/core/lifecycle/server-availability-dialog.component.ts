import { Component, DestroyRef, inject, signal } from '@angular/core';
import { MatDialogClose } from '@angular/material/dialog';
import { Log } from '../events/log';
import { DialogLayoutComponent } from './dialog-layout.component';
import { HeartbeatService } from './heartbeat.service';

const PROBE_INTERVAL = 10_000;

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
 * Stands before the app until the server answers again, and closes with true. Its texts are fixed,
 * because the server couldn't deliver them.
 */
@Component({
  selector: 'server-availability-dialog',
  imports: [DialogLayoutComponent, MatDialogClose],
  template: `
    @let isBack = serverConnectionReestablished();
    <vl-dialog-layout [heading]="isBack ? 'Server available again!' : 'Server not available!'">
      <p role="status">{{ message() }}</p>
      @if (!isBack) {
        <p>You may:</p>
        <ul>
          <li>try waiting a bit longer.</li>
          <li>try shutting down the app and starting it again.</li>
          <li>try at a later time.</li>
        </ul>
      }
      <p>Sorry for the inconvenience.</p>
      @if (isBack) {
        <button type="button" class="btn btn-start" [mat-dialog-close]="true">OK</button>
      }
    </vl-dialog-layout>
  `,
  styles: `
    ul {
      padding-left: 20px;
    }
  `,
})
export class ServerAvailabilityDialogComponent {
  private readonly heartbeat = inject(HeartbeatService);
  private readonly log = inject(Log);
  private readonly errorMessageIndex = signal(0);
  private readonly timer = window.setInterval(() => void this.probe(), PROBE_INTERVAL);

  protected readonly serverConnectionReestablished = signal(false);
  protected readonly message = () =>
    this.serverConnectionReestablished()
      ? 'The server is responding again. To ensure everything is OK kindly log in to the App again.'
      : ERROR_MESSAGES[this.errorMessageIndex()];

  constructor() {
    inject(DestroyRef).onDestroy(() => window.clearInterval(this.timer));
  }

  private async probe(): Promise<void> {
    try {
      await this.heartbeat.beat();
      this.log.log('Heartbeat responded');
      window.clearInterval(this.timer);
      this.serverConnectionReestablished.set(true);
    } catch {
      this.log.warn('Heartbeat did not respond.');
      this.errorMessageIndex.update((index) => Math.min(index + 1, ERROR_MESSAGES.length - 1));
    }
  }
}
