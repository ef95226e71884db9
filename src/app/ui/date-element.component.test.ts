/*
 * Renders the component with several kinds of input and reads back month, day and year in the
 * order of its template; an empty list means that no leaf was drawn.
 */
import { TestBed } from '@angular/core/testing';
import { signIn } from '@testing/signed-in-user';
import { DateElementComponent } from './date-element.component';

describe('the leaf of a date', () => {
  async function leaf(date: unknown) {
    const view = TestBed.createComponent(DateElementComponent);
    view.componentRef.setInput('date', date);
    await view.whenStable();
    const parts = (view.nativeElement as HTMLElement).querySelectorAll('.month, .day, .year');
    return [...parts].map(({ textContent }) => textContent);
  }

  it("names the month in the user's language", async () => {
    // A time without a zone is read as local time, so the day is 05 wherever the test runs.
    expect(await leaf('2026-02-05T12:00:00')).toEqual(['February', '05', '2026']);
    signIn({ language: 'sv' });
    expect(await leaf(new Date(2026, 1, 17).getTime())).toEqual(['februari', '17', '2026']);
  });

  it.each([undefined, null, '', 'soon'])('is missing for %o', async (date) => {
    expect(await leaf(date)).toEqual([]);
  });
});
