/*
 * Builds three icons from one shared style sheet, to which each adds its own background. The disc
 * is the svg's own box, rounded by CSS, and the path only draws the white sign on it. Two of the
 * icons share a drawing and differ in nothing but colour.
 */
import { Component } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/*
 * The discs that tell at a glance what a message is about. They repeat what its text says, so a
 * screen reader passes them over.
 */

const exclamationMark = `
  <svg enterLeaveAnimation viewBox="0 0 65 65" aria-hidden="true">
    <path d="M32.5 17v20M32.5 47.5v0.01" />
  </svg>
`;

/**
 * Leaves out the background: without one from the component, the white strokes would stand on no
 * disc.
 */
const styles = `
  :host {
    display: inline-block;
  }

  svg {
    display: block;
    width: 65px;
    height: 65px;
    border-radius: 50%;
    fill: none;
    stroke: white;
    stroke-width: 5;
    stroke-linecap: round;
    stroke-linejoin: round;
  }
`;

@Component({
  selector: 'vl-info-icon',
  imports: [EnterLeaveAnimation],
  template: exclamationMark,
  styles: [styles, 'svg { background: var(--semantic-informative) }'],
})
export class InfoIconComponent {}

@Component({
  selector: 'vl-warn-icon',
  imports: [EnterLeaveAnimation],
  template: exclamationMark,
  styles: [styles, 'svg { background: var(--semantic-negative) }'],
})
export class WarnIconComponent {}

/**
 * Has a drawing of its own, a tick in one stroke.
 */
@Component({
  selector: 'vl-ok-icon',
  imports: [EnterLeaveAnimation],
  template: `
    <svg enterLeaveAnimation viewBox="0 0 65 65" aria-hidden="true">
      <path d="M20 34l9 9 17-20" />
    </svg>
  `,
  styles: [styles, 'svg { background: var(--semantic-positive) }'],
})
export class OkIconComponent {}
