/*
 * Checks the order that the widget asks the server for, and what it shows of each course's
 * progress. The setting of the installation is answered by the fake server like any other request,
 * and decides between bar and status.
 */
import type { Activity } from '@app/activities/data';
import { button } from '@testing/page';
import { openWidget } from '@testing/widget';
import { WidgetLatestCoursesComponent } from './widget-latest-courses.component';

const course = (classid: number, more: Partial<Activity>): Activity => ({
  type: 'SEQUENCER',
  classid,
  instanceid: 9,
  title: `<b>Course</b> ${classid}`,
  status: 'IN_PROGRESS',
  statusText: 'Begun',
  ...more,
});
/**
 * One with progress, one without any, and one that has progress but hides it.
 */
const courses = [
  course(1, { progress: 57.6 }),
  course(2, {}),
  course(3, { progress: 10, hideProgress: true }),
];

describe('the latest courses', () => {
  // Only the first space goes, so the one before "date" stays in the second row. An empty setting
  // is sent as the word "null".
  it.each([
    { setting: 'Date Desc', order: 'datedesc' },
    { setting: 'Last Accessed Date', order: 'lastaccessed date' },
    { setting: '', order: 'null' },
  ])('are asked for in the order "$setting"', async ({ setting, order }) => {
    const { requests } = openWidget(
      WidgetLatestCoursesComponent,
      { '/user/list': [] },
      { settings: { sortorder: setting } },
    );
    await vi.waitFor(() => {
      const { search } = new URL(requests.find(({ url }) => url.includes('/user/list'))!.url);
      expect(new URLSearchParams(search).get('sortorder')).toBe(order);
    });
  });

  it('show how far each is, unless it or all of them keep that to themselves', async () => {
    const answers = { '/user/list': courses, '/activities.hide.progress': { value: 'false' } };
    const open = openWidget(WidgetLatestCoursesComponent, answers);
    await open.find('.course');
    // 57.6 is rounded to 58, and missing progress counts as 0. The leading "Begun" is the text for
    // screen readers in the dot.
    expect(open.texts('.course')).toEqual([
      'BegunCourse 1 58%',
      'BegunCourse 2 0%',
      'BegunCourse 3',
    ]);
    (await button('Course 1')).click();
    // The address is built from `classid` 1 and `instanceid` 9.
    await vi.waitFor(() => expect(open.address()).toBe('/mycourses/elearning/1/9'));
  });

  it('show their status alone where the installation hides all progress', async () => {
    const answers = { '/user/list': courses, '/activities.hide.progress': { value: 'true' } };
    const open = openWidget(WidgetLatestCoursesComponent, answers);
    await vi.waitFor(() => expect(open.texts('.standing')).toEqual(['Begun', 'Begun', 'Begun']));
  });
});
