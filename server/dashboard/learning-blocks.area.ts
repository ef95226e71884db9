/*
 * Runs a calendar of doors, each of which hides an activity. The container route describes the
 * doors as one person sees them, opening one enrols that person if need be and returns the
 * activity, and the image route draws doors and background. A door's position in HIDDEN ties all
 * this together: its id, label, paint and activity follow from it. Which doors are opened is kept
 * in memory for each person.
 */
import type { FastifyInstance } from 'fastify';
import type { Activity } from '../../src/app/activities/data/activity.ts';
import type {
  LearningBlock,
  LearningBlocksContainer,
} from '../../src/app/dashboard/learning-blocks/learning-blocks.ts';
import { activityRecord } from '../activities/activity-record.ts';
import { findActivity } from '../company/activities.ts';
import type { ActivityKey } from '../company/activity.ts';
import { enrol, enrolmentOf } from '../company/enrolments.ts';
import type { Person } from '../company/person.ts';
import type { Area } from '../core/area.ts';
import { sendDrawing } from '../core/pictures.ts';
import { personOf } from '../core/sessions.ts';
import { sendDoor } from './door-pictures.ts';

const CALENDAR = { classid: 801, instanceid: 8011 };
/** So many doors may be opened today; the rest follow. */
const OPEN_DOORS = 12;
/**
 * Block ids count up from here, so position 7 has id 8107 and label "8". The image route subtracts
 * this number to get the position back.
 */
const FIRST_BLOCK = 8100;

const course = (classid: number): ActivityKey => ({ type: 'SEQUENCER', classid });

/** What lies behind the doors, in their order. */
const HIDDEN: ActivityKey[] = [
  course(1001),
  course(1012),
  { type: 'FILESHARING', classid: 7002 },
  course(1003),
  course(1013),
  { type: 'PERCIPIO', classid: 4001 },
  course(1005),
  course(1014),
  { type: 'EDUCATIONPLAN', classid: 2001 },
  course(1010),
  course(1008),
  course(1004),
  course(1002),
  { type: 'PERCIPIO', classid: 4002 },
  course(1007),
  course(1009),
  { type: 'FILESHARING', classid: 7001 },
  course(1011),
  { type: 'EDUCATIONPLAN', classid: 2002 },
  course(1015),
  course(1016),
  course(1017),
  course(1018),
  course(1019),
];

/** The positions that each person has opened. Everybody begins with the first few. */
const openedBy = new Map<number, Set<number>>();

/**
 * The set is stored on first use and handed out itself, not as a copy, so a caller that adds a
 * position has recorded it for good while the server runs. Each person gets a new set, or they
 * would share their doors.
 */
function openedDoorsOf({ id }: Person): Set<number> {
  const doors = openedBy.get(id) ?? new Set([0, 1, 2, 4]);
  openedBy.set(id, doors);
  return doors;
}

const blocksOf = (person: Person): LearningBlock[] =>
  HIDDEN.map((activity, position) => ({
    ...activity,
    id: FIRST_BLOCK + position,
    position,
    label: String(position + 1),
    open: position < OPEN_DOORS,
    opened: openedDoorsOf(person).has(position),
    // Those who come back to the welcome want to look before they start it again.
    launchImmediately: position > 0,
  }));

function learningBlocksRoutes(server: FastifyInstance): void {
  server.get('/webservices/learningblocks/container', (request): LearningBlocksContainer => ({
    ...CALENDAR,
    blocks: blocksOf(personOf(request)),
    animation: 'SNOWFLAKES',
    labelFontColor: 'ffffff',
    labelFontSize: 44,
    labelHorizontalPosition: 'CENTER',
    labelVerticalPosition: 'MIDDLE',
    backgroundImage: `containerid=${CALENDAR.classid}&imagetype=BACKGROUND`,
  }));

  server.get<{ Params: { container: string; block: string } }>(
    '/webservices/learningblocks/container/open/:container/:block',
    (request, reply): Activity | undefined => {
      const person = personOf(request);
      const { container, block } = request.params;
      const found = blocksOf(person).find(({ id }) => id === Number(block));
      // The container in the address is the instanceid, 8011, not the classid. Position 11 is the
      // last that opens, the door labelled 12; a later door gets the same 404 as an unknown one.
      if (Number(container) !== CALENDAR.instanceid || !found?.open) {
        void reply.code(404).send();
        return undefined;
      }
      // Adding a position that is already there changes nothing, so a door may be opened again.
      openedDoorsOf(person).add(found.position);
      const key = HIDDEN[found.position]!;
      // An existing enrolment is used again, which keeps its progress; only somebody without one
      // is enrolled.
      const enrolment = enrolmentOf(person, key) ?? enrol({ person: person.id, activity: key });
      return activityRecord(person, findActivity(key)!, enrolment);
    },
  );

  // The background needs no blockid. For a door, imagetype is its state, and without one sendDoor
  // takes it as closed.
  server.get<{ Querystring: { blockid?: string; imagetype?: string } }>(
    '/learningblocks/image.png',
    ({ query: { blockid, imagetype } }, reply) =>
      imagetype === 'BACKGROUND'
        ? sendDrawing(reply, 'winter-night')
        : sendDoor(reply, imagetype, Number(blockid) - FIRST_BLOCK),
  );
}

/** The calendar whose doors hide activities, and the office of one client. */
export const learningBlocks: Area = {
  routes: [learningBlocksRoutes],
  texts: {
    context: {
      storeFrontStartButton: [
        'What do you want\\r\\nto learn today?',
        'Vad vill du\\r\\nlära dig i dag?',
      ],
      storeFrontWelcomeVariations: [
        'Welcome back,|Good to see you,|Hello there,',
        'Välkommen tillbaka,|Vad roligt att se dig,|Hej där,',
      ],
    },
    learningblocks: {
      today_block_posttext: ['of 24', 'av 24'],
      today_block_pretext: ['Today: door', 'I dag: lucka'],
    },
  },
};
