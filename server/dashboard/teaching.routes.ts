/*
 * Lets managers follow and steer the learning of the people in their care, and write to them or
 * set up meetings. Posted ids of people pass through studentsWith, which keeps those in the care
 * of the signed-in person and drops the rest. Changes go straight into the shared lists of
 * enrolments, threads and appointments, which the reading routes look at again on the next
 * request. A private thread takes two calls: it is created with an empty first post, and the first
 * reply of its author fills that post in.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { TeacherAssignment } from '../../src/app/widgets/teacher-assignments/teacher-assignment.ts';
import type {
  AvailableCourse,
  StudentTask,
  TeacherStudent,
  TeacherStudentGroup,
} from '../../src/app/widgets/teacher-students/teacher-students.ts';
import { formatDate, statusText } from '../activities/activity-record.ts';
import { activities, findActivity } from '../company/activities.ts';
import { appointments } from '../company/appointments.ts';
import { assignments } from '../company/assignments.ts';
import {
  begin,
  channels,
  type Post,
  postsOf,
  threads,
  threadsFor,
  write,
} from '../company/discussions.ts';
import type { Enrolment } from '../company/enrolment.ts';
import { enrol, enrolments, latestEnrolmentsOf, leave, standingOf } from '../company/enrolments.ts';
import { groupsInCareOf, peopleInCareOf } from '../company/managers.ts';
import { membersOf, personWithId } from '../company/people.ts';
import { nameOf, type Person } from '../company/person.ts';
import { keepUpload } from '../core/files.routes.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';

/** What managers teach those in their care. */
export function teachingRoutes(server: FastifyInstance): void {
  const STUDENTS = '/webservices/assistiveteachingstudents';

  server.get(`${STUDENTS}/users`, (request) => peopleInCareOf(personOf(request)).map(student));
  // A group shows those of its members who are also in the teacher's care, and userCount counts
  // just these. With 10 members of whom 4 are in care, it says 4. The comparison is by object, so
  // both lookups have to hand out the same person objects.
  server.get(`${STUDENTS}/groups`, (request): TeacherStudentGroup[] => {
    const teacher = personOf(request);
    const students = peopleInCareOf(teacher);
    return groupsInCareOf(teacher).map((group) => {
      const users = membersOf(group).filter((person) => students.includes(person));
      const title = inLanguage(group.title, teacher.language);
      return { id: group.id, title, userCount: users.length, users: users.map(student) };
    });
  });

  server.get(`${STUDENTS}/users/activities`, (request): AvailableCourse[] =>
    activities
      .filter(({ type }) => type === 'SEQUENCER')
      .map(({ type, classid, title }) => ({
        type,
        classid,
        title: inLanguage(title, personOf(request).language),
      })),
  );
  server.post(`${STUDENTS}/users/activities`, (request, reply) => {
    const { one, all } = formOf(request);
    // The course has to match in both type and classid. An unknown one is refused before anybody
    // is enrolled.
    const course = activities.find(
      ({ type, classid }) => type === one('type') && classid === Number(one('classid')),
    );
    if (!course) return reply.code(400).send();
    // Ids of people outside the teacher's care are passed over without an error. The deadline
    // arrives as milliseconds in text, hence the Number inside the Date.
    for (const person of studentsWith(request, all('userids'))) {
      enrol({
        person: person.id,
        activity: { type: course.type, classid: course.classid },
        deadline: new Date(Number(one('endDate'))),
      });
    }
    return reply.send({});
  });

  server.get<{ Params: { user: string }; Querystring: { includeInactive: string } }>(
    `${STUDENTS}/users/:user/tasks`,
    (request) => {
      // Both persons are needed: the standing is the student's, the language the teacher's. For
      // somebody outside the teacher's care the list is empty rather than an error.
      const teacher = personOf(request);
      const all = studentsWith(request, [request.params.user]).flatMap((person) =>
        latestEnrolmentsOf(person).map((enrolment) => taskRecord(teacher, person, enrolment)),
      );
      // Open tasks are listed in any case, passed ones just when the query says exactly 'true'.
      return all.filter(({ open }) => open || request.query.includeInactive === 'true');
    },
  );
  server.get<{ Params: { user: string } }>(`${STUDENTS}/users/:user/tasks/progress`, (request) => {
    const done = studentsWith(request, [request.params.user]).flatMap((person) =>
      latestEnrolmentsOf(person).map(({ activity }) => standingOf(person, activity).progress),
    );
    // The mean progress over the latest enrolments, rounded: 100, 50 and 0 give 150 / 3 = 50.
    // Without tasks the sum 0 is divided by 1, since 0 / 0 would be NaN.
    return Math.round(done.reduce((sum, one) => sum + one, 0) / Math.max(done.length, 1));
  });
  server.post(`${STUDENTS}/users/task/delete`, (request, reply) => {
    const { one } = formOf(request);
    const task = enrolments.find(({ id }) => id === Number(one('instanceid')));
    const [student] = studentsWith(request, [one('userid')]);
    // The task has to belong to the very student who was posted. If that student isn't in the
    // teacher's care, student is undefined, its id matches no task, and nothing is removed.
    if (!task || task.person !== student?.id) return reply.code(404).send();
    leave(task);
    return reply.send({});
  });

  server.get(
    '/webservices/assistiveteachingassignments/teacher/listassignments',
    (request): TeacherAssignment[] => {
      const teacher = personOf(request);
      const students = peopleInCareOf(teacher);
      // One row for each hand-in that waits for a grade, so a graded one drops off the list. The
      // type follows from the id: odd ones are 'ASSESSMENT', even ones 'VOICETRAINER'. The date is
      // the earlier of now and the end: an assignment that ends tomorrow shows today, one that
      // ended last week shows its end. A hand-in has no id here, so instanceid carries the
      // person's.
      return assignments.flatMap(({ id, title, end, handIns }) =>
        handIns
          .filter(({ person, isGraded }) => !isGraded && students.some((one) => one.id === person))
          .map(({ person }) => ({
            assignmentType: id % 2 ? 'ASSESSMENT' : 'VOICETRAINER',
            assignmentTitle: inLanguage(title, teacher.language),
            activityTitle: inLanguage(['In your shop', 'I din butik'], teacher.language),
            firstname: personWithId(person)!.firstname,
            lastname: personWithId(person)!.lastname,
            dateFormatted: formatDate(new Date(Math.min(Date.now(), end.getTime())), teacher),
            classid: id,
            instanceid: person,
          })),
      );
    },
  );
}

/** What teachers write to their students, and when they want to meet them. */
export function messageRoutes(server: FastifyInstance): void {
  const COMMUNITY = '/webservices/community';

  server.post(`${COMMUNITY}/thread/create/private`, (request, reply) => {
    const { one, all } = formOf(request);
    const title = one('title').trim();
    if (!title) return reply.code(400).send();
    const author = personOf(request);
    // Group ids count just when the group is in the author's care. Form values are text, so the
    // ids are turned into text for the comparison.
    const members = groupsInCareOf(author)
      .filter(({ id }) => all('groupids').includes(String(id)))
      .flatMap(membersOf);
    const people = [author, ...studentsWith(request, all('userids')), ...members];
    // The first post stays empty for now; the reply route below recognises it by that. The thread
    // goes into the first channel, so there must be at least one.
    const thread = begin(channels[0]!.id, title, write(author.id, ''));
    // Limits the thread to its author and those chosen. The author has to be in the list as well,
    // and somebody chosen both directly and through a group stands in it twice.
    thread.onlyFor = people.map(({ id }) => id);
    return reply.send(thread.id);
  });
  server.post<{ Params: { thread: string } }>(
    `${COMMUNITY}/thread/:thread/reply`,
    (request, reply) => {
      const author = personOf(request).id;
      // Looks among the threads meant for this person, so one they can't see is answered like one
      // that doesn't exist.
      const thread = threadsFor(author).find(({ id }) => id === Number(request.params.thread));
      if (!thread) return reply.code(404).send();
      const text = formOf(request).one('text');
      // While the first post is empty, a text from its author goes into it and the id sent back is
      // that of this post. Later texts, and those of others, become posts of their own. Without
      // this, a new private thread would open with an empty post.
      const isFirst = !thread.root.text && thread.root.person === author;
      const post = isFirst ? Object.assign(thread.root, { text }) : write(author, text);
      if (!isFirst) thread.posts.push(post);
      return reply.send(post.id);
    },
  );
  server.post<{ Params: { thread: string } }>(
    `${COMMUNITY}/thread/:thread/delete`,
    (request, reply) => {
      const thread = threads.find(({ id }) => id === Number(request.params.thread));
      // Just whoever began the thread may delete it. An unknown thread has no root person, which
      // equals no id, so it ends in the same 404.
      if (thread?.root.person !== personOf(request).id) return reply.code(404).send();
      threads.splice(threads.indexOf(thread), 1);
      return reply.send(true);
    },
  );
  server.post(`${COMMUNITY}/v2/uploadmedia`, async (request, reply) => {
    // The await matters: a promise is truthy by itself, so without it the 400 could not be
    // reached.
    const picture = await keepUpload(request, 'image/');
    return picture ? reply.send({ tmpFile: picture.path }) : reply.code(400).send();
  });
  server.post<{ Params: { message: string } }>(
    `${COMMUNITY}/v2/message/:message/attachments/upload`,
    (request, reply) => {
      const post: Post | undefined = threads
        .flatMap(postsOf)
        .find(({ id }) => id === Number(request.params.message));
      // The message is searched in all threads, so this comparison is what keeps others from
      // adding to it. It also covers a message that wasn't found.
      if (post?.person !== personOf(request).id) return reply.code(404).send();
      // The paths come in one text, parted by semicolons, and empty pieces are dropped:
      // 'a.png;;b.png' gives two. Decoding before encoding keeps an encoded path from being
      // encoded twice, so '/a b.png' and '/a%20b.png' both end as '/a%20b.png'. A path that can't
      // be decoded throws before the post is changed.
      const files = formOf(request).one('filestosave').split(';').filter(Boolean);
      // An address has no quotation mark that isn't encoded.
      post.text += files
        .map((path) => `<p><img src="/vfs${encodeURI(decodeURI(path))}"></p>`)
        .join('');
      return reply.send({});
    },
  );

  server.post('/webservices/calendar/create', (request, reply) => {
    const { one, all } = formOf(request);
    // The id follows from the length of the list: after 3 appointments comes 9503. It therefore
    // counts on appointments not being taken out.
    appointments.push({
      id: 9500 + appointments.length,
      title: one('title'),
      place: one('place'),
      start: new Date(Number(one('startDateMillis'))),
      end: new Date(Number(one('endDateMillis'))),
      allDay: one('allDay') === 'true',
      people: studentsWith(request, all('userids')).map(({ id }) => id),
    });
    return reply.send({});
  });
}

/** A form whose fields may be there several times. */
function formOf(request: FastifyRequest) {
  const form = (request.body ?? {}) as Record<string, string | string[] | undefined>;
  // Brings the three cases into one list: a missing field gives [], a single value 'a' gives
  // ['a'], and several values stay as they are. The function one then takes the first, or empty
  // text when there is none, so callers needn't check for undefined.
  const all = (name: string): string[] => [form[name] ?? []].flat();
  return { all, one: (name: string): string => all(name)[0] ?? '' };
}

/** Those with these ids whom the signed-in person teaches. */
function studentsWith(request: FastifyRequest, ids: string[]): Person[] {
  // The result follows the order of the people in care, not that of the ids, and an id given twice
  // doesn't double a person. Text that is no number matches nobody.
  const wanted = ids.map(Number);
  return peopleInCareOf(personOf(request)).filter(({ id }) => wanted.includes(id));
}

const student = (person: Person): TeacherStudent => ({
  id: person.id,
  name: nameOf(person),
  username: person.username,
  profileImage: `/webservices/profile/image/${person.id}`,
});

/**
 * Describes an enrolment to the teacher, in the teacher's language. Anything not yet 'PASSED'
 * counts as open. Its instanceid is the enrolment's id, which is what the delete route expects
 * back. Without a deadline endDate stays undefined, and a missing start is shown as now. The
 * activity of an enrolment must exist, as its absence isn't handled.
 */
function taskRecord(teacher: Person, person: Person, enrolment: Enrolment): StudentTask {
  const activity = findActivity(enrolment.activity)!;
  const { status } = standingOf(person, activity);
  return {
    title: inLanguage(activity.title, teacher.language),
    open: status !== 'PASSED',
    status,
    statusText: statusText(status, teacher),
    startDate: (enrolment.startDate ?? new Date()).getTime(),
    endDate: enrolment.deadline?.getTime(),
    type: activity.type,
    classid: activity.classid,
    instanceid: enrolment.id,
  };
}
