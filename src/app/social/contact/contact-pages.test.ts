/*
 * Puts both contact pages through the same two cases: a refusal with 403 shows the server's
 * message and no button, a failure with 500 offers another try. One page asks the service directly
 * and the other goes through the store, yet both send the same request, so one setup serves them.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { button } from '@testing/page';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { ContactEffects } from './contact-page.effects';
import { contactpageReducer } from './contact-page.reducer';
import { ContactComponent } from './v1/contact.component';
import { ContactV2PageComponent } from './v2/contact-v2-page.component';

const pages = [
  ['1', ContactComponent],
  ['2', ContactV2PageComponent],
] as const;

/**
 * The slices have to be there before the component is created, as the page of front end 2
 * dispatches in its constructor.
 */
function openPage(page: Type<unknown>): HTMLElement {
  startSlices(
    {
      contactpage: contactpageReducer,
      frontEndEnv: () => ({ mediaQueryMatches: {} }),
      i18n: () => ({}),
    },
    ContactEffects,
  );
  const element = TestBed.createComponent<unknown>(page).nativeElement as HTMLElement;
  // Lets pending effects and rendering run, so that the request is out when the test looks for it.
  TestBed.tick();
  return element;
}

it.each(pages)(
  'in front end %s, the contact page says why somebody may not see it, and doesn’t let them try in vain',
  async (_, page) => {
    const element = openPage(page);
    const body = { localizedMessage: 'Not for you' };
    requestTo('/contactpage/page').flush(body, { status: 403, statusText: 'Forbidden' });
    await vi.waitFor(() => expect(element.textContent).toContain('Not for you'));
    expect(element.querySelector('button')).toBeNull();
  },
);

it.each(pages)('in front end %s, the contact page can be tried again', async (_, page) => {
  const element = openPage(page);
  requestTo('/contactpage/page').flush('', { status: 500, statusText: 'Error' });
  (await button('Try again')).click();
  TestBed.tick();
  requestTo('/contactpage/page').flush({ value: '<b>Help</b>' });
  // Finding a `b` element shows that the answer was rendered as HTML and not as text.
  await vi.waitFor(() => expect(element.querySelector('b')?.textContent).toBe('Help'));
});
