import { Directive, inject, signal } from '@angular/core';
import { CoursePlaybackHelperService } from '@app/course/chrome';

/** Goes on what shows texts in the language of the course. Skins know the class. */
@Directive({
  selector: '[vlCourseDirection]',
  host: {
    '[attr.dir]': "isRightToLeft() ? 'rtl' : 'ltr'",
    '[class.right-to-left-display]': 'isRightToLeft()',
  },
})
export class CourseDirectionDirective {
  protected readonly isRightToLeft = signal(false);

  constructor() {
    inject(CoursePlaybackHelperService)
      .isRightToLeftDisplay()
      .then((isRightToLeft) => this.isRightToLeft.set(isRightToLeft))
      // Most languages are written from the left.
      .catch(() => undefined);
  }
}
