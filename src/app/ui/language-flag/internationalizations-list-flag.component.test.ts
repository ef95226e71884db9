/*
 * Clicks one flag of a row inside a listening parent, and checks what is emitted and that the
 * click goes no further.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { InternationalizationsListFlagComponent } from './internationalizations-list-flag.component';

@Component({
  imports: [InternationalizationsListFlagComponent],
  template: `
    <vl-mycourses-activity-internationalizations-list-flag
      [activity]="course"
      (onLaunchCourse)="launched = $event"
    />
  `,
})
class EntryComponent {
  /**
   * Two versions, so that 12 in the result proves that the pressed flag was used and not simply
   * the first.
   */
  readonly course = {
    internationalizations: [
      { iso: 'en', instanceid: 11 },
      { iso: 'sv', instanceid: 12 },
    ],
  };
  launched?: object;
}

it('starts the course in the language of the flag, and nothing else', async () => {
  const view = TestBed.createComponent(EntryComponent);
  await view.whenStable();
  const entry = view.nativeElement as HTMLElement;
  const openEntry = vi.fn();
  // Listens around the row, where a bubbling click would arrive if `launch` didn't stop it.
  entry.addEventListener('click', openEntry);
  entry.querySelector<HTMLElement>('[aria-label="svenska"] .flag-sv')!.click();
  const { launched, course } = view.componentInstance;
  expect(launched).toEqual({ activity: course, i18nid: 12 });
  expect(openEntry).not.toHaveBeenCalled();
});
