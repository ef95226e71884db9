/*
 * Checks that a list of 60 starts out partly drawn and grows to its full length as its end comes
 * into sight.
 */
import { TestBed } from '@angular/core/testing';
import { useSight } from '@testing/sight';
import { provideStore } from '@ngrx/store';
import { ActivityTilesComponent } from './activity-tiles.component';

it('draws a long list as the user comes near its end', async () => {
  const { see } = useSight();
  TestBed.configureTestingModule({
    providers: [provideStore({ device: () => ({}), i18n: () => ({}) })],
  });
  const view = TestBed.createComponent(ActivityTilesComponent);
  const activities = Array.from({ length: 60 }, (_, classid) => ({ classid, open: true }));
  view.componentRef.setInput('activities', activities);
  await view.whenStable();
  const page = view.nativeElement as HTMLElement;
  const count = () => page.querySelectorAll('vl-activity-tile').length;
  expect(count()).toBeLessThan(60);
  // The end marker is there only while tiles are left to draw. With 12 more at each report, 12
  // become 60 after four, and the loop ends.
  while (page.querySelector('vl-list-end')) {
    await see('vl-list-end');
    await view.whenStable();
  }
  expect(count()).toBe(60);
});
