/*
 * Tests the language switch in the navigation bar against a simulated server, on phones and off
 * them. show sets up the component, answers its first requests and returns a promise for the next
 * reload. The tests then sign somebody in, click a language, answer the request to
 * /profile/language and check the stored user, the address and the purged texts. signIn comes
 * before show in each test, so the component starts with that user.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { TypedTexts } from '@app/core/navigation/typed-texts.service';
import { readCurrentUser } from '@app/core/server/current-user';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { provideStore } from '@ngrx/store';
import { button } from '@testing/page';
import { promisesSettled } from '@testing/promises';
import { requestTo } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { ChangeLanguageInNavBarComponent } from './change-language-in-navbar.component';

/**
 * An empty screen for every address, so the tests can navigate anywhere without the real pages.
 */
@Component({ template: '' })
class Screen {}

async function show(inputs: { isPhone?: boolean; isPublic?: boolean }) {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClientTesting(),
      provideStore(),
      provideRouter([{ path: '**', component: Screen }]),
    ],
  });
  const fixture = TestBed.createComponent(ChangeLanguageInNavBarComponent);
  // Inputs are set before the first detectChanges, so the component starts with them.
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  fixture.detectChanges();

  const http = TestBed.inject(HttpTestingController);
  const languages = [
    { iso639_1: 'en', languageLocalized: 'English' },
    { iso639_1: 'fr', languageLocalized: 'French' },
  ];
  // Answers the requests made at the start: an empty object for the address ending in viewng, the
  // two languages for the other. The waiting below depends on these answers.
  http
    .match(({ url }) => url.endsWith('languages') || url.endsWith('viewng'))
    .forEach((request) => request.flush(request.request.url.endsWith('viewng') ? {} : languages));
  const element = fixture.nativeElement as HTMLElement;
  // The current language is shown in capitals. Once it appears, the list has arrived and the
  // buttons can be used.
  await vi.waitFor(() => expect(element.textContent).toMatch(/ENGLISH|FRENCH/));

  const events = TestBed.inject(EventsService);
  // Listens before the test does anything, so that no reload is missed. It resolves with the
  // address at the moment of the first reload; later ones don't change it.
  const reloaded = new Promise<string>((resolve) => {
    events.on('RouteDidReloadNotification', () => resolve(TestBed.inject(Router).url));
  });
  return { element, fixture, http, events, reloaded };
}

describe('ChangeLanguageInNavBarComponent', () => {
  it("stores the choice and shows the same screen again, also after the phone's menu has closed", async () => {
    // The country matters here: French chosen by somebody in "be" has to give the locale fr_BE.
    signIn({ language: 'en', country: 'be' });
    const { element, fixture, events, reloaded } = await show({ isPhone: true });
    expect(element.querySelector('[aria-current=true]')?.textContent).toContain('ENGLISH');
    const router = TestBed.inject(Router);
    await router.navigateByUrl('/mycourses?state=PASSED');
    const visited: string[] = [];
    // Notes each address once as the router passes through it. This reveals the detour over
    // /blank, which the final address alone wouldn't show.
    router.events.subscribe(() => {
      if (visited.at(-1) !== router.url) visited.push(router.url);
    });
    const purge = vi.spyOn(TestBed.inject(Ri18nService), 'purgeCache');
    // Plays the part of the phone's menu, which takes the component with it when it closes. The
    // rest of the change must not depend on the component still being there.
    events.on('appMenuShouldHideNotification', () => fixture.destroy());

    (await button('French')).click();
    // Checked before the server has answered: the choice is stored on the device at once.
    expect(readCurrentUser()?.userdata).toMatchObject({ language: 'fr', locale: 'fr_BE' });
    const request = await vi.waitFor(() => requestTo('/profile/language'));
    expect(request.request.serializeBody()).toBe('iso639_1=fr');
    request.flush('true');

    expect(await reloaded).toBe('/mycourses?state=PASSED');
    expect(visited).toContain('/blank');
    expect(purge).toHaveBeenCalled();
  });

  it('leaves the user on the screen that was opened before the server answered', async () => {
    signIn({ language: 'en' });
    const { reloaded } = await show({ isPhone: true });
    const router = TestBed.inject(Router);
    await router.navigateByUrl('/mycourses');
    (await button('French')).click();
    // The user moves on while the request is still open, so the reload has to keep /contact and
    // not return to /mycourses.
    await router.navigateByUrl('/contact');
    (await vi.waitFor(() => requestTo('/profile/language'))).flush('true');
    expect(await reloaded).toBe('/contact');
  });

  it('changes only the texts for somebody who is typing', async () => {
    signIn({ language: 'en' });
    const { reloaded } = await show({ isPhone: true });
    // Registers a check that reports typed text. Showing the screen again would lose such text, so
    // only the texts may be fetched anew.
    TestBed.inject(TypedTexts).add(() => true);
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl');
    const purge = vi.spyOn(TestBed.inject(Ri18nService), 'purgeCache');
    (await button('French')).click();
    (await vi.waitFor(() => requestTo('/profile/language'))).flush('true');
    await reloaded;
    expect(navigate).not.toHaveBeenCalled();
    expect(purge).toHaveBeenCalled();
  });

  it('goes back to the language of before when the server refuses, and tells of it', async () => {
    signIn({ language: 'en' });
    await show({ isPhone: true });
    const purge = vi.spyOn(TestBed.inject(Ri18nService), 'purgeCache');
    // Replaces the real notice with one that is done at once, so the test needn't close it.
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    (await button('French')).click();
    await promisesSettled();
    requestTo('/profile/language').flush('', { status: 403, statusText: 'Forbidden' });
    await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
    // The texts are purged after a refusal too, as the language has changed back.
    expect(purge).toHaveBeenCalled();
    expect(readCurrentUser()?.userdata.language).toBe('en');
  });

  it('lets the latest of two quick choices win', async () => {
    signIn({ language: 'en' });
    const { events } = await show({ isPhone: true });
    const isReloaded = vi.fn();
    events.on('RouteDidReloadNotification', isReloaded);
    (await button('French')).click();
    (await button('English')).click();
    // Both clicks have happened by now, yet the first request still carries French.
    await promisesSettled();
    const first = requestTo('/profile/language');
    expect(first.request.serializeBody()).toBe('iso639_1=fr');
    first.flush('true');
    // The request for English is awaited only after the first has been answered, so the server
    // receives the choices in the order they were made.
    const latest = await vi.waitFor(() => requestTo('/profile/language'));
    expect(latest.request.serializeBody()).toBe('iso639_1=en');
    latest.flush('true');
    // Each answered choice brings its own reload. Waiting for both makes sure that the late end of
    // the first can't still change the language checked below.
    await vi.waitFor(() => expect(isReloaded).toHaveBeenCalledTimes(2));
    expect(readCurrentUser()?.userdata.language).toBe('en');
  });

  it('keeps the choice of a visitor on the device', async () => {
    // The locale is given so that the test can see it stay: a visitor's choice changes the
    // language but leaves en_GB alone.
    signIn({ language: 'en', locale: 'en_GB' });
    const { element, http, reloaded } = await show({ isPhone: true, isPublic: true });
    (await button('French')).click();
    await reloaded;
    // Checked after the reload, when a request would have been made if there were one.
    http.expectNone(({ url }) => url.endsWith('/profile/language'));
    expect(readCurrentUser()?.userdata).toMatchObject({ language: 'fr', locale: 'en_GB' });
    await vi.waitFor(() =>
      expect(element.querySelector('[aria-current=true]')?.textContent).toContain('FRENCH'),
    );
  });

  it('offers the languages in a menu off phones', async () => {
    signIn({ language: 'fr' });
    const { reloaded } = await show({});
    // Without isPhone the current language is itself a button, which opens the menu with the
    // others.
    const toggle = await button('French');
    toggle.click();
    const chosen = await button('English');
    // The entry isn't marked as chosen while French is still the current language.
    expect(chosen.getAttribute('aria-checked')).toBe('false');
    chosen.click();
    (await vi.waitFor(() => requestTo('/profile/language'))).flush('true');
    await reloaded;
    await vi.waitFor(() => expect(toggle.textContent).toContain('ENGLISH'));
    // Choosing an entry has to close the menu as well. It is looked for in the whole document,
    // since a menu may be drawn outside the component's element.
    expect(document.querySelector('[role=menu]')).toBeNull();
  });
});
