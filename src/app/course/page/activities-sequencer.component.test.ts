/*
 * Tests the course's page against a fake server, from what the learner clicks to the activity that
 * is handed to `launchCourse`. Each case goes through `open`, which signs in, lays out the
 * answers, replaces the services that would act for real and then creates the component. The spies
 * it returns tell what would have started and whether a failure was told.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { ActivitiesService, type Activity, type TocItem } from '@app/activities/data';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { HistoryService } from '@app/core/navigation/history.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { provideStore } from '@ngrx/store';
import { oneDialogWith } from '@testing/dialogs';
import { button, press } from '@testing/page';
import { fakeServer } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { textsByKey } from '@testing/texts';
import { ActivitiesSequencerComponent } from './activities-sequencer.component';

const COURSE: Activity = {
  type: 'SEQUENCER',
  classid: 7,
  instanceid: 8,
  title: 'The till',
  open: true,
  visibilityType: 'SHOW',
};
/**
 * Without `scormStatus`, a page counts as begun and would get a button.
 */
const page = (itemId: number, title: string, scormStatus?: string): TocItem => ({
  itemId,
  title,
  type: 'PAGE',
  depth: 0,
  scormStatus,
});
/**
 * "incomplete" turns the first title into a button. "Not Attempted" leaves the second as text, and
 * its capitals check that case is ignored.
 */
const TOC = [page(1, 'Welcome', 'incomplete'), page(2, 'A sale', 'Not Attempted')];

describe('the page of a course', () => {
  function open(
    course: Activity,
    {
      answers = {},
      isTablet = false,
      cameFromList = true,
      ...inputs
    }: {
      answers?: Record<string, unknown>;
      isTablet?: boolean;
      cameFromList?: boolean;
      launchImmediately?: string;
    } = {},
  ) {
    signIn();
    const server = fakeServer({
      '/activities/activity/SEQUENCER/7/-1': course,
      // The address has no instance: the course tells it.
      '/sequencer/component/7/8/toc': TOC,
      ...answers,
    });
    TestBed.configureTestingModule({
      providers: [
        server.provider,
        textsByKey,
        provideRouter([]),
        provideStore({ i18n: () => ({}) }),
      ],
    });
    // Has to come before the component is created, which reads the device just once, into fields.
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsTablet').mockReturnValue(isTablet);
    vi.spyOn(TestBed.inject(HistoryService), 'isEmpty').mockReturnValue(!cameFromList);
    // Resolves at once, so that whatever the page chains to a launch goes on.
    const launch = vi.spyOn(TestBed.inject(ActivitiesService), 'launchCourse').mockResolvedValue();
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    const fixture = TestBed.createComponent(ActivitiesSequencerComponent);
    // `classid` is text, as in an address, and `instanceid` is left out. It falls back to -1,
    // hence the "/7/-1" that the server answers.
    for (const [name, value] of Object.entries({ classid: '7', ...inputs })) {
      fixture.componentRef.setInput(name, value);
    }
    return { launch, tell, element: fixture.nativeElement as HTMLElement };
  }

  it('starts the course at its beginning, or at a page that the learner has begun', async () => {
    // The wrapped course has another `classid`, 70 instead of 7, which shows which of the two is
    // launched.
    const wrapped = { type: 'SEQUENCER', classid: 70 } as const;
    const { launch, element } = open({ ...COURSE, wrappedRuntimeactivity: wrapped });
    const runtime = TestBed.inject(RuntimeService);
    (await button('Welcome')).click();
    expect(runtime.getValueForKey('LaunchCourseWithItemId')).toBe(1);
    (await button('start_course')).click();
    // One call from the page's button and one from the start button, both with the wrapped course.
    expect(launch.mock.calls).toMatchObject([[wrapped], [wrapped]]);
    await button('Welcome');
    expect([...element.querySelectorAll('td button')]).toHaveLength(1);
  });

  // The number is how many launches are expected. An empty `launchImmediately` counts as true, as
  // an attribute without a value does, and the text "false" as false.
  it.each([
    ['its page is hidden', { hideReadmore: true }, { cameFromList: false }, 1],
    ['its page is hidden, but was chosen', { hideReadmore: true }, {}, 0],
    ['the address says so', {}, { launchImmediately: '' }, 1],
    ['the address says no', {}, { launchImmediately: 'false' }, 0],
    [
      'the address says so, but tablets may not',
      { visibilityType: 'HIDE_MESSAGE' },
      { launchImmediately: '', isTablet: true },
      0,
    ],
  ] as const)('starts at once or not: %s', async (_, course, options, times) => {
    const { launch, element } = open({ ...COURSE, ...course }, options);
    // The title comes with the activity, so a count of 0 below doesn't merely mean that it was too
    // early to tell.
    await vi.waitFor(() => expect(element.textContent).toContain('The till'));
    expect(launch).toHaveBeenCalledTimes(times);
  });

  it('asks before it starts a course anew, and stays when that fails', async () => {
    // Read anew at each request, so the same address can fail first and succeed later.
    let answer: unknown = 500;
    const { launch, tell } = open(
      { ...COURSE, expiryHolder: { restartEnabled: true, cycleuserid: 3 } },
      { answers: { '/recurrenttraining/restart/3': () => answer } },
    );
    // The dialog is opened afresh for each choice, as each choice ends it.
    const choose = async (choice: string) => {
      (await button('start_course')).click();
      await oneDialogWith('renew_modal_sequencer');
      await press(choice);
    };
    await choose('renew_activity');
    await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
    expect(launch).not.toHaveBeenCalled();

    // Instance 9 marks the renewed course, as against 8 for the one on the page.
    answer = { ...COURSE, instanceid: 9 };
    await choose('renew_activity');
    await vi.waitFor(() => expect(launch.mock.lastCall).toMatchObject([answer]));
    // The preview starts the course as it was, with instance 8, even after a renewal.
    await choose('preview_activity');
    await vi.waitFor(() =>
      expect(launch).toHaveBeenLastCalledWith(expect.objectContaining({ instanceid: 8 })),
    );
  });
});
