/*
 * Checks that the profile widget's button works even while the profile has failed to load, and
 * that a retry then brings the name and the picture.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideStore } from '@ngrx/store';
import { button, finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { WidgetProfileComponent } from './widget-profile.component';

it('leads to the profile, also when it could not be loaded here', async () => {
  // The first answer is a failure. The same object is changed further down, so that the retry
  // meets another answer.
  const answers: Record<string, unknown> = { '/profile/viewng': 500 };
  TestBed.configureTestingModule({
    providers: [fakeServer(answers).provider, textsByKey, provideStore({ i18n: () => ({}) })],
  });
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  const fixture = TestBed.createComponent(WidgetProfileComponent);
  document.body.append(fixture.nativeElement as HTMLElement);
  // Waiting for the retry button makes sure that the request has failed before the other button is
  // pressed.
  const retry = await finderIn(fixture)('vl-failed-list button');
  (await button('viewMyProfile')).click();
  expect(navigate).toHaveBeenCalledExactlyOnceWith(['profile']);

  answers['/profile/viewng'] = { firstname: 'Ada', lastname: 'King', profilepic: '/ada.png' };
  retry.click();
  expect((await finderIn(fixture)('strong')).textContent).toBe('Ada King');
  expect((await finderIn(fixture)<HTMLImageElement>('img')).src).toContain('/ada.png?ts=');
});
