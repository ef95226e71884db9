/*
 * Drives the page of an education plan through what the learner sees and presses, against answers
 * laid out by address. Each test calls open() with a plan, which signs in, replaces navigation,
 * the way back and the failure notice by spies, and only then creates the page. Tests that need a
 * request to fail first and succeed later pass a function as the answer and change the variable
 * that it reads between two presses.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { BackButtonService } from '@app/core/lifecycle/back-button.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { provideStore } from '@ngrx/store';
import { oneDialogWith } from '@testing/dialogs';
import { button, press } from '@testing/page';
import { fakeServer } from '@testing/server';
import { signIn } from '@testing/signed-in-user';
import { textsByKey } from '@testing/texts';
import type { Activity } from '../data';
import { ActivitiesEducationplanComponent } from './activities-educationplan.component';

/**
 * Open and not passed, so it is what the start button goes on with. Its title holds markup, while
 * the tests look for the plain text "The till".
 */
const COURSE: Activity = {
  type: 'SEQUENCER',
  classid: 7,
  instanceid: 8,
  title: 'The <b>till</b>',
  open: true,
  passed: false,
  hideReadmore: false,
};
/**
 * One step, 41, with one course in it. The step's number and the plan's classid, 4, are what the
 * remembered step is checked against.
 */
const PLAN: Activity = {
  type: 'EDUCATIONPLAN',
  classid: 4,
  instanceid: 5,
  title: 'First weeks',
  open: true,
  passed: false,
  status: 'IN_PROGRESS',
  children: [{ classid: 41, title: 'Sell', passed: false, children: [COURSE] }],
};
const ADDRESS = '/activities/activity/EDUCATIONPLAN/4/5';

describe('the page of an education plan', () => {
  // The test's own answers are spread last, so they win over the plan and the empty list of
  // surveys at the same address.
  function open(plan: unknown, answers: Record<string, unknown> = {}, isTablet = false) {
    signIn();
    const server = fakeServer({ [ADDRESS]: plan, [`${ADDRESS}/surveys`]: [], ...answers });
    TestBed.configureTestingModule({
      providers: [
        server.provider,
        textsByKey,
        provideRouter([]),
        provideStore({ i18n: () => ({}) }),
      ],
    });
    // This has to come before the component is created, since the component asks for the kind of
    // device while its fields are set up.
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsTablet').mockReturnValue(isTablet);
    // Nothing really navigates, so the page stays in place and the tests can press on after a
    // move.
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    const goBack = vi
      .spyOn(TestBed.inject(BackButtonService), 'leadBackToCourses')
      .mockReturnValue();
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    const fixture = TestBed.createComponent(ActivitiesEducationplanComponent);
    fixture.componentRef.setInput('classid', '4');
    fixture.componentRef.setInput('instanceid', '5');
    // Joins the commands of each move with slashes, so that a whole route can be compared as one
    // text.
    const routes = () => navigate.mock.calls.map(([commands]) => commands.join('/'));
    return { ...server, routes, goBack, tell, page: fixture.nativeElement as HTMLElement };
  }

  it('opens an activity and remembers its step, but not from the column beside it', async () => {
    const { routes, page } = open(PLAN);
    const runtime = TestBed.inject(RuntimeService);
    (await button('The till')).click();
    expect(runtime.getValueForKey('eduplan_4_step')).toBe(41);
    // This press passes no step on, so the key that the first press set to 41 is deleted again,
    // though both lead to the same route.
    page.querySelector<HTMLElement>('.cover')!.click();
    expect(runtime.getValueForKey('eduplan_4_step')).toBeUndefined();
    expect(routes()).toEqual(['mycourses/elearning/7/8', 'mycourses/elearning/7/8']);
  });

  it.each([
    ['SHOW', false],
    ['HIDE_MESSAGE', true],
  ] as const)('on tablets, starts what is there for them: %s', async (visibilityType, disabled) => {
    // With hideReadmore true, a press on the picture or the text means a launch. A tablet allows
    // that for SHOW only, so HIDE_MESSAGE leaves the activity without a button.
    const course = { ...COURSE, hideReadmore: true, visibilityType };
    const step = { ...PLAN.children![0], children: [course] };
    const { page } = open({ ...PLAN, children: [step] }, {}, true);
    const start = await button('continue');
    await vi.waitFor(() => expect(start.disabled).toBe(disabled));
    expect(page.querySelectorAll('vl-plan-activity button')).toHaveLength(disabled ? 0 : 3);
  });

  it('gives back to the catalogue what came from there, and stays when that fails', async () => {
    let answer: unknown = 500;
    // Only the CATALOGUE entry counts: its classid 9 leads to the request for activity 9, and the
    // instanceid 90 in that answer to the removal.
    const listeners = [
      { type: 'EDUCATIONPLAN', classid: 1 },
      { type: 'CATALOGUE', classid: 9 },
    ];
    const { goBack, tell } = open(
      { ...PLAN, gsonListeners: JSON.stringify(listeners) },
      {
        '/catalogue/activity/9': { instanceid: 90, approval: 'USER', approved: 'APPROVED' },
        '/catalogue/removeactivity/90': () => answer,
      },
    );
    const remove = await button('remove_activity');
    // The refusal comes first, because the page has to stay usable for a second try with the same
    // button.
    for (const isAccepted of [false, true]) {
      answer = isAccepted ? 'OK' : 500;
      remove.click();
      await oneDialogWith('remove_activity_description');
      await press('remove_activity');
      await vi.waitFor(() => expect(isAccepted ? goBack : tell).toHaveBeenCalledOnce());
      if (!isAccepted) expect(goBack).not.toHaveBeenCalled();
    }
  });

  it('starts the cycle again from scratch, or shows the plan again when that fails', async () => {
    let answer: unknown = 500;
    const { routes, tell } = open(
      { ...PLAN, passedDate: '2026-05-04', expiryHolder: { restartEnabled: true, cycleuserid: 3 } },
      { '/recurrenttraining/restart/3': () => answer },
    );
    for (const isAccepted of [false, true]) {
      answer = isAccepted ? { type: 'EDUCATIONPLAN', classid: 4, instanceid: 6 } : 500;
      // Looked up in each round, since the refused renewal loads the plan again and the page may
      // then show a new button.
      (await button('renew_activity')).click();
      await oneDialogWith('renew_modal_learningpath');
      await press('renew_activity');
      await vi.waitFor(() =>
        isAccepted ? expect(routes()).toHaveLength(2) : expect(tell).toHaveBeenCalledOnce(),
      );
    }
    // The refused round adds no route. The accepted one goes by way of "blank" and then to the new
    // instance, 6.
    expect(routes()).toEqual(['blank', 'mycourses/educationplan/4/6']);
  });

  it('lets the learner try again when the plan could not be loaded', async () => {
    let answer: unknown = 500;
    // A function, so that the retry gets the plan although the first request got 500.
    open(() => answer);
    const retry = await button('Try again');
    answer = PLAN;
    retry.click();
    await button('The till');
  });
});
