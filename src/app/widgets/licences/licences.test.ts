/*
 * Drives both licence pages through their buttons and fields, against answers given by URL. What
 * counts is what the server would receive and how often the list is loaded: one load comes from
 * opening, and a second shows that a change was taken and the page refreshed.
 */
import type { HttpRequest } from '@angular/common/http';
import { button, enter, field } from '@testing/page';
import { openWidget } from '@testing/widget';
import type { CourseLicense, LicenseAssignment } from './course-license';
import { LicenseAssignmentsComponent } from './license-assignments.component';
import { WidgetLicenseManagerComponent } from './widget-license-manager.component';

const license = (id: number, assigned: number, unassigned: number): CourseLicense => ({
  id,
  product: `Course ${id}`,
  assigned,
  unassigned,
  effectiveDateFormatted: 'May',
  createdDateFormatted: 'April',
});

/**
 * Reduces the recorded requests to short lines such as "licenses/buy productId=12&amount=2000".
 * Loading is left out, since it isn't done by POST.
 */
const posts = (requests: HttpRequest<unknown>[]) =>
  requests.flatMap(({ method, url, body }) =>
    method === 'POST' ? [`${url.split('/licensemanager/')[1]} ${body as string}`] : [],
  );

describe('the licences of a company', () => {
  // The answers given by a test are spread last and so replace the default with the same key.
  const open = (answers: Record<string, unknown> = {}) => {
    const widget = openWidget(WidgetLicenseManagerComponent, {
      '/licensemanager/licenses': [license(4, 1, 3), license(5, 2, 0)],
      '/products/': [
        { id: 11, title: 'Lifting' },
        { id: 12, title: 'Driving' },
      ],
      '/buy': 'ok',
      '/reduce': 'ok',
      '/assignuserlicenses': 'ok',
      ...answers,
    });
    const loads = () => widget.requests.filter(({ url }) => url.endsWith('/licenses')).length;
    return { ...widget, loads };
  };

  it('are bought for a chosen product', async () => {
    const { requests, loads } = open();
    (await button('buy_licenses')).click();
    const product = await field('product');
    // Confirms with no product chosen, which must lead to the field and send nothing.
    (await button('buy_license_confirm')).click();
    await vi.waitFor(() => expect(document.activeElement).toBe(product));
    expect(posts(requests)).toEqual([]);

    enter(product, '12');
    // Far above anything on offer in the list, to show that the dialog sets no limit of its own.
    enter(await field('buy_amount'), '2000');
    (await button('buy_license_confirm')).click();
    await vi.waitFor(() => expect(loads()).toBe(2));
    expect(posts(requests)).toEqual(['licenses/buy productId=12&amount=2000']);
  });

  it('are given up as many as entered', async () => {
    const { requests, loads } = open();
    (await button('Course 4')).click();
    // Nothing was entered, so the initial 0 is what arrives.
    (await button('reduce_license_confirm')).click();
    await vi.waitFor(() => expect(loads()).toBe(2));
    expect(posts(requests)).toEqual(['licenses/reduce id=4&amount=0']);
  });

  it('are given to people, whose names stay until the server has taken them', async () => {
    let isReachable = false;
    const { requests, loads } = open({ '/assignuserlicenses': () => (isReachable ? 'ok' : 500) });
    // The second purchase has no free licences, so its button can't be pressed; the one with 3
    // can.
    expect((await button('0')).disabled).toBe(true);
    (await button('3')).click();
    // Four lines, two of them empty. They are joined by commas, and the ampersand has to be
    // encoded so as not to end the parameter.
    enter(await field('username'), 'ada\n\nben&co\n');
    const confirm = await button('assign_license_confirm');
    confirm.click();
    (await button('X')).click();
    // Enabled again means that the attempt is over. The 500 must have caused no second load, and
    // the dialog must still be open.
    await vi.waitFor(() => expect(confirm.disabled).toBe(false));
    expect(loads()).toBe(1);

    isReachable = true;
    confirm.click();
    await vi.waitFor(() => expect(loads()).toBe(2));
    const sent = 'assignuserlicenses usernames=ada%2C%2Cben%26co%2C&licenseid=4';
    // Twice the same, so the names survived the failure.
    expect(posts(requests)).toEqual([sent, sent]);
  });
});

it('lists who has a licence, and takes it back', async () => {
  let assignments: LicenseAssignment[] | number = [
    {
      id: 9,
      product: '<b>Lifting</b>',
      username: 'ada',
      firstname: 'Ada',
      lastname: 'Lovelace',
      assignedDateFormatted: 'May',
    },
  ];
  const { requests, texts } = openWidget(
    LicenseAssignmentsComponent,
    {
      '/assignments/4': () => assignments,
      '/removeuserlicense': () => {
        // From here on the list can't be loaded, although the licence has been taken back.
        assignments = 500;
        return 'ok';
      },
    },
    { params: { licenseid: '4' } },
  );
  (await button('Remove license: ada')).click();
  (await button('remove_license_confirm')).click();
  // The old list doesn't pass for the new one.
  const retry = await button('Try again');
  // The old row is still there, but together with the offer to try again.
  expect(texts('tbody tr')).toHaveLength(1);
  // Must come before the click, as the answer is looked up when the request is made.
  assignments = [];
  retry.click();
  await vi.waitFor(() => expect(texts('tbody tr')).toEqual([]));
  expect(posts(requests)).toEqual(['removeuserlicense assignmentid=9']);
});
