/*
 * Draws the bar with a given number of shortcuts and checks the cells, their width class and the
 * first link.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { AppService } from '@app/core/session/app.service';
import { provideStore } from '@ngrx/store';
import { BottomNavigationComponent } from './bottom-navigation.component';

// Seven shortcuts are cut to four, and the class follows the four that are left: col-xs-3.
it.each([
  [0, 0, undefined],
  [5, 5, 'col-xs-15'],
  [7, 4, 'col-xs-3'],
])('shows %i shortcuts as %i cells', async (count, cells, width) => {
  const items = Array.from({ length: count }, (_, index) => ({
    text: `Item ${index}`,
    link: `/courses?tag=${index}`,
    icontitle: 'news',
  }));
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      provideStore(),
      { provide: AppService, useValue: { getBottomNavigavionitems: async () => items } },
    ],
  });
  const fixture = TestBed.createComponent(BottomNavigationComponent);
  await fixture.whenStable();
  const bar = fixture.nativeElement as HTMLElement;
  expect(bar.querySelector('footer') !== null).toBe(count > 0);
  const drawn = [...bar.querySelectorAll('.phonefooteritem')];
  expect(drawn).toHaveLength(cells);
  // With no cells, `every` is true whatever the class, so the undefined width of the first row is
  // never compared.
  expect(drawn.every((cell) => cell.classList.contains(width!))).toBe(true);
  // A "?" that was taken for a part of the path would show up here in encoded form.
  expect(bar.querySelector('a')?.getAttribute('href')).toBe(count ? '/courses?tag=0' : undefined);
});
