/*
 * Checks how the two text pipes get their words from the server, with a testing controller in the
 * server's place. Front end 1 reads through Ri18nService and its cache, front end 2 through the
 * store and its effects. The tests first let a view ask, then answer the open requests by hand,
 * and compare both the addresses and what the view shows. One test between the two groups has both
 * pipes in one view, for the text that tells of a failure.
 */
import { AsyncPipe } from '@angular/common';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { signIn } from '@testing/signed-in-user';
import { refreshContents } from '../navigation/pull-to-refresh.actions';
import { I18nEffects } from '../texts/i18n.effects';
import { i18nReducer } from '../texts/i18n.reducer';
import { Ri18nService } from '../texts/ri18n.service';
import { I18nKeyPipe } from './i18nkey.pipe';
import { I18nKeyV2Pipe } from './i18nkeyv2.pipe';

const TEXTS = '/webservices/public/core/localization/';

/**
 * The key stands twice, so a pipe that asked for itself would show up as a second address.
 */
@Component({
  selector: 'vl-inner',
  imports: [I18nKeyPipe],
  template: `{{ 'core::back' | i18nkey }}, {{ 'core::back' | i18nkey }}`,
})
class InnerComponent {}

@Component({ imports: [InnerComponent], template: `<vl-inner />` })
class FrontEnd1Component {}

@Component({
  imports: [I18nKeyV2Pipe, AsyncPipe],
  template: `{{ key() | i18nkeyv2 | async }}, {{ key() | i18nkeyv2 | async }}`,
})
class FrontEnd2Component {
  /**
   * A signal, so that a test can give another key to pipes that are already on display.
   */
  readonly key = signal<string | undefined>('core::back');
}

describe('a text of front end 1', () => {
  /** Lets the server answer everything that has been asked, and gives the addresses. */
  function answer(text: string) {
    // Matching takes the requests out of the controller, so the next call gives only those that
    // were made since.
    const requests = TestBed.inject(HttpTestingController).match(() => true);
    for (const request of requests) request.flush({ value: text });
    // A t parameter with a number at the end is cut off, so the expected addresses needn't know
    // that number.
    return requests.map(({ request }) => request.url.replace(/[?&]t=\d+$/, ''));
  }

  it("is asked for once, and shows in its view when it arrives, in the user's language", async () => {
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting()] });
    signIn({ language: 'sv' });
    const view = TestBed.createComponent(FrontEnd1Component);
    await view.whenStable();
    // While the request is open both texts are empty, and only the comma of the template is left.
    expect(view.nativeElement.textContent).toBe(', ');
    // One address for two pipes. The user's language is part of the path here, whereas without a
    // user it is an empty language parameter, as further down.
    expect(answer('Tillbaka')).toEqual([`${location.origin}${TEXTS}core/sv/back`]);
    await view.whenStable();
    expect(view.nativeElement.textContent).toBe('Tillbaka, Tillbaka');

    // Another user or language: the views on display ask again.
    localStorage.clear();
    // The view isn't created again: purging alone has to make the pipes on display ask anew.
    TestBed.inject(Ri18nService).purgeCache();
    await view.whenStable();
    expect(answer('Back')).toEqual([`${location.origin}${TEXTS}core/back?language=`]);
    await view.whenStable();
    expect(view.nativeElement.textContent).toBe('Back, Back');
  });

  it("is there in a course's language beside the user's", () => {
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting()] });
    signIn({ language: 'sv' });
    const texts = TestBed.inject(Ri18nService);
    // The third argument is the course's language. The two texts have the same key, so they must
    // be kept apart by language.
    const read = () => [texts.getplugin('core', 'back'), texts.getplugin('core', 'back', 'fr')];
    // The first reading only sets off the requests; what it returns is of no interest yet.
    read();
    for (const request of TestBed.inject(HttpTestingController).match(() => true)) {
      const isFrench = request.request.url.includes('/core/back?language=fr');
      request.flush({ value: isFrench ? 'Retour' : 'Tillbaka' });
    }
    expect(read()).toEqual(['Tillbaka', 'Retour']);
  });

  it('does not come back in the language of before', async () => {
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting()] });
    const texts = TestBed.inject(Ri18nService);
    texts.getplugin('core', 'back');
    // The cache is purged while the first request is still open. Its answer comes afterwards and
    // must not be kept: the next reading is empty and asks again, and only the answer to that
    // counts.
    texts.purgeCache();
    answer('Tillbaka');
    expect(texts.getplugin('core', 'back')).toBe('');
    answer('Back');
    expect(texts.getplugin('core', 'back')).toBe('Back');
  });
});

@Component({
  imports: [AsyncPipe, I18nKeyPipe, I18nKeyV2Pipe],
  template: `{{ 'core::error' | i18nkey }}, {{ 'core::error' | i18nkeyv2 | async }}`,
})
class FailureComponent {}

// Follows one failure from start to end: the app's own words at first, then a lost connection, a
// sign of life from the server, and the server's words in both pipes.
it('a failure is told without the server, and in its words once they are there', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClientTesting(),
      provideStore({ i18n: i18nReducer }),
      provideEffects(I18nEffects),
    ],
  });
  const view = TestBed.createComponent(FailureComponent);
  await view.whenStable();
  const ownText = 'Something went wrong. Please try again.';
  expect(view.nativeElement.textContent).toBe(`${ownText}, ${ownText}`);
  // From here on the test moves the clock, so the wait before the server is tried again takes no
  // real time.
  vi.useFakeTimers();
  const http = TestBed.inject(HttpTestingController);
  for (const request of http.match(() => true)) request.error(new ProgressEvent('error'));
  await vi.advanceTimersByTimeAsync(2_000);
  // The app asks whether the server is alive before it repeats the failed requests. Exactly one
  // such question may be open, or expectOne throws.
  http.expectOne(({ url }) => url.endsWith('/alive')).flush('true');
  // No time passes, but what waits for the answer gets its turn, so the repeated requests are
  // there to be answered.
  await vi.advanceTimersByTimeAsync(0);
  for (const request of http.match(() => true)) request.flush({ value: 'Något gick fel' });
  await vi.advanceTimersByTimeAsync(100);
  expect(view.nativeElement.textContent).toBe('Något gick fel, Något gick fel');
});

describe('a text of front end 2', () => {
  it('comes from the store, which asks once for a missing one, and anew at each refresh', async () => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClientTesting(),
        provideStore({ i18n: i18nReducer }),
        provideEffects(I18nEffects),
      ],
    });
    const http = TestBed.inject(HttpTestingController);
    // The spy must be in place before the view is created, as the pipes dispatch when they are
    // first rendered. It lets the actions through to the store.
    const dispatch = vi.spyOn(TestBed.inject(Store), 'dispatch');
    const view = TestBed.createComponent(FrontEnd2Component);
    await view.whenStable();
    // However many places show it: each action wakes all who listen to the store.
    expect(dispatch).toHaveBeenCalledOnce();
    // A failed request leaves the text missing. The refresh then asks again, and expectOne would
    // throw if each of the two pipes made a request of its own.
    http
      .expectOne(`${location.origin}${TEXTS}core/back?language=`)
      .flush(null, { status: 500, statusText: 'Server Error' });
    TestBed.inject(Store).dispatch(refreshContents());
    http.expectOne(`${location.origin}${TEXTS}core/back?language=`).flush({ value: 'Back' });
    await view.whenStable();
    expect(view.nativeElement.textContent).toBe('Back, Back');

    // With the new key both pipes turn to another text, which is again asked for only once.
    view.componentInstance.key.set('core::ok');
    await view.whenStable();
    http.expectOne(`${location.origin}${TEXTS}core/ok?language=`).flush({ value: 'OK' });
    await view.whenStable();
    expect(view.nativeElement.textContent).toBe('OK, OK');

    // This time the text is already in the store. The refresh fetches it nonetheless, and the new
    // words replace the old ones on display.
    TestBed.inject(Store).dispatch(refreshContents());
    await view.whenStable();
    http.expectOne(`${location.origin}${TEXTS}core/ok?language=`).flush({ value: 'Okay' });
    await view.whenStable();
    expect(view.nativeElement.textContent).toBe('Okay, Okay');
  });
});
