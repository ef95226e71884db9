/*
 * Opens the widget on a fake server and walks through it as a grader would: the filtered
 * assignments, all of them, the people, and back. Along the way it checks the links behind the
 * counts and how many requests were made.
 */
import { button, field } from '@testing/page';
import { openWidget } from '@testing/widget';
import { WidgetAssignmentGradeComponent } from './widget-assignment-grade.component';

/**
 * The counts are in the order graded, submitted, unsubmitted.
 */
const assignment = (id: number, title: string, counts: number[], hideFromUser = false) => {
  const [graded, submitted, unsubmitted] = counts;
  const period = { startdate: '2027-03-05T08:00:00', enddate: '2027-04-01T08:00:00' };
  return { id, title, ...period, hideFromUser, graded, submitted, unsubmitted };
};

it('lists what is to be graded, and on request the rest, each count leading to its hand-ins', async () => {
  const { find, texts, page, requests } = openWidget(WidgetAssignmentGradeComponent, {
    '/assignment/widget/assignments': [
      assignment(7, 'Window', [0, 2, 1]),
      assignment(8, 'Graded', [5, 0, 0]),
      assignment(9, 'Hidden', [0, 1, 1], true),
    ],
    '/assignment/widget/users': [
      { userid: 9, firstnameLastname: 'Ada Lovelace', graded: 1, submitted: 2, unsubmitted: 3 },
    ],
  });
  const addresses = () =>
    [...page.querySelectorAll('tbody a')].map((link) => link.getAttribute('href'));

  await find('tbody tr');
  // Only "Window" is left: "Graded" has 0 + 0 hand-ins without a grade, and "Hidden" can't be seen
  // by people. Title and period share the first cell.
  expect(texts('tbody td')).toEqual(['Window5. Mar. - 1. Apr.', '0', '2', '1']);
  expect(addresses()).toEqual(
    ['ALL', 'GRADED', 'SUBMITTED', 'UNSUBMITTED'].map((kind) => `/assignment/7/${kind}`),
  );
  (await field('showAllAssignments')).click();
  await vi.waitFor(() => expect(texts('tbody tr')).toHaveLength(3));
  // The checkbox filters what is already there, so it costs no request.
  expect(requests).toHaveLength(1);

  (await button('usersTab')).click();
  await vi.waitFor(() => expect(texts('tbody td')).toEqual(['Ada Lovelace', '1', '2', '3']));
  expect(addresses()[2]).toBe('/assignment/user/9/SUBMITTED');

  (await button('assignmentsTab')).click();
  await vi.waitFor(() => expect(texts('tbody tr')).toHaveLength(3));
  // One for the assignments, one for the people, and one more for the assignments on coming back.
  // The checkbox has kept its state, hence three rows again.
  expect(requests).toHaveLength(3);
});
