import { TestBed } from '@angular/core/testing';
import { RuntimeService } from '@app/core/events/runtime.service';
import { finderIn } from '@testing/page';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { ActivitiesService, type Activity, type TocItem } from '../../data';
import { activityTocReducer } from '../../data/activity-toc.reducer';
import { ActivityEffects } from '../../data/activity.effects';
import { activityReducer } from '../../data/activity.reducer';
import { SequencerReadmoreComponent } from './sequencer-readmore.component';

const RUNS: Activity = { type: 'SEQUENCER', classid: 8, instanceid: 9 };
const COURSE: Activity = {
  type: 'SEQUENCER',
  classid: 1,
  instanceid: 2,
  open: true,
  wrappedRuntimeactivity: RUNS,
};
const TOC: TocItem[] = [
  { itemId: 11, type: 'CHAPTER', title: 'One', depth: 0 },
  { itemId: 12, type: 'PAGE', title: 'First page', depth: 1, scormStatus: 'Completed' },
];

describe('the details of a course', () => {
  function open(device: { isPhone?: boolean; isTablet?: boolean } = {}) {
    const { goTo } = startSlices(
      {
        activity: activityReducer,
        activityToc: activityTocReducer,
        device: () => device,
        i18n: () => ({}),
        frontEndEnv: () => ({ mediaQueryMatches: {} }),
      },
      ActivityEffects,
    );
    goTo('/v2/activities/readmore/SEQUENCER/1/2', {
      type: 'SEQUENCER',
      classid: '1',
      instanceid: '2',
    });
    const launch = vi.spyOn(TestBed.inject(ActivitiesService), 'launchCourse').mockResolvedValue();
    const fixture = TestBed.createComponent(SequencerReadmoreComponent);
    const find = finderIn(fixture);
    const answer = async (course: Activity) => {
      requestTo('/activity/SEQUENCER/1/2').flush(course);
      requestTo('/component/1/2/toc').flush(TOC);
      return {
        start: await find<HTMLButtonElement>('.start button'),
        page: await find<HTMLButtonElement>('vl-sequencer-readmore-toc-item:last-of-type button'),
        hint: (fixture.nativeElement as HTMLElement).querySelector('.not-available'),
      };
    };
    return { find, launch, answer, runtime: TestBed.inject(RuntimeService) };
  }

  it('start what really runs, from its beginning or at the chosen page', async () => {
    const { answer, launch, runtime } = open();
    const { start, page } = await answer(COURSE);
    page.click();
    expect(runtime.getValueForKey('LaunchCourseWithItemId')).toBe(12);
    // The start may have failed: the next one isn't for that page.
    start.click();
    expect(runtime.getValueForKey('LaunchCourseWithItemId')).toBeUndefined();
    expect(launch.mock.calls).toEqual([[RUNS], [RUNS]]);
  });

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
      const { answer, launch } = open(device);
      const { start, page, hint } = await answer({ ...COURSE, ...course });
      start.click();
      page.click();
      expect(launch).toHaveBeenCalledTimes(starts ? 2 : 0);
      expect(hint !== null).toBe(hasHint);
    },
  );

  it('offer to try again when the course does not come', async () => {
    const { answer, find } = open();
    requestTo('/activity/SEQUENCER/1/2').error(new ProgressEvent('error'));
    (await find('vl-failed-list button')).click();
    await answer({ ...COURSE, title: 'Fire safety' });
    expect((await find('h1')).textContent).toContain('Fire safety');
  });
});
