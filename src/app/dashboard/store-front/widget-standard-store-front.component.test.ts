import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { ActivitiesService, type StoreFrontItem } from '@app/activities/data';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { provideStore } from '@ngrx/store';
import { useConfiguration } from '@testing/configuration';
import { oneDialogWith } from '@testing/dialogs';
import { button } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { WidgetStandardStoreFrontComponent } from './widget-standard-store-front.component';

type Device = 'desktop' | 'tablet' | 'phone' | 'app';

const tile = (type: string, more: Partial<StoreFrontItem> = {}) =>
  ({ type: `TYPE_${type}`, title: 'Tile', width: 2, ...more }) as StoreFrontItem;

/** Finds the card and the tiles as large as a test wants them. */
class QuickObserver {
  constructor(private readonly tell: () => void) {}
  observe = () => queueMicrotask(this.tell);
  disconnect = () => undefined;
}

describe('the store front', () => {
  function open(
    items: StoreFrontItem[] | number,
    { device = 'desktop', answers = {}, width = 1280, tilesHeight = 200 }: Partial<Setting> = {},
  ) {
    useConfiguration({ defaults: { casingpolicy: 'capitalize' } });
    vi.stubGlobal('ResizeObserver', QuickObserver);
    vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(width);
    vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(tilesHeight);
    const all: Record<string, unknown> = Object.assign(answers, {
      '/localization/storefront': [],
      '/storefront/items/17': items,
    });
    const server = fakeServer(all);
    TestBed.configureTestingModule({
      providers: [
        server.provider,
        textsByKey,
        provideRouter([]),
        provideStore({ i18n: () => ({}) }),
      ],
    });
    const discovery = TestBed.inject(DeviceDiscoveryService);
    vi.spyOn(discovery, 'deviceIsPhone').mockReturnValue(device === 'phone' || device === 'app');
    vi.spyOn(discovery, 'deviceIsTablet').mockReturnValue(device === 'tablet');
    vi.spyOn(discovery, 'deviceIsApp').mockReturnValue(device === 'app');

    const fixture = TestBed.createComponent(WidgetStandardStoreFrontComponent);
    fixture.componentRef.setInput('widgetId', 17);
    fixture.componentRef.setInput('widgetIndex', 3);
    fixture.componentRef.setInput('widgetHeight', 500);
    const heights: number[] = [];
    fixture.componentInstance.suppliedHeightForWidgetWithIndex.subscribe(({ anIndex, aHeight }) => {
      expect(anIndex).toBe(3);
      heights.push(aHeight);
    });
    fixture.autoDetectChanges();
    const page = fixture.nativeElement as HTMLElement;
    document.body.append(page);
    const faces = () =>
      [...page.querySelectorAll('.cell')].map(({ innerHTML }) =>
        innerHTML
          .replace(/<[^>]*>/g, ' ')
          .replace(/\s+/g, ' ')
          .trim(),
      );
    return { answers: all, faces, heights, page, requests: server.requests };
  }

  interface Setting {
    device: Device;
    answers: Record<string, unknown>;
    width: number;
    tilesHeight: number;
  }

  afterEach(() => document.body.replaceChildren());

  it('counts what is new, once for all tiles that tell of it', async () => {
    const words = { preText: 'You have', postText: 'new' };
    const { faces, requests } = open(
      [
        tile('NEWS', words),
        tile('NEWS', { ...words, width: 4 }),
        tile('MESSAGE', words),
        tile('DASHBOARD_TASKS', words),
        tile('COMMUNITY', { channelid: 5 }),
        tile('COMMUNITY', { channelid: 6 }),
        tile('UNFINISHED_COURSES'),
      ],
      {
        answers: {
          '/news/unread/count': { count: 3 },
          '/communication/unread/count': { count: 0 },
          '/dashboard/tasks/7': { count: 0 },
          '/channel/5/unreadcount': { count: 2 },
          '/channel/6/unreadcount': 500,
          '/activities/unfinished/count': { count: 0 },
        },
      },
    );
    await vi.waitFor(() =>
      expect(faces()).toEqual([
        'You have 3 new',
        'Tile You have 3 new',
        'Tile',
        'You have 0 new',
        'community_you_have 2 community_unread_posts Tile',
        'Tile',
        expect.stringContaining('unfinishedcourses_well_done'),
      ]),
    );
    expect(requests.filter(({ url }) => url.endsWith('/news/unread/count'))).toHaveLength(1);
  });

  it.each<{ device: Device; asks: string; shows: string[] }>([
    { device: 'desktop', asks: 'TYPE_DESKTOP', shows: ['Tile', '', '0', 'Tile', ''] },
    { device: 'tablet', asks: 'TYPE_TABLET', shows: ['Tile', '', '', 'Tile', ''] },
    { device: 'phone', asks: 'TYPE_PHONE', shows: ['TILE', 'TILE', '', '', 'TILE'] },
  ])('has a face for each tile that suits a $device', async ({ device, asks, shows }) => {
    const items = [
      tile('COURSE', { title: '<b>Tile</b>', width: 4 }),
      tile('COURSE', { title: '<b>Tile</b>', width: 12 }),
      tile('DASHBOARD_TASKS'),
      tile('PERCIPIO', { width: 4 }),
      tile('OF_TOMORROW', { width: 12 }),
    ];
    const { faces, requests } = open(items, { device, answers: { '/tasks/7': { count: 0 } } });
    await vi.waitFor(() => expect(faces()).toEqual(shows));
    expect(requests.map(({ url }) => url)).toContainEqual(
      expect.stringMatching(`/storefront/items/17\\?type=${asks}$`),
    );
  });

  it.each<{ device: Device; width: number; tilesHeight: number; height: number }>([
    { device: 'desktop', width: 640, tilesHeight: 620, height: 330 },
    { device: 'tablet', width: 1000, tilesHeight: 300, height: 421.875 },
    { device: 'phone', width: 320, tilesHeight: 1991, height: 512 },
  ])('asks for $height pixels on a $device', async ({ height, ...setting }) => {
    const { heights } = open([tile('NEWS')], setting);
    await vi.waitFor(() => expect(heights.at(-1)).toBe(height));
  });

  it('says on a phone that there are no tiles, and gets them after all', async () => {
    const { answers, faces, page } = open(500, { device: 'phone' });
    const retry = await vi.waitFor(() => {
      const found = page.querySelector<HTMLElement>('vl-failed-list button');
      expect(found).not.toBeNull();
      return found!;
    });
    answers['/storefront/items/17'] = [tile('ACTIVITIES')];
    retry.click();
    await vi.waitFor(() => expect(faces()).toEqual(['Tile']));
  });

  const shop = { route: '/webshop/basket' };
  const externalurl = 'https://shop.test/';
  it.each<[string, Partial<StoreFrontItem>, Device, string]>([
    ['TAG', { route: 'mycourses/tag/4' }, 'desktop', '/mycourses/tag/4'],
    ['ACTIVITIES', { route: 'news' }, 'desktop', '/mycourses'],
    ['UNFINISHED_COURSES', { route: 'mycourses' }, 'desktop', '/mycourses?state=NOT_PASSED'],
    ['IMAGE', shop, 'phone', '/webshop/basket'],
    ['IMAGE', shop, 'app', 'webshop_disabled_on_device'],
    ['IMAGE', { description: 'Call us', externalurl }, 'phone', 'Call us'],
    ['IMAGE', { externalurl }, 'desktop', `_blank ${externalurl}`],
    ['EXTERNAL_LINK', { link: externalurl }, 'desktop', `_system ${externalurl}`],
  ])('leads from a tile %s %o on a %s to %s', async (type, item, device, target) => {
    const { page } = open([tile(type, item)], {
      device,
      answers: { '/unfinished/count': { count: 3 } },
    });
    const ways: string[] = [];
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation((address) => {
      ways.push(address.toString());
      return Promise.resolve(true);
    });
    vi.spyOn(TestBed.inject(OutsideAddressOpener), 'open').mockImplementation((address, where) => {
      ways.push(`${where} ${address}`);
      return true;
    });
    await vi.waitFor(() => expect(page.textContent).toMatch(/Tile|3/));
    page.querySelector<HTMLElement>('.cell button')!.click();
    await vi.waitFor(() => {
      const popup = page.querySelector('[role=dialog]')?.textContent ?? '';
      expect([...ways, popup].join()).toContain(target);
    });
  });

  it('takes null for nothing', async () => {
    const empty = { title: null, route: null, channelid: null, content: null };
    const items = [tile('TAG', empty as object), tile('COMMUNITY', empty as object)];
    const { faces, requests } = open(items);
    await vi.waitFor(() => expect(faces()).toEqual(['', '']));
    expect(requests.filter(({ url }) => url.includes('channel'))).toEqual([]);
  });

  it('opens nothing for a tile without a course, and says so', async () => {
    open([tile('TAG', { route: 'news', hasNoCourseAttached: true })]);
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl');
    (await button('Tile')).click();
    await oneDialogWith('storefront_popup_message');
    expect(navigate).not.toHaveBeenCalled();
  });

  it('keeps the suppliers open while one of them is visited', async () => {
    const content = [{ title: 'Laces', icon: '/laces.png', link: externalurl }];
    const { page } = open([tile('SUPPLIERLINK', { content })]);
    const visit = vi.spyOn(TestBed.inject(OutsideAddressOpener), 'open').mockReturnValue(true);
    (await button('Tile')).click();
    (await button('Laces')).click();
    expect(visit).toHaveBeenCalledWith(externalurl, '_system');
    expect(page.querySelector('[role=dialog]')).not.toBeNull();
    page.querySelector<HTMLElement>('vl-store-front-popup')!.click();
    await vi.waitFor(() => expect(page.querySelector('[role=dialog]')).toBeNull());

    (await button('Tile')).click();
    await button('Laces');
    // A phone's back button sends the key to the page.
    document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
    await vi.waitFor(() => expect(page.querySelector('[role=dialog]')).toBeNull());
  });

  it('starts a course once for two presses, and lets the dashboard come back when it did not start', async () => {
    open([tile('COURSE', { runtimeactivity: { type: 'SEQUENCER', classid: 4 } })]);
    const steps: string[] = [];
    const events = TestBed.inject(EventsService);
    events.on('dashboardShouldHideNotification', () => steps.push('hide'));
    events.on('dashboardShouldShowNotification', () => steps.push('show'));
    vi.spyOn(TestBed.inject(ActivitiesService), 'launchCourse').mockImplementation(
      ({ classid }) => {
        steps.push(`course ${classid}`);
        return Promise.resolve();
      },
    );
    const course = await button('Tile');
    course.click();
    course.click();
    expect(steps).toEqual(['hide']);
    await vi.waitFor(() => expect(steps).toEqual(['hide', 'course 4', 'show']));
  });

  it('keeps the dashboard out of sight until a plan is there', async () => {
    open([tile('COURSE', { runtimeactivity: { type: 'EDUCATIONPLAN', classid: 4 } })]);
    const router = TestBed.inject(Router);
    let arrive: (isThere: boolean) => void = () => undefined;
    const plan = new Promise<boolean>((resolve) => (arrive = resolve));
    router.resetConfig([{ path: 'plan', canActivate: [() => plan], children: [] }]);
    const launch = vi.spyOn(TestBed.inject(ActivitiesService), 'launchCourse');
    launch.mockImplementation(() => {
      void router.navigateByUrl('/plan');
      return Promise.resolve();
    });
    const show = vi.fn();
    TestBed.inject(EventsService).on('dashboardShouldShowNotification', show);
    (await button('Tile')).click();
    await vi.waitFor(() => expect(launch).toHaveBeenCalled());
    await new Promise((resolve) => setTimeout(resolve));
    expect(show).not.toHaveBeenCalled();
    arrive(true);
    await vi.waitFor(() => expect(show).toHaveBeenCalled());
  });
});
