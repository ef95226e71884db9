/*
 * Opens the course details on a store with fixed state and checks what their buttons do. Each test
 * calls open() with the activity state and the device that it needs, then clicks through
 * buttonIn(). The launch itself is replaced by a spy, so the tests look at what would be launched
 * and how often.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RuntimeService } from '@app/core/events/runtime.service';
import { provideStore, Store } from '@ngrx/store';
import { finderIn } from '@testing/page';
import { ActivitiesService, type Activity, type TocItem } from '../../data';
import { getActivity, getToc } from '../../data/activity.actions';
import { SequencerReadmoreComponent } from './sequencer-readmore.component';

/**
 * What COURSE wraps. The launches are expected to get this activity, with class id 8, and not the
 * course with class id 1.
 */
const RUNS: Activity = { type: 'SEQUENCER', classid: 8, instanceid: 9 };
const COURSE: Activity = {
  type: 'SEQUENCER',
  classid: 1,
  instanceid: 2,
  open: true,
  wrappedRuntimeactivity: RUNS,
};
/**
 * The page stands last, so the selector with :last-of-type finds item 12.
 */
const TOC: TocItem[] = [
  { itemId: 11, type: 'CHAPTER', title: 'One', depth: 0 },
  { itemId: 12, type: 'PAGE', title: 'First page', depth: 1, scormStatus: 'Completed' },
];

describe('the details of a course', () => {
  async function open(activity: object, device: { isPhone?: boolean; isTablet?: boolean } = {}) {
    // These reducers ignore the action they get, so whatever the component dispatches while
    // loading leaves the state as the test set it.
    const reducers = {
      activity: () => ({ children: [], loadingStatus: {}, ...activity }),
      coursecatalog: () => ({ loadingStatus: {} }),
      activityToc: () => ({ tocItems: TOC, loadingStatus: {} }),
      device: () => device,
      i18n: () => ({}),
      frontEndEnv: () => ({ mediaQueryMatches: {} }),
    };
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideStore(reducers)] });
    const launch = vi.spyOn(TestBed.inject(ActivitiesService), 'launchCourse').mockResolvedValue();
    const fixture = TestBed.createComponent(SequencerReadmoreComponent);
    await fixture.whenStable();
    const buttonIn = (place: string) => finderIn(fixture)<HTMLButtonElement>(`${place} button`);
    return { launch, buttonIn, page: fixture.nativeElement as HTMLElement };
  }

  it('start what really runs, from its beginning or at the chosen page', async () => {
    const { launch, buttonIn } = await open(COURSE);
    const runtime = TestBed.inject(RuntimeService);
    (await buttonIn('vl-sequencer-readmore-toc-item:last-of-type')).click();
    // The page's id is in the runtime service as soon as its row was clicked, before the start
    // button comes into play.
    expect(runtime.getValueForKey('LaunchCourseWithItemId')).toBe(12);
    (await buttonIn('.start')).click();
    // Both ways of starting pass the same argument, as the chosen page travels through the runtime
    // service.
    expect(launch.mock.calls).toEqual([[RUNS], [RUNS]]);
  });

  // Visibility matters on handheld devices alone: HIDE_NO_MESSAGE starts with no device flag set,
  // but not on a phone. A course that isn't open doesn't start even on a desktop.
  it.each<{ device: object; course: Activity; starts: boolean; hasHint?: boolean }>([
    { device: {}, course: { visibilityType: 'HIDE_NO_MESSAGE' }, starts: true },
    { device: {}, course: { open: false }, starts: false },
    { device: { isPhone: true }, course: { visibilityType: 'SHOW' }, starts: true },
    { device: { isPhone: true }, course: { visibilityType: 'HIDE_NO_MESSAGE' }, starts: false },
    {
      device: { isTablet: true },
      course: { visibilityType: 'HIDE_MESSAGE' },
      starts: false,
      hasHint: true,
    },
  ])(
    'let $course start on $device: $starts',
    async ({ device, course, starts, hasHint = false }) => {
      // The case's fields win over those of COURSE, so the course is open unless the case says
      // otherwise.
      const { launch, buttonIn, page } = await open({ ...COURSE, ...course }, device);
      (await buttonIn('.start')).click();
      (await buttonIn('vl-sequencer-readmore-toc-item')).click();
      // One click on the start button and one on a row make two launches, or none. Both buttons
      // must be there even when the course can't start.
      expect(launch).toHaveBeenCalledTimes(starts ? 2 : 0);
      expect(page.querySelector('.not-available') !== null).toBe(hasHint);
    },
  );

  it('offer to try again when the course has not come', async () => {
    const { buttonIn } = await open({ failures: { activity: { load: getActivity() } } });
    // Spied on after opening, so the requests of the first loading aren't counted.
    const dispatch = vi.spyOn(TestBed.inject(Store), 'dispatch');
    (await buttonIn('vl-failed-list')).click();
    expect(dispatch.mock.calls).toEqual([[getActivity()], [getToc()]]);
  });
});
