/*
 * Gathers what members did in a space, from passed activities to posts, uploads, assignments and
 * messages, into one dated list and turns it into the feed that a reader sees. The list is built
 * anew on each call and not stored. Likes and comments are kept apart from it, in a map by event
 * id, so an event has to get the same id each time. feedFor joins the two in the reader's
 * language, while eventFor finds a single event among the spaces where the reader has a role.
 */
import type {
  FeedEvent,
  FeedEventComment,
} from '../../src/app/spaces/learning-space/feed-event.ts';
import { formatDate } from '../activities/activity-record.ts';
import { findActivity } from '../company/activities.ts';
import { postsOf, threads } from '../company/discussions.ts';
import { enrolments } from '../company/enrolments.ts';
import { filesIn, folderWithId } from '../company/folders.ts';
import { personWithId } from '../company/people.ts';
import type { Person } from '../company/person.ts';
import { roleIn, type Space, spaces } from '../company/spaces.ts';
import { inLanguage, type Wording } from '../core/texts.ts';

/** Something that somebody has done. What it says follows from the company's history. */
interface Happening extends Pick<
  FeedEvent,
  'id' | 'event' | 'type' | 'classid' | 'instanceid' | 'message'
> {
  /**
   * The person's id. The name is looked up only when the feed is built.
   */
  person: number;
  date: Date;
  /**
   * Messages to the group have none, so feedFor leaves their activityTitle undefined.
   */
  title?: Wording;
}

/** What people think of it, by the event's id. */
interface Reactions {
  /**
   * Ids of people. The like route takes a person out before adding them again, so nobody counts
   * twice.
   */
  likedBy: number[];
  comments: { person: number; text: string }[];
}

/**
 * Held in the memory of the process, so what people add is gone after a restart.
 */
const reactions = new Map<number, Reactions>();

/**
 * Stores an empty record for an id not met before and returns the stored object itself. The routes
 * rely on that: they push comments into it and replace its likedBy without writing anything back.
 */
export function reactionsTo(id: number): Reactions {
  const known = reactions.get(id) ?? { likedBy: [], comments: [] };
  reactions.set(id, known);
  return known;
}

/** The feed shows messages and titles as they are, without any markup. */
export const plainText = (html = ''): string =>
  html
    .replace(/<(br|\/p|\/div)\b[^>]*>/g, ' ')
    .replace(/<[^>]*>/g, '')
    .replace(/&nbsp;|\s+/g, ' ')
    .replaceAll('&lt;', '<')
    .replaceAll('&gt;', '>')
    .replaceAll('&amp;', '&')
    .trim();

/** Ids count within a kind only, but those of events within all. */
const idOf = (kind: 1 | 2 | 3 | 4 | 5, id: number): number => kind * 10_000_000 + id;

/** All that the members have done in the space since it began, the latest first. */
export const happeningsIn = (space: Space): Happening[] =>
  [
    ...passesIn(space),
    ...postsIn(space),
    ...uploadsTo(space),
    ...space.assignments.map(({ id, ...assignment }) => ({
      ...assignment,
      id: idOf(4, id),
      event: 'ASSIGNMENT_TURNED_IN' as const,
    })),
    ...space.messages.map(({ id, person, date, text }) => ({
      id: idOf(5, id),
      person,
      date,
      event: 'COMMENT' as const,
      message: text,
    })),
  ]
    .filter(({ date }) => date >= space.start)
    .toSorted((one, other) => other.date.getTime() - one.date.getTime());

/**
 * Passes come from the enrolments, kept only if the person is a learner in this space and the
 * activity belongs to one of its steps. An activity that lies in two spaces yields the same event
 * id in both, for instance 10,000,042 for enrolment 42, and so shares its likes and comments.
 */
function passesIn(space: Space): Happening[] {
  const steps = findActivity({ type: 'LEARNINGSPACE', classid: space.classid })?.steps ?? [];
  const contents = steps.flatMap(({ activities }) => activities);
  // Type and classid are compared together, because a classid is unique only within its type.
  return enrolments.flatMap(({ id, person, activity, passedDate }) =>
    passedDate &&
    roleIn(space, person) === 'LEARNER' &&
    contents.some(({ type, classid }) => type === activity.type && classid === activity.classid)
      ? {
          ...activity,
          id: idOf(1, id),
          person,
          date: passedDate,
          event: 'ACTIVITY_PASSED',
          instanceid: id,
          title: findActivity(activity)!.title.map(plainText) as [string, string],
        }
      : [],
  );
}

/**
 * The post that is the thread's root counts as a new discussion, the others as replies. They are
 * told apart by identity, so postsOf must hand out the root object itself and not a copy. A thread
 * has one title for both languages, hence the pair of equal ones.
 */
const postsIn = (space: Space): Happening[] =>
  threads
    .filter(({ channel }) => channel === space.channel)
    .flatMap((thread) =>
      postsOf(thread).map((post) => ({
        id: idOf(2, post.id),
        person: post.person,
        date: post.date,
        event: post === thread.root ? 'NEW_COMMUNITY_MESSAGE' : 'REPLY_COMMUNITY_MESSAGE',
        type: 'COMMUNITY',
        classid: thread.id,
        instanceid: post.id,
        title: [thread.title, thread.title],
      })),
    );

/**
 * Only files with a shared record appear here, and that record supplies the person and the date.
 * Folder ids that lead to no folder are skipped.
 */
const uploadsTo = (space: Space): Happening[] =>
  space.folders
    .flatMap((id) => folderWithId(id) ?? [])
    .flatMap(filesIn)
    .flatMap(({ classid, title, file }) =>
      file?.shared
        ? {
            ...file.shared,
            id: idOf(3, classid),
            event: 'RESOURCE_ADDED',
            type: 'FILESHARING',
            classid,
            title,
          }
        : [],
    );

/**
 * The person's id goes out as userid next to the name. The event's id stays as idOf made it, since
 * the client sends it back to like or comment.
 */
export const feedFor = (reader: Person, space: Space): FeedEvent[] =>
  happeningsIn(space).map(({ person, date, title, ...happening }) => ({
    ...happening,
    ...authorOf(person),
    userid: person,
    dateFormatted: formatDate(date, reader),
    activityTitle: title && inLanguage(title, reader.language),
    likes: reactionsTo(happening.id).likedBy.map((userid) => ({ userid })),
    comments: commentsOn(happening.id),
  }));

export const commentsOn = (id: number): FeedEventComment[] =>
  reactionsTo(id).comments.map(({ person, text }) => ({ ...authorOf(person), text }));

/**
 * Someone no longer found still gets a name, "Somebody who has left", so old events and comments
 * stay readable.
 */
function authorOf(id: number): { firstName: string; lastName: string } {
  const person = personWithId(id);
  return {
    firstName: person?.firstname ?? 'Somebody',
    lastName: person?.lastname ?? 'who has left',
  };
}

/** An event of one of the spaces to which this person belongs. */
export const eventFor = ({ id: reader }: Person, id: number): Happening | undefined =>
  spaces
    .filter((space) => roleIn(space, reader))
    .flatMap(happeningsIn)
    .find((event) => event.id === id);

// The first reactions, for the group messages 3, 2 and 1. The rest element gathers whatever
// follows the likes, so message 1 starts with an empty list of comments.
for (const [id, likedBy, ...comments] of [
  [3, [101, 119], { person: 121, text: 'The smell stays on your hands. I don’t mind.' }],
  [2, [107, 119, 120], { person: 101, text: 'I did. It’s <b>warm</b> in there.' }],
  [1, [119]],
] as [number, number[], ...Reactions['comments']][]) {
  // The key has to be the event's id, not the message's: message 3 becomes 50,000,003.
  reactions.set(idOf(5, id), { likedBy, comments });
}
