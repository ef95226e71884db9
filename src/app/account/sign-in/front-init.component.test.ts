/*
 * Tests the way to the front page through the real routes and a fake server: a failure offers
 * another try, and a late answer doesn't pull back somebody who has gone elsewhere. Both cases
 * swap the entry for the front page in the object of answers that the server was given.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  provideRouter,
  Router,
  withComponentInputBinding,
  withRouterConfig,
} from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { provideStore } from '@ngrx/store';
import { press } from '@testing/page';
import { fakeServer } from '@testing/server';
import frontInitRoutes from './front-init.routes';

@Component({ template: 'front page' })
class FrontPage {}

describe('FrontInitComponent', () => {
  it('leads to the front page, and tries again when the user does', async () => {
    const answers: Record<string, unknown> = { '/defaultfront': 500 };
    const { provider } = fakeServer(answers);
    // Input binding is needed here, since the component requires the `arrival` that its route
    // resolves.
    TestBed.configureTestingModule({
      providers: [
        provider,
        provideStore({
          i18n: () => ({ 'core::not_loaded': 'It failed', 'core::try_again': 'Again' }),
        }),
        provideRouter(
          [
            { path: 'frontinit', children: frontInitRoutes },
            { path: 'front', component: FrontPage },
            { path: 'other', component: FrontPage },
          ],
          withComponentInputBinding(),
          withRouterConfig({ onSameUrlNavigation: 'reload' }),
        ),
      ],
    });
    const harness = await RouterTestingHarness.create('/frontinit');
    const screen = () => harness.fixture.nativeElement as HTMLElement;
    // Replaced only after the first attempt has failed, so that the retry gets a usable front
    // page.
    answers['/defaultfront'] = { value: 'front' };
    await press('Again');
    await vi.waitFor(() => expect(screen().textContent).toContain('front page'));

    // Whoever goes on before the answer comes stays there.
    let answer: (front: object) => void = () => undefined;
    // A promise as the answer keeps the request open until the test calls `answer`, by which time
    // the visitor is at /other.
    answers['/defaultfront'] = new Promise((resolve) => (answer = resolve));
    await harness.navigateByUrl('/frontinit');
    await harness.navigateByUrl('/other');
    answer({ value: 'front' });
    await harness.fixture.whenStable();
    expect(TestBed.inject(Router).url).toBe('/other');
  });
});
