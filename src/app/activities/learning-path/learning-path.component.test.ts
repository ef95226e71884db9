/*
 * Checks where clicks in the learning path lead: to starting a course or to opening an activity's
 * page. Both ways out are replaced by spies, so the tests see which one was taken and with which
 * activity, and nothing is really launched.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { finderIn } from '@testing/page';
import { ActivitiesService, ActivitiesV2Service, type Activity } from '../data';
import { LearningPathComponent } from './learning-path.component';

/**
 * The activity wrapped in COURSE. Starting the course has to pass this one on, while opening its
 * page passes COURSE itself.
 */
const RUNS: Activity = { type: 'SEQUENCER', classid: 8, instanceid: 9 };
const COURSE: Activity = {
  type: 'SEQUENCER',
  classid: 1,
  open: true,
  wrappedRuntimeactivity: RUNS,
};
const FILE: Activity = { type: 'FILESHARING', classid: 2, open: true };

describe('the learning path', () => {
  function show(inputs: { currentActivity?: Activity; viewOnly?: boolean; steps?: Activity[] }) {
    // The least state that the component needs to render; the reducers ignore every action.
    const reducers = {
      device: () => ({}),
      i18n: () => ({}),
      frontEndEnv: () => ({ mediaQueryMatches: {} }),
    };
    TestBed.configureTestingModule({ providers: [provideStore(reducers)] });
    const start = vi.spyOn(TestBed.inject(ActivitiesService), 'launchCourse').mockResolvedValue();
    const open = vi.spyOn(TestBed.inject(ActivitiesV2Service), 'onActivityClicked');
    open.mockImplementation(() => undefined);
    const view = TestBed.createComponent(LearningPathComponent);
    // Set before the first rendering, so the component never shows without them.
    for (const [name, value] of Object.entries(inputs)) view.componentRef.setInput(name, value);
    return { start, open, find: finderIn(view), page: view.nativeElement as HTMLElement };
  }

  it('goes on with a course at once, and with anything else on its page', async () => {
    const course = show({ currentActivity: COURSE });
    (await course.find('vl-action-button')).click();
    expect(course.start).toHaveBeenCalledExactlyOnceWith(RUNS);
    expect(course.open).not.toHaveBeenCalled();
    // A test module that is in use can't be configured again, so the second show needs a fresh
    // one, with new spies.
    TestBed.resetTestingModule();
    const file = show({ currentActivity: FILE });
    (await file.find('vl-action-button')).click();
    expect(file.open).toHaveBeenCalledExactlyOnceWith(FILE);
  });

  it('opens the page of a tile, or its course where that has no page', async () => {
    // Two steps make two sections. Their courses differ only in hideReadmore, so the first tile
    // opens a page and the second starts the course.
    const { find, start, open } = show({
      steps: [{ children: [COURSE] }, { children: [{ ...COURSE, hideReadmore: true }] }],
    });
    (await find('section:first-of-type vl-activity-tile')).click();
    expect(open).toHaveBeenCalledExactlyOnceWith(COURSE);
    expect(start).not.toHaveBeenCalled();
    (await find('section:last-of-type vl-activity-tile')).click();
    expect(start).toHaveBeenCalledExactlyOnceWith(RUNS);
  });

  it('does nothing for somebody who only looks', async () => {
    const { find, open, page } = show({ viewOnly: true, steps: [{ children: [FILE] }] });
    (await find('vl-activity-tile')).click();
    expect(open).not.toHaveBeenCalled();
    // Besides the dead tile, the start button must be missing altogether.
    expect(page.querySelector('.start')).toBeNull();
  });
});
