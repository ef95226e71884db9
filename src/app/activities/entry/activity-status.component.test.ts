/*
 * Checks which text and colour an activity's status gets, above all which rule wins when several
 * apply. An expired activity shows that in spite of its custom status, while a custom status alone
 * leaves the place empty.
 */
import { TestBed } from '@angular/core/testing';
import { textsByKey } from '@testing/texts';
import type { Activity } from '../data';
import { ActivityStatusComponent } from './activity-status.component';

it.each<[Activity, string, string?]>([
  [{}, 'Done', 'vl-status-passed'],
  [{ expiryHolder: { status: 'UNDEFINED' } }, 'Done', 'vl-status-passed'],
  [{ expiryHolder: { status: 'WARNING' } }, 'renew', 'vl-status-in-progress'],
  [{ expiryHolder: { status: 'EXPIRED' }, customStatusField: 'A' }, 'expired', 'vl-status-failed'],
  [{ customStatusField: 'A' }, ''],
])('shows %j as "%s"', async (changes, text, style) => {
  TestBed.configureTestingModule({ providers: [textsByKey] });
  const fixture = TestBed.createComponent(ActivityStatusComponent);
  // Each row starts from a passed activity and changes only what it is about.
  fixture.componentRef.setInput('activity', { status: 'PASSED', statusText: 'Done', ...changes });
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  expect(page.textContent.trim()).toBe(text);
  // Rows without a style expect undefined, which is also what the optional chain gives when there
  // is no dot.
  expect(page.querySelector('.vl-dot')?.classList.contains(style!)).toBe(style && true);
});
