import { Component } from '@angular/core';
import { DialogLayoutComponent } from '../view/dialog-layout.component';

/** Says why a sign-in leads nowhere on a device that has no room for the user's record. */
@Component({
  selector: 'vl-storage-full-dialog',
  imports: [DialogLayoutComponent],
  template: `
    <vl-dialog-layout heading="No room to keep you signed in">
      <p>
        The storage that this device gives to the site is full, so the app can't remember who you
        are.
      </p>
      <p>Please delete the site's data in the settings of your browser or device, and try again.</p>
      <button type="button" class="btn btn-start" (click)="tryAgain()">Try again</button>
    </vl-dialog-layout>
  `,
})
export class StorageFullDialogComponent {
  protected tryAgain(): void {
    location.reload();
  }
}
