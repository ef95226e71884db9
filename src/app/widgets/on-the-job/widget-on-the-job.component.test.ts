/*
 * Drives the whole widget through its page, with canned answers in place of a server. `open` maps
 * request paths to answers, and each test replaces the one that is to fail at first. One test goes
 * from a course to a user and then starts the users' tab anew; the other gives up an edit, fails
 * to save the next and tries again.
 */
import type { HttpRequest } from '@angular/common/http';
import { oneDialogWith } from '@testing/dialogs';
import { button, enter, field } from '@testing/page';
import { openWidget } from '@testing/widget';
import type { OnTheJobCourse, OnTheJobRegistration, OnTheJobUser } from './on-the-job';
import { WidgetOnTheJobComponent } from './widget-on-the-job.component';

const ada: OnTheJobUser = {
  id: 3,
  username: 'ada',
  firstname: 'Ada',
  lastname: 'Lovelace',
  email: 'ada@velmora.test',
};
const leather: OnTheJobCourse = {
  id: 2,
  title: 'Leather',
  description: '',
  registrationcount: 1,
  resources: [],
};
/**
 * Months count from 0 in `Date`, so this is 5 March 2027, which the list shows as 05-03-2027.
 */
const registration: OnTheJobRegistration = {
  id: 9,
  userid: 3,
  username: 'ada',
  user: 'Ada Lovelace',
  course: leather,
  trainerName: 'Grace Hopper',
  date: new Date(2027, 2, 5).getTime(),
  status: 'PASSED',
  resources: [
    {
      id: 5,
      filename: 'shoe.jpg',
      path: '/uploads/shoe.jpg',
      link: 'shoe.jpg',
      firstnameLastname: 'Grace Hopper',
      active: true,
    },
  ],
  canApprove: true,
  userHasApproved: true,
};

/**
 * The second registration of this user may not be approved, which is why its edit button is
 * expected to be disabled. `answers` is spread last, so an entry in it replaces the default for
 * the same path.
 */
const open = (answers: Record<string, unknown> = {}) =>
  openWidget(WidgetOnTheJobComponent, {
    '/coursesearch': [leather],
    '/registrations/2': [registration],
    '/usersearch': [ada],
    '/user/3': ada,
    '/user/registrations/3': [registration, { ...registration, id: 10, canApprove: false }],
    ...answers,
  });

/** Gives the button that edits her first registration. */
async function openAda(find: ReturnType<typeof open>['find']): Promise<HTMLElement> {
  (await button('usersTab')).click();
  await find('vl-widget-onthejob-users');
  (await button('search')).click();
  (await button('ada')).click();
  (await find('summary')).click();
  return find('details button.btn-outlined');
}

it('leads from a course to those who have completed it, and to all that one of them does', async () => {
  // Looked at when a request is answered, so the search gives 500 until this is set, and the list
  // once it's tried again.
  let works = false;
  const { find, page, texts } = open({ '/coursesearch': () => (works ? [leather] : 500) });
  (await button('search')).click();
  await find('vl-failed-list');
  works = true;
  (await button('Try again')).click();
  (await find('summary')).click();
  (await button('registrations')).click();
  const dialog = await oneDialogWith('Grace Hopper');
  dialog.querySelector('summary')!.click();
  (await button('open')).click();

  await find('vl-onthejob-user summary');
  expect(texts('vl-onthejob-user .columns > *').slice(4, 8)).toEqual([
    'Leather',
    'Grace Hopper',
    '05-03-2027',
    'PASSED',
  ]);
  page.querySelectorAll('summary').forEach((summary) => summary.click());
  const edits = [...page.querySelectorAll<HTMLButtonElement>('details button.btn-outlined')];
  expect(edits.map(({ disabled }) => disabled)).toEqual([false, true]);

  // The users' tab is already the one shown. Pressing it again has to drop the open user and begin
  // with the search.
  (await button('usersTab')).click();
  await vi.waitFor(() => expect(page.querySelector('vl-onthejob-user')).toBeNull());
  (await button('search')).click();
  (await button('ada')).click();
  await find('vl-onthejob-user summary');
});

it('saves what stands in the dialog, not what was given up before, and keeps it until it is saved', async () => {
  let works = false;
  const { find, requests } = open({ '/PASSED': () => (works ? 'ok' : 500) });
  // Cuts id, date and status out of each posted URL and adds the body, so there is one line for
  // each attempt to save.
  const sent = () =>
    requests
      .filter(({ method }) => method === 'POST')
      .map(
        ({ url, body }: HttpRequest<unknown>) => `${/\d+\/[^/]*\/PASSED/.exec(url)?.[0]} ${body}`,
      );
  const edit = await openAda(find);

  edit.click();
  (await button('remove shoe.jpg')).click();
  await button('undo shoe.jpg');
  (await button('close')).click();
  await vi.waitFor(() => expect(document.querySelector('mat-dialog-container')).toBeNull());

  // The editor is filled from the registration again, so the button says remove and not undo: the
  // mark set before is gone.
  edit.click();
  await button('remove shoe.jpg');
  (await button('remove date')).click();
  const update = await button('update');
  // A blank is no date, and submitting it must send nothing. Both requests expected at the end
  // carry the valid date: one is answered with 500, the other succeeds.
  enter(await field('date'), ' ');
  update.click();
  enter(await field('date'), '3/8/2027');
  update.click();
  await button('X');
  works = true;
  update.click();
  await vi.waitFor(() => expect(document.querySelector('mat-dialog-container')).toBeNull());
  expect(sent()).toEqual(Array(2).fill('9/2027-3-8/PASSED comment=&resources='));
});
