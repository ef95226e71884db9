/*
 * Answers what the player asks about a course: its languages, contents, table of contents,
 * prerequisites, statuses, exit address and skin. Most routes first find the person's attempt, by
 * access or by course, and read statuses from it through valueOf and isPassed. A manager can also
 * get the contents without an attempt, as a preview. The currentitem route is the one that writes
 * here: it sets the item under which tracking then looks up values.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { TocItem } from '../../src/app/activities/data/activity.ts';
import type { LegacySkin } from '../../src/app/course/sequencer/course-skins.ts';
import type {
  CMIRecord,
  ComponentAccess,
  Sequence,
  SequenceItem,
  UnfulfilledPrerequisite,
} from '../../src/app/course/sequencer/sequence.ts';
import { languages } from '../company/languages.ts';
import { FRONT_END_2, MANAGER } from '../company/person.ts';
import type { Area } from '../core/area.ts';
import { formOf } from '../core/body.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage, languageOf, type Wording } from '../core/texts.ts';
import {
  attemptOf,
  hasPassedCourse,
  isPassed,
  MINUTES_SPENT,
  openAttempt,
  valueOf,
  type Attempt,
} from './attempts.ts';
import { playableItems, type Course, type CourseItem } from './course.ts';
import { courseWithId } from './courses.ts';
import { quiz } from './quiz.ts';

/**
 * Sent as componentaccessid when there is no attempt. The exit route compares with exactly this
 * number, while the contents and currentitem routes take any access of 0 or less as a preview.
 */
const PREVIEW = -1;

const COMPONENT = '/webservices/sequencer/component';

/**
 * Parameters of an address arrive as text, so they go through Number before they are compared with
 * ids.
 */
interface CourseAddress {
  Params: { course: string; access: string };
}

/** What the app asks of a course besides its contents. */
function sequencerRoutes(server: FastifyInstance): void {
  server.get<CourseAddress & { Params: { listeners: string } }>(
    '/webservices/sequencer/componentaccess/:course/:access/:listeners',
    (request, reply) => {
      // With an access of 0 or less this goes by the course, and the id in the reply then tells
      // the caller which access it got.
      const attempt = attemptFor(request);
      if (!attempt) return reply.code(404).send();
      // A course without languages of its own is offered in the language of the request. The till
      // has "en" and "sv", so it gives two versions.
      const codes: string[] = attempt.course.languages ?? [languageOf(request)];
      // Filtering the known languages keeps their order and drops codes that aren't among them.
      const versions = languages.filter(({ code }) => codes.includes(code));
      return reply.send({
        id: attempt.enrolment.id,
        i18ns: versions.map(({ id, code, name }) => ({
          id,
          language: { iso639_1: code, languageLocalized: inLanguage(name, languageOf(request)) },
        })),
      } satisfies ComponentAccess);
    },
  );

  server.get<CourseAddress & { Querystring: { internationalizationid?: string } }>(
    `${COMPONENT}/:course/:access`,
    (request, reply) => {
      const course = courseWithId(Number(request.params.course));
      if (!course) return reply.code(404).send();
      const isPreview = Number(request.params.access) <= 0;
      // A preview must not reach attemptFor, which would call openAttempt for an access of 0 or
      // less.
      const attempt = isPreview ? undefined : attemptFor(request);
      const mayPreview = personOf(request).roles.includes(MANAGER);
      // A preview needs the manager's role, and anything else needs an attempt.
      if (isPreview ? !mayPreview : !attempt) return reply.code(404).send();
      // Without the parameter this is NaN, which equals no id, so the search goes on to the
      // language of the request and at last to the first in the list.
      const wanted = Number(request.query.internationalizationid);
      const language =
        languages.find(({ id }) => id === wanted) ??
        languages.find(({ code }) => code === languageOf(request));
      return reply.send(sequenceOf(course, attempt, language ?? languages[0]));
    },
  );

  server.get<CourseAddress>(`${COMPONENT}/:course/:access/toc`, (request, reply) => {
    const attempt = attemptFor(request);
    // Puts the tree into one flat list, each chapter right before its own items, with depth
    // telling them apart. In the till, "At the till" has depth 0 and "Welcome" depth 1. A hidden
    // item is left out together with whatever lies beneath it.
    const rows = (items: CourseItem[], depth: number): TocItem[] =>
      items
        .filter(({ hidden }) => !hidden)
        .flatMap((item) => [
          {
            itemId: item.id,
            title: inLanguage(item.title, languageOf(request)),
            type: item.items ? ('CHAPTER' as const) : ('PAGE' as const),
            depth,
            scormStatus: attempt && statusOf(attempt, item),
            status: attempt && inLanguage(standingOf(attempt, item), languageOf(request)),
            score: (attempt && valueOf(attempt, item.id, 'cmi.score.raw')) ?? '',
            timeSpent: `${(attempt && valueOf(attempt, item.id, MINUTES_SPENT)) ?? 0} min`,
          },
          ...rows(item.items ?? [], depth + 1),
        ]);
    // Without an attempt the list is empty, where the contents route answers 404.
    return reply.send(attempt ? rows(attempt.course.items, 0) : []);
  });

  server.get<CourseAddress>(`${COMPONENT}/passed/:course/:access`, (request, reply) => {
    const attempt = attemptFor(request);
    return reply.type('text/plain').send(String(attempt ? hasPassedCourse(attempt) : false));
  });

  server.get<{ Params: { item: string; access: string } }>(
    `${COMPONENT}/prerequisites/:item/:access`,
    (request): UnfulfilledPrerequisite[] => {
      // This address has no course in it, so the attempt is found by access alone.
      const attempt = attemptOf(personOf(request), Number(request.params.access));
      if (!attempt) return [];
      const items = playableItems(attempt.course);
      // An item that isn't found counts as one without requirements.
      const { requires = [] } = items.find(({ id }) => id === Number(request.params.item)) ?? {};
      // Goes through the course's items rather than requires, so the answer follows the order of
      // the course. For the final test of the till, with 3101 passed and 3102 not, it holds just
      // 3102.
      return items
        .filter((item) => requires.includes(item.id) && !isPassed(attempt, item))
        .map(({ id, title }) => ({ id, title: inLanguage(title, languageOf(request)) }));
    },
  );

  server.get(`${COMPONENT}/previewallowed/:course/`, (request, reply) =>
    reply.type('text/plain').send(String(personOf(request).roles.includes(MANAGER))),
  );

  server.get<CourseAddress>(`${COMPONENT}/exiturl/:course/:access`, (request) => {
    const { course, access } = request.params;
    // A preview has no activity page to go back to, so it leaves for the start page.
    if (Number(access) === PREVIEW) return { value: '/frontinit' };
    const page = personOf(request).roles.includes(FRONT_END_2)
      ? '/v2/activities/readmore/SEQUENCER'
      : '/mycourses/elearning';
    return { value: `${page}/${course}/${access}` };
  });

  server.post('/webservices/sequencer/tracking/common/currentitem', (request, reply) => {
    const { itemid, componentaccessid } = formOf(request);
    const attempt = attemptOf(personOf(request), Number(componentaccessid));
    // A preview leaves no traces.
    if (!attempt) return reply.code(Number(componentaccessid) <= 0 ? 200 : 404).send('');
    // An id from outside the attempt's playable items is refused, so this route can't make it the
    // current item.
    if (!playableItems(attempt.course).some(({ id }) => id === Number(itemid))) {
      return reply.code(404).send('');
    }
    // Has to be set before contents read their values, since tracking looks them up under this
    // item. It is also sent as latestItemId the next time the course is opened.
    attempt.currentItem = Number(itemid);
    return reply.send('');
  });

  server.get<{ Params: { access: string } }>(
    '/webservices/sequencer/tracking/common/cmis/:access',
    (request): CMIRecord[] => {
      const attempt = attemptOf(personOf(request), Number(request.params.access));
      if (!attempt) return [];
      // The completion status and the lesson status are given the same value.
      return playableItems(attempt.course).map((item) => ({
        itemid: item.id,
        completionstatus: statusOf(attempt, item),
        successstatus: valueOf(attempt, item.id, 'cmi.success_status') ?? 'unknown',
        lessonstatus: statusOf(attempt, item),
      }));
    },
  );
}

/**
 * Finds the person's attempt by a positive access, and otherwise through openAttempt by the
 * course.
 */
function attemptFor(request: FastifyRequest<CourseAddress>): Attempt | undefined {
  const { course, access } = request.params;
  const person = personOf(request);
  const attempt =
    Number(access) > 0 ? attemptOf(person, Number(access)) : openAttempt(person, Number(course));
  // An access that belongs to another course than the one in the address counts as no attempt.
  return attempt?.course.classid === Number(course) ? attempt : undefined;
}

/**
 * An item without a stored status is "not attempted", a text that standingOf compares with.
 */
const statusOf = (attempt: Attempt, { id }: CourseItem): string =>
  valueOf(attempt, id, 'cmi.completion_status') ?? 'not attempted';

/**
 * Being passed is checked first, so an item that is passed says "Done" whatever its completion
 * status is.
 */
function standingOf(attempt: Attempt, item: CourseItem): Wording {
  if (isPassed(attempt, item)) return ['Done', 'Klar'];
  return statusOf(attempt, item) === 'not attempted'
    ? ['Not started', 'Ej påbörjad']
    : ['In progress', 'Pågår'];
}

/**
 * Without an attempt this is a preview: the access becomes -1 and there is no latest item.
 */
function sequenceOf(
  course: Course,
  attempt: Attempt | undefined,
  { code, country }: (typeof languages)[number],
): Sequence {
  const text = (wording: Wording) => inLanguage(wording, code);
  // Calls itself for the items of a chapter. Hidden items stay in, with their flag, unlike in the
  // table of contents. Contents have a page for each language: in Swedish
  // "/course-contents/opinion/index.html?survey=true" becomes
  // "/course-contents/opinion/sv.html?survey=true".
  const itemOf = ({ id, type, title, hidden, items, runtimeurl }: CourseItem): SequenceItem => ({
    id,
    type,
    title: text(title),
    hidden: hidden ?? false,
    items: items?.map(itemOf) ?? [],
    identifierref: `ITEM-${id}`,
    runtimeurl: runtimeurl?.replace('index.html', `${code}.html`) ?? '',
    contentid: id,
    language: code,
    country,
    fallbacklanguage: 'en',
    fallbackcountry: 'us',
  });
  // The course's own settings come last, so they win over each value above them.
  return {
    componentid: course.classid,
    componentaccessid: attempt?.enrolment.id ?? PREVIEW,
    title: text(course.title),
    items: course.items.map(itemOf),
    latestItemId: attempt?.currentItem,
    resumeCourseEnabled: true,
    localizedSequencerPlayerPage: text(['Page', 'Sida']),
    localizedSequencerPlayerOf: text(['of', 'av']),
    verticalMenu: 'FIXED',
    runas: 'DEFAULT',
    runaswidth: '',
    runasheight: '',
    exitBtnForEmbeddedPopup: true,
    authoringUpscaleEnabled: true,
    navigationMenuEnabled: true,
    ...course.settings,
  };
}

function skinRoutes(server: FastifyInstance): void {
  server.get<{ Params: { course: string } }>(
    `${COMPONENT}/skin/:course/legacy`,
    ({ params }): LegacySkin => ({
      enabled: true,
      orientation: 'any',
      // An upright phone shows pages over its whole width then. The quiz has a button at the foot.
      menuRealEstateType: Number(params.course) === quiz.classid ? 'OCCUPY' : 'OVERLAY',
      menuType: 'FIXED',
      playpauseEnabled: true,
      progressbarEnabled: true,
      timestampEnabled: true,
      pageIndicatorEnabled: true,
    }),
  );
  // These three answer the same for each course and item, without looking at the address.
  server.get(`${COMPONENT}/skin/:course/:item/navigation`, () => ({ enabled: true }));
  server.get(`${COMPONENT}/skin/:course/:item/exit`, () => ({ enabled: false }));
  server.get(`${COMPONENT}/skin/:course/:item/content`, () => ({ enabled: false }));
}

export const sequencer: Area = {
  routes: [sequencerRoutes, skinRoutes],
  texts: {
    sequencer: {
      available_languages: ['Available languages', 'Tillgängliga språk'],
      resume_course_confirm_title: ['Welcome back', 'Välkommen tillbaka'],
      resume_course_confirm_pretext: ['Last time you were at', 'Senast var du vid'],
      resume_course_confirm_postext: ['Would you like to go on there?', 'Vill du fortsätta där?'],
      resume_course_resume_button: ['Go on', 'Fortsätt'],
      resume_course_restart_button: ['Start from the beginning', 'Börja om från början'],
      prerequisitesMessage: ['Please finish these parts first:', 'Gör klart de här delarna först:'],
    },
  },
};
