/*
 * Sends one set of fields to a fake server both as a query and as a form body, and expects the
 * same encoded text from both.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '@testing/server';
import { firstValueFrom } from 'rxjs';
import { Platform } from './platform';

it('sends fields whole, lists one by one, and none that is missing', async () => {
  const { provider, requests } = fakeServer({ '/any': 'OK' });
  TestBed.configureTestingModule({ providers: [provider] });
  const platform = TestBed.inject(Platform);
  const fields = { text: 'a+b; c=d/ä', ids: [1, 2], isNew: false, empty: '', no: null };
  await firstValueFrom(platform.get('/any', fields));
  expect(await firstValueFrom(platform.post('/any', fields))).toBe('OK');

  const [question, form] = requests;
  // The null field drops out, while false and the empty text are values and stay. A bare "+" would
  // be read as a space.
  const sent = 'text=a%2Bb%3B%20c%3Dd%2F%C3%A4&ids=1&ids=2&isNew=false&empty=';
  expect(question!.urlWithParams.split('?')[1]).toBe(sent);
  expect(form!.serializeBody()).toBe(sent);
  expect(form!.detectContentTypeHeader()).toContain('application/x-www-form-urlencoded');
});
