/*
 * Checks the ticker from the outside: what it asks for, what it shows, when it moves on, where a
 * click leads and what height it reports. `open` builds the widget over a fake server, and
 * collects the height reports beside the page helpers. Sight is under the test's control, so that
 * standing still and moving on can be told apart.
 */
import type { WidgetHeightReport } from '@app/dashboard/widget';
import { button } from '@testing/page';
import { useSight } from '@testing/sight';
import { openWidget } from '@testing/widget';
import { WidgetActivityComponent } from './widget-activity.component';

/**
 * The tags in the titles must be gone from the texts that the tests expect. Only the third has a
 * route of its own, whose placeholder is filled with `classid` 3.
 */
const activities = ['One', 'Two', 'Three', 'Four', 'Five'].map((title, index) => ({
  type: 'SEQUENCER',
  classid: index + 1,
  instanceid: 9,
  title: `<b>${title}</b>`,
  teaser: 'Now',
  customroute: index === 2 ? 'special/:classid' : undefined,
}));

describe('the ticker of activities', () => {
  const open = (
    settings: Record<string, string>,
    { isPhone = false, list = activities as unknown } = {},
  ) => {
    const reports: WidgetHeightReport[] = [];
    const opened = openWidget(
      WidgetActivityComponent,
      { '/newsticker': list },
      { isPhone, settings },
    );
    opened.fixture.componentInstance.suppliedHeightForWidgetWithIndex.subscribe((report) =>
      reports.push(report),
    );
    return { ...opened, reports };
  };

  it('moves on while it is seen, and opens what it shows', async () => {
    const sight = useSight();
    const { find, texts, requests, address } = open({
      count: '3',
      timeout: '50',
      showTeaser: 'no',
    });
    await find('.activity');
    // The start position 6, counted round five activities, is index 1, and so the second title.
    expect(texts('.activity')).toEqual(['Two']);
    expect(requests.at(-1)!.url).toMatch(/newsticker\?count=3$/);
    // Twice the timeout of 50 ms: a timer that ran unseen would have moved on by now.
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(texts('.activity')).toEqual(['Two']);

    await sight.see('*');
    // Looking every 5 ms catches the third title before the next step, 50 ms later, replaces it.
    await vi.waitFor(() => expect(texts('.activity')).toEqual(['Three']), { interval: 5 });
    (await button('readmore')).click();
    await vi.waitFor(() => expect(address()).toBe('/special/3'));
  });

  // Only the exact text "true" makes the layout compact, so "TRUE" leaves it full. A phone has its
  // own layout even when compact is set.
  it.each([
    { settings: { compact: 'no' }, isPhone: false, text: 'NowTwo', layout: 'full' },
    { settings: { compact: 'TRUE' }, isPhone: false, text: 'NowTwo', layout: 'full' },
    { settings: { compact: 'true' }, isPhone: false, text: 'TwoNow', layout: 'compact' },
    { settings: { compact: 'true' }, isPhone: true, text: 'Two', layout: 'phone' },
  ])('has the $layout layout with $settings', async ({ settings, isPhone, text, layout }) => {
    const { find, texts, page, reports } = open(settings, { isPhone });
    await find('.activity');
    expect(texts('.activity')).toEqual([text]);
    expect(page.classList).toContain(layout);
    // The height is reported once, and on phones alone.
    expect(reports).toEqual(isPhone ? [{ anIndex: 2, aHeight: 200 }] : []);
  });

  it('says on a phone, too, that it has failed', async () => {
    const { find, reports } = open({}, { isPhone: true, list: 500 });
    await find('vl-failed-list');
    expect(reports).toEqual([{ anIndex: 2, aHeight: 200 }]);
  });
});
