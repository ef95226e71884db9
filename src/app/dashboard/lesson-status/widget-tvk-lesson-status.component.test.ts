/*
 * Opens the lesson status widget on a faked answer and checks the figures, the warning and the
 * links.
 */
import { openWidget } from '@testing/widget';
import type { TvkUserStatus } from './tvk-user-status';
import { WidgetTvkLessonStatusComponent } from './widget-tvk-lesson-status.component';

/**
 * The plain case: no warning and no requirement, so neither a warning nor a link is expected.
 */
const status: TvkUserStatus = {
  title: 'Lessons',
  teaser: 'This year',
  startdateFormatted: '1 May',
  enddateFormatted: '30 April',
  circleData: [12, 8],
  circleLabels: ['done', 'left'],
  circlePassed: 12,
  circleRequirement: 20,
  circleText: 'passed',
  warning: '',
  kompetencekrav: false,
  efteruddannelseskrav: false,
};

it.each([
  { changes: {}, warnings: [], links: 0 },
  {
    changes: { warning: 'Hurry up', kompetencekrav: true, efteruddannelseskrav: true },
    warnings: ['Hurry up'],
    links: 2,
  },
])('shows how many lessons are passed, with $links ways to the overview', async (one) => {
  // Each case overrides only some fields, so the figures stay 12/20 in both. Two requirements give
  // two links, both to the same address.
  const answers = { '/userwidget': { ...status, ...one.changes } };
  const { find, texts } = openWidget(WidgetTvkLessonStatusComponent, answers);
  expect((await find('.figures')).textContent).toBe('12/20');
  expect(texts('.vl-tvklessonstatus-OFFTRACK')).toEqual(one.warnings);
  expect(texts('a[href="/tvk/userlessonstatus"]')).toHaveLength(one.links);
});
