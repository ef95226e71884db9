import { inject, type Signal, signal } from '@angular/core';
import { CoursePlaybackHelperService } from '@app/course/chrome';

/**
 * The value of `dir` for whatever shows texts in the language of the course. Call it where `inject`
 * works.
 */
export function courseDirection(): Signal<'ltr' | 'rtl'> {
  const direction = signal<'ltr' | 'rtl'>('ltr');
  inject(CoursePlaybackHelperService)
    .isRightToLeftDisplay()
    .then((isRightToLeft) => direction.set(isRightToLeft ? 'rtl' : 'ltr'))
    // Most languages are written this way.
    .catch(() => undefined);
  return direction.asReadonly();
}
