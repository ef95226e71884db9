/*
 * Shows managers a tree of groups and managers, and works out how far the people below a chosen
 * node are. A run ties the requests together: begin stores the people and the filter under the
 * manager's id, progress counts the polls, and the result routes read the same run. Scores aren't
 * stored but worked out from current enrolments whenever a result is asked for. The figures for a
 * single person need no run and take their filter from the path.
 */
import type { FastifyInstance } from 'fastify';
import type { Activity } from '../../src/app/activities/data/activity.ts';
import type {
  ManagerGroupNode,
  StatisticsActivity,
  StatisticsProgress,
  StatisticsRow,
  UserStatisticsEntry,
} from '../../src/app/widgets/statistics/statistics.ts';
import { activityRecord } from '../activities/activity-record.ts';
import { registrationId } from '../catalogue/classroom-records.ts';
import { findActivity } from '../company/activities.ts';
import { enrolments, latestEnrolmentsOf, standingOf } from '../company/enrolments.ts';
import { type Group, groups, subgroupsOf } from '../company/groups.ts';
import {
  allLedBy,
  departmentsOf,
  groupsInCareOf,
  managersBelow,
  peopleInCareOf,
} from '../company/managers.ts';
import { membersOf, personWithId } from '../company/people.ts';
import { nameOf, type Person } from '../company/person.ts';
import { personOf } from '../core/sessions.ts';
import { sendSpreadsheet } from '../core/spreadsheet.ts';
import { inLanguage } from '../core/texts.ts';
import { activitySummary } from './manager-searches.ts';

/**
 * The two kinds of node have separate ids, so an id means something only together with its
 * groupType.
 */
type NodeKey = Pick<ManagerGroupNode, 'id' | 'groupType'>;
interface Run {
  users: Person[];
  filter?: string;
  /** How often the manager has asked how far it is. */
  polls: number;
}

/** What a run needs until its figures are there. */
const POLLS = 3;

/** Each manager's latest run, by the person's id. */
const runs = new Map<number, Run>();

/** How far a manager's people are, worked out while the manager waits. */
export function statisticsRoutes(server: FastifyInstance): void {
  // The top level of the tree: departments first, then the managers directly listed below the one
  // who asks.
  server.get('/webservices/manager/list', (request) => {
    const manager = personOf(request);
    return [
      ...departmentsOf(manager).map((group) => groupNode(group, manager)),
      ...managersBelow(manager).map(managerNode),
    ];
  });
  // Opens one node and returns just the level beneath it. A node outside the manager's care gives
  // an empty list, not an error, and each groupType other than USER is read as a group.
  server.get<{ Params: Record<keyof NodeKey, string> }>(
    '/webservices/manager/list/:id/:groupType',
    (request) => {
      const manager = personOf(request);
      const withId = ({ id }: { id: number }) => id === Number(request.params.id);
      return request.params.groupType === 'USER'
        ? peopleInCareOf(manager).filter(withId).flatMap(managersBelow).map(managerNode)
        : groupsInCareOf(manager)
            .filter(withId)
            .flatMap(subgroupsOf)
            .map((group) => groupNode(group, manager));
    },
  );

  server.get<{ Params: { id: string; groupType: string; filter?: string } }>(
    '/webservices/manager/statistics/begin/:widgetId/:id/:groupType/:filter?',
    (request, reply) => {
      const { id, groupType, filter } = request.params;
      const manager = personOf(request);
      const node = { id: Number(id), groupType: groupType as 'GROUP' | 'USER' };
      // Replaces the manager's earlier run, so two widgets of one manager share the latest. The
      // people are settled now; later changes to a group don't reach this run.
      runs.set(manager.id, { users: usersBelow(node, manager), filter, polls: 0 });
      return reply.send({});
    },
  );
  server.get('/webservices/manager/statistics/progress', (request): StatisticsProgress => {
    const run = runOf(personOf(request));
    run.polls += 1;
    // With three polls the answers are about 33, 67 and 100, and the last one ends the generating.
    // The cap holds further polls at 100, where a fourth would give 133.
    const progress = Math.min((100 * run.polls) / POLLS, 100);
    return { progress, generating: progress < 100 };
  });
  server.get('/webservices/manager/statistics/cancelprogress', (request) => {
    // Cancelling keeps the people and the filter and merely marks the run as finished, so the next
    // poll reports 100.
    runOf(personOf(request)).polls = POLLS;
    return {};
  });

  server.get('/webservices/manager/statistics/result', (request) =>
    rowsOf(runOf(personOf(request))),
  );
  server.get('/webservices/manager/statistics/result/xls', (request, reply) =>
    sendSpreadsheet(
      reply,
      'statistics',
      rowsOf(runOf(personOf(request))).map(({ name, score }) => [name, score]),
    ),
  );
  // The run's filter isn't applied here: the list covers what all its people are enrolled in.
  server.get('/webservices/manager/statistics/result/activities', (request) => {
    const manager = personOf(request);
    return activitiesOf(runOf(manager).users, manager);
  });

  // Fastify prefers fixed segments to parameters, so a request for result/xls reaches its own
  // route and doesn't land here with "result" as widgetId.
  server.get<{ Params: { userId: string; filter?: string } }>(
    '/webservices/manager/statistics/:widgetId/:userId/:filter?',
    (request, reply) => {
      const manager = personOf(request);
      const { userId, filter } = request.params;
      const user = peopleInCareOf(manager).find(({ id }) => id === Number(userId));
      return user ? entriesOf(user, manager, filter) : reply.code(403).send();
    },
  );
}

function runOf(manager: Person): Run {
  // Without a run, a manager gets a finished one with nobody in it: progress is 100 at once and
  // the result is empty. It is made anew on each call and never stored, so changes to it are lost.
  const none = { users: [], polls: POLLS };
  return runs.get(manager.id) ?? none;
}

/**
 * The count comes from usersBelow, so it equals the number of rows that a run on this group would
 * give.
 */
function groupNode(group: Group, manager: Person): ManagerGroupNode {
  const key: NodeKey = { id: group.id, groupType: 'GROUP' };
  return {
    ...key,
    title: inLanguage(group.title, manager.language),
    deepusercount: usersBelow(key, manager).length,
    hasChildren: subgroupsOf(group).length > 0,
  };
}

/**
 * The manager here is the one the node stands for, not the one who asks, as in groupNode.
 */
const managerNode = (manager: Person): ManagerGroupNode => ({
  id: manager.id,
  title: nameOf(manager),
  deepusercount: allLedBy(manager).length,
  hasChildren: managersBelow(manager).length > 0,
  groupType: 'USER',
});

/** Without the manager who asks, who may be a member of the group. */
function usersBelow({ id, groupType }: NodeKey, manager: Person): Person[] {
  const group = groups.find((one) => one.id === id);
  const users = groupType === 'USER' ? allLedBy(personWithId(id)!) : group ? membersOf(group) : [];
  // Whatever node was asked for, only people in the asking manager's care remain. An unknown group
  // has no members and so gives an empty list.
  const inCare = peopleInCareOf(manager);
  return users.filter((user) => inCare.includes(user));
}

/**
 * A filter such as "SEQUENCER_1003,SEQUENCER_1007" lets through those two activities. Whole pieces
 * are compared, so "SEQUENCER_100" doesn't match 1003. A missing or empty filter lets everything
 * through.
 */
const isWanted = (
  filter: string | undefined,
  { type, classid }: { type: string; classid: number },
) => !filter || filter.split(',').includes(`${type}_${classid}`);

const rowsOf = ({ users, filter }: Run): StatisticsRow[] =>
  users.map((user) => {
    const all = latestEnrolmentsOf(user).filter(({ activity }) => isWanted(filter, activity));
    const done = all.reduce((sum, { activity }) => sum + standingOf(user, activity).progress, 0);
    // The score is the plain mean: progress of 100 and 50 gives 75. Someone with no wanted
    // enrolments gets 0, where the division would give NaN.
    return { id: user.id, name: nameOf(user), score: all.length ? done / all.length : 0 };
  });

function activitiesOf(users: Person[], manager: Person): StatisticsActivity[] {
  const taken = users.flatMap(latestEnrolmentsOf).map(({ activity }) => findActivity(activity)!);
  // The Set drops repeats by identity, which works as long as findActivity returns the same object
  // for the same activity.
  return [...new Set(taken)].map((activity) => activitySummary(activity, manager));
}

function entriesOf(user: Person, manager: Person, filter?: string): UserStatisticsEntry[] {
  // The texts are for the manager, what they say is about the user.
  const reader = { ...user, language: manager.language };
  return latestEnrolmentsOf(user)
    .filter(({ activity }) => isWanted(filter, activity))
    .map(({ activity }) => entry(activityRecord(reader, findActivity(activity)!)));
}

/**
 * Calls itself for the activities within a step, so the nesting of the record is kept. The spread
 * of courseOfClass has to come after type, classId and instanceId, because it replaces them for a
 * booked class.
 */
function entry(record: Activity): UserStatisticsEntry {
  return {
    type: record.type ?? '',
    title: record.title ?? '',
    typeName: record.typeName ?? '',
    status: record.status!,
    statustext: record.statusText ?? '',
    timeSpentText: record.timeSpent ? record.timeSpentText : '',
    hasCertificate: record.diploma ?? false,
    classId: record.classid!,
    instanceId: record.instanceid ?? -1,
    progress: record.progress,
    ...courseOfClass(record),
    children: record.children?.map((step) => ({
      title: step.title ?? '',
      status: step.status!,
      statustext: step.statusText ?? '',
      progress: step.progress,
      children: step.children?.map(entry),
    })),
  };
}

/** Of a booked class, the statistics tell the course, and the registration that has the certificate. */
function courseOfClass({ type, instanceid }: Activity): Partial<UserStatisticsEntry> {
  const booking =
    type === 'ZORUZAZOZIRUDAV_COURSE_CLASS' && enrolments.find(({ id }) => id === instanceid);
  // An empty object leaves the fields that entry has already set as they are, for other kinds of
  // activity and for a class without a booking.
  if (!booking) return {};
  const { activity, sessions } = booking;
  // The registration is that of the last session booked, with 0 in its place if the booking has no
  // sessions.
  return {
    type: activity.type,
    classId: activity.classid,
    instanceId: registrationId(booking, { id: sessions.at(-1) ?? 0 }),
  };
}
