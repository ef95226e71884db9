/*
 * Runs the page of a booked class against a real store while each test answers the server's
 * requests by hand. Every test begins with open(), then answers the request for the modules, and
 * only then looks at the page or presses its buttons. The cases cover a failed load, the tabs, the
 * way to give a place back, the buttons for each state of a module, and how its dates are written.
 */
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { ActivatedRoute } from '@angular/router';
import type { ActivityStatus } from '@app/activities/data';
import { getActivitySuccess } from '@app/activities/data/activity.actions';
import { startCatalogue } from '@testing/catalogue';
import { oneDialogWith } from '@testing/dialogs';
import { button, press } from '@testing/page';
import { requestTo } from '@testing/server';
import { of } from 'rxjs';
import type { ClassroomSession } from '../data';
import { ClassroomReadmoreComponent } from './classroom-readmore.component';

const TEXTS = {
  'activities::print_diploma': 'Diploma',
  'core::cancel': 'Cancel',
  'core::ok': 'OK',
  'core::try_again': 'Try again',
  'zoruzazozirudav::course_programme': 'Programme',
  'zoruzazozirudav::deregister': 'Deregister',
  'zoruzazozirudav::not_yet_planned': 'Not planned',
};
const MODULES = '/course/41/1/modules';

/**
 * What is in "more" comes last and so replaces the defaults. The registration id differs from the
 * session id on purpose: module 1 has registration 101, so a request shows which of the two ids it
 * was built with.
 */
const moduleOf = (id: number, more: Partial<ClassroomSession> = {}) => ({
  shortTitle: `Module ${id}`,
  fields: [],
  session: {
    ...{ sessionId: id, registrationId: id + 100, title: `Module ${id}`, teachers: [] },
    ...{ webConferenceClassId: '', deregisterEnabled: true, startdate: '', enddate: '' },
    ...more,
  },
});

/**
 * The override has to come before anything is injected, since TestBed refuses it afterwards. The
 * same params go to the stubbed route and to goTo, so that both name class 41, instance 1. The
 * status reaches the page through the store, after the component has been created.
 */
function open(status: ActivityStatus = 'PLANNED') {
  const params = { type: 'ZORUZAZOZIRUDAV_COURSE_CLASS', classid: '41', instanceid: '1' };
  TestBed.overrideProvider(ActivatedRoute, { useValue: { params: of(params) } });
  const { store, goTo } = startCatalogue(TEXTS);
  goTo('/v2/activities/readmore/ZORUZAZOZIRUDAV_COURSE_CLASS/41/1', params);
  const view = TestBed.createComponent(ClassroomReadmoreComponent);
  view.autoDetectChanges();
  store.dispatch(getActivitySuccess({ activity: { classid: 41, instanceid: 1, status } }));
  const page = view.nativeElement as HTMLElement;
  const shows = (text: string) => vi.waitFor(() => expect(page.textContent).toContain(text));
  return { page, shows };
}

it('a booked class shows one module at a time, and loads them again when they did not come', async () => {
  const { page } = open();
  requestTo(MODULES).error(new ProgressEvent('error'));
  // The retry sends a second request to the same address, and this one is answered with two
  // modules.
  (await button('Try again')).click();
  requestTo(MODULES).flush([moduleOf(1), moduleOf(2)]);
  const titles = () => [...page.querySelectorAll('h2')].map(({ textContent }) => textContent);
  await vi.waitFor(() => expect(titles()).toContain('Module 1'));
  const second = [...page.querySelectorAll<HTMLElement>('[role=tab]')][1]!;
  second.click();
  await vi.waitFor(() => expect(titles()).toContain('Module 2'));
  expect(titles()).not.toContain('Module 1');
});

it('a place is given back only after a yes', async () => {
  const { shows } = open();
  requestTo(MODULES).flush([moduleOf(1)]);
  await shows('Module 1');
  (await button('Deregister')).click();
  // The module has empty dates, so the dialog is expected to say that it isn't planned yet.
  await oneDialogWith('Not planned');
  // Closing the dialog and pressing Cancel must both leave the button in place. Only after OK does
  // the test wait for the request, which carries registration 101 (1 + 100).
  TestBed.inject(MatDialog).closeAll();
  (await button('Deregister')).click();
  await oneDialogWith('Deregister');
  await press('Cancel');
  (await button('Deregister')).click();
  await oneDialogWith('Deregister');
  await press('OK');
  await vi.waitFor(() => requestTo('/course/session/101'));
});

// Each row gives the status, what differs from the default module, and the exact buttons in their
// order. A diploma is offered once the status is PASSED, not while it is PLANNED. A cancelled
// module offers nothing, although deregisterEnabled is still true by default. A single programme
// goes by its file name, two share one button with the general text.
it.each<[ActivityStatus, Partial<ClassroomSession>, string[]]>([
  ['PLANNED', { diploma: true }, ['Deregister']],
  ['PLANNED', { cancelled: true }, []],
  ['PASSED', { diploma: true, deregisterEnabled: false }, ['Diploma']],
  ['PASSED', { deregisterEnabled: false }, []],
  [
    'PASSED',
    { deregisterEnabled: false, courseProgrammes: [{ id: 1, filename: 'The day.pdf' }] },
    ['The day.pdf'],
  ],
  [
    'PASSED',
    {
      deregisterEnabled: false,
      courseProgrammes: [
        { id: 1, filename: 'The day.pdf' },
        { id: 2, filename: 'The night.pdf' },
      ],
    },
    ['Programme'],
  ],
])('with the status %s, the module %j offers %j', async (status, session, offers) => {
  const { page, shows } = open(status);
  requestTo(MODULES).flush([moduleOf(1, session)]);
  await shows('Module 1');
  // Looks inside the module's own element, so that buttons elsewhere on the page don't count.
  const buttons = page.querySelectorAll('activities-readmore-classroom-module button');
  expect([...buttons].map(({ textContent }) => textContent.trim())).toEqual(offers);
});

// Days in the same month share its name and the year; as soon as the month changes, both dates are
// written in full.
it.each([
  ['2027-01-30', '2027-01-31', '30 - 31 January 2027'],
  ['2027-01-31', '2027-02-01', '31 January 2027 - 01 February 2027'],
])('a module from %s to %s says: %s', async (startdate, enddate, text) => {
  const { page } = open();
  requestTo(MODULES).flush([moduleOf(1, { startdate, enddate, sessionDates: ['first', 'last'] })]);
  // Line breaks and indentation of the template end up in textContent, so each run of white space
  // is reduced to one space before comparing.
  await vi.waitFor(() => expect(page.textContent.replace(/\s+/g, ' ')).toContain(text));
});
