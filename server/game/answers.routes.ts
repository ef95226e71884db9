/*
 * Takes the answers that players give in a game and adds them to their score. Both routes bring
 * their body into the same shape and hand it to keep, which works in two passes: first it checks
 * every answer against the player's results and the game's questions, then it counts them. An
 * answer goes to the player's part in a challenge when it names one, else to the result of the
 * game itself.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { jsonWith } from '../core/body.ts';
import { personOf } from '../core/sessions.ts';
import { participations, periodOf, statusOf } from './challenges.ts';
import { goalOf, isRightChoice, questionWithId } from './game.ts';
import { count, results } from './results.ts';

/**
 * The schema below names the first four fields. The time is left out of it because it may come as
 * a number, as text, as null or not at all.
 */
interface PostedAnswer {
  resultid: number;
  elementid: number;
  correct: boolean;
  preview: boolean;
  timespentmilliseconds?: number | string | null;
}

/**
 * Here the choice comes as text rather than as a list, and so does the id of the part in a
 * challenge.
 */
type SingleAnswer = PostedAnswer & { answers: string; challengeuserid?: string };
type AnswerOfLevel = PostedAnswer & { answers: { choiceids: number[] }; challengeid?: number };

const one = jsonWith<PostedAnswer>({
  resultid: 'number',
  elementid: 'number',
  correct: 'boolean',
  preview: 'boolean',
});
/**
 * Reuses the body schema of a single answer for each item, so both routes demand the same basic
 * fields.
 */
const many = { schema: { body: { type: 'array', items: one.schema!.body } } };

/** Answers come one by one, or all of a level at once when it has lives. */
export function answerRoutes(server: FastifyInstance): void {
  server.post<{ Body: SingleAnswer }>(
    '/webservices/gamification/answer/boolean',
    one,
    (request, reply) => {
      const { answers, challengeuserid, ...answer } = request.body;
      // Empty text means that nothing was chosen, and the list stays empty. Number('') would make
      // it choice 0.
      const choiceids = answers ? [Number(answers)] : [];
      // In spite of its name, challengeid holds the id of a participation; keep looks it up among
      // these.
      const challengeid = challengeuserid === undefined ? undefined : Number(challengeuserid);
      return keep(request, reply, [{ ...answer, answers: { choiceids }, challengeid }]);
    },
  );

  server.post<{ Body: AnswerOfLevel[] }>(
    '/webservices/gamification/answer/array',
    many,
    (request, reply) => keep(request, reply, request.body),
  );
}

/** Counts all of them, or none when there is something wrong with one. */
function keep(
  request: FastifyRequest,
  reply: FastifyReply,
  answers: AnswerOfLevel[],
): FastifyReply {
  const { id } = personOf(request);
  const checked = answers.map((answer) => {
    const result = results.find((one) => one.id === answer.resultid && one.person === id);
    const part = participations.find((one) => one.id === answer.challengeid && one.person === id);
    const question = result && questionWithId(result.game, answer.elementid);
    const choice = answer.answers.choiceids[0];
    // The result must be the player's own and its game must have the question. If a challenge is
    // named, the player must have a part in it and it must be about the same game.
    const isKnown =
      question && (answer.challengeid === undefined || part?.challenge.game === result.game);
    // The player's page says itself whether the answer was right; it is accepted just when the
    // game comes to the same verdict.
    return isKnown && isRightChoice(result.game, question, choice) === answer.correct
      ? { answer, result, part, choice }
      : undefined;
  });
  if (checked.includes(undefined)) {
    return reply
      .code(400)
      .send({ localizedMessage: 'There is no such question, or no such answer.' });
  }
  // Nothing undefined is left at this point; the filter tells the type checker so.
  for (const { answer, result, part, choice } of checked.filter((one) => one !== undefined)) {
    // In a challenge, an answer counts while the player has accepted and the challenge is running.
    // Otherwise it is skipped and the reply is still a success, as it is for a preview.
    const counts =
      !part || (statusOf(part) === 'ACCEPTED' && periodOf(part.challenge) === 'DURING');
    if (answer.preview || !counts) continue;
    // A challenge brings its own goal, which may be lower than that of the game.
    const goal = part?.challenge.maxPoints ?? goalOf(result.game);
    const milliseconds = Number(answer.timespentmilliseconds ?? 0);
    count(result.game, part ?? result, goal, { elementid: answer.elementid, choice, milliseconds });
  }
  return reply.send('');
}
