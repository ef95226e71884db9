/*
 * Turns the pages of 120 numbers with the pager's own buttons, then shortens the list under it to
 * see which page is left.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { textsByKey } from '@testing/texts';
import { PagerComponent } from './pager.component';
import { pagesOf } from './pages';

/**
 * Counts from 1, so a row's value is also its position in the list: `numbers(3)` is 1, 2, 3.
 */
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

@Component({
  imports: [PagerComponent],
  template: `<vl-pager [pages]="pages" />`,
})
class PagedList {
  readonly list = signal<number[] | undefined>(numbers(120));
  readonly pages = pagesOf(this.list, 50);
}

it('turns the pages of a list, and never shows an empty one', async () => {
  TestBed.configureTestingModule({ providers: [textsByKey, provideStore({ i18n: () => ({}) })] });
  const fixture = TestBed.createComponent(PagedList);
  const { list, pages } = fixture.componentInstance;
  const page = fixture.nativeElement as HTMLElement;
  // The range, then whether "previous" and "next" are disabled. A pager that draws nothing gives
  // just `[undefined]`.
  const state = async () => {
    await fixture.whenStable();
    const buttons = [...page.querySelectorAll('button')].map(({ disabled }) => disabled);
    return [page.querySelector('span[role]')?.textContent.trim(), ...buttons];
  };
  const next = () => page.querySelectorAll('button')[1]!.click();

  expect(await state()).toEqual(['1 - 50 of 120', true, false]);
  next();
  expect(await state()).toEqual(['51 - 100 of 120', false, false]);
  next();
  expect(await state()).toEqual(['101 - 120 of 120', false, true]);
  expect(pages.rows()).toEqual(numbers(120).slice(100));

  // The third page began at index 100, which 70 rows don't reach, so the last page that has rows
  // is shown: 51 to 70.
  list.set(numbers(70));
  expect(await state()).toEqual(['51 - 70 of 70', false, true]);
  list.set(numbers(50));
  expect(await state()).toEqual([undefined]);
  expect(pages.rows()).toHaveLength(50);
});
