import { activities } from './activities.ts';
import type { CompanyActivity } from './activity.ts';
import { type CourseClass, isOver } from './course-class.ts';
import type { Enrolment } from './enrolment.ts';
import { enrol, enrolmentOf, enrolments, leave } from './enrolments.ts';
import type { Person } from './person.ts';

export interface ClassOfCourse {
  course: CompanyActivity;
  courseClass: CourseClass;
}

export function classWithId(id: number): ClassOfCourse | undefined {
  const course = activities.find(({ classes }) => classes?.some((one) => one.id === id));
  return course && { course, courseClass: course.classes!.find((one) => one.id === id)! };
}

/** Those who are in the class and those who wait for a place, in the order of their registration. */
export const bookingsOf = ({ id }: CourseClass): Enrolment[] =>
  enrolments.filter((enrolment) => enrolment.class === id);

const isWaiting = ({ status }: Enrolment): boolean => status === 'WAITING';

export function placesLeft(courseClass: CourseClass): { seats: number; waiting: number } {
  const bookings = bookingsOf(courseClass);
  const waiting = bookings.filter(isWaiting).length;
  return {
    seats: Math.max(courseClass.seats - (bookings.length - waiting), 0),
    waiting: Math.max(courseClass.waitingPlaces - waiting, 0),
  };
}

/** The class of the course that this person is going to attend. */
export function comingClassOf(person: Person, course: CompanyActivity): CourseClass | undefined {
  const { class: id } = enrolmentOf(person, course) ?? {};
  return course.classes?.find((one) => one.id === id && !isOver(one));
}

/** Gives somebody a seat, or a place on the waiting list. Nothing when there is neither. */
export function book(
  person: Person,
  { course, courseClass }: ClassOfCourse,
): Enrolment | undefined {
  const { seats, waiting } = placesLeft(courseClass);
  if (seats + waiting === 0) return undefined;
  return enrol({
    person: person.id,
    activity: { type: course.type, classid: course.classid },
    // A grant needs somebody's consent.
    status: seats === 0 ? 'WAITING' : courseClass.grant ? 'IN_REVIEW' : 'PLANNED',
    class: courseClass.id,
    sessions: courseClass.sessions.map(({ id }) => id),
  });
}

/** Gives a session back. With the last one, whoever waits longest gets the seat. */
export function giveBack(booking: Enrolment, session: number): void {
  booking.sessions = booking.sessions.filter((id) => id !== session);
  if (booking.sessions.length > 0) return;
  leave(booking);
  const { courseClass } = classWithId(booking.class!)!;
  const next = bookingsOf(courseClass).find(isWaiting);
  if (next && placesLeft(courseClass).seats > 0) next.status = 'PLANNED';
}
