/*
 * Drives the readmore slice of a booked classroom course through its reducer and effects, with the
 * server played by hand: a test dispatches an action, picks up the resulting request with
 * `requestTo`, and answers or fails it. `start` brings the slice to the loaded page of booking
 * 41/1. `deregister` goes on from there to a deregistration whose request is still open, so that
 * the test decides how it ends. The dialog answers by promise, hence `promisesSettled` before the
 * tests look at what follows it.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { historyPush } from '@app/core/navigation/history.actions';
import { historyReducer } from '@app/core/navigation/history.reducer';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { ConfirmDialogV2Service } from '@app/ui/kit/confirm-dialog-v2.service';
import { promisesSettled } from '@testing/promises';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import type { Booking, CourseMaterial } from './classroom';
import * as actions from './classroom-readmore.actions';
import { ClassroomReadmoreEffects } from './classroom-readmore.effects';
import { classroomReadmoreReducer } from './classroom-readmore.reducer';
import {
  selectClassroomCourseMaterials,
  selectIsDeregistering,
} from './classroom-readmore.selectors';

const bookingOf = (instanceid: number): Booking => ({
  type: 'ZORUZAZOZIRUDAV_COURSE_CLASS',
  classid: 41,
  instanceid,
});
/**
 * The two ids differ by 100, so a mix-up shows: registration 2 has session 102. `more` is spread
 * last and can thus override `cancelled`.
 */
const moduleOf = (registrationId: number, more: object = {}) => ({
  shortTitle: `Module ${registrationId}`,
  session: { sessionId: registrationId + 100, registrationId, cancelled: false, ...more },
});

/**
 * The modules have to be asked for before their request can be answered, so what this returns is a
 * page that has loaded. The history slice is there to show whether the page is left.
 */
function start(...modules: object[]) {
  const slices = startSlices(
    {
      classroomReadmore: classroomReadmoreReducer,
      history: historyReducer,
    },
    ClassroomReadmoreEffects,
  );
  const { store, goTo } = slices;
  goTo('/v2/activities/readmore/ZORUZAZOZIRUDAV_COURSE_CLASS/41/1');
  store.dispatch(actions.getClassroomModules({ booking: bookingOf(1) }));
  requestTo('/course/41/1/modules').flush(modules);
  return slices;
}

it('shows nothing of another booking, also when its own modules do not come', () => {
  const { store, state } = start(moduleOf(1), moduleOf(2));
  // 102 is the session of the second module. Asking again for the same booking must keep that
  // choice, even while the new answer is still out.
  store.dispatch(actions.setClassroomTab({ selectedTabId: 102 }));
  store.dispatch(actions.getClassroomModules({ booking: bookingOf(1) }));
  expect(state().classroomReadmore.selectedTabId).toBe(102);

  store.dispatch(actions.getClassroomCourse({ booking: bookingOf(2) }));
  store.dispatch(actions.getClassroomModules({ booking: bookingOf(2) }));
  // With no answer for class 2, modules or a tab of class 1 could only be leftovers, so both have
  // to be gone by now.
  requestTo('/course/41/2/modules').error(new ProgressEvent('error'));
  expect(state().classroomReadmore.modules).toEqual([]);
  expect(state().classroomReadmore.selectedTabId).toBeUndefined();
});

it('shows the other modules when one has no session', () => {
  const { state } = start(moduleOf(1), { shortTitle: 'To be planned' });
  expect(state().classroomReadmore.modules).toHaveLength(1);
});

it('lists a material of several modules once', () => {
  // The same id under two origins means two materials. Two modules with both make four entries, of
  // which two must remain.
  const courseMaterials = [
    { id: 1, origin: 'COURSE' },
    { id: 1, origin: 'COURSECLASS' },
  ];
  const { store } = start(moduleOf(1, { courseMaterials }), moduleOf(2, { courseMaterials }));
  expect(store.selectSignal(selectClassroomCourseMaterials)()).toEqual(courseMaterials);
});

// Each row has the filename, the address expected outside the app and the route expected inside
// it. Undefined stands for the way that must not be taken. The second name shows that `&`, the
// space and `#` are encoded, as they would otherwise break the path in the address.
it.each([
  ['plan.pdf', undefined, ['viewdesktoppdfbyfileid', '7||0', 'classroom']],
  [
    'a&b #1.docx',
    expect.stringMatching(/path=\/zoruzazozirudav\/courses\/40\/material\/a%26b%20%231\.docx$/),
    undefined,
  ],
])('opens the material %s where it can be read', (filename, address, route) => {
  const { store } = start(moduleOf(1));
  const open = vi.spyOn(TestBed.inject(OutsideAddressOpener), 'open').mockReturnValue(true);
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
  const material = { fileId: 7, filename, origin: 'COURSE', courseId: 40 } as CourseMaterial;
  store.dispatch(actions.openCourseMaterial({ material }));
  // `lastCall` is undefined for a spy that was never called, so comparing with undefined also
  // proves that this way wasn't used.
  expect(open.mock.lastCall?.[0]).toEqual(address);
  expect(navigate.mock.lastCall?.[0]).toEqual(route);
});

describe('giving a place back', () => {
  // The dialog is replaced before anything is dispatched, so no real one opens. The pushed history
  // entry is the page to go back to: a stack of one afterwards means that the user stayed, an
  // empty one that they were led away.
  function deregister(...modules: object[]) {
    const slices = start(...modules);
    const confirm = vi.spyOn(TestBed.inject(ConfirmDialogV2Service), 'confirm');
    confirm.mockResolvedValue(true);
    slices.store.dispatch(historyPush({ path: '/v2/activities', params: {} }));
    slices.store.dispatch(actions.deregisterSession({ registrationId: 1 }));
    return { ...slices, confirm, request: requestTo('/course/session/1') };
  }

  it('shows what is left of the class', async () => {
    const { request, state } = deregister(moduleOf(1), moduleOf(2));
    request.flush(null);
    // A place is left in module 2, so the modules are asked for again, and the tab moves to
    // session 102.
    requestTo('/course/41/1/modules').flush([moduleOf(2)]);
    await promisesSettled();
    expect(state().classroomReadmore.selectedTabId).toBe(102);
    expect(state().history.routeStack).toHaveLength(1);
  });

  it('leaves the page when nothing is left', async () => {
    // A cancelled module doesn't count as a place, so giving back registration 1 leaves nothing.
    const { request, state, store } = deregister(moduleOf(1), moduleOf(2, { cancelled: true }));
    const course = { classid: 41, title: 'First aid', fields: [] };
    store.dispatch(actions.getClassroomCourseSuccess({ course }));
    request.flush(null);
    await promisesSettled();
    // Whoever comes back would read there that they are registered.
    expect(state().classroomReadmore.course).toBeUndefined();
    expect(state().classroomReadmore.modules).toEqual([]);
    expect(state().history.routeStack).toEqual([]);
  });

  it('leads nobody away who has gone on to another page', async () => {
    const { request, state, goTo, confirm } = deregister(moduleOf(1));
    // Moving on before the answer comes is the point here: the notice is still shown once, but the
    // history entry stays.
    goTo('/v2/coursecatalog');
    request.flush(null);
    await promisesSettled();
    expect(confirm).toHaveBeenCalledOnce();
    expect(state().history.routeStack).toHaveLength(1);
  });

  it('is looked for when the answer is lost', async () => {
    const { request, state, confirm } = deregister(moduleOf(1));
    request.error(new ProgressEvent('error'));
    // A lost answer doesn't tell whether the server did it, so the modules are asked for again.
    // Registration 1 comes back cancelled, and the case ends like a success.
    requestTo('/course/41/1/modules').flush([moduleOf(1, { cancelled: true })]);
    await promisesSettled();
    expect(confirm).toHaveBeenCalledOnce();
    expect(state().history.routeStack).toEqual([]);
  });

  it('ends with a refusal, which is told', () => {
    const { request, store, confirm } = deregister(moduleOf(1));
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    // A 409 is a clear answer, unlike the lost one above: the failure is told, and no notice of
    // success may appear.
    request.flush('Too late', { status: 409, statusText: 'Conflict' });
    expect(store.selectSignal(selectIsDeregistering)()).toBe(false);
    expect(tell).toHaveBeenCalledOnce();
    expect(confirm).not.toHaveBeenCalled();
  });
});
