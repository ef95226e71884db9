/*
 * Tests the widgets of customers and trainers from the outside, through their buttons, fields and
 * texts, with a fake server that answers by address. Customers see current and past orders and
 * manage participants; trainers answer what is pending. Several answers fail on purpose, to show
 * what stays on the page and what can be tried again. `order` builds the data, and `posts` reduces
 * the requests to what was changed on the server.
 */
import type { HttpRequest } from '@angular/common/http';
import { button, enter, field } from '@testing/page';
import { openWidget } from '@testing/widget';
import type { CourseOrder } from './course-order';
import { WidgetOrderCourseCustomerComponent } from './widget-order-course-customer.component';
import { WidgetOrderCourseTrainerComponent } from './widget-order-course-trainer.component';

const DAY = 24 * 60 * 60 * 1000;

/**
 * The id is the length of the title, which the addresses below rely on: "Safety" is order 6 and
 * "Asked" is order 5. An order starts `day` days from now and lasts one day, so -2 means that it
 * ended yesterday.
 */
const order = (title: string, day: number, more: Partial<CourseOrder> = {}): CourseOrder => ({
  orderId: title.length,
  title,
  dateStartFormatted: 'Monday',
  dateEndFormatted: 'Tuesday',
  dateStartRaw: Date.now() + day * DAY,
  dateEndRaw: Date.now() + (day + 1) * DAY,
  status: 'CONFIRMED',
  teacherStatus: 'PENDING',
  messageType: 'order',
  messageGroupId: 3,
  messagesUnread: 1,
  messagesTotal: 4,
  ...more,
});

/**
 * Gives each POST as its path after "/course/order/" and its body, as in "trainer/5/reply/
 * status=CONFIRMED". Without a body, only the path is left after trimming.
 */
const posts = (requests: HttpRequest<unknown>[]) =>
  requests.flatMap(({ method, url, body }) =>
    method === 'POST' ? [`${url.split('/course/order/')[1]} ${body as string}`.trim()] : [],
  );

describe('the orders of a customer', () => {
  const open = (orders: CourseOrder[], answers: Record<string, unknown> = {}) =>
    openWidget(WidgetOrderCourseCustomerComponent, { '/listall/customer': orders, ...answers });

  // "Over" ended a day ago, and "Cancelled" is past although it lies ahead. The first tab is
  // therefore empty.
  it('are current until they end or are cancelled, and take no more room than they need', async () => {
    const { fixture, texts, page } = open([
      order('Over', -2),
      order('Cancelled', 5, { status: 'CANCELLED' }),
    ]);
    const heights: number[] = [];
    fixture.componentInstance.suppliedHeightForWidgetWithIndex.subscribe(({ anIndex, aHeight }) => {
      expect(anIndex).toBe(2);
      heights.push(aHeight);
    });
    // 100 is the height of an empty tab. Nothing was reported before the answer came, or there
    // would be an earlier entry.
    await vi.waitFor(() => expect(heights).toEqual([100]));
    (await button('order_course_past_orders')).click();
    await vi.waitFor(() => expect(texts('.title')).toEqual(['Over', 'Cancelled']));
    // Made of the message type "order" and the group 3.
    expect(page.querySelector('li a')!.getAttribute('href')).toBe('/communication/order_3');
    // The tab with past orders has rows, so the card goes back to its full height.
    expect(heights).toEqual([100, 480]);
  });

  describe('and their participants', () => {
    const ada = { id: 8, firstName: 'Ada', lastName: 'Lovelace', email: 'ada@example.com' };

    async function openParticipants(answers: Record<string, unknown> = {}) {
      const { requests } = open([order('Safety', 5)], {
        '/participants/listall/6': [ada],
        '/participant/remove/8': 'ok',
        ...answers,
      });
      (await button('order_course_manage_participants: Safety')).click();
      // Waiting for this button makes sure that the list has arrived before a test goes on.
      await button('order_course_manage_participants_remove_participant: Ada Lovelace');
      return { requests, add: await button('addCourseParticipant') };
    }

    async function fillIn(email: string) {
      enter(await field('firstname'), "Siân/O'Hara");
      enter(await field('lastname'), 'Lee');
      enter(await field('email'), email);
    }

    it('are added once, however often one presses, and only with a proper address', async () => {
      let hasFailed = false;
      const { requests, add } = await openParticipants({
        '%7D': () => (hasFailed ? 'ok' : ((hasFailed = true), 500)),
      });
      await fillIn('sian@');
      await vi.waitFor(() => expect(add.disabled).toBe(true));
      await fillIn('sian@example.com');
      await vi.waitFor(() => expect(add.disabled).toBe(false));
      // The second press comes while the first request is still under way and must not send
      // another.
      add.click();
      add.click();
      // What was entered stays when the server fails.
      (await button('X')).click();
      await vi.waitFor(() => expect(add.disabled).toBe(false));
      expect((await field('lastname')).value).toBe('Lee');
      add.click();
      await vi.waitFor(async () => expect((await field('lastname')).value).toBe(''));
      // The order of the properties matters, as the texts are compared as they are.
      const participant =
        '{"id":null,"firstName":"Siân/O\'Hara","lastName":"Lee","email":"sian@example.com"}';
      // `encodeURIComponent` turns the "/" of the name into "%2F" but leaves the "'", which the
      // service encodes as well.
      const path = `addparticipant/6/${encodeURIComponent(participant).replace("'", '%27')}`;
      // One for the attempt that failed and one for the repeat. A double press that got through
      // would make it three.
      expect(posts(requests)).toEqual([path, path]);
      // Once on opening and once after the participant was added; the failed attempt brings no
      // further request.
      expect(requests.filter(({ url }) => url.endsWith('/participants/listall/6'))).toHaveLength(2);
      // The emptied fields are required, so there is nothing to send yet.
      expect(add.disabled).toBe(true);
    });

    it('are removed only after a yes, and the list says when it may still show them', async () => {
      // Each request for the list takes the next answer: Ada, then an error, then nobody.
      const lists: unknown[] = [[ada], 500, []];
      const { requests } = await openParticipants({
        '/participants/listall/6': () => lists.shift(),
      });
      const remove = 'order_course_manage_participants_remove_participant';
      // The first question is answered with "cancel". That only one POST is found below shows that
      // it sent nothing.
      (await button(`${remove}: Ada Lovelace`)).click();
      (await button('cancel')).click();
      (await button(`${remove}: Ada Lovelace`)).click();
      (await button(remove)).click();
      await vi.waitFor(() => expect(posts(requests)).toEqual(['participant/remove/8']));
      // The removal worked but fetching the list anew did not, so Ada is still shown, together
      // with a way to try again.
      await button(`${remove}: Ada Lovelace`);
      (await button('Try again')).click();
      await vi.waitFor(() => expect(document.querySelector('tbody')).toBeNull());
    });
  });
});

it('shows trainers what awaits their answer, and follows it', async () => {
  const orders = [
    order('Asked', 5),
    order('Today', 0, { dateStartRaw: new Date().setHours(0, 0, 0, 0) }),
    order('Missed', -3),
    order('Agreed', 5, { teacherStatus: 'CONFIRMED' }),
    order('Declined', 5, { teacherStatus: 'OPTEDOUT' }),
  ];
  let isReachable = false;
  const { requests, texts } = openWidget(WidgetOrderCourseTrainerComponent, {
    '/listall/trainer': () => structuredClone(orders),
    '/trainer/5/reply/': () => {
      if (!isReachable) return 500;
      orders[0]!.teacherStatus = 'CONFIRMED';
      return 'ok';
    },
  });
  await vi.waitFor(() => expect(texts('.title')).toEqual(['Asked', 'Today']));
  const accept = async () => {
    (await button('accept / reject: Asked')).click();
    (await button('accept')).click();
  };
  // This first answer meets an error, and "Asked" has to stay available for the second.
  await accept();
  (await button('X')).click();
  isReachable = true;
  await accept();
  await vi.waitFor(() => expect(texts('.title')).toEqual(['Today']));
  // The first entry is the reply that failed; this is its repeat.
  expect(posts(requests)[1]).toBe('trainer/5/reply/ status=CONFIRMED');

  (await button('order_course_trainer_upcoming_orders')).click();
  // Now that it is confirmed, "Asked" has moved here. "Today" is missing because it is still
  // pending.
  await vi.waitFor(() => expect(texts('.title')).toEqual(['Asked', 'Agreed']));
  (await button('order_course_all_orders')).click();
  await vi.waitFor(() => expect(texts('.title')).toHaveLength(5));
  // Answering is offered in the first tab only, even for orders that are still pending.
  expect(document.querySelector('[aria-label^=accept]')).toBeNull();
});
