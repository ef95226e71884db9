/*
 * Runs the page of the user's courses against a fake server and a small store, and compares the
 * groups it draws with what is expected. The open() helper prepares the last visit's choice, the
 * address and the settings in the order the page needs, and returns a function that reads the
 * groups from the DOM. The tests then press buttons by their texts and wait until the groups fit.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { provideStore, Store } from '@ngrx/store';
import { button } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import type { Activity } from '../data';
import * as actions from './legacy-activities.actions';
import { legacyActivitiesReducer } from './legacy-activities.reducer';
import { MyCoursesComponent } from './my-courses.component';

const SAFETY = { id: 1, title: 'Safety' };
const SALES = { id: 2, title: 'Sales' };
/**
 * Not visible by default, so what has this tag is the case to watch when no tag is chosen.
 */
const OLD = { id: 3, title: 'Old', defaultVisible: false };

/**
 * Each entry gets its index as classid, so Fire is 0 and Meeting is 4. The entry's own values are
 * spread last and win over the defaults: Plan keeps its type, while Fire becomes a SEQUENCER.
 */
const ACTIVITIES: Activity[] = [
  { title: 'Fire', status: 'PASSED', statusText: 'Passed', passed: true, tags: [SAFETY] },
  { title: 'Till', status: 'IN_PROGRESS', statusText: 'Going on', tags: [SALES, SAFETY] },
  { title: 'Boots', status: 'PASSED', statusText: 'Passed', passed: true, tags: [OLD, SALES] },
  { title: 'Plan', status: 'WAITING', statusText: 'Waiting', type: 'EDUCATIONPLAN' },
  // A server may also say null for what there isn't.
  { title: 'Meeting', type: 'ZORUZAZOZIRUDAV_COURSE_CLASS', typeName: 'Class', tags: null },
].map(
  (one, classid) =>
    ({ type: 'SEQUENCER', typeName: 'Course', classid, passed: false, ...one }) as Activity,
);

/** Everything is in view. */
class WideObserver {
  constructor(private readonly tell: (entries: object[]) => void) {}
  /**
   * Tells in a microtask, so the callback runs after observe() has returned and not in the middle
   * of it.
   */
  observe(target: Element): void {
    queueMicrotask(() => this.tell([{ target, isIntersecting: true }]));
  }
  unobserve(): void {}
  disconnect(): void {}
}

describe('my courses', () => {
  /** Opens the page by an address, with the choice of the last visit and the installation's settings. */
  function open(
    address: { tagid?: string; typeid?: string; state?: string } = {},
    {
      tag,
      status,
      settings = [],
      answers = {},
    }: { tag?: number; status?: string; settings?: string[]; answers?: object } = {},
  ) {
    // Has to be in place before the component is created, so that whatever observes gets this one.
    vi.stubGlobal('IntersectionObserver', WideObserver);
    // The answers of a test are spread last, so they can replace the list or a setting.
    const server = fakeServer({
      '/activities/user/listall': ACTIVITIES,
      ...Object.fromEntries(settings.map((key) => [`/context/${key}`, { value: 'true' }])),
      ...answers,
    });
    TestBed.configureTestingModule({
      providers: [
        server.provider,
        textsByKey,
        provideRouter([]),
        provideStore({
          // These two slices have no reducer logic; they only give what reads them an object to
          // read from.
          frontEndEnv: () => ({ mediaQueryMatches: {} }),
          i18n: () => ({}),
          legacyActivities: legacyActivitiesReducer,
        }),
      ],
    });
    // No navigation really happens, so the address inputs stay as the test set them even after a
    // tag is chosen.
    vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    const store = TestBed.inject(Store);
    // Dispatched before the component exists, because the page takes the stored choice over when
    // it first works out what is wanted, and doesn't follow the store after that.
    store.dispatch(actions.setLegacyActivitiesTag({ tag }));
    store.dispatch(actions.setLegacyActivitiesStatus({ status }));
    const fixture = TestBed.createComponent(MyCoursesComponent);
    for (const [name, value] of Object.entries(address)) fixture.componentRef.setInput(name, value);
    const page = fixture.nativeElement as HTMLElement;
    // Reads the page anew at each call. A section with the heading Safety and the titles Fire and
    // Till becomes { Safety: 'Fire,Till' }.
    const groups = () =>
      Object.fromEntries(
        [...page.querySelectorAll('section')].map((group) => [
          group.querySelector('h2')!.textContent,
          [...group.querySelectorAll('h3')].map((title) => title.textContent.trim()).join(),
        ]),
      );
    // Each Symbol() differs from the one before, so the input changes even though the address is
    // the same.
    return Object.assign(groups, {
      comeAgain: () => fixture.componentRef.setInput('arrival', Symbol()),
    });
  }
  // Repeats the comparison until it holds or the time is up, since answers and rendering come
  // later.
  const shows = (groups: () => object, expected: object) =>
    vi.waitFor(() => expect(groups()).toEqual(expected));

  // Till stands under both of its tags. Boots has the tag Sales too, but is missing because its
  // other tag, Old, isn't visible by default. Plan and Meeting have no tags and share the group
  // for that.
  const ALL = { Safety: 'Fire,Till', Sales: 'Till', no_tags: 'Plan,Meeting' };
  // Each row holds the name, the address, the last visit with the settings, and the expected
  // groups. In the row with tag 2 and PASSED, Boots is left: Sales belongs to Till and Boots, and
  // only Boots is passed.
  it.each([
    ['everything', {}, {}, ALL],
    ['a tag, also one that is hidden otherwise', { tagid: '3' }, {}, { Old: 'Boots' }],
    [
      'what is left to do',
      { state: 'NOT_PASSED' },
      {},
      { Safety: 'Till', Sales: 'Till', no_tags: 'Plan' },
    ],
    ["the last visit's choice", {}, { tag: 1, status: 'PASSED' }, { Safety: 'Fire' }],
    [
      "the address's choice before that one",
      { tagid: '2', state: 'PASSED' },
      { tag: 1, status: 'WAITING' },
      { Sales: 'Boots' },
    ],
    [
      'everything when the choice of the last visit fits nothing any more',
      {},
      { tag: 99, status: 'FAILED' },
      ALL,
    ],
    [
      'all of the wanted kind when none of it has the tag of the last visit',
      { typeid: 'EDUCATIONPLAN' },
      { tag: 1 },
      { no_tags: 'Plan' },
    ],
    [
      'nothing of what the installation hides',
      {},
      { settings: ['activities.hide.passed', 'activities.hide.classroom'] },
      { Safety: 'Till', Sales: 'Till', no_tags: 'Plan' },
    ],
    [
      'hidden classes where the address asks for them',
      { typeid: 'ZORUZAZOZIRUDAV_COURSE_CLASS' },
      { settings: ['activities.hide.classroom'] },
      { no_tags: 'Meeting' },
    ],
  ])('shows %s', async (_, address, state, expected) => {
    await shows(open(address, state), expected);
  });

  // Nothing with the tag Sales is waiting, so the page is empty, yet the tag's button must stay.
  // Pressing it again lets the tag go, and Plan, the one waiting activity, appears.
  it('keeps a chosen tag while the other filters leave nothing of it', async () => {
    const groups = open();
    (await button('Sales')).click();
    await shows(groups, { Sales: 'Till,Boots' });
    expect(TestBed.inject(Router).navigate).toHaveBeenCalledWith(['mycourses', 'tag', 2]);
    (await button('status')).click();
    (await button('Waiting')).click();
    await shows(groups, {});
    (await button('Sales')).click();
    await shows(groups, { no_tags: 'Plan' });
    expect(TestBed.inject(Router).navigate).toHaveBeenLastCalledWith(['mycourses']);
  });

  // The user's own choice of a type wins over the address until the page is arrived at again.
  it('shows the kind of the address again when the user presses the link to it', async () => {
    const groups = open({ typeid: 'EDUCATIONPLAN' });
    (await button('type: Course')).click();
    (await button('Class')).click();
    await shows(groups, { no_tags: 'Meeting' });
    groups.comeAgain();
    await shows(groups, { no_tags: 'Plan' });
  });

  // The answer is a function, so it reads the status at each request. Setting it to 200 before the
  // press makes the second request succeed.
  it('lets the user try again when the list could not be loaded', async () => {
    let status = 500;
    const groups = open(
      {},
      { answers: { '/listall': () => (status === 200 ? ACTIVITIES : status) } },
    );
    const retry = await button('Try again');
    status = 200;
    retry.click();
    await shows(groups, ALL);
  });
});
