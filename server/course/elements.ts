/*
 * Serves the HTTP routes that hand out assessment elements and take in the answers to them.
 * Elements are looked up by id and their wordings put into the language asked for, while answers
 * live in the shared store behind `answerTo` and `keepAnswer`, keyed by result and element. Posted
 * choices and texts pass through `take`, which stores first and judges afterwards; uploads,
 * drawings and deletions write to the store directly. The exported area bundles the three groups
 * of routes with their guard, settings and texts.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import {
  AssessmentContentType,
  AssessmentQuestionType,
} from '../../src/app/assessment/run/assessment-data.ts';
import type {
  AssessmentChoiceAnswer,
  AssessmentCommentAnswer,
  AssessmentFeedback,
  AssessmentQuestion,
  AssessmentStatusOverview,
  ElementTexts,
} from '../../src/app/assessment/run/element-data.ts';
import type { ResultQuestion } from '../../src/app/assessment/run/review-data.ts';
import type { AnswerFile } from '../../src/app/core/events/course-events.ts';
import { addFile } from '../company/files.ts';
import type { Area } from '../core/area.ts';
import { formOf } from '../core/body.ts';
import { inLanguage, type Wording } from '../core/texts.ts';
import { isOwnResult, requireOwnResult } from './assessments/rights.ts';
import { answerTo, isAnswered, isCorrect, keepAnswer } from './elements/answers.ts';
import { elementsOf, elementWithId } from './elements/all-elements.ts';
import type { Element, Question } from './elements/element.ts';
import { texts } from './elements/element.texts.ts';

const ASSESSMENT = '/webservices/assessment';
const MEDIA = `${ASSESSMENT}/comment/answer/media`;

interface InLanguage {
  Querystring: { language?: string };
}

interface AnswerAddress {
  Params: { item: string; result: string; element: string };
}

/**
 * Called in two steps: the request fixes the language, then each wording is looked up in it. The
 * default pair lets `textsOf` pass on a pretext or posttext that an element lacks.
 */
const say =
  ({ query }: FastifyRequest<InLanguage>) =>
  (wording: Wording = ['', '']): string =>
    inLanguage(wording, query.language ?? 'en');

const textsOf = (
  { pretext, text, posttext }: Element,
  inWords: ReturnType<typeof say>,
): ElementTexts => ({
  pretext: inWords(pretext),
  text: inWords(text),
  posttext: inWords(posttext),
});

function questionWithId(id: number): Question | undefined {
  // An id that is no number becomes NaN, which equals no element's id, so it ends as undefined
  // like an unknown one. Checking `contenttype` also narrows the union to `Question`.
  const element = elementWithId(id);
  return element?.contenttype === AssessmentContentType.TYPE_QUESTION ? element : undefined;
}

function questionRoutes(server: FastifyInstance): void {
  server.get<InLanguage & { Params: { element: string } }>(
    `${ASSESSMENT}/question/:element`,
    (request, reply) => {
      const question = questionWithId(Number(request.params.element));
      if (!question) return reply.code(404).send();
      const { id, choicetype, choices } = question;
      const isText = choicetype === AssessmentQuestionType.TEXT_ANSWER;
      // A choice drawn as its own layer carries that layer's id, such as 201 for choice 330221;
      // one without a layer gets -1.
      return reply.send({
        ...textsOf(question, say(request)),
        questionid: id,
        choicetype,
        // They would give the answer away.
        choices: isText
          ? []
          : choices.map(({ id: choiceid, title, layer = -1 }) => ({
              choiceid,
              title: say(request)(title),
              layerid: layer,
            })),
      } satisfies AssessmentQuestion);
    },
  );

  server.get<InLanguage & { Params: { element: string } }>(
    `${ASSESSMENT}/question/result/:element`,
    (request, reply) => {
      const question = questionWithId(Number(request.params.element));
      if (!question) return reply.code(404).send();
      // Unlike the route above, this one tells which choices are right, and for a text question it
      // lists the accepted answers. Positions count from 0.
      return reply.send({
        title: say(request)(question.title),
        choices: question.choices.map(({ id, title, isRight = false }, position) => ({
          choiceid: id,
          position,
          correct: isRight,
          title: say(request)(title),
          text:
            question.choicetype === AssessmentQuestionType.TEXT_ANSWER
              ? say(request)(title)
              : undefined,
        })),
      } satisfies ResultQuestion);
    },
  );

  server.get<AnswerAddress>(
    `${ASSESSMENT}/question/result/answers/:item/:result/:element`,
    ({ params }): AssessmentChoiceAnswer[] => {
      // No stored answer gives an empty list. Choices come first, one entry each, so 330421 and
      // 330423 become two entries; an empty text adds none.
      const { choices = [], text } = answerTo(Number(params.result), Number(params.element)) ?? {};
      return [...choices.map((choiceid) => ({ choiceid })), ...(text ? [{ text }] : [])];
    },
  );

  server.post(`${ASSESSMENT}/question/answer/boolean`, (request, reply) => {
    const { answers = '' } = formOf(request);
    // Splitting an empty string still yields one empty part, which `Number` would turn into choice
    // 0. The filter drops it, so sending nothing stores an empty list and clears earlier choices.
    const choices = answers.split(',').filter(Boolean).map(Number);
    return reply.send(take(request, { choices }));
  });
  server.post(`${ASSESSMENT}/question/answer/text`, (request, reply) =>
    reply.send(take(request, { text: formOf(request)['answer'] ?? '' })),
  );
}

/** Keeps an answer, and says what it's worth where the assessment does so. */
function take(
  request: FastifyRequest,
  answer: Parameters<typeof keepAnswer>[2],
): AssessmentFeedback | '' {
  const { resultid, elementid, language = 'en' } = formOf(request);
  const element = elementWithId(Number(elementid));
  // The `statusCode` on the error makes Fastify reply with 404. Nothing has been stored by then.
  if (!element || !resultid) throw Object.assign(new Error('No such element'), { statusCode: 404 });
  // Must come before `isCorrect`, which reads the answer from the store and would otherwise judge
  // the previous one. Only the fields in `answer` are replaced.
  keepAnswer(Number(resultid), element.id, answer);
  // The answer is kept either way; without feedback the reply is empty and doesn't reveal whether
  // it was right.
  if (!element.feedback) return '';
  const isRight = isCorrect(Number(resultid), element);
  return {
    title: inLanguage(isRight ? ['Well done!', 'Bra!'] : ['Almost', 'Nästan'], language),
    text: inLanguage(element.feedback[isRight ? 'right' : 'wrong'], language),
  };
}

function commentRoutes(server: FastifyInstance): void {
  server.get<InLanguage & { Params: { element: string } }>(
    `${ASSESSMENT}/comment/:element`,
    (request, reply) => {
      const comment = elementWithId(Number(request.params.element));
      return comment ? reply.send(textsOf(comment, say(request))) : reply.code(404).send();
    },
  );

  server.get<AnswerAddress>(
    `${ASSESSMENT}/comment/result/answer/:item/:result/:element`,
    ({ params }): AssessmentCommentAnswer => ({
      answer: answerTo(Number(params.result), Number(params.element))?.text ?? '',
    }),
  );

  server.post(`${ASSESSMENT}/comment/answer`, (request, reply) =>
    reply.type('text/plain').send(take(request, { text: formOf(request)['answer'] ?? '' })),
  );

  server.get<{ Querystring: { resultid: string; elementid: string } }>(
    `${MEDIA}/list`,
    ({ query }): AnswerFile[] => {
      const { files = [] } = answerTo(Number(query.resultid), Number(query.elementid)) ?? {};
      // Splits at the last slash: a path `a/b/c.png` gives the name `c.png` and the directory
      // `a/b`. Of a type such as `image/png` only `image` is sent.
      return files.map(({ path, type }) => ({
        fileName: path.slice(path.lastIndexOf('/') + 1),
        dir: path.slice(0, path.lastIndexOf('/')),
        contentType: type.split('/')[0]!,
      }));
    },
  );

  server.post(`${MEDIA}/upload`, async (request, reply) => {
    const fields = new Map<string, unknown>();
    for await (const part of request.parts()) {
      if (part.type === 'field') {
        fields.set(part.fieldname, part.value);
        continue;
      }
      // Parts arrive in the order of the body, so both id fields have to precede the file. Fields
      // that come later are still missing here and read as NaN.
      const [result, element] = [Number(fields.get('resultid')), Number(fields.get('elementid'))];
      if (!isOwnResult(request, result)) return reply.code(404).send();
      const file = addFile(part.filename, part.mimetype, await part.toBuffer());
      // `keepAnswer` replaces the whole list, so the files so far are spread in first. They are
      // read anew for each part, which lets several files in one request add up.
      keepAnswer(result, element, { files: [...(answerTo(result, element)?.files ?? []), file] });
    }
    return reply.send('');
  });

  server.post<{ Params: { element: string; result: string } }>(
    `${MEDIA}/upload/:element/:result/png`,
    (request, reply) => {
      const { element, result } = request.params;
      // A drawing is kept in the same field as a written comment, encoded the same way, and so
      // replaces any text already there.
      const text = encodeURIComponent(`data:image/png;base64,${formOf(request)['pngdata']}`);
      keepAnswer(Number(result), Number(element), { text });
      return reply.send('');
    },
  );

  server.post(`${MEDIA}/delete`, async (request, reply) => {
    const fields = new Map<string, unknown>();
    for await (const part of request.parts()) {
      if (part.type === 'field') fields.set(part.fieldname, part.value);
    }
    // Read after the loop, so here the fields may come in any order.
    const [result, element] = [Number(fields.get('resultid')), Number(fields.get('elementid'))];
    if (!isOwnResult(request, result)) return reply.code(404).send();
    const { files = [] } = answerTo(result, element) ?? {};
    // The slash in front makes the whole name match: deleting `a.png` leaves `data.png` alone.
    const others = files.filter(({ path }) => !path.endsWith(`/${String(fields.get('filename'))}`));
    keepAnswer(result, element, { files: others });
    return reply.send('');
  });
}

function statusRoutes(server: FastifyInstance): void {
  server.get<InLanguage & AnswerAddress>(
    `${ASSESSMENT}/status/v2/:item/:element/:result`,
    (request, reply) => {
      const { item, element, result } = request.params;
      const page = elementWithId(Number(element));
      if (!page) return reply.code(404).send();
      // The texts belong to the page being shown, the list to the whole assessment, including that
      // page itself. An unknown item gives an empty list. Elements without a rule of their own
      // that aren't questions count as correct once answered.
      return reply.send({
        ...textsOf(page, say(request)),
        answers: elementsOf(Number(item)).map((one) => ({
          elementid: one.id,
          contenttype: one.contenttype,
          title: say(request)(one.title),
          evaluate: one.evaluate,
          didanswer: isAnswered(Number(result), one),
          correct: isCorrect(Number(result), one),
        })),
      } satisfies AssessmentStatusOverview);
    },
  );
}

/** The elements of assessments: what they ask, and what people answer. */
export const elements: Area = {
  routes: [questionRoutes, commentRoutes, statusRoutes],
  guard: requireOwnResult,
  settings: {
    properties: {
      context: {
        'speechtotext.enabled': 'true',
        'assessment.comment.answerbyupload.enabled': 'true',
        'answerbydrawing.enabled': 'true',
      },
    },
  },
  texts,
};
