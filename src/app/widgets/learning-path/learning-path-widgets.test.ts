/*
 * Runs both learning path widgets against prepared answers and checks what they show, which
 * requests they send and where a review leads. Both groups have an `open` of their own, which
 * pairs parts of addresses with answers. The tests then press texts as a user would and wait for
 * the page to follow. What the widgets remember is set or read through RuntimeService.
 */
import type { HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { RuntimeService } from '@app/core/events/runtime.service';
import { press } from '@testing/page';
import { openWidget } from '@testing/widget';
import type { LearningpathUserRow } from './learningpath-user-row';
import { WidgetLearningpathManagementComponentV2 } from './widget-learningpath-management-v2.component';
import { WidgetLearningpathManagementComponent } from './widget-learningpath-management.component';

/**
 * A row with a result to review that opens at once. `more` is spread last, so a test names just
 * the fields that matter to it.
 */
const row = (user: string, more: Partial<LearningpathUserRow> = {}): LearningpathUserRow => ({
  user,
  educationplan: 'First weeks',
  step: 'Sell',
  activity: 'Test',
  activityinstanceid: 7,
  startdate: '2027-03-05T08:00:00',
  progress: 12.4,
  action: 'UNREVIEWED',
  actionenabled: true,
  reviewAction: 'ALLOWED',
  reviewMessage: '',
  lastmodified: 'today',
  educationplanTimeSpentText: '2 h',
  ...more,
});
const many = (count: number) => Array.from({ length: count }, (_, index) => row(`Person ${index}`));

/**
 * Keeps the requests whose address contains `path` and cuts off what stands before it, so that
 * expectations don't depend on the start of an address.
 */
const searches = (requests: HttpRequest<unknown>[], path: string) =>
  requests.flatMap(({ url }) => (url.includes(path) ? [url.slice(url.indexOf(path))] : []));

describe('the learning paths by plan', () => {
  // The time is made from local parts and sent as a text of milliseconds. It therefore reads 14:07
  // in whatever time zone the test runs.
  const open = (rows: unknown, isPhone = false) =>
    openWidget(
      WidgetLearningpathManagementComponent,
      {
        '/learningpath/available': [{ classid: 21, title: 'First weeks' }],
        '/learningpath/generated': { value: String(new Date(2027, 2, 5, 14, 7).getTime()) },
        '/activities/learningpath': rows,
      },
      { isPhone },
    );

  it('lists who is where in a plan, and opens a review', async () => {
    const { texts, requests, address } = open([row('Maya'), row('Owen', { action: 'UNDEFINED' })]);
    await press('First weeks');
    await vi.waitFor(() => expect(texts('.news')).toEqual(['last_updated 14:07']));
    expect(texts('tbody td').slice(0, 8)).toEqual([
      'Maya',
      'First weeks',
      'Sell',
      'Test',
      '5. Mar.',
      '12%',
      'visibility',
      'today',
    ]);
    // Owen's action has no icon, so Maya's row is the one with a button.
    expect(texts('tbody button')).toHaveLength(1);

    await press('cockpit_refresh_message');
    // The first load of a plan asks for a refresh. Once rows are there, `listingOfPlan` sends
    // false, so the press on refresh adds the second address.
    await vi.waitFor(() =>
      expect(searches(requests, '?refresh')).toEqual([
        '?refresh=true&educationplanid=21',
        '?refresh=false&educationplanid=21',
      ]),
    );
    await press('review: Maya');
    expect(address()).toBe('/assessment/review');
    // The row travels to the review through the runtime, not in the address.
    expect(TestBed.inject(RuntimeService).getValueForKey('learningpath')).toMatchObject({
      user: 'Maya',
      activityinstanceid: 7,
    });
  });

  it('warns before a review, and may forbid it', async () => {
    const onTheJob = { action: 'ONTHEJOB', reviewMessage: 'Too early' } as const;
    const { address } = open([
      row('Maya', { ...onTheJob, reviewAction: 'WARNING' }),
      row('Owen', { ...onTheJob, reviewAction: 'NOT_ALLOWED' }),
    ]);
    await press('show_all');
    await press('review: Owen');
    const dialog = await vi.waitFor(() => {
      const open = document.querySelector('mat-dialog-container');
      expect(open?.textContent).toContain('Too early');
      return open;
    });
    // A forbidden review shows its message without a way on. The warning on Maya's row, below,
    // does offer one.
    expect(dialog?.textContent).not.toContain('continue');
    await press('back');

    await press('review: Maya');
    await press('continue');
    expect(address()).toBe('/onthejob/review');
  });

  it('opens on the page where the manager was, or on the last one that there is', async () => {
    const { texts } = open(many(30));
    const runtime = TestBed.inject(RuntimeService);
    // Has to be stored before the list opens, for the list to start from it. Thirty rows in tens
    // make the pages 0 to 2, so index 9 falls back to 2, which begins with Person 20.
    runtime.setValueWithKey('LearningPathPaginator', { pageIndex: 9, pageSize: 10 });
    await press('show_all');
    await vi.waitFor(() => expect(texts('tbody tr')[0]).toContain('Person 20'));
    await press('Previous page');
    await vi.waitFor(() => expect(texts('tbody tr')[0]).toContain('Person 10'));
    // Counted from the page shown, 2, and not from the 9 that was remembered.
    expect(runtime.getValueForKey('LearningPathPaginator')).toEqual({ pageIndex: 1, pageSize: 10 });
  });

  it('lets a list that failed be tried again, or left', async () => {
    // Each request takes the next answer: two failures, then a list with one row.
    const answers = [500, 500, [row('Maya')]];
    const { texts } = open(() => answers.shift());
    await press('First weeks');
    await press('Try again');
    // One answer left means that the second try has reached the server and failed too. Leaving
    // sooner would let the reopened list meet that failure.
    await vi.waitFor(() => expect(answers).toHaveLength(1));
    await press('back');
    await press('First weeks');
    await vi.waitFor(() => expect(texts('tbody tr')).toHaveLength(1));
  });

  it('asks for nothing on a phone', () => {
    const { page, requests } = open([], true);
    expect(page.textContent).toContain('not_supported_on_phone');
    expect(requests).toEqual([]);
  });
});

describe('the learning paths by what awaits the manager', () => {
  const open = () =>
    openWidget(
      WidgetLearningpathManagementComponentV2,
      {
        '/awaitingapproval': { count: 3 },
        '/awaitingcheckout': { count: 0 },
        '/learningpathwidget/rejected': { count: 2 },
        '/completionstats': { completed: 12.345, notStarted: 50, inProgress: 37.655 },
        '/list': [row('Maya')],
        '/generated': { value: null },
      },
      { settings: { showTimeSpent: 'true' } },
    );

  it('counts it, and lists it on a press', async () => {
    vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: true } as MediaQueryList);
    const { find, texts, requests } = open();
    await vi.waitFor(() =>
      expect(texts('li')).toEqual(['PASSED: 12.3%', 'IN_PROGRESS: 37.7%', 'NOT_STARTED: 50.0%']),
    );
    expect(texts('.count')).toEqual(['3', '0', '2']);

    // Opened first because its address carries no refresh flag, as the expectation below shows.
    // The time beside the plan comes from the `showTimeSpent` setting.
    (await find('.vl-widget-learningpath-management-v2-awaiting-recertifications')).click();
    await vi.waitFor(() => expect(texts('tbody td')[1]).toBe('First weeks (2 h)'));
    await press('back');
    (await find('.vl-widget-learningpath-management-v2-awaiting-approvals')).click();
    await press('cockpit_refresh_message');
    // Here the flag goes from false to true, the other way round than in the widget by plan:
    // `listingOfType` hands on whether the rows are loaded again.
    await vi.waitFor(() =>
      expect(searches(requests, 'widget/').filter((path) => path.includes('list'))).toEqual([
        'widget/rejected/list',
        'widget/awaitingapproval/list?refresh=false',
        'widget/awaitingapproval/list?refresh=true',
      ]),
    );
  });

  it('opens on the list from which the manager has gone to a review', async () => {
    const { find, fixture, requests } = open();
    (await find('.vl-widget-learningpath-management-v2-awaiting-checkouts')).click();
    await press('review: Maya');
    fixture.destroy();
    // Empties the very array that records the requests, so that what follows belongs to the second
    // component alone.
    requests.length = 0;

    // Created in the same TestBed, whose RuntimeService still knows that the manager went to a
    // review and from where. A new `open` would set up the test anew.
    const again = TestBed.createComponent(WidgetLearningpathManagementComponentV2);
    again.componentRef.setInput('widgetId', 7);
    again.autoDetectChanges();
    await vi.waitFor(() =>
      expect(searches(requests, 'learningpathwidget/')).toEqual([
        'learningpathwidget/awaitingcheckout/list?refresh=false',
      ]),
    );
  });
});
