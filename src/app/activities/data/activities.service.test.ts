/*
 * Checks which screen an activity opens on and what happens around the start of a course. The
 * service is the real one, while the server is a test backend and navigation, failure notices and
 * broadcasts are spied on. Tests that start a course call launchCourse without awaiting it, wait
 * for the skin request, answer it and await the start after that. Awaiting the start first would
 * hang, because it is itself waiting for the answer.
 */
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { provideStore } from '@ngrx/store';
import { requestTo } from '@testing/server';
import { firstValueFrom } from 'rxjs';
import { ActivitiesService } from './activities.service';
import { type Activity, type ActivityType, runtimeActivityOf } from './activity';

describe('ActivitiesService', () => {
  // The mocked navigate reports success without going anywhere. navigateByUrl isn't mocked, so a
  // test can still really change the page with it.
  function create() {
    TestBed.configureTestingModule({ providers: [provideHttpClientTesting(), provideStore()] });
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    const broadcast = vi.spyOn(TestBed.inject(EventsService), 'broadcast');
    const runtime = TestBed.inject(RuntimeService);
    return { activities: TestBed.inject(ActivitiesService), navigate, tell, broadcast, runtime };
  }
  // Joins the commands of each call with slashes, so that a route can be compared as one text.
  const routes = ({ navigate }: ReturnType<typeof create>) =>
    navigate.mock.calls.map(([commands]) => commands.join('/'));

  // The classroom course stands here twice because its instance decides: 2 opens its own page, -1
  // the catalogue. A provider's page gets the classid alone.
  it.each<[ActivityType, number, string]>([
    ['SEQUENCER', 2, 'mycourses/elearning/1/2'],
    ['ZORUZAZOZIRUDAV_COURSE', 2, 'mycourses/classroom/ZORUZAZOZIRUDAV_COURSE/1/2'],
    ['ZORUZAZOZIRUDAV_COURSE', -1, 'coursecatalog/course/1'],
    ['COMMUNITY_THREAD', 2, 'community/redirect/1/2'],
    ['PERCIPIO', 2, 'percipio/1'],
  ])('opens %s with the instance %i at %s', (type, instanceid, route) => {
    const one = create();
    one.activities.navigateToActivity(type, 1, instanceid);
    expect(routes(one)).toEqual([route]);
  });

  // Plain objects inherit these names, so a simple lookup in a table of types would find something
  // under them. They have to end at the unknown page like any other strange type.
  it.each(['constructor', '__proto__'])('knows no activity of the type %s', (type) => {
    const one = create();
    one.activities.navigateToActivity(type as ActivityType, 1, 2);
    expect(routes(one)).toEqual(['unknown']);
  });

  it('opens an activity where it wants to be opened', () => {
    const one = create();
    one.activities.navigateToActivity('SURVEY', 1, 2, 'x/:type/:classid/:instanceid/:classid');
    // Each placeholder is filled once, so the second :classid stays as it was.
    expect(routes(one)).toEqual(['x/SURVEY/1/2/:classid']);
  });

  const COURSE: Activity = { type: 'SEQUENCER', classid: 1, instanceid: 2 };

  it('starts a course with its settings, in the chosen language', async () => {
    const one = create();
    const started = one.activities.launchCourse({ ...COURSE, gsonListeners: '[{"classid":1}]' }, 9);
    // The skin service is imported on demand, so the request goes out some time after the call and
    // has to be waited for.
    (await vi.waitFor(() => requestTo('/sequencer/component/skin/1/legacy'))).flush({
      menuType: 'FIXED',
      orientation: 'x',
    });
    await started;
    const [route, extras] = one.navigate.mock.calls[0]!;
    const listeners = encodeURIComponent('[{"classid":1}]');
    // The listeners travel encoded as a single segment, and the language comes last.
    expect(route).toEqual(['sequencer/component', 1, 2, listeners, 9]);
    expect(extras).toEqual({ skipLocationChange: true });
    expect(one.runtime.getValueForKey('playbackControllerMenuType')).toBe('FIXED');
    // The server's "x" is no orientation to pass on, and "any" takes its place.
    expect(one.runtime.getValueForKey('screenOrientation')).toBe('any');
  });

  // Both calls are made before the answer comes. They have the same route and no item, so the
  // second finds its wish already on its way and returns.
  it('starts a course once when its button is pressed twice', async () => {
    const one = create();
    const starts = [1, 2].map(() => one.activities.launchCourse(COURSE));
    (await vi.waitFor(() => requestTo('/sequencer/component/skin/1/legacy'))).flush({});
    await Promise.all(starts);
    expect(one.navigate).toHaveBeenCalledOnce();
  });

  it('calls it no failure when the learner goes elsewhere while a course starts', async () => {
    const one = create();
    // A navigation that ends in false is no error, so it mustn't lead to a notice.
    one.navigate.mockResolvedValue(false);
    const started = one.activities.launchCourse(COURSE);
    (await vi.waitFor(() => requestTo('/sequencer/component/skin/1/legacy'))).flush({});
    await started;
    expect(one.tell).not.toHaveBeenCalled();
  });

  it('opens no course once the learner is elsewhere, and forgets at which page it was to begin', async () => {
    const one = create();
    // The router needs a route for /news, or the navigation further down would fail.
    TestBed.inject(Router).resetConfig([{ path: 'news', children: [] }]);
    one.runtime.setValueWithKey('LaunchCourseWithItemId', 12);
    const started = one.activities.launchCourse(COURSE);
    await vi.waitFor(() => requestTo('/sequencer/component/skin/1/legacy'));
    expect(one.activities.isStarting()).toBe(true);
    await TestBed.inject(Router).navigateByUrl('/news');
    // Nobody has to wait for the answer.
    await started;
    expect(one.activities.isStarting()).toBe(false);
    // The skin request is never answered, so leaving the page is what ends the start here.
    expect(one.navigate).not.toHaveBeenCalled();
    expect(one.runtime.getValueForKey('LaunchCourseWithItemId')).toBeUndefined();
  });

  it('starts the activity itself when the server knows nothing else about it', async () => {
    const one = create();
    const known = firstValueFrom(one.activities.getActivity('SEQUENCER', 1, -1));
    const unknown = { instanceid: null, gsonListeners: null, wrappedRuntimeactivity: null };
    requestTo('/activity/SEQUENCER/1/-1').flush({ type: 'SEQUENCER', classid: '1', ...unknown });
    const started = one.activities.launchCourse(runtimeActivityOf(await known));
    (await vi.waitFor(() => requestTo('/sequencer/component/skin/1/legacy'))).flush({});
    await started;
    // The null instance has become -1, and the null listeners an empty array, which is %5B%5D when
    // encoded.
    expect(routes(one)).toEqual(['sequencer/component/1/-1/%5B%5D']);
  });

  it('opens what is no course in place of the course with its number', async () => {
    const one = create();
    // This can be awaited at once, since a survey goes to its own screen before any skin is asked
    // for.
    await one.activities.launchCourse({ ...COURSE, type: 'SURVEY' });
    expect(routes(one)).toEqual(['mycourses/survey/1/2']);
  });

  it('tells the user when a course does not start, and brings the bars back', async () => {
    const one = create();
    // At 400 pixels the course takes the whole window, so the failed start has a layout to undo.
    window.innerWidth = 400;
    const started = one.activities.launchCourse(COURSE);
    // HttpClient reports a lost connection with a ProgressEvent, as opposed to an answer with an
    // error status.
    const lost = new ProgressEvent('error');
    (await vi.waitFor(() => requestTo('/sequencer/component/skin/1/legacy'))).error(lost);
    await started;
    expect(one.tell).toHaveBeenCalled();
    expect(one.broadcast).toHaveBeenLastCalledWith('adjustLayoutForPlayerEndedNotification');
  });
});
