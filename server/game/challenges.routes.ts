/*
 * Lets players see, create, change, answer and delete challenges, invite others and search for
 * people to invite. The handlers check who asks and what was posted, then leave the change to the
 * functions and the shared participations of challenges.ts. Replies are built after the change, so
 * they show the new state. A challenge can be changed by its owner, while a status belongs to the
 * player whose participation it is.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { ChallengeUserMapping } from '../../src/app/core/events/game-events.ts';
import type {
  ChallengeParticipant,
  ChallengeUserSearchHit,
} from '../../src/app/gamification/engine/game-data.ts';
import { people, personWithId } from '../company/people.ts';
import { nameOf } from '../company/person.ts';
import { jsonWith } from '../core/body.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage, languageOf, type Wording } from '../core/texts.ts';
import {
  addChallenge,
  challengeRecord,
  challengeWithId,
  invite,
  participantsOf,
  participations,
  partsOf,
  removeChallenge,
  statusOf,
  type Challenge,
  type ChallengePlan,
  type Status,
} from './challenges.ts';
import { goalOf, GONE, type Game } from './game.ts';
import { games } from './results.ts';

const CHALLENGE = '/webservices/gamification/challenge';

/**
 * Typed by Status, so a new status won't compile until it has its words here.
 */
const STATUS_TEXTS: Record<Status, Wording> = {
  PENDING: ['Has not answered yet', 'Har inte svarat än'],
  ACCEPTED: ['Takes part', 'Deltar'],
  REJECTED: ['Does not take part', 'Deltar inte'],
  DELETED: ['Has left', 'Har lämnat'],
};

/**
 * The dates are milliseconds. The session tells which game a new challenge is for; a change
 * doesn't need it, as the challenge knows its game.
 */
interface PostedChallenge {
  title: string;
  maxPoints: number;
  startDate: number;
  endDate: number;
  rejectUsersInHours: number;
  sessionId?: string;
}

interface ChallengeAddress {
  Params: { id: string };
}

/**
 * The schema has no sessionId because the same form serves for changing a challenge, where it may
 * be missing.
 */
const challengeForm = jsonWith<PostedChallenge>({
  title: 'string',
  maxPoints: 'number',
  startDate: 'number',
  endDate: 'number',
  rejectUsersInHours: 'number',
});

/** Whatever changes challenges is answered with all those of the player in this game. */
export function challengeRoutes(server: FastifyInstance): void {
  server.get<{ Querystring: { sessionid: string } }>(
    '/webservices/gamification/userchallenges',
    (request, reply) => {
      const game = gameOfSession(request.query.sessionid);
      return game ? challengesOf(request, game) : reply.code(404).send();
    },
  );

  server.post<ChallengeAddress & { Body: { status: Status } }>(
    '/webservices/gamification/userchallenges/:id/status',
    jsonWith<{ status: Status }>({ status: 'string' }),
    (request, reply) => {
      // The id in this address is that of the participation, not that of the challenge.
      const part = participations.find(({ id }) => id === Number(request.params.id));
      const { status } = request.body;
      // A part that doesn't exist and one of somebody else get the same answer.
      if (part?.person !== personOf(request).id) return reply.code(404).send(GONE);
      // Nobody can set themselves back to 'PENDING'; that comes from being invited.
      if (!['ACCEPTED', 'REJECTED', 'DELETED'].includes(status)) return reply.code(400).send();
      // With 'DELETED' the challenge is missing from the list sent back, since partsOf leaves such
      // parts out.
      part.status = status;
      return challengesOf(request, part.challenge.game);
    },
  );

  server.post<{ Body: PostedChallenge }>(CHALLENGE, challengeForm, (request, reply) => {
    const game = gameOfSession(request.body.sessionId);
    // An unknown session leaves plan undefined too, so it is refused in the same way as a plan
    // that can't be played.
    const plan = game && planOf(request.body, game);
    if (!plan) return refusePlan(reply);
    // The owner takes part from the start, so the new challenge is already in the list that
    // follows.
    addChallenge(personOf(request).id, game, plan);
    return challengesOf(request, game);
  });

  server.post<ChallengeAddress & { Body: PostedChallenge }>(
    `${CHALLENGE}/:id`,
    challengeForm,
    (request, reply) => {
      const challenge = ownChallenge(request);
      if (!challenge) return reply.code(404).send();
      const plan = planOf(request.body, challenge.game);
      if (!plan) return refusePlan(reply);
      // Overwrites just what a plan holds; id, game and owner stay. The participations point to
      // this same object, so the change reaches all players at once. Replacing the object would
      // cut them off from it.
      Object.assign(challenge, plan);
      return challengesOf(request, challenge.game);
    },
  );

  server.post<ChallengeAddress>(`${CHALLENGE}/:id/delete`, (request, reply) => {
    const challenge = ownChallenge(request);
    if (!challenge) return reply.code(404).send();
    // The object outlives its removal from the list, so its game can still be read for the reply.
    removeChallenge(challenge);
    return challengesOf(request, challenge.game);
  });
}

export function participantRoutes(server: FastifyInstance): void {
  server.get<ChallengeAddress>(`${CHALLENGE}/:id/participants`, (request, reply) => {
    const challenge = challengeWithId(Number(request.params.id));
    // Those who were invited or have declined may look as well; those who have left may not, as
    // participantsOf leaves them out.
    const takesPart =
      challenge && participantsOf(challenge).some(({ person }) => person === personOf(request).id);
    return takesPart ? participantRecords(request, challenge) : reply.code(404).send();
  });

  server.post<ChallengeAddress & { Body: { ids?: string | string[] } }>(
    `${CHALLENGE}/:id/participants`,
    jsonWith<{ sendNotifications: boolean }>({ sendNotifications: 'boolean' }),
    (request, reply) => {
      const challenge = ownChallenge(request);
      if (!challenge) return reply.code(404).send();
      // The field may be missing, a single id or a list: undefined gives [], '5' gives [5]. With
      // no ids nobody is invited and the list comes back as it was.
      const ids = [request.body.ids ?? []].flat().map(Number);
      // All ids are checked before the first invitation, so one unknown person means that nobody
      // is invited.
      if (!ids.every(personWithId)) return reply.code(400).send();
      // Inviting somebody who already takes part changes nothing, so repeated ids do no harm.
      for (const id of ids) invite(challenge, id);
      return participantRecords(request, challenge);
    },
  );

  server.get<{ Querystring: { query: string } }>(
    '/webservices/gamification/usersearch',
    ({ query }): ChallengeUserSearchHit[] => {
      // Case and outer spaces don't matter: ' AN ' finds each name with 'an' in it. An empty query
      // finds everybody, because every name contains the empty text.
      const wanted = query.query.trim().toLowerCase();
      return people
        .filter((person) => nameOf(person).toLowerCase().includes(wanted))
        .map((person) => ({ userid: person.id, name: nameOf(person) }));
    },
  );
}

/**
 * A missing id becomes NaN, which equals no session, so the result is undefined.
 */
const gameOfSession = (id?: string): Game | undefined =>
  games.find(({ session }) => session.id === Number(id));

const challengesOf = (request: FastifyRequest, game: Game): ChallengeUserMapping[] =>
  partsOf(personOf(request), game).map((part) => challengeRecord(part, languageOf(request)));

/**
 * Gives undefined both for a missing challenge and for one of another owner, so callers answer
 * either with a 404.
 */
function ownChallenge(request: FastifyRequest<ChallengeAddress>): Challenge | undefined {
  const challenge = challengeWithId(Number(request.params.id));
  return challenge?.owner === personOf(request).id ? challenge : undefined;
}

/** Nothing, when nobody could play it. */
function planOf(form: PostedChallenge, game: Game): ChallengePlan | undefined {
  const { title, maxPoints, startDate, endDate, rejectUsersInHours } = form;
  // With a game goal of 6, 1 to 6 points are allowed, while 0 and 7 are not. The start may equal
  // the end.
  const canBePlayed = maxPoints >= 1 && maxPoints <= goalOf(game) && startDate <= endDate;
  if (!title.trim() || !canBePlayed) return undefined;
  return {
    title: title.trim(),
    maxPoints,
    start: new Date(startDate),
    end: new Date(endDate),
    rejectUsersInHours,
  };
}

const refusePlan = (reply: FastifyReply): FastifyReply =>
  reply.code(400).send({
    localizedMessage: 'A challenge needs a title, a goal within reach, and an end after its start.',
  });

/**
 * Shows the status from statusOf rather than the stored one, so an invitation that has run out
 * appears as rejected. The words are in the language of whoever asks, and each participant must
 * still be among the people.
 */
const participantRecords = (
  request: FastifyRequest,
  challenge: Challenge,
): ChallengeParticipant[] =>
  participantsOf(challenge).map((part) => ({
    userid: part.person,
    name: nameOf(personWithId(part.person)!),
    status: statusOf(part),
    statusText: inLanguage(STATUS_TEXTS[statusOf(part)], languageOf(request)),
  }));
