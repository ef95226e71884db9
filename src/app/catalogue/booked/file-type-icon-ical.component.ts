import { Component } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/** Stands before what goes into the user's calendar. */
@Component({
  selector: 'vl-file-type-icon-ical',
  imports: [EnterLeaveAnimation],
  template: `
    <svg enterLeaveAnimation viewBox="3 0 18 24" aria-hidden="true">
      <path
        fill="white"
        fill-rule="evenodd"
        d="M6 1h2v2h8V1h2v2h1a2 2 0 0 1 2 2v15a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h1ZM5 9v11h14V9ZM7 11h2v2H7ZM11 11h2v2h-2ZM15 11h2v2h-2ZM7 15h2v2H7ZM11 15h2v2h-2ZM15 15h2v2h-2Z"
      />
    </svg>
  `,
  styles: `
    // As large as the pictures of files in the rows around it
    svg {
      display: block;
      height: 24px;
    }
  `,
})
export class FileTypeIconICalComponent {}
