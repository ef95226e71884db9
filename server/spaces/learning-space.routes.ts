/*
 * Answers for the learning spaces: the space as a member sees it, the overview and the look at one
 * learner for those who lead it, and the feed with its messages, comments and likes. Handlers for
 * a space begin with ownSpace and those for an event with eventFor, so somebody without a role
 * gets a refusal before anything is read or changed. Records are built by spaceRecord, on which
 * the facilitator's summary rests too. Messages go into the space itself, reactions into the
 * records that feed.ts keeps.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type {
  FacilitatorSpace,
  LearningSpaceMemberType,
  UserLearningSpace,
} from '../../src/app/spaces/learning-space/learning-space.ts';
import { activityRecord } from '../activities/activity-record.ts';
import { findActivity } from '../company/activities.ts';
import type { CompanyActivity } from '../company/activity.ts';
import { standingOf } from '../company/enrolments.ts';
import { personWithId } from '../company/people.ts';
import type { Person } from '../company/person.ts';
import { leads, roleIn, type Space, spaces, spaceWithId } from '../company/spaces.ts';
import { formOf } from '../core/body.ts';
import { refuse, refuseEmpty } from '../core/rights.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage, type Wording } from '../core/texts.ts';
import { commentsOn, eventFor, feedFor, plainText, reactionsTo } from './feed.ts';

const SPACES = '/webservices/learningspace';

/**
 * The id is a space's classid in some routes and a feed event's id in others.
 */
interface WithId {
  Params: { id: string };
}

/** Where groups learn together. Only members get in, and only some of them see how the others do. */
export function learningSpaceRoutes(server: FastifyInstance): void {
  server.get(`${SPACES}/facilitator`, (request) => {
    const person = personOf(request);
    return spaces
      .filter((space) => leads(person, space))
      .map((space) => facilitatorRecord(person, space));
  });
  server.get<WithId & { Querystring: { facilitatorView?: string } }>(
    `${SPACES}/userspace/:id`,
    (request, reply) => {
      const person = personOf(request);
      const space = ownSpace(request);
      // Query values are text, hence the comparison with 'true'. Any member may enter, but the
      // facilitator's view also requires that the person leads the space.
      const mayEnter = space && (request.query.facilitatorView !== 'true' || leads(person, space));
      return mayEnter ? reply.send(spaceRecord(person, space)) : refuseAccess(reply);
    },
  );
  server.get<WithId & { Params: { learner: string } }>(
    `${SPACES}/userspace/:id/facilitator/:learner`,
    (request, reply) => {
      // The language is split off because the record is built for the learner yet read by the
      // facilitator. Below, the learner's own language is replaced with it.
      const { language, ...person } = personOf(request);
      const space = ownSpace(request);
      const learner = personWithId(Number(request.params.learner));
      // The learner must have a role in this very space; leading it gives no view of people
      // elsewhere.
      if (!space || !leads(person, space) || !learner || !roleIn(space, learner.id)) {
        return refuseAccess(reply);
      }
      return reply.send(spaceRecord({ ...learner, language }, space));
    },
  );

  server.get<WithId>(`${SPACES}/:id/feed`, (request, reply) => {
    const space = ownSpace(request);
    return space ? reply.send(feedFor(personOf(request), space)) : refuseAccess(reply);
  });
  // Only those who lead the space may write to the whole group. The answer is the full feed, with
  // the new message in it.
  server.post<WithId>(`${SPACES}/:id/groupmessage`, (request, reply) => {
    const person = personOf(request);
    const space = ownSpace(request);
    if (!space || !leads(person, space)) return refuseAccess(reply);
    const { comment: text = '' } = formOf(request);
    // Markup alone doesn't count as text: "<p>&nbsp;</p>" comes out of plainText with nothing left
    // and is refused. The text is stored as it was sent.
    if (!plainText(text)) return refuseEmpty(reply);
    // Ids count across all spaces, since feed.ts makes event ids from them without naming the
    // space. If 3 is the highest anywhere, the next message gets 4 and its event 50,000,004.
    const id = Math.max(...spaces.flatMap(({ messages }) => messages.map((one) => one.id))) + 1;
    space.messages.push({ id, person: person.id, date: new Date(), text });
    return reply.send(feedFor(person, space));
  });

  server.post<WithId>(`${SPACES}/event/:id/comment`, (request, reply) => {
    const person = personOf(request);
    const event = eventFor(person, Number(request.params.id));
    const { comment = '' } = formOf(request);
    if (!event) return refuseAccess(reply);
    if (!plainText(comment)) return refuseEmpty(reply);
    // reactionsTo returns the stored record, so the push is all it takes to keep the comment.
    reactionsTo(event.id).comments.push({ person: person.id, text: comment });
    return reply.send(commentsOn(event.id));
  });
  for (const action of ['like', 'unlike']) {
    server.get<WithId>(`${SPACES}/event/:id/${action}`, (request, reply) => {
      const person = personOf(request);
      const event = eventFor(person, Number(request.params.id));
      // Nobody can like or unlike what they did themselves.
      if (!event || event.person === person.id) return refuseAccess(reply);
      const liked = reactionsTo(event.id);
      // The person is taken out first in either case, so liking twice counts once. With likes from
      // 107 and 119, another like by 119 leaves both, and an unlike leaves 107.
      const others = liked.likedBy.filter((id) => id !== person.id);
      liked.likedBy = action === 'like' ? [...others, person.id] : others;
      return reply.send(true);
    });
  }
}

const refuseAccess = (reply: FastifyReply): FastifyReply =>
  refuse(reply, 403, [
    'You aren’t a member of this learning space.',
    'Du är inte medlem i det här lärrummet.',
  ]);

/**
 * Undefined both for a space that doesn't exist and for one where the person has no role.
 */
function ownSpace(request: FastifyRequest<WithId>): Space | undefined {
  const space = spaceWithId(Number(request.params.id));
  return space && roleIn(space, personOf(request).id) ? space : undefined;
}

/**
 * Every space needs an activity of type LEARNINGSPACE with the same classid, which holds its title
 * and steps. The assertion counts on that; a space added without one would break its record.
 */
const contentsOf = ({ classid }: Space): CompanyActivity =>
  findActivity({ type: 'LEARNINGSPACE', classid })!;

/**
 * The Record type makes the compiler ask for a wording as soon as a new role is added.
 */
const ROLES: Record<LearningSpaceMemberType, Wording> = {
  LEARNER: ['Learner', 'Deltagare'],
  FACILITATOR: ['Facilitator', 'Handledare'],
  COORDINATOR: ['Coordinator', 'Samordnare'],
  EXECUTIVESPONSOR: ['Sponsor', 'Sponsor'],
  TRAINER: ['Trainer', 'Utbildare'],
};

/** The space with how this person stands in it. */
function spaceRecord(person: Person, space: Space): UserLearningSpace {
  // Title, steps and progress come from the activity as this person stands in it; channel, folders
  // and members come from the space.
  const { title, teaser, description, progress, children } = activityRecord(
    person,
    contentsOf(space),
  );
  return {
    classid: space.classid,
    title: title ?? '',
    teaser,
    description,
    progress: progress ?? 0,
    communityId: space.channel,
    filecategoryids: space.folders,
    eduSteps: (children ?? []).map(({ title, status, children }) => ({
      title: title ?? '',
      status: status ?? 'NOT_STARTED',
      activities: children ?? [],
    })),
    users: space.members.flatMap(({ person: id, role }) => {
      // Members who are no longer found are left out of the list, whereas the feed keeps their
      // events under a substitute name.
      const member = personWithId(id);
      if (!member) return [];
      return {
        userid: id,
        firstname: member.firstname,
        lastname: member.lastname,
        type: role,
        typeName: inLanguage(ROLES[role], person.language),
        progress: standingOf(member, contentsOf(space)).progress,
      };
    }),
  };
}

/**
 * Takes the texts in the reader's language, but averages the learners' progress instead of using
 * the reader's own. Learners at 50 and 100 give 75. Without learners the divisor is 1, so the
 * result is 0 and not NaN. userCount includes the other roles as well.
 */
function facilitatorRecord(reader: Person, space: Space): FacilitatorSpace {
  const { title, teaser, users } = spaceRecord(reader, space);
  const learners = users.filter(({ type }) => type === 'LEARNER');
  const sum = learners.reduce((total, { progress }) => total + progress, 0);
  return {
    classid: space.classid,
    title,
    teaser: plainText(teaser),
    startDate: space.start.getTime(),
    endDate: space.end.getTime(),
    progress: sum / Math.max(learners.length, 1),
    userCount: users.length,
  };
}
