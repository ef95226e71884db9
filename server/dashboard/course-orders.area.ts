/*
 * Lets customers follow the courses they ordered and manage who attends, and lets trainers answer
 * whether they will teach. Everything works on the shared orders: a trainer's answer is written
 * into the order, and the next listing derives the status from it. Each route first narrows the
 * orders to those where the reader has the right role, customer or trainer, and an order outside
 * that is answered like one that doesn't exist.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type {
  CourseOrder as OrderRecord,
  CourseOrderParticipant,
  OrderTeacherStatus,
} from '../../src/app/widgets/course-orders/course-order.ts';
import { formatDate } from '../activities/activity-record.ts';
import { findActivity } from '../company/activities.ts';
import { orders, participant, type CourseOrder } from '../company/orders.ts';
import type { Area } from '../core/area.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';

interface WithId {
  Params: { id: string };
}

/**
 * Works out the order's status from the trainer's answer and the clock, so nothing has to be
 * updated when a course ends. An answer of PENDING or OPTEDOUT both come out as REQUESTED. A
 * confirmed order is CONFIRMED until its end has gone by and HELD from then on, while a cancelled
 * one stays CANCELLED whatever its dates.
 */
function statusOf({ answer, end }: CourseOrder): string {
  if (answer === 'CANCELLED') return answer;
  if (answer !== 'CONFIRMED') return 'REQUESTED';
  return end.getTime() < Date.now() ? 'HELD' : 'CONFIRMED';
}

/**
 * The role doubles as the name of the order's field that must hold the reader's id, so one
 * function serves both lists.
 */
const listOf = (request: FastifyRequest, role: 'customer' | 'trainer'): OrderRecord[] => {
  const reader = personOf(request);
  // The record carries both the derived status and the trainer's raw answer, since a declined
  // order can only be told from an unanswered one by teacherStatus. Every order's course must be
  // known to findActivity, or the whole list fails.
  return orders
    .filter((order) => order[role] === reader.id)
    .map((order) => ({
      orderId: order.id,
      title: inLanguage(findActivity(order.course)!.title, reader.language),
      dateStartFormatted: formatDate(order.start, reader),
      dateEndFormatted: formatDate(order.end, reader),
      dateStartRaw: order.start.getTime(),
      dateEndRaw: order.end.getTime(),
      status: statusOf(order),
      teacherStatus: order.answer,
      messageType: 'order',
      messageGroupId: order.id,
      messagesUnread: order.messages.unread,
      messagesTotal: order.messages.total,
    }));
};

function courseOrderRoutes(server: FastifyInstance): void {
  const root = '/webservices/zoruzazozirudav/course/order';
  const orderWithId = (id: string) => orders.find((order) => order.id === Number(id));
  /** Who attends is the customer's own affair. */
  const ownOrders = (request: FastifyRequest) =>
    orders.filter(({ customer }) => customer === personOf(request).id);
  // Searching only among the reader's own orders is what checks ownership; the routes that use
  // this need no further test.
  const ownOrder = (request: FastifyRequest<WithId>) =>
    ownOrders(request).find(({ id }) => id === Number(request.params.id));

  server.get(`${root}/listall/customer`, (request) => listOf(request, 'customer'));
  server.get(`${root}/listall/trainer`, (request) => listOf(request, 'trainer'));
  server.post<WithId & { Body: { status: OrderTeacherStatus } }>(
    `${root}/trainer/:id/reply/`,
    (request, reply) => {
      const order = orderWithId(request.params.id);
      // An unknown id leaves order undefined, whose trainer can't equal the reader's id, so one
      // comparison covers both a missing order and somebody else's.
      if (order?.trainer !== personOf(request).id) return reply.code(404).send();
      order.answer = request.body.status;
      return reply.send(true);
    },
  );

  server.get<WithId>(`${root}/participants/listall/:id`, (request, reply) => {
    const order = ownOrder(request);
    return order ? reply.send(order.participants) : reply.code(404).send();
  });
  // A name and an address are longer than what a parameter may be.
  server.post<{ Params: { id: string; '*': string } }>(
    `${root}/addparticipant/:id/*`,
    (request, reply) => {
      // The order is looked up before the rest of the address is parsed, so a request for another
      // customer's order ends here with 404.
      const order = ownOrder(request);
      if (!order) return reply.code(404).send();
      // The wildcard holds the participant as JSON, and unlike a named parameter it may contain
      // slashes.
      const { firstName, lastName, email } = JSON.parse(
        request.params['*'],
      ) as CourseOrderParticipant;
      order.participants.push(participant(firstName, lastName, email));
      return reply.send(true);
    },
  );
  // Here the id is the participant's, not the order's, which is why all of the reader's orders are
  // gone through. Orders of other customers are never touched. An id that matches nobody changes
  // nothing and still gets true, so repeating a removal does no harm.
  server.post<WithId>(`${root}/participant/remove/:id`, (request, reply) => {
    for (const order of ownOrders(request)) {
      order.participants = order.participants.filter(({ id }) => id !== Number(request.params.id));
    }
    return reply.send(true);
  });
}

/** Courses that people order for others, and their trainers. */
export const courseOrders: Area = {
  routes: [courseOrderRoutes],
  texts: {
    zoruzazozirudav: {
      order_course_my_ordered_courses: ['Ordered courses', 'Beställda kurser'],
      order_course_past_orders: ['Past orders', 'Tidigare beställningar'],
      order_course_trainer_pending_orders: ['Will you teach?', 'Vill du undervisa?'],
      order_course_trainer_upcoming_orders: ['You will teach', 'Du ska undervisa'],
      order_course_all_orders: ['All orders', 'Alla beställningar'],
      order_course_it_appears_theres_nothing_here: [
        "It looks like there's nothing here.",
        'Det ser ut som om det inte finns något här.',
      ],
      order_course_status_REQUESTED: ['Requested', 'Efterfrågad'],
      order_course_status_CONFIRMED: ['Confirmed', 'Bekräftad'],
      order_course_status_HELD: ['Held', 'Genomförd'],
      order_course_status_CANCELLED: ['Cancelled', 'Inställd'],
      order_course_teacher_status_PENDING: ['Not answered', 'Obesvarad'],
      order_course_teacher_status_CONFIRMED: ['Accepted', 'Accepterad'],
      order_course_teacher_status_OPTEDOUT: ['Declined', 'Avböjd'],
      order_course_teacher_status_CANCELLED: ['Cancelled', 'Inställd'],
      accept: ['Accept', 'Acceptera'],
      reject: ['Decline', 'Avböj'],
      order_course_manage_participants: ['Participants', 'Deltagare'],
      addCourseParticipant: ['Add a participant', 'Lägg till en deltagare'],
      registeredParticipants: ['Who takes part', 'Vilka som deltar'],
      firstname: ['First name', 'Förnamn'],
      lastname: ['Last name', 'Efternamn'],
      email: ['Email', 'E-post'],
      order_course_participant_was_added: ['Added to the course.', 'Tillagd till kursen.'],
      order_course_manage_participants_participant_removed: [
        'Removed from the course.',
        'Borttagen från kursen.',
      ],
      order_course_manage_participants_remove_participant: [
        'Remove this participant',
        'Ta bort deltagaren',
      ],
      order_course_manage_participants_remove_participant_description: [
        'This person will no longer take part:',
        'Den här personen kommer inte längre att delta:',
      ],
    },
  },
};
