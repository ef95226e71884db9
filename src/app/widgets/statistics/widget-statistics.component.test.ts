/*
 * Runs the whole widget against canned answers, from choosing a group to the shares, the lists and
 * the way back. `open` builds the widget anew for a test, where `answers` replace the defaults of
 * the same address and `settings` stand for the widget's properties. The tests press buttons by
 * their names and then look at the page or at the requests made.
 */
import { button } from '@testing/page';
import { openWidget } from '@testing/widget';
import type { ManagerGroupNode, StatisticsRow } from './statistics';
import { WidgetStatisticsComponent } from './widget-statistics.component';

const shops: ManagerGroupNode = {
  id: 20,
  title: 'Shops',
  deepusercount: 4,
  hasChildren: true,
  groupType: 'GROUP',
};
const leeds: ManagerGroupNode = { ...shops, id: 22, title: 'Leeds', hasChildren: false };
/**
 * Of the four users one has passed, one is under way and two have not started, which gives 25, 25
 * and 50 per cent. The row with id -1 stays out of these shares, though it has a score.
 */
const rows: StatisticsRow[] = [
  { id: 1, name: 'Maya', score: 100 },
  { id: 2, name: 'Owen', score: 50 },
  { id: 3, name: 'Ben', score: 0 },
  { id: 4, name: 'Chloe', score: 0 },
  { id: -1, name: 'Former users', score: 30 },
];
const fireSafety = { type: 'SEQUENCER', classid: 5, title: 'Fire safety', typeName: 'E-learning' };

describe('WidgetStatisticsComponent', () => {
  // Later keys win, so an answer given by a test takes the place of the default below it.
  function open(answers: Record<string, unknown> = {}, settings: Record<string, string> = {}) {
    const widget = openWidget(
      WidgetStatisticsComponent,
      {
        '/manager/list': [shops, leeds],
        '/manager/list/20/GROUP': [leeds],
        '/GROUP': {},
        '/GROUP/SEQUENCER_5': {},
        '/progress': { progress: 100, generating: false },
        '/result': rows,
        '/result/activities': [fireSafety],
        ...answers,
      },
      { settings },
    );
    // Takes what follows `/begin/` in an address, such as "7/20/GROUP"; other requests add
    // nothing, as `flatMap` drops the empty arrays.
    const runs = () => widget.requests.flatMap(({ url }) => /\/begin\/(.*)/.exec(url)?.[1] ?? []);
    return { ...widget, runs };
  }

  it('follows a run to its shares, and lists who has a share', async () => {
    let polls = 0;
    // The first poll says that the run still goes on, the second that it has ended. The progress
    // is a string with a fraction here, and the page is to show it as 42.
    const { find, texts, runs } = open({
      '/progress': () => ({ progress: '42.7', generating: ++polls === 1 }),
    });
    (await button('viewAllUsers: Shops')).click();
    expect((await find('[role=progressbar][aria-valuenow="42"]')).textContent.trim()).toBe('42%');
    await button('export');
    expect(runs()).toEqual(['7/20/GROUP']);
    expect(texts('.legend button')).toEqual([
      'PASSED: 25.0%',
      'IN_PROGRESS: 25.0%',
      'NOT_STARTED: 50.0%',
    ]);
    (await button('NOT_STARTED: 50.0%')).click();
    await find('li');
    expect(texts('li b')).toEqual(['Ben', 'Chloe']);
    (await button('viewAllUsers')).click();
    // Without a category the list has the former users too, so five names.
    await vi.waitFor(() => expect(texts('li b')).toHaveLength(5));
    // One button fewer than names: the row with id -1 is no single user whose statistics could be
    // opened.
    expect(texts('vl-statistics-result li button')).toHaveLength(4);
  });

  it('tells of chosen activities only, until the manager goes back', async () => {
    const { find, runs } = open();
    const run = async () => (await button('viewAllUsers: Leeds')).click();
    await run();
    await find('vl-statistics-result');
    (await button('filter')).click();
    (await button('Fire safety')).click();
    (await button('cockpit_apply')).click();
    // Applying the filter starts a second run for the same group, now with the activity's type and
    // class id at the end.
    await vi.waitFor(() => expect(runs()).toEqual(['7/22/GROUP', '7/22/GROUP/SEQUENCER_5']));
    await find('vl-statistics-result');
    (await button('Leeds')).click();
    await run();
    // The third run has no activity in its address, since going back has made the filter forget
    // its choice.
    await vi.waitFor(() => expect(runs()[2]).toBe('7/22/GROUP'));
  });

  it('opens the only group at once where it is set to, and asks for its groups once', async () => {
    const { texts, requests } = open({ '/manager/list': [shops] }, { expandIfSingle: 'true' });
    // The group is open already, so this press closes it and the next one opens it again; the
    // groups below must come from what was loaded before.
    (await button('Shops')).click();
    (await button('showGroups: Shops')).click();
    await vi.waitFor(() => expect(texts('li .title')).toEqual(['4 Leeds']));
    expect(requests.filter(({ url }) => url.endsWith('/list/20/GROUP'))).toHaveLength(1);
  });

  it('leaves the keyboard where the manager is, whatever buttons go', async () => {
    const { find } = open();
    const press = async (name: string) => {
      const pressed = await button(name);
      // A click from a script doesn't move the focus as a real one would, so the button is focused
      // first.
      pressed.focus();
      pressed.click();
    };
    const expectFocus = (name: string) =>
      vi.waitFor(async () => expect(document.activeElement).toBe(await button(name)));

    await press('showGroups: Shops');
    await expectFocus('Shops');
    await press('Shops');
    await expectFocus('showGroups: Shops');

    await press('viewAllUsers: Leeds');
    await find('vl-statistics-result');
    await press('Leeds');
    await expectFocus('viewAllUsers: Leeds');
  });

  it('waits for a run while the line is down', async () => {
    // The waits between attempts would take seconds in real time. Here the clock is moved on by
    // twelve at once.
    vi.useFakeTimers();
    const progress: unknown[] = [0, { progress: 100, generating: false }];
    const results: unknown[] = [504, rows];
    const { find, runs } = open({
      '/progress': () => progress.shift(),
      '/result': () => results.shift(),
    });
    (await button('viewAllUsers: Shops')).click();
    await find('[role=progressbar]');
    await vi.advanceTimersByTimeAsync(12_000);
    await find('vl-statistics-result');
    // The lost poll and the 504 are retried within the same run; a second `begin` would make the
    // server start over.
    expect(runs()).toHaveLength(1);
    vi.useRealTimers();
  });

  it('can be tried again when a run fails', async () => {
    let works = false;
    // The answer is a function, so it looks at `works` at each request and the retry sees the
    // change.
    const { find } = open({ '/result': () => (works ? rows : 500) });
    (await button('viewAllUsers: Shops')).click();
    const retry = await find('vl-failed-list button');
    works = true;
    retry.click();
    await find('vl-statistics-result');
  });
});
