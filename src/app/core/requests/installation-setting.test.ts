/*
 * Checks what the setting's signal gives for a stored null, for silence and for an error.
 */
import { TestBed } from '@angular/core/testing';
import { concat, NEVER, of, throwError } from 'rxjs';
import { CoreWebServices } from '../server/core-web-services';
import { injectInstallationSetting } from './installation-setting';

// In the first row, `{ value: null }` is an object and so counts as told: null wins over 'usual',
// although the stream stays open.
it.each([
  ['the last visit found none, and the server is silent', concat(of({ value: null }), NEVER), null],
  ['nobody knows yet', NEVER, undefined],
  ['the server does not tell', throwError(() => new Error('500')), 'usual'],
])('knows what counts when %s', async (_, answer, expected) => {
  const web = { getCachedWsProperty$: () => answer };
  TestBed.configureTestingModule({ providers: [{ provide: CoreWebServices, useValue: web }] });
  const setting = TestBed.runInInjectionContext(() => injectInstallationSetting('a', 'usual'));
  TestBed.tick();
  await vi.waitFor(() => expect(setting()).toBe(expected));
});
