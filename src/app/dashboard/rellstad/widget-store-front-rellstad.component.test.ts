/*
 * Runs the whole office with the browser's slow parts replaced: pictures load at once, and the
 * size is told without a layout. One pass goes from the reported height over a failed request and
 * its retry to the folders, and then opens and closes the screen.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import type { WidgetHeightReport } from '@app/dashboard/widget';
import { provideStore } from '@ngrx/store';
import { button, finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { WidgetStoreFrontComponentRellstad } from './widget-store-front-rellstad.component';

/** One of the pictures is missing. */
class QuickPicture {
  onload: () => void = () => undefined;
  onerror: () => void = () => undefined;

  /**
   * Takes the handler that is set at this moment, so the code under test has to set its handlers
   * before the address. The missing picture must not keep the office from appearing.
   */
  set src(address: string) {
    queueMicrotask(address.includes('truck1') ? this.onerror : this.onload);
  }
}

/**
 * Reports one change soon after observe is called, in place of a browser that measures.
 */
class QuickObserver {
  constructor(private readonly tell: () => void) {}
  observe = () => queueMicrotask(this.tell);
  disconnect = () => undefined;
}

it('fits the office into its card, and has a folder for each subject', async () => {
  vi.stubGlobal('Image', QuickPicture);
  vi.stubGlobal('ResizeObserver', QuickObserver);
  // Half of the 1280 pixels that the office is drawn for.
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(640);
  const sales = { id: 1, title: 'Sales &amp; service' };
  const answers: Record<string, unknown> = { 'activities/user/listall': 500 };
  TestBed.configureTestingModule({
    providers: [
      fakeServer(answers).provider,
      textsByKey,
      provideRouter([]),
      provideStore({ i18n: () => ({}) }),
    ],
  });
  const fixture = TestBed.createComponent(WidgetStoreFrontComponentRellstad);
  fixture.componentRef.setInput('widgetIndex', 4);
  const reports: WidgetHeightReport[] = [];
  fixture.componentInstance.suppliedHeightForWidgetWithIndex.subscribe((one) => reports.push(one));
  fixture.autoDetectChanges();
  document.body.append(fixture.nativeElement as HTMLElement);
  // The scale is 0.5, and 725 * 0.5 = 362.5 is rounded to 363.
  await vi.waitFor(() => expect(reports).toEqual([{ anIndex: 4, aHeight: 363 }]));

  const retry = await finderIn(fixture)('vl-failed-list button');
  // The first subject is in both activities, yet gets one folder. The folders come by title and
  // not in the order of the answer, and the escaped ampersand appears as a plain one.
  answers['activities/user/listall'] = [
    { tags: [sales, { id: 2, title: 'Admin' }] },
    { tags: [sales] },
  ];
  retry.click();
  await finderIn(fixture)('.folders a');
  const folders = [...document.querySelectorAll('.folders a')];
  expect(folders.map((one) => [one.textContent.trim(), one.getAttribute('href')])).toEqual([
    ['Admin', '/mycourses/tag/2'],
    ['Sales & service', '/mycourses/tag/1'],
  ]);

  (await button('storeFrontStartButton')).click();
  await finderIn(fixture)('.screen.open');
  (await button('close')).click();
  await finderIn(fixture)('.screen:not(.open)');
});
