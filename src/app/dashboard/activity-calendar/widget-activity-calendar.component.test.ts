/*
 * Runs the calendar widget against a fake server, on wide screens and on phones. The clock stands
 * at 31 January 2027, and the page is attached to the document, since the tests look up buttons
 * and lists there. The tests follow a user: opening a day and a session, moving between months,
 * and paging through what comes next.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { provideStore } from '@ngrx/store';
import { button, finderIn } from '@testing/page';
import { fakeServer } from '@testing/server';
import { textsByKey } from '@testing/texts';
import type { CalendarActivity } from './calendar-activity';
import { WidgetActivityCalendarComponent } from './widget-activity-calendar.component';

/**
 * The day counts from 1 January and may run past the month: 36 is 5 February and 60 is 1 March.
 */
const session = (classid: number, day: number, more: Partial<CalendarActivity> = {}) => ({
  type: 'ZORUZAZOZIRUDAV_COURSE_CLASS_SESSION',
  classid,
  instanceid: 77,
  title: `Session ${classid}`,
  status: 'PLANNED',
  startDate: new Date(2027, 0, day, 9).getTime(),
  endDate: new Date(2027, 0, day, 16).getTime(),
  ...more,
});

describe('the calendar', () => {
  function open(answers: Record<string, unknown>, { isPhone = false } = {}) {
    // Only Date is faked, so that the timers behind waitFor keep running. On the 31st, adding a
    // month without care would skip February.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 31, 12) });
    TestBed.configureTestingModule({
      providers: [fakeServer(answers).provider, textsByKey, provideStore({ i18n: () => ({}) })],
    });
    // Set before the component is created, so that the choice between the two layouts already sees
    // it.
    vi.spyOn(TestBed.inject(DeviceDiscoveryService), 'deviceIsPhone').mockReturnValue(isPhone);
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);
    const fixture = TestBed.createComponent(WidgetActivityCalendarComponent);
    fixture.autoDetectChanges();
    document.body.append(fixture.nativeElement as HTMLElement);
    return { find: finderIn(fixture), navigate };
  }

  // The page was appended by hand, and what remains of it would be found by the next test.
  afterEach(() => document.body.replaceChildren());

  it('opens a day, and from there the class that was booked for a session', async () => {
    const reminder = session(6, 12, { type: 'SEQUENCER', title: 'Fire safety' });
    // Kept in a variable, because the test changes an answer later on.
    const answers: Record<string, unknown> = {
      '/calendar/2027/1': [session(5, 12), reminder],
      '/courseclassidbysession/5': 500,
    };
    const { navigate } = open(answers);
    const tell = vi.spyOn(TestBed.inject(FailureNotice), 'tell').mockResolvedValue();
    const day = await button('Tuesday, January 12');
    day.click();
    const link = await button('Session 5 - Entered, time: 09:00 - 16:00');
    // Both events are on this day, but only the session can be clicked; the reminder is no button.
    expect(document.querySelectorAll('.events button')).toHaveLength(1);
    link.click();
    // The failed request must be told and must not navigate with a missing class.
    await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
    expect(navigate).not.toHaveBeenCalled();

    // The same link works once the server answers. The id comes as text and is expected as a
    // number in the route.
    answers['/courseclassidbysession/5'] = '3001';
    link.click();
    await vi.waitFor(() =>
      expect(navigate.mock.calls).toEqual([
        [['v2/activities/readmore', 'ZORUZAZOZIRUDAV_COURSE_CLASS', 3001, 77]],
      ]),
    );
    // Clicking the open day again closes its list.
    day.click();
    await vi.waitFor(() => expect(document.querySelector('.events')).toBeNull());
  });

  it('goes from month to month, past one that could not be loaded', async () => {
    const { find } = open({
      '/calendar/2027/1': [session(5, 12)],
      '/calendar/2027/3': [session(7, 60)],
    });
    // February has no answer, so its loading fails, and the buttons for moving on must still work.
    (await button('February 2027')).click();
    await find('vl-failed-list');
    (await button('March 2027')).click();
    await button('Monday, March 1');
  });

  it('tells on phones what comes next, three at a time', async () => {
    // Given out of order, to show that the list is sorted by start.
    const { find } = open(
      { '/calendarforyear/2027/1': [40, 38, 37, 39, 36].map((day) => session(day, day)) },
      { isPhone: true },
    );
    await find('li');
    const titles = () =>
      [...document.querySelectorAll('li .title')].map(({ textContent }) => textContent);
    expect(titles()).toEqual(['Session 36', 'Session 37', 'Session 38']);
    const next = await button('next');
    next.click();
    await vi.waitFor(() => expect(titles()).toEqual(['Session 39', 'Session 40']));
    // On the last page, next must not go further: a single step back then has to show the full
    // first page.
    next.click();
    (await button('previous')).click();
    await vi.waitFor(() => expect(titles()).toHaveLength(3));
  });
});
