/*
 * Runs the start page with its real store and child components, and plays the server by answering
 * requests by the end of their address. Each test opens the page, answers or refuses what it asks
 * for, and waits for the text to appear. The contents of a row are requested only after the test
 * has brought that row into view. Clicks that would leave the page end in spies on the router and
 * the opener of outside addresses.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { startActivities } from '@testing/activities';
import { button } from '@testing/page';
import { requestTo } from '@testing/server';
import { useSight } from '@testing/sight';
import type { BillboardItem, StoreFrontItem } from '../data';
import { ActivitiesV2HomeComponent } from './activities-v2-home.component';

describe('the start page of front end 2', () => {
  const texts = {
    'activities::it_appears_theres_nothing_here': 'Nothing here',
    'core::read_more': 'Read more',
    'sequencer::start_course': 'Start',
  };

  function open(device = {}) {
    const { see } = useSight();
    startActivities(device, texts);
    const view = TestBed.createComponent(ActivitiesV2HomeComponent);
    const page = view.nativeElement as HTMLElement;
    // Tries again until the text is there, as the page renders some time after an answer has come
    // in.
    const shows = (text: string) => vi.waitFor(() => expect(page.textContent).toContain(text));
    return { view, page, see, shows };
  }

  // Answers all that the page asks for when it opens. The items of the store front are requested
  // only if the dashboard lists such a widget, so without features the list stays empty and no
  // fourth request is expected. The widget's id 1 comes back in the address of its items.
  const answer = ({
    tags = [] as object[],
    billboards = [] as BillboardItem[],
    features = [] as StoreFrontItem[],
  }) => {
    requestTo('/user/tags').flush(tags);
    requestTo('/activities/billboard').flush({ items: billboards });
    const widget = { id: 1, type: 'STOREFRONT_STOREFRONT' };
    requestTo('/dashboard/list').flush({ widgets: features.length ? [widget] : [] });
    if (features.length) requestTo('/storefront/items/1?type=TYPE_DESKTOP').flush(features);
  };
  const refuse = (end: string) => requestTo(end).flush('', { status: 500, statusText: 'Error' });

  it('fills a row that comes into view, and again when the learner has worked on something', async () => {
    const { see, shows, page } = open();
    // It doesn't wait for anything else.
    requestTo('/user/tags').flush([{ id: 5, title: 'Safety' }]);
    await shows('Safety');
    // The row is there by its title, but nothing has asked for its contents, because it hasn't
    // been seen yet.
    TestBed.inject(HttpTestingController).expectNone(({ url }) => url.includes('/user/tag/'));

    await see('[data-tagid="5"]');
    requestTo('/user/tag/5').flush([{ classid: 7, title: 'Fire drill', status: 'NOT_STARTED' }]);
    await shows('Fire drill');

    // The event makes the page drop what the row held. The row has to come into view once more
    // before it's requested again, now with the new status.
    TestBed.inject(EventsService).broadcast('SCORMDidTerminateNotification');
    await vi.waitFor(() => expect(page.textContent).not.toContain('Fire drill'));
    await see('[data-tagid="5"]');
    requestTo('/user/tag/5').flush([{ classid: 7, title: 'Fire drill', status: 'PASSED' }]);
    await shows('Fire drill');
    expect(page.querySelector('vl-checkmark-icon')).not.toBeNull();
  });

  it('asks anew for its rows and billboards when the learner has worked on something', async () => {
    const { view, shows } = open();
    const advertised = ['Fire drill', 'First aid'].map((title) => ({ title }));
    answer({ tags: [{ id: 5, title: 'Safety' }], billboards: advertised });
    await shows('Fire drill');
    TestBed.inject(EventsService).broadcast('SCORMDidTerminateNotification');
    // Leaving moves the billboard index on from the first of two items to the second, and the
    // store keeps it.
    view.destroy();

    // Created in the same test module, so it meets the store as the first page has left it.
    const next = TestBed.createComponent(ActivitiesV2HomeComponent);
    requestTo('/user/tags').flush([{ id: 6, title: 'Just begun' }]);
    requestTo('/activities/billboard').flush({ items: [{ title: 'The till' }] });
    await vi.waitFor(() => {
      const { textContent } = next.nativeElement as HTMLElement;
      expect(textContent).toContain('Just begun');
      // There are fewer of them now than the number of the one to come.
      expect(textContent).toContain('The till');
    });
  });

  it('offers to try again what has failed, be it the page or a row', async () => {
    const { see, shows } = open();
    // Three requests fail, but the page shows one message with one button. A single click repeats
    // all three, which is why answer finds each of them again.
    for (const end of ['/user/tags', '/activities/billboard', '/dashboard/list']) refuse(end);
    (await button('Try again')).click();
    answer({ tags: [{ id: 5, title: 'Safety' }] });
    await shows('Safety');

    await see('[data-tagid="5"]');
    // A row that fails has a button of its own, and only that row is requested again.
    refuse('/user/tag/5');
    (await button('Try again')).click();
    requestTo('/user/tag/5').flush([{ classid: 7, title: 'Fire drill' }]);
    await shows('Fire drill');
  });

  it('says so when there is nothing at all', async () => {
    const { page, shows } = open();
    // Before the answers are in, the page must not claim to be empty.
    expect(page.textContent).not.toContain('Nothing here');
    answer({});
    await shows('Nothing here');
  });

  const course: BillboardItem = { type: 'SEQUENCER', classid: 7, instanceid: 9, open: true };
  // Names in parentheses stand for buttons with aria-disabled. Where a page is given, the last
  // button has to lead there; without a device the page opens with the defaults.
  it.each<{ item: BillboardItem; device?: object; buttons: string[]; page?: string }>([
    { item: course, buttons: ['Start', 'i'], page: 'v2/activities/readmore/SEQUENCER/7/9' },
    { item: { ...course, open: false }, buttons: ['(Start)', 'i'] },
    { item: { ...course, visibilityType: 'HIDE_MESSAGE' }, buttons: ['Start', 'i'] },
    {
      item: { ...course, visibilityType: 'HIDE_MESSAGE' },
      device: { isPhone: true },
      buttons: ['(Start)', 'i'],
    },
    { item: { ...course, type: 'NEWS' }, buttons: ['Read more'], page: 'v2/news/7/9' },
    { item: { ...course, type: 'PERCIPIO' }, buttons: [] },
  ])(
    'advertises $item on $device with $buttons',
    async ({ item, device, buttons, page: target }) => {
      const { view, page, shows } = open(device);
      // The title is added to give the test a text to wait for.
      answer({ billboards: [{ ...item, title: 'Fire drill' }] });
      await shows('Fire drill');
      await view.whenStable();
      const found = [...page.querySelectorAll<HTMLElement>('vl-billboard button')];
      const names = found.map((one) => {
        const name = one.querySelector('.content-projection-wrapper')!.textContent.trim();
        // The disabled buttons are told by the attribute, as they remain ordinary buttons in the
        // page.
        return one.hasAttribute('aria-disabled') ? `(${name})` : name;
      });
      expect(names).toEqual(buttons);
      if (!target) return;
      const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
      // The last button is the one for reading more, be it "i" after "Start" or "Read more" alone.
      found.at(-1)!.click();
      expect(navigate.mock.lastCall?.[0].join('/')).toBe(target);
    },
  );

  it('leads from the featured items into the app or out of it', async () => {
    const { page, shows } = open();
    const size = { width: 2, height: 2 };
    const link = 'https://shop.test';
    // The second item has both a route and a link, to show that the link wins for its type. The
    // third has neither, so its click must do nothing.
    answer({
      features: [
        { ...size, type: 'TYPE_NEWS', title: 'News', route: 'v2/news' },
        { ...size, type: 'TYPE_SUPPLIERLINK', title: 'Shop', route: 'v2/news', link },
        { ...size, type: 'TYPE_IMAGE', title: 'Picture' },
      ],
    });
    await shows('Picture');
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    const openOutside = vi
      .spyOn(TestBed.inject(OutsideAddressOpener), 'open')
      .mockReturnValue(true);
    for (const tile of page.querySelectorAll<HTMLElement>('vl-contentelement')) tile.click();
    // Three clicks make one navigation, with the route split into its segments, and one opening
    // outside the app.
    expect(navigate.mock.calls).toEqual([[['v2', 'news']]]);
    expect(openOutside.mock.calls).toEqual([[link, '_system']]);
  });
});
