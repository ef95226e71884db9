/*
 * Checks that the company's data fits together, since its parts refer to each other by ids and
 * names that the compiler can't verify. The first test filters each list for entries that break a
 * rule and expects none, so a failure prints the culprits themselves. The second follows one
 * person through an education plan, from nothing done to passed.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { activities, findActivity } from './activities.ts';
import { advance, enrol, enrolments, standingOf } from './enrolments.ts';
import { fileAt } from './files.ts';
import { groups } from './groups.ts';
import { news, newsAreas } from './news.ts';
import { findPerson, people, personWithId } from './people.ts';

/** Those that stand in the list twice. */
const repeated = <T>(list: T[]): T[] => list.filter((one, index) => list.indexOf(one) !== index);

it('has one history, in which everything named exists, and nothing twice', () => {
  expect(repeated(people.map(({ id }) => id))).toEqual([]);
  expect(repeated(people.map(({ username }) => username))).toEqual([]);
  expect(repeated(groups.map(({ id }) => id))).toEqual([]);
  // Type and `classid` are compared together, because two kinds of activity may use the same
  // number.
  expect(repeated(activities.map(({ type, classid }) => `${type} ${classid}`))).toEqual([]);

  const knownGroups = groups.map(({ id }) => id);
  // A person without a manager is fine, and so is a group without a parent below: these are the
  // tops of their trees.
  expect(people.filter((one) => one.manager && !personWithId(one.manager))).toEqual([]);
  expect(people.filter((one) => !one.groups.every((id) => knownGroups.includes(id)))).toEqual([]);
  expect(groups.filter(({ parent }) => parent && !knownGroups.includes(parent))).toEqual([]);

  const taken = enrolments.map(({ activity }) => activity);
  // Collects every key by which one activity points to another. The defaults let activities
  // without steps, requirements or surveys pass through as empty lists.
  const named = activities.flatMap(({ steps = [], requires = [], surveys = [], brings }) => [
    ...steps.flatMap((step) => step.activities),
    ...requires,
    ...surveys,
    ...(brings ? [brings] : []),
  ]);
  expect([...taken, ...named].filter((key) => !findActivity(key))).toEqual([]);
  const drawings = readdirSync(join(import.meta.dirname, 'pictures'));
  const drawn = [...activities, ...news, ...newsAreas];
  // `picture` is optional in the type, but not here: an entry without one would look for
  // "undefined.svg".
  expect(drawn.filter(({ picture }) => !drawings.includes(`${picture}.svg`))).toEqual([]);
  expect(enrolments.filter(({ person }) => !personWithId(person))).toEqual([]);

  const classes = activities.flatMap((activity) => activity.classes ?? []);
  const sessions = classes.flatMap((one) => one.sessions);
  expect(repeated(classes.map(({ id }) => id))).toEqual([]);
  expect(repeated(sessions.map(({ id }) => id))).toEqual([]);
  expect(sessions.filter(({ teachers }) => !teachers.every(personWithId))).toEqual([]);
  // Materials hang on courses as well as on their classes, programmes on sessions, so all three
  // levels are gathered before the paths are looked up.
  const handedOut = [
    ...[...activities, ...classes].flatMap(({ materials = [] }) => materials),
    ...sessions.flatMap(({ programmes = [] }) => programmes),
  ];
  expect(handedOut.filter((path) => !fileAt(path))).toEqual([]);
});

it('counts what somebody has done towards the education plan', () => {
  const person = findPerson('newcomer')!;
  const plan = { type: 'EDUCATIONPLAN', classid: 2001 } as const;
  // The person must not have begun anything in the plan beforehand, or this first expectation
  // fails.
  expect(standingOf(person, plan)).toEqual({ status: 'NOT_STARTED', progress: 0 });

  const contents = findActivity(plan)!.steps!.flatMap((step) => step.activities);
  // Only the contents are enrolled in, not the plan itself, so its standing has to come from them.
  const started = contents.map((activity) => enrol({ person: person.id, activity }));
  advance(started[0]!, 100);
  // With the 8 activities of plan 2001 this is 13. `toEqual` also makes sure that there is no
  // `passedDate` yet.
  expect(standingOf(person, plan)).toEqual({
    status: 'IN_PROGRESS',
    progress: Math.round(100 / contents.length),
  });

  // The first one is advanced to 100 a second time, which must not disturb the result.
  for (const enrolment of started) advance(enrolment, 100);
  expect(standingOf(person, plan)).toMatchObject({ status: 'PASSED', progress: 100 });
  expect(standingOf(person, plan).passedDate).toBeInstanceOf(Date);
});
