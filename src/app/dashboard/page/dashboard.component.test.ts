/*
 * Tests the dashboard page as a whole, from the server's list of widgets to the cards, the
 * keyboard focus and the question for the store. Each test calls open, which puts the fake server
 * and the mocks in place before it creates the page, because the page reads them as it starts. The
 * cards are then read back from the document as short texts, such as "widget 1 300px". Loading is
 * asynchronous, so expectations are polled until they hold. Local storage outlives a TestBed,
 * which one test uses to play a second visit.
 */
import type { HttpRequest } from '@angular/common/http';
import { Component, input, output, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import type { DashboardWidget, WidgetHeightReport } from '@app/dashboard/widget';
import { provideStore } from '@ngrx/store';
import { useConfiguration } from '@testing/configuration';
import { button, finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import { DashboardComponent } from './dashboard.component';
import { DashboardService } from './dashboard.service';

/**
 * Declares no widgetHeight, so the card has to leave that binding out. Having an output makes the
 * card count on a height that comes later.
 */
@Component({
  template: `
    @if (!hasReported()) {
      <button type="button" (click)="report()">widget {{ widgetId() }}</button>
    } @else {
      widget {{ widgetId() }}
    }
  `,
})
class SmallWidget {
  readonly widgetId = input.required<number>();
  readonly widgetIndex = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();

  /**
   * Once this is set, plain text replaces the button, so the pressed element leaves the document.
   * The keyboard test depends on that.
   */
  protected readonly hasReported = signal(false);

  protected report(): void {
    this.hasReported.set(true);
    this.suppliedHeightForWidgetWithIndex.emit({ anIndex: this.widgetIndex(), aHeight: 200 });
  }
}

const widget = (id: number, type: string, hidden = false) =>
  ({ id, type, height: 300, columns: 6, hidden }) as DashboardWidget;

describe('the dashboard', () => {
  function open(
    widgets: DashboardWidget[],
    {
      isPhone = false,
      answers = {},
    }: { isPhone?: boolean; answers?: Record<string, unknown> } = {},
  ) {
    // The default list is written into the caller's own object, which open hands back, so a test
    // can change an answer later and let a retry succeed. Spreading the given answers last lets
    // them win over the default.
    const server = fakeServer(
      Object.assign(answers, { '/dashboard/list': { widgets }, ...answers }),
    );
    TestBed.configureTestingModule({
      providers: [
        server.provider,
        textsByKey,
        provideRouter([]),
        provideStore({ frontEndEnv: () => ({ hasFrontEndV2: false }), i18n: () => ({}) }),
      ],
    });
    // The page and its cards ask this once, in their field initializers, so the mock has to come
    // before the page is created.
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsPhone').mockReturnValue(isPhone);
    // The three kinds share this mock, so a rejection queued for one call hits whichever card
    // loads first.
    const load = vi.fn(() => Promise.resolve(SmallWidget));
    vi.spyOn(TestBed.inject(DashboardService), 'loadKinds').mockResolvedValue(
      new Map([
        ['COMMUNITY_LATEST', { load, isSizedByContent: true }],
        ['NEWS_NEWS', { load, isSizedByContent: false }],
        ['STOREFRONT_CUSTOM', { load, isSizedByContent: false }],
      ]),
    );
    const fixture = TestBed.createComponent(DashboardComponent);
    fixture.autoDetectChanges();
    document.body.append(fixture.nativeElement as HTMLElement);
    const cards = () =>
      [...document.querySelectorAll<HTMLElement>('.vl-widget-cards')].map((card) => {
        const { textContent, style } = card;
        // As in the card's styles, the expected height goes before the ordinary one. A property
        // that isn't set reads as empty text, which lets the fallback through.
        const [expected, height] = ['--expected-height', '--height'].map((name) =>
          style.getPropertyValue(name),
        );
        const end = card.classList.contains('waiting') ? ' hidden' : '';
        return `${textContent.trim() || 'empty'} ${expected || height}${end}`;
      });
    return {
      fixture,
      find: finderIn(fixture),
      answers,
      cards,
      load,
      requests: server.requests,
    };
  }

  afterEach(() => document.body.replaceChildren());

  it('gives each widget a card, also two of one kind', async () => {
    const { cards } = open([
      widget(1, 'NEWS_NEWS'),
      widget(2, 'NEWS_NEWS', true),
      widget(3, 'NEW_KIND'),
      widget(4, 'STOREFRONT_CUSTOM'),
      widget(5, 'COMMUNITY_LATEST'),
    ]);
    // Widget 3 has no entry among the kinds, and widget 4 has one that the card drops for this
    // client. Widget 5 is sized by its content, but that counts on a phone only, so it keeps its
    // 300.
    const others = ['empty 300px', 'empty 300px', 'widget 5 300px'];
    await vi.waitFor(() =>
      expect(cards()).toEqual(['widget 1 300px', 'widget 2 300px', ...others]),
    );
    (await button('widget 2')).click();
    await vi.waitFor(() =>
      expect(cards()).toEqual(['widget 1 300px', 'widget 2 200px', ...others]),
    );
  });

  it('shows a card on a phone once its widget knows its height, or has failed', async () => {
    const { cards } = open(
      [widget(1, 'COMMUNITY_LATEST'), widget(2, 'NEWS_NEWS', true), widget(3, 'NEWS_NEWS')],
      { isPhone: true },
    );
    // Widget 1 has neither reported a height nor kept one, so it gets PHONE_MAX_HEIGHT and stays
    // hidden. Widget 2 is marked hidden and gets no card here, though it does when it isn't a
    // phone.
    await vi.waitFor(() => expect(cards()).toEqual(['widget 1 400px hidden', 'widget 3 300px']));
    (await button('widget 1')).click();
    await vi.waitFor(() => expect(cards()).toEqual(['widget 1 200px', 'widget 3 300px']));

    // Has to come before the reset: it writes to local storage, from which the service of the next
    // TestBed reads its heights.
    TestBed.inject(DashboardService).keepHeight(1, 200);
    TestBed.resetTestingModule();
    document.body.replaceChildren();
    const next = open([widget(1, 'COMMUNITY_LATEST')], { isPhone: true });
    // There is still time to queue this after open, because the kinds arrive through a promise and
    // no card has loaded its component yet.
    next.load.mockRejectedValueOnce(new TypeError('The file is gone'));
    next.fixture.detectChanges();
    const retry = await next.find('vl-failed-list button');
    expect(next.cards()[0]).not.toContain('hidden');
    retry.click();
    // The height of the last visit keeps the page still meanwhile.
    await vi.waitFor(() => expect(next.cards()).toEqual(['widget 1 200px hidden']));
  });

  it('shows its widgets also when the heights of the last visit are broken', async () => {
    // The service reads the heights once, when it's created, so the broken text has to be there
    // before open.
    localStorage.setItem('CACHE_DASHBOARD_HEIGHTS', '[[1,2');
    const { cards } = open([widget(1, 'NEWS_NEWS')]);
    await vi.waitFor(() => expect(cards()).toEqual(['widget 1 300px']));
  });

  it('keeps the keyboard in the card whose button has gone', async () => {
    open([widget(1, 'NEWS_NEWS'), widget(2, 'NEWS_NEWS')]);
    const pressed = await button('widget 2');
    // A click from a script doesn't move the focus, so the button is focused first.
    pressed.focus();
    pressed.click();
    await vi.waitFor(() =>
      expect(document.activeElement).toBe(document.querySelectorAll('vl-dashboard-card')[1]),
    );
  });

  it('follows the address from one dashboard to another, and asks again after a failure', async () => {
    // "sales" doesn't begin with a number and is asked for as a code, while "12" goes to the list
    // path.
    const { fixture, find, answers, cards, requests } = open([widget(1, 'NEWS_NEWS')], {
      answers: { '/dashboard/list/12': 500, '/code/sales': { widgets: [widget(9, 'NEWS_NEWS')] } },
    });
    await vi.waitFor(() => expect(cards()).toEqual(['widget 1 300px']));
    expect(document.body.textContent).not.toContain('back');

    fixture.componentRef.setInput('dashboardid', 'sales');
    await vi.waitFor(() => expect(cards()).toEqual(['widget 9 300px']));
    await button('back');

    fixture.componentRef.setInput('dashboardid', '12');
    const retry = await find('vl-failed-list button');
    expect(cards()).toEqual([]);
    answers['/dashboard/list/12'] = { widgets: [widget(5, 'NEWS_NEWS')] };
    retry.click();
    await vi.waitFor(() => expect(cards()).toEqual(['widget 5 300px']));
    // The user's own list, "sales", the failed "12" and its retry make four.
    expect(requests.filter(({ url }) => url.includes('/dashboard/'))).toHaveLength(4);
  });

  it('makes room for a course, and comes back when that did not start', async () => {
    const { fixture } = open([]);
    const page = fixture.nativeElement as HTMLElement;
    const events = TestBed.inject(EventsService);
    events.broadcast('dashboardShouldHideNotification');
    await vi.waitFor(() => expect(page.classList).toContain('faded'));
    events.broadcast('dashboardShouldShowNotification');
    await vi.waitFor(() => expect(page.classList).not.toContain('faded'));
  });

  it.each([
    { days: 29, isAsked: false },
    { days: 30, isAsked: true },
  ])('asks one client for the store after $days days: $isAsked', async ({ days, isAsked }) => {
    useConfiguration({ context: { name: 'Sovrane E-learning Academy' } });
    // The page asks for the last login as it's created, so the method is replaced on the prototype
    // before the service exists.
    const lastLogin = vi
      .spyOn(DashboardService.prototype, 'checkLastLogin')
      .mockResolvedValue(days);
    const { answers, requests } = open([], {
      answers: {
        '/usergroups': { id: 1, title: 'shop_York_02', children: [{ id: 5, title: 'Leeds' }] },
        '/usergroups/5': 500,
      },
    });
    // Lets the comparison with the 30 days run first. Otherwise the case of 29 days would pass
    // merely because nothing had been asked yet.
    await lastLogin.mock.results[0]?.value;
    await Promise.resolve();
    expect(requests.some(({ url }) => url.endsWith('/usergroups'))).toBe(isAsked);
    if (!isAsked) return;

    (await button('Leeds')).click();
    expect(document.querySelector('h2')?.textContent).toContain('York');
    const save = await button('selectStore');
    await vi.waitFor(() => expect(save.disabled).toBe(false));
    save.click();
    await vi.waitFor(() => expect(document.querySelector('[role=alert]')).not.toBeNull());
    // A failed save leaves the dialog open and the question unanswered, so the next visit would
    // ask again.
    expect(sessionStorage.getItem('userChoseStore')).toBeNull();

    // Whoever expects JSON can't read it.
    answers['/usergroups/5'] = ({ responseType }: HttpRequest<unknown>) =>
      responseType === 'text' ? 'OK' : 500;
    // The chosen store is still selected after the failure, so a second press is enough.
    save.click();
    await vi.waitFor(() => expect(sessionStorage.getItem('userChoseStore')).toBe('true'));
  });

  it('asks for the store over no other page', async () => {
    useConfiguration({ context: { name: 'Sovrane E-learning Academy' } });
    vi.spyOn(DashboardService.prototype, 'checkLastLogin').mockResolvedValue(30);
    const { fixture, requests } = open([], {
      answers: { '/usergroups': { id: 1, title: 'York', children: [{ id: 5, title: 'Leeds' }] } },
    });
    // Leaves the page while the last login is still pending. The groups are requested all the
    // same, and the check for a destroyed page comes after them.
    fixture.destroy();
    await vi.waitFor(() =>
      expect(requests.some(({ url }) => url.endsWith('/usergroups'))).toBe(true),
    );
    // Nothing signals that a dialog stays away, so this gives one the time to appear.
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(document.querySelector('mat-dialog-container')).toBeNull();
  });
});
