/*
 * Runs the portfolio page against a faked server answer and reads the group headings it renders.
 * The steps build on one another: the query and the pressed tag stay in force until a later line
 * changes them, so their order matters.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideStore } from '@ngrx/store';
import { button, enter, field } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { ActivitiesPortfolioComponent } from './activities-portfolio.component';

const SAFETY = { id: 1, title: 'Safety' };
const SALES = { id: 2, title: 'Sales' };
/**
 * The second entry has no tags, which is what brings up the no_tags group. Only the first has tags
 * in two groups.
 */
const PORTFOLIO = [
  { classid: 1, title: '<b>Till</b>', teaser: 'Vouchers', tags: [SALES, SAFETY] },
  { classid: 2, title: 'Plan' },
  { classid: 3, title: 'Fire', teaser: 'Bold exits', tags: [SAFETY] },
];

it('finds entries by tag and by what their texts say', async () => {
  TestBed.configureTestingModule({
    providers: [
      fakeServer({ '/user/portfolio': PORTFOLIO }).provider,
      textsByKey,
      provideRouter([]),
      provideStore({ frontEndEnv: () => ({ mediaQueryMatches: {} }), i18n: () => ({}) }),
    ],
  });
  const fixture = TestBed.createComponent(ActivitiesPortfolioComponent);
  const page = fixture.nativeElement as HTMLElement;
  const shows = (...groups: string[]) =>
    vi.waitFor(() =>
      expect([...page.querySelectorAll('section h2')].map((one) => one.textContent)).toEqual(
        groups,
      ),
    );
  await shows('Safety', 'Sales', 'no_tags');
  const query = await field('filter');
  enter(query, 'VOUCH');
  await shows('Safety', 'Sales');
  // The query still holds here, so both conditions apply at once.
  (await button('Sales')).click();
  await shows('Sales');
  // Of the two that hold this letter, one only has it in its markup.
  enter(query, 'b');
  // The Sales entry reads "till\nvouchers" without its markup, so no "b" is left in it, and "Bold
  // exits" isn't tagged Sales.
  await shows();
  (await button('Sales')).click();
  await shows('Safety');
});
