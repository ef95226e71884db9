/*
 * Plays through the start of a provider's course with a faked server, a faked press and a spy in
 * place of the window opener. Each test calls start() with the answers that differ from the good
 * case, then checks which launches were posted, what was opened and whether the page went back.
 * The component begins its work in its constructor, so all spies and stubs have to be there before
 * it's created.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute } from '@angular/router';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { historyGoBack } from '@app/core/navigation/history.actions';
import { provideStore, Store } from '@ngrx/store';
import { oneDialogWith } from '@testing/dialogs';
import { finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { of } from 'rxjs';
import { PercipioActivityComponent } from './percipio-activity.component';

/**
 * Id, title and link all carry the language, so an assertion can tell which version was launched
 * and opened.
 */
const content = (language: string) => ({
  id: `id-${language}`,
  language,
  title: `Course in ${language}`,
  link: `https://provider.test/${language}`,
});

describe("a provider's course", () => {
  // The given answers are spread last and replace the defaults for the same path.
  function start(answers: Record<string, unknown>, { isPressed = true, classid = '5' } = {}) {
    // Replaces the whole navigator, of which only the press is left. The page reads it to decide
    // between opening at once and showing a button.
    vi.stubGlobal('navigator', { userActivation: { isActive: isPressed } });
    const server = fakeServer({
      '/catalog-content/5': content('en'),
      '/content-translations/id-en': [content('en')],
      '/launch-content-by-uuid': 'OK',
      ...answers,
    });
    TestBed.configureTestingModule({
      providers: [
        server.provider,
        provideStore({ i18n: () => ({}) }),
        { provide: ActivatedRoute, useValue: { params: of({ classid }) } },
      ],
    });
    // True stands for a window that did open, so the page has no failure to tell of.
    const opened = vi.spyOn(TestBed.inject(OutsideAddressOpener), 'open').mockReturnValue(true);
    const dispatch = vi.spyOn(TestBed.inject(Store), 'dispatch');
    const fixture = TestBed.createComponent(PercipioActivityComponent);
    // The launch is the only POST among these requests, so its bodies show which content was
    // started. A search result id of null doesn't turn up in them.
    const launches = () =>
      server.requests.filter(({ method }) => method === 'POST').map(({ body }) => String(body));
    const hasGoneBack = () =>
      vi.waitFor(() => expect(dispatch).toHaveBeenCalledWith(historyGoBack()));
    return {
      opened,
      dispatch,
      requests: server.requests,
      find: finderIn(fixture),
      launches,
      hasGoneBack,
    };
  }
  afterEach(() => vi.unstubAllGlobals());

  it('opens at once when it has one language, also after a request that failed', async () => {
    // Each request takes the next answer: the first launch fails, the second works.
    const answers = [500, 'OK'];
    const page = start({ '/launch-content-by-uuid': () => answers.shift() });
    const retry = await page.find('vl-failed-list button');
    expect(page.opened).not.toHaveBeenCalled();
    retry.click();
    await page.hasGoneBack();
    // The same content is posted twice, but its window opens once, after the launch that worked.
    expect(page.launches()).toEqual(['uuid=id-en', 'uuid=id-en']);
    expect(page.opened).toHaveBeenCalledExactlyOnceWith('https://provider.test/en', '_blank');
  });

  it('tells of an address without a course, for which it asks nobody', async () => {
    // Ids must be above 0. The page refuses this one before it sends a request, yet shows it like
    // any other failure.
    const page = start({}, { classid: '-1' });
    await page.find('vl-failed-list');
    expect(page.requests).toEqual([]);
  });

  it('opens in the chosen language, or not at all', async () => {
    // More than one translation is what brings up the choice of languages.
    const translations = { '/content-translations/id-en': [content('en'), content('sv')] };
    const page = start(translations);
    const dialog = await oneDialogWith('Course in sv');
    dialog.querySelector<HTMLElement>('[title="Course in sv"]')!.click();
    await page.hasGoneBack();
    expect(page.launches()).toEqual(['uuid=id-sv']);
    expect(page.opened).toHaveBeenCalledExactlyOnceWith('https://provider.test/sv', '_blank');

    TestBed.resetTestingModule();
    const second = start(translations);
    // Closing the dialog gives no language, so the page goes back without a launch.
    (await oneDialogWith('Course in sv')).querySelector<HTMLElement>('.close')!.click();
    await second.hasGoneBack();
    expect(second.launches()).toEqual([]);
    expect(second.opened).not.toHaveBeenCalled();
  });

  it('waits for a press when the browser would block its window', async () => {
    const page = start({}, { isPressed: false });
    const button = await page.find('vl-action-button');
    expect(page.opened).not.toHaveBeenCalled();
    button.click();
    // Checked without waiting, since the window has to open within the press itself.
    expect(page.opened).toHaveBeenCalledOnce();
    await page.hasGoneBack();
  });
});
