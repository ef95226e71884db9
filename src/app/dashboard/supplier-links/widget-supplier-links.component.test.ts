/*
 * Shows two suppliers from a fake server and clicks both, with a fake in-app browser that records
 * what is opened. One has a picture and a web page, the other has neither, so both looks of a tile
 * are met in one run.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { button, finderIn } from '@testing/page';
import { usePhoneBridge } from '@testing/phone-bridge';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { WidgetSupplierLinksComponent } from './widget-supplier-links.component';

it("opens the suppliers' pages in the phone's browser, but nothing that isn't a page", async () => {
  const open = vi.fn();
  usePhoneBridge({ inAppBrowser: { open } });
  // The text at '/core/back' comes out as the caption of the browser's close button.
  const server = fakeServer({
    '/core/supplierlink': [
      { title: 'Laces &amp; more', link: 'https://laces.test/', thumbnail: 'a/laces.png' },
      { title: '<b>Strider</b>', link: 'javascript:alert(1)', thumbnail: '' },
    ],
    '/core/back': { value: 'Done' },
  });
  TestBed.configureTestingModule({
    providers: [server.provider, textsByKey, provideStore({ i18n: () => ({}) })],
  });
  const fixture = TestBed.createComponent(WidgetSupplierLinksComponent);
  document.body.append(fixture.nativeElement as HTMLElement);
  const picture = await finderIn(fixture)<HTMLImageElement>('img');
  expect(new URL(picture.src).pathname).toBe('/vfs/a/laces.png');

  // The link that must not open is clicked first; had it opened anything, the exact count below
  // would tell.
  (await button('Strider')).click();
  (await button('Laces & more')).click();
  await vi.waitFor(() => expect(open).toHaveBeenCalled());
  expect(open).toHaveBeenCalledExactlyOnceWith(
    'https://laces.test/',
    '_system',
    expect.stringContaining('closebuttoncaption=Done'),
  );
});
