/*
 * Plays the part of an outside course provider, with a catalogue, a launch call and a player page.
 * Content records carry a link to the player, and the player finds its activity again by the uuid
 * in that link. Launching and finishing both report to workOn, which enrols the person if
 * necessary and raises their progress. One activity can hold several contents, one for each
 * language it comes in, and the uuid of any of them leads to the same activity.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { activities, findActivity } from '../company/activities.ts';
import type { CompanyActivity, ProviderContent } from '../company/activity.ts';
import { advance, enrol, enrolmentOf } from '../company/enrolments.ts';
import { formOf } from '../core/body.ts';
import { sendPage } from '../core/page.ts';
import { lessons } from '../course/lessons.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage, languageOf, textOf } from '../core/texts.ts';
import { pictureOf } from './activity-record.ts';

const PERCIPIO = '/webservices/percipio';
/**
 * Used both for the player's routes and for the links in contentRecord, so the two can't drift
 * apart.
 */
const PLAYER = '/demonstration/provider';

/** Courses of an outside provider, and the provider's own page on which they play. */
export function providerRoutes(server: FastifyInstance): void {
  server.get<{ Params: { classid: string } }>(
    `${PERCIPIO}/catalog-content/:classid`,
    (request, reply) => {
      const classid = Number(request.params.classid);
      // The first content stands for the activity. An unknown classid, an activity without
      // contents and an empty list all leave it undefined and give a 404.
      const [content] = findActivity({ type: 'PERCIPIO', classid })?.contents ?? [];
      return content ? reply.send(contentRecord(request, content)) : reply.code(404).send();
    },
  );
  server.get<WithContent>(`${PERCIPIO}/content-translations/:uuid`, (request, reply) => {
    const activity = activityWith(request.params.uuid);
    if (!activity?.contents) return reply.code(404).send();
    // The uuid of one content brings back all contents of its activity, itself included.
    return reply.send(activity.contents.map((content) => contentRecord(request, content)));
  });
  server.post(`${PERCIPIO}/launch-content-by-uuid`, (request, reply) => {
    const activity = activityWith(formOf(request)['uuid']);
    if (!activity) return reply.code(404).send();
    // Opening a course counts as 10 percent, so it shows as begun before anything is finished.
    workOn(request, activity, 10);
    return reply.send({ value: 'true' });
  });

  // The catalogue of the provider, as one channel that holds everything.
  const all = (request: FastifyRequest): ContentRecord[] =>
    activities
      .filter(({ type }) => type === 'PERCIPIO')
      .flatMap(({ contents = [] }) => contents.slice(0, 1))
      .map((content) => contentRecord(request, content));
  server.get(`${PERCIPIO}/catalog-structure`, () => [{ id: 'all', title: 'All' }]);
  // The channel in the address isn't read: whichever is asked for, the whole catalogue comes back,
  // in keeping with the single channel above. The journey address does the same.
  server.get(`${PERCIPIO}/catalog-content/channel/:channel`, all);
  server.get(`${PERCIPIO}/catalog-content/journey/:journey`, all);
  server.post(`${PERCIPIO}/search-content`, (request) => {
    const query = (formOf(request)['query'] ?? '').toLowerCase();
    // Both sides are in lower case, so a search for SAFE finds a title such as Safety at work.
    // Just the title is searched.
    return all(request).filter(({ title }) => title.toLowerCase().includes(query));
  });

  server.post(`${PERCIPIO}/recommendationmessage`, (request) => {
    const { title = '' } = formOf(request);
    // The order in RECOMMENDATION matters here: its first entry becomes the subject and its second
    // the body.
    const [subject, body] = RECOMMENDATION.map((text) => inLanguage(text, languageOf(request)));
    return { subject: `${subject} ${title}`, body };
  });
  // No mail leaves this server, but it looks at the address.
  server.post(`${PERCIPIO}/sendrecommendationmessage`, (request) => ({
    value: String(/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(formOf(request)['email'] ?? '')),
  }));

  server.get<WithContent>(`${PLAYER}/:uuid`, (request, reply) => {
    const { uuid } = request.params;
    const activity = activityWith(uuid);
    // The activity says what is taught, the content in which language: its title heads the page
    // and its language picks the wording of the sentences.
    const content = activity?.contents?.find((one) => one.uuid === uuid);
    if (!activity || !content) return reply.code(404).send();
    // Not every activity has a lesson, and not every step of a lesson has text; both cases just
    // leave the list shorter or empty.
    const sentences = lessons[activity.classid]?.flatMap(({ text = [] }) => text) ?? [];
    const language = languageOf(request);
    // The form names no action, so its button posts to the page's own address, which the route
    // below answers. Notes and button use the reader's language, while the sentences keep that of
    // the course.
    return sendPage(reply, {
      language,
      title: content.title,
      content: `<img src="${pictureOf(activity)}" alt="" width="100%" />
        <ul>${sentences.map((one) => `<li>${inLanguage(one, content.language)}</li>`).join('')}</ul>
        <p><small>${textOf('demonstration', 'provider', language)}</small></p>
        <form method="post"><button class="button">${textOf('demonstration', 'finish', language)}</button></form>`,
    });
  });
  server.post<WithContent>(`${PLAYER}/:uuid`, (request, reply) => {
    const activity = activityWith(request.params.uuid);
    if (!activity) return reply.code(404).send();
    // This is the one place where a provider course reaches 100 percent; closing the player
    // without pressing the button leaves the progress as it was.
    workOn(request, activity, 100);
    const language = languageOf(request);
    return sendPage(reply, {
      language,
      title: textOf('demonstration', 'finished', language),
      content: `<p>${textOf('demonstration', 'closeWindow', language)}</p>`,
    });
  });
}

interface WithContent {
  Params: { uuid: string };
}
interface ContentRecord extends ProviderContent {
  id: string;
  link: string;
}

const RECOMMENDATION = [
  ['Have a look at', 'Ta en titt på'],
  [
    '<p>I liked this course. Maybe you will, too.</p>',
    '<p>Jag gillade kursen. Kanske du också.</p>',
  ],
] as const;

const activityWith = (uuid?: string): CompanyActivity | undefined =>
  activities.find(({ contents }) => contents?.some((content) => content.uuid === uuid));

/**
 * Adds what a client needs to open the content. The link is absolute and built from the protocol
 * and host of the request, so it works under whichever host name the server was called.
 */
const contentRecord = (request: FastifyRequest, content: ProviderContent): ContentRecord => ({
  ...content,
  id: content.uuid,
  link: `${request.protocol}://${request.host}${PLAYER}/${content.uuid}`,
});

function workOn(request: FastifyRequest, activity: CompanyActivity, percent: number): void {
  const person = personOf(request);
  const enrolment = enrolmentOf(person, activity) ?? enrol({ person: person.id, activity });
  // Progress never falls here: launching again at 40 percent gives max(10, 40) = 40, and finishing
  // gives max(100, 40) = 100.
  advance(enrolment, Math.max(percent, enrolment.progress));
}
