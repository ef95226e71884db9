/*
 * Runs the whole overview, tabs and all, against a fake server, and looks at both ends: the
 * requests that go out and what the page then shows. The tests among users start with openUsers,
 * since the page opens on the courses. They cover how search texts and ids are sent, searching
 * again before an answer is there, filters and focus when going from one user to the next, and the
 * dialog of a course.
 */
import { button, field, enter } from '@testing/page';
import { openWidget } from '@testing/widget';
import { ManagerOverviewComponent } from './manager-overview.component';

const maya = { id: 7, username: 'maya', firstname: 'Maya', lastname: 'Whitcombe', email: 'm@h' };
/**
 * The status serves as its own text, so a button can be looked up by it, such as 'FAILED'.
 */
const activity = (title: string, status = 'PASSED') => ({ title, status, statusText: status });

describe('ManagerOverviewComponent', () => {
  // Gives the query strings of the requests whose address contains the part, in the order they
  // were sent: '/core/group/moderator/usersearch?username=' becomes 'username='.
  const addresses = (requests: readonly { urlWithParams: string }[], part: string) =>
    requests
      .map(({ urlWithParams }) => urlWithParams)
      .filter((url) => url.includes(part))
      .map((url) => url.slice(url.indexOf('?') + 1));

  async function openUsers(answers: Record<string, unknown>) {
    const page = openWidget(ManagerOverviewComponent, answers);
    // The first tab link is the one for users. Their component is created only by this click, so
    // it has to be awaited before its fields can be used.
    page.page.querySelector<HTMLElement>('[mat-tab-link]')!.click();
    await page.find('vl-manageroverview-users');
    return page;
  }

  it('sends what was searched for as it was typed, and the properties by hundreds', async () => {
    // Ids run from 0 to 229, enough for two full batches and a rest of 30.
    const users = Array.from({ length: 230 }, (_, id) => ({ ...maya, id, username: `u${id}` }));
    const { requests, find, texts } = await openUsers({
      '/usersearch': users,
      '/userproperties': { 3: { Shift: 'early' }, 12: { Phone: '1', Shift: 'late' } },
    });
    // Each of these characters means something in an address. Sent as they are, '&' would end the
    // field and '#' the whole query.
    enter(await field('lastName'), 'A&B + #1');
    (await button('search')).click();
    await find('table');
    expect(addresses(requests, '/usersearch')).toEqual([
      'username=&firstname=&lastname=A%26B%20%2B%20%231&email=',
    ]);
    const batches = addresses(requests, '/userproperties');
    // Every id is a parameter of its own, so the parts between the '&' are as many as the ids.
    expect(batches.map((query) => query.split('&').length)).toEqual([100, 100, 30]);
    // User 3 comes before user 12, so Shift comes before Phone, although user 12 has Phone first.
    // Shift isn't repeated.
    expect(texts('th')).toEqual(['username', 'name', 'email', 'Shift', 'Phone']);
    expect(texts('i')).toEqual(['user_search_limit']);
  });

  it.each([
    { tab: 'users', end: '/usersearch', name: 'lastName' },
    { tab: 'courses', end: '/activitysearch', name: 'title' },
  ])('searches anew among $tab while the last search runs', async ({ tab, end, name }) => {
    // The promise never settles, so the first search is still running when the second one starts.
    const answers = { [end]: () => new Promise(() => undefined) };
    const { requests } =
      tab === 'users' ? await openUsers(answers) : openWidget(ManagerOverviewComponent, answers);
    for (const searches of [1, 2]) {
      enter(await field(name), `Ada ${searches}`);
      (await button('search')).click();
      // The second round needs a field and a button that still work during a search, and a request
      // that doesn't wait for the first to end.
      await vi.waitFor(() => expect(addresses(requests, end)).toHaveLength(searches));
    }
  });

  it('keeps the chosen status for the next user', async () => {
    const { texts } = await openUsers({
      '/usersearch': [maya],
      '/userproperties': 500,
      '/7/false': [activity('Done'), activity('Late', 'FAILED'), activity('Early', 'FAILED')],
    });
    (await button('search')).click();
    (await button('maya')).click();
    // With the keyboard, one goes on from there.
    const back = await button('maya Maya Whitcombe');
    await vi.waitFor(() => expect(document.activeElement).toBe(back));
    // What stands in the field counts, also for those who don't press Enter.
    enter(await field('Course title'), 'LATE');
    // The status alone would leave both 'Late' and 'Early'. It's the typed title that singles out
    // 'Late', whatever its case.
    (await button('status')).click();
    (await button('FAILED')).click();
    await vi.waitFor(() => expect(texts('tbody td:first-child')).toEqual(['Late']));

    // Going back puts the focus on the row that was left, so the keyboard doesn't start from the
    // top again.
    (await button('maya Maya Whitcombe')).click();
    const row = await button('maya');
    await vi.waitFor(() => expect(document.activeElement).toBe(row));
    row.click();
    // Nothing was typed or chosen since, so the filters must have outlived the change of user.
    await vi.waitFor(() => expect(texts('tbody td:first-child')).toEqual(['Late']));
  });

  it('shows who has taken a course, until when it counts for them', async () => {
    const course = {
      type: 'SEQUENCER',
      classid: 5,
      title: 'Nets',
      typeName: 'E-learning',
      count: 1,
    };
    const { requests, find } = openWidget(ManagerOverviewComponent, {
      '/activitysearch': [course],
      '/SEQUENCER/5': [
        {
          ...activity('Nets'),
          user: maya,
          passedDate: '2026-01-05T10:00:00',
          expiryHolder: { expired: true, daysLeft: 0, expiryDate: '2027-01-05T10:00:00' },
        },
      ],
      '/userproperties': { 7: { Shift: 'early' } },
    });
    enter(await field('title'), '%net%');
    (await button('search')).click();
    (await find('details[name] button')).click();
    // Registrations and properties load one after the other, so the cells are awaited. 'early' is
    // the one property of user 7, in a column between the name and the days. The days appear as
    // day, month and year: 2026-01-05 becomes 05-01-2026.
    await vi.waitFor(() => {
      const cells = [...document.querySelectorAll('[role=dialog] tbody td')];
      expect(cells.map(({ textContent }) => textContent.trim())).toEqual([
        'maya Maya Whitcombe',
        'early',
        '05-01-2026',
        '05-01-2027',
        'expired',
        '',
      ]);
    });
    expect(addresses(requests, '/activitysearch')).toEqual([
      'query=*net*&startdate=&enddate=&groupid=-1'.replace('*net*', encodeURIComponent('*net%')),
    ]);
  });
});
