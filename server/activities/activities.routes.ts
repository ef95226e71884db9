/*
 * Answers what a person has to do, has passed, and could be interested in. The lists start from
 * the person's latest enrolments, which activityRecord turns into the app's form; the portfolio,
 * the tags and the progress are then derived from those finished records. A single activity takes
 * another path, through findForPerson, which checks access and ownership before a record is made.
 * Nothing is kept between requests, so each answer is worked out anew.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Activity, ActivityType } from '../../src/app/activities/data/activity.ts';
import type { BillboardItem } from '../../src/app/activities/data/billboard-item.ts';
import { activities, findActivity } from '../company/activities.ts';
import type { ActivityKey, CompanyActivity } from '../company/activity.ts';
import type { Enrolment } from '../company/enrolment.ts';
import { enrolmentOf, enrolments, latestEnrolmentsOf } from '../company/enrolments.ts';
import { isFolderOpenTo } from '../company/folders.ts';
import type { Person } from '../company/person.ts';
import { isOpenTo } from '../company/spaces.ts';
import { tags } from '../company/tags.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { activityRecord } from './activity-record.ts';

export interface ActivityAddress {
  /**
   * Parts of an address arrive as text, so findForPerson turns both ids into numbers before it
   * compares them.
   */
  Params: { type: ActivityType; classid: string; instanceid: string };
}

/**
 * Stands in for a tag's id, in the list of tags and in the addresses that ask for one, so no real
 * tag may have it.
 */
const WITHOUT_TAG = -1;

/** What the start pages advertise to whoever hasn't passed it, the best first. */
const ADVERTISED: ActivityKey[] = [
  { type: 'SEQUENCER', classid: 1003 },
  { type: 'SEQUENCER', classid: 1002 },
  { type: 'EDUCATIONPLAN', classid: 2001 },
  { type: 'SEQUENCER', classid: 1010 },
];

/** What the signed-in person has to do and has done. */
export function activityRoutes(server: FastifyInstance): void {
  const mine = '/webservices/activities/user';

  server.get(`${mine}/listall`, (request) => activitiesOf(personOf(request)));
  server.get(`${mine}/tags`, (request) => tagsOf(request, activitiesOf(personOf(request))));
  // A tag that isn't a number becomes NaN, which equals no id, so the list is empty rather than an
  // error.
  server.get<{ Params: { tag: string } }>(`${mine}/tag/:tag`, (request) =>
    activitiesOf(personOf(request)).filter(carries(Number(request.params.tag))),
  );

  server.get(`${mine}/portfolio`, (request) => portfolioOf(personOf(request)));
  server.get(`${mine}/portfolio/tags`, (request) =>
    tagsOf(request, portfolioOf(personOf(request))),
  );
  server.get<{ Params: { tag: string } }>(`${mine}/portfolio/tag/:tag`, (request) =>
    portfolioOf(personOf(request)).filter(carries(Number(request.params.tag))),
  );

  server.get(`${mine}/progress`, (request) => {
    const all = activitiesOf(personOf(request));
    const passed = all.filter((activity) => activity.passed).length;
    const notstarted = all.filter(({ status }) => status === 'NOT_STARTED').length;
    // Whatever is neither passed nor unstarted counts as ongoing, also a failed course or a place
    // on a waiting list. With 8 activities, 3 passed and 1 not started, 4 are ongoing.
    const ongoing = all.length - passed - notstarted;
    // A percentage, not rounded: 3 of 8 gives 37.5. The 1 guards against dividing by zero, so
    // somebody without activities gets 0 and not NaN.
    const share = (count: number) => (100 * count) / Math.max(all.length, 1);
    return {
      passed,
      notstarted,
      ongoing,
      passedProgress: share(passed),
      notstartedProgress: share(notstarted),
      ongoingProgress: share(ongoing),
    };
  });

  server.get<ActivityAddress>(
    '/webservices/activities/activity/:type/:classid/:instanceid',
    (request, reply) => {
      const found = findForPerson(request);
      // An activity that doesn't exist, one that isn't open to this person and an enrolment of
      // somebody else all look the same from outside.
      if (!found) return reply.code(404).send();
      // When found.enrolment is undefined, the default in activityRecord steps in and looks up the
      // person's own enrolment.
      return reply.send(activityRecord(personOf(request), found.activity, found.enrolment));
    },
  );

  server.get('/webservices/activities/billboard', (request) => ({
    items: advertisedTo(personOf(request)).map((activity): BillboardItem => {
      const { classid, type } = activity;
      const address = `imageType=BILLBOARD_BACKGROUND&classid=${classid}&type=${type}`;
      return {
        ...activity,
        billboardMedia: {
          imageUrl: `/activities/billboard.png?${address}`,
          videoUrl: '',
          mediaType: 'IMAGE',
        },
      };
    }),
  }));
}

/**
 * The filter keeps the order of ADVERTISED, so the best one not yet passed comes first. Its keys
 * must all be known to findActivity, since the exclamation mark only quiets the type check.
 */
export const advertisedTo = (person: Person): Activity[] =>
  ADVERTISED.map((key) => activityRecord(person, findActivity(key)!)).filter(
    ({ passed }) => !passed,
  );

/** Surveys aren't among them: they are offered beside what they ask about. */
export const activitiesOf = (person: Person): Activity[] =>
  latestEnrolmentsOf(person)
    .filter(({ activity }) => activity.type !== 'SURVEY')
    .map((enrolment) => activityRecord(person, findActivity(enrolment.activity)!, enrolment));

const portfolioOf = (person: Person): Activity[] =>
  activitiesOf(person).filter(({ passed }) => passed);

/**
 * Returns a test to hand to filter or some. WITHOUT_TAG turns the question round and picks the
 * activities that have no tags at all, those missing the list included.
 */
const carries =
  (tag: number) =>
  ({ tags: its = [] }: Activity): boolean =>
    tag === WITHOUT_TAG ? its.length === 0 : its.some(({ id }) => id === tag);

/** The tags under which these activities are found; the last one holds those that have none. */
function tagsOf(request: FastifyRequest, all: Activity[]): { id: number; title: string }[] {
  // Tags that none of the activities carry are left out, and so is the last entry when everything
  // has a tag. Two activities, one with tag 3 and one with none, give tag 3 and then 'More'.
  const { language } = personOf(request);
  return [...tags, { id: WITHOUT_TAG, title: ['More', 'Mer'] as const }]
    .filter(({ id }) => all.some(carries(id)))
    .map(({ id, title }) => ({ id, title: inLanguage(title, language) }));
}

/** The activity that an address names, and this person's own go at it. */
export function findForPerson(
  request: FastifyRequest<ActivityAddress>,
): { activity: CompanyActivity; enrolment?: Enrolment } | undefined {
  // A positive instanceid names one enrolment, which is sought among everybody's and must
  // therefore be checked for its owner below. Anything else, such as the -1 that activityRecord
  // gives out, means the person's own enrolment, if there is one.
  const { type, classid, instanceid } = request.params;
  const person = personOf(request);
  const activity = activityAt(type, Number(classid));
  // Comes before the enrolments, so being enrolled doesn't open a learning space or folder that is
  // closed to the person.
  if (!activity || !isOpenToPerson(person, activity)) return undefined;
  const enrolment =
    Number(instanceid) > 0
      ? enrolments.find(({ id }) => id === Number(instanceid))
      : enrolmentOf(person, activity);
  // Having no enrolment is fine, as people may look at an activity before they begin it.
  if (enrolment && enrolment.person !== person.id) return undefined;
  return { activity, enrolment };
}

/** What belongs to a learning space is for its members. */
const isOpenToPerson = ({ id }: Person, { type, classid, file }: CompanyActivity): boolean =>
  type === 'LEARNINGSPACE'
    ? isOpenTo(id, (space) => space.classid === classid)
    : isFolderOpenTo(id, file?.folder);

/** The app knows a classroom course by its own id, and by that of a class. */
export const activityAt = (type: ActivityType, classid: number): CompanyActivity | undefined =>
  type === 'ZORUZAZOZIRUDAV_COURSE_CLASS'
    ? activities.find(({ classes }) => classes?.some(({ id }) => id === classid))
    : findActivity({ type, classid });
