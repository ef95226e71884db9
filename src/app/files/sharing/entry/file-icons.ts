/*
 * Draws the two icons that tell whether a file is downloaded or viewed.
 */
import { Component } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/**
 * Shared by both icons. The strokes are white, so they need a darker ground behind them. Without
 * "fill: none" the open paths would be filled as black shapes. At 24px, one unit of the viewBox is
 * one pixel.
 */
const styles = `
  :host {
    display: inline-block;
    vertical-align: middle;
  }

  svg {
    display: block;
    width: 24px;
    fill: none;
    stroke: white;
    stroke-width: 2;
    stroke-linecap: round;
    stroke-linejoin: round;
  }
`;

/** The file is handed over. */
@Component({
  selector: 'vl-download-icon',
  imports: [EnterLeaveAnimation],
  template: `
    <svg enterLeaveAnimation viewBox="0 0 24 24" aria-hidden="true">
      <path d="M12 3v12M7 10.5l5 5 5-5M3 15v6h18v-6" />
    </svg>
  `,
  styles,
})
export class DownloadIconComponent {}

/** The file opens: in a reader, or outside of the app. */
@Component({
  selector: 'vl-view-icon',
  template: `
    <svg viewBox="0 0 24 24" aria-hidden="true">
      <path d="M10 5H3v16h16v-7M14 3h7v7M21 3L10 14" />
    </svg>
  `,
  styles,
})
export class ViewIconComponent {}
