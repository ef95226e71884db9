/*
 * Runs the start of a course from its address to the first item, with a fake server, the real
 * router and real dialogs. `open` prepares the answers and services but doesn't go to the address,
 * so a test can still set runtime values or visit another page before it calls `start`. The
 * results are read from the router's address, the item ids registered with the server, and the
 * state of the sequencer and the runtime. The start goes on after its navigation has ended, hence
 * the waits.
 */
import type { HttpRequest } from '@angular/common/http';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { CoveredPageService } from '@app/core/navigation/covered-page.service';
import { leadsBack } from '@app/core/navigation/visit';
import { RuntimeService } from '@app/core/events/runtime.service';
import { ContentTypes, SequencerService } from '@app/course/sequencer';
import { provideStore } from '@ngrx/store';
import { oneDialogWith } from '@testing/dialogs';
import { button, press } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { SequencerComponent } from './sequencer.component';

/**
 * Stands at the addresses outside the start itself, so that targets such as '/authoring/item/1'
 * can be reached without their real screens.
 */
@Component({ template: '' })
class Screen {}

/**
 * An item without children. The resume dialog is recognized by the title, 'Page 3' for id 3.
 */
const page = (id: number) => ({
  id,
  title: `Page ${id}`,
  type: ContentTypes.TYPE_PAGE,
  hidden: false,
  items: [],
});

/**
 * A course with nothing to play, whose ids 10 and 20 return in the address that leads out of it.
 */
const EMPTY = { componentid: 10, componentaccessid: 20, items: [] };

/**
 * The outer `id` is what the sequencer keeps as the selected language: 7 for Swedish, 8 for
 * English.
 */
const LANGUAGES = [
  { id: 7, language: { iso639_1: 'sv', languageLocalized: 'Swedish' } },
  { id: 8, language: { iso639_1: 'en', languageLocalized: 'English' } },
];

describe('The start of a course', () => {
  /** Goes to an address and gives what the server was asked for, and what it answers from then on. */
  async function open(address: string, more: Record<string, unknown> = {}) {
    // Filled in the order of the requests, so an empty list means that no item has been registered
    // so far.
    const registered: (string | null)[] = [];
    // `more` is spread twice. At the end of the map it replaces answers by address, as with
    // '/%5B%5D' for the languages. Inside the course it adds fields, as with `latestItemId: 3`.
    const { provider, requests } = fakeServer({
      '/currentitem': ({ body }: HttpRequest<URLSearchParams>) => {
        registered.push(body!.get('itemid'));
        return '';
      },
      '/%5B%5D': { id: 20, i18ns: LANGUAGES.slice(0, 1) },
      '/previewallowed/10/': 'true',
      '/legacy': { orientation: 'any' },
      '/navigation': { enabled: true },
      '/component/10/20': {
        componentid: 10,
        componentaccessid: 20,
        resumeCourseEnabled: true,
        items: [page(1), { ...page(5), items: [page(2)] }, page(3)],
        ...more,
      },
      '/component/10/0': { componentid: 10, componentaccessid: -1, items: [page(1), page(3)] },
      ...more,
    });
    TestBed.configureTestingModule({
      providers: [
        provideStore({ frontEndEnv: () => ({}), i18n: () => ({}) }),
        provider,
        textsByKey,
        provideRouter(
          [
            {
              path: 'sequencer/component/previewadmin/:componentid/:itemid/:internationalizationid/:exitModule',
              component: SequencerComponent,
            },
            {
              path: 'sequencer/component/:componentid/:componentaccessid/:gsonlisteners',
              component: SequencerComponent,
            },
            { path: '**', component: Screen },
          ],
          withComponentInputBinding(),
        ),
      ],
    });
    const runtime = TestBed.inject(RuntimeService);
    // The harness brings the outlet, which also shows what `router.navigateByUrl` leads to, so the
    // tests can navigate either way.
    const harness = await RouterTestingHarness.create();
    return {
      runtime,
      registered,
      requests,
      start: () => harness.navigateByUrl(address),
      router: TestBed.inject(Router),
      sequencer: TestBed.inject(SequencerService),
    };
  }
  // The access id 0 gives way to the 20 that the server answers. The last segment is encoded
  // twice: the router decodes it once, from '%255B%255D' to '%5B%5D', which is the form in the
  // fake server's address.
  const LEARNER = '/sequencer/component/10/0/%255B%255D';

  it('settles access and language, and opens the first item', async () => {
    const { start, registered, router, runtime, sequencer } = await open(LEARNER);
    await start();
    await vi.waitFor(() => expect(router.url).toBe('/authoring/item/1'));
    expect(registered).toEqual(['1']);
    // The server offers a single language here, so it's taken without a dialog.
    expect(sequencer.selectedI18NId).toBe(7);
    expect(sequencer.selectedI18N_ISO639_1).toBe('sv');
    expect(runtime.getValueForKey('preview')).toBe(false);
  });

  it('starts in the language that the learner chooses, or not at all', async () => {
    // A second language is what makes the chooser appear.
    const { start, router, sequencer } = await open(LEARNER, {
      '/%5B%5D': { id: 20, i18ns: LANGUAGES },
    });
    await router.navigateByUrl('/mycourses');
    await start();
    (await button('English')).click();
    await vi.waitFor(() => expect(router.url).toBe('/authoring/item/1'));
    expect(sequencer.selectedI18NId).toBe(8);

    await router.navigateByUrl('/mycourses');
    await router.navigateByUrl(LEARNER, { skipLocationChange: true });
    // The cover has to be in place before the dialog is closed, because the way out depends on it.
    TestBed.inject(CoveredPageService).cover();
    (await oneDialogWith('English')).querySelector<HTMLElement>('.close')!.click();
    await vi.waitFor(() => expect(router.url).toBe('/mycourses'));
    expect(leadsBack(router.lastSuccessfulNavigation()), 'the page is where it was left').toBe(
      true,
    );

    // A page that only starts the course would open the dialog again.
    await router.navigateByUrl(LEARNER, { skipLocationChange: true });
    // This time `cover` wasn't called after the navigation, and the same click ends at the front
    // page.
    (await oneDialogWith('English')).querySelector<HTMLElement>('.close')!.click();
    await vi.waitFor(() => expect(router.url).toBe('/frontinit'));
  });

  // The latest item is 3. Resuming registers and opens 3, while restarting takes the first item of
  // the course, which is 1.
  it.each([
    { button: 'resume_course_resume_button', item: '3' },
    { button: 'resume_course_restart_button', item: '1' },
  ])('offers to go on where the learner was: $button', async ({ button: label, item }) => {
    const { start, registered, router } = await open(LEARNER, { latestItemId: 3 });
    await start();
    await oneDialogWith('Page 3');
    await press(label);
    await vi.waitFor(() => expect(router.url).toBe(`/authoring/item/${item}`));
    expect(registered).toEqual([item]);
  });

  it('leads out of a course that has nothing to play', async () => {
    // This replaces the whole answer for the course, while access and language are settled as
    // usual.
    const { start, registered, router } = await open(LEARNER, { '/component/10/20': EMPTY });
    await start();
    await oneDialogWith('no pages');
    await press('OK');
    await vi.waitFor(() => expect(router.url).toBe('/sequencer/redirecttocourse/10/20'));
    expect(registered).toEqual([]);
  });

  it('waits for a window that has begun the course while the learner was asked', async () => {
    const { start, registered } = await open(LEARNER, { latestItemId: 3 });
    await start();
    await oneDialogWith('Page 3');
    // Plays the other window. A channel gets the messages of other channels with its name but not
    // its own, so its replies don't come back to it.
    const other = new BroadcastChannel('courses');
    const isTaken = new Promise<void>((resolve) => {
      // Has to be set before the button is pressed, or the course's message would be missed. The
      // reply repeats the data, with 'saving' as its kind, and that holds the start back.
      other.onmessage = ({ data }) => {
        other.postMessage({ ...data, kind: 'saving' });
        resolve();
      };
    });
    await press('resume_course_resume_button');
    await isTaken;
    // Gives a start that doesn't wait 300 ms to show itself. `vi.waitFor` would be content with
    // the empty list at once.
    await new Promise((resolve) => setTimeout(resolve, 300));
    expect(registered).toEqual([]);
    // The id is the access id 20 from the server, not the 0 of the address. Only after this
    // message may item 3 be registered.
    other.postMessage({ accessId: 20, kind: 'free' });
    await vi.waitFor(() => expect(registered).toEqual(['3']));
    // An open channel would go on answering the courses of later tests.
    other.close();
  });

  it('starts once at the row that was chosen, with the first page where that is a chapter', async () => {
    const { start, runtime, router } = await open(LEARNER, { latestItemId: 3 });
    // Row 5 is a chapter that holds page 2, so the start goes down to 2. The latest item 3 is
    // passed over, and no dialog asks about it.
    runtime.setValueWithKey('LaunchCourseWithItemId', 5);
    await start();
    await vi.waitFor(() => expect(router.url).toBe('/authoring/item/2'));
    // The choice is used up by one start. If it stayed, the next course would look for the same
    // row.
    expect(runtime.getValueForKey('LaunchCourseWithItemId')).toBeUndefined();
  });

  it('shows one item of a course in a preview', async () => {
    // The four parameters of this address, 10, 3, 8 and 'designer', come back joined by
    // underscores as the preview token.
    const { start, runtime, router } = await open(
      '/sequencer/component/previewadmin/10/3/8/designer',
    );
    await start();
    await vi.waitFor(() => expect(router.url).toBe('/authoring/item/3'));
    expect(runtime.getValueForKey('preview')).toBe(true);
    expect(runtime.getValueForKey('previewtoken')).toBe('10_3_8_designer');
  });

  it('stays away when the learner has left while the course was loading', async () => {
    // Lets the test decide when '/navigation' answers. The executor of the promise runs at once,
    // so the empty function is replaced before anyone calls `answer`.
    let answer = (_: unknown) => {};
    const late = new Promise((resolve) => (answer = resolve));
    const { start, registered, router } = await open(LEARNER, { '/navigation': late });
    await start();
    await router.navigateByUrl('/news');
    answer({ enabled: true });
    // That nothing happens can't be waited for, so a late start gets 50 ms to show itself before
    // the checks.
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(registered).toEqual([]);
    expect(router.url).toBe('/news');
  });
});
