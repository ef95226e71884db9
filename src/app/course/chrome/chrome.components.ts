import { Component, input } from '@angular/core';

// Stubs until the chrome stands.

/** Lists what has to be finished before the current item, and leads there. */
@Component({ selector: 'vl-prerequisites-controller', template: '' })
export class PrerequisitesControllerComponent {}

/** Closes a course that plays in a popup on the page, in front end 1. */
@Component({ selector: 'vl-close-course-button', template: '' })
export class CloseCourseButtonComponent {
  readonly attachTo = input.required<string>();
}

/** The same in front end 2. */
@Component({ selector: 'vl-close-course-button-v2', template: '' })
export class CloseCourseButtonV2Component {
  readonly attachTo = input.required<string>();
}

/** The course's chapters as a bar over its pages. */
@Component({ selector: 'vl-horizontal-toc-skin', template: '' })
export class HorizontalTocSkinComponent {}

/** Frames what plays in a popup on the page, and closes the course; the content stands between its tags. */
@Component({
  selector: 'vl-inline-popup-layover',
  template: `<div id="inlinepopupcontents"><ng-content /></div>`,
})
export class InlinePopupLayoverComponent {}
