/*
 * Answers the requests that hotspots and drag-and-drop exercises make: for the exercise itself,
 * for an answer already saved, and to save a new one. An answer is kept as plain text under its
 * result and element. Posting stores that text unread, and the routes for saved answers turn it
 * into pins or into filled targets.
 */
import type { FastifyInstance } from 'fastify';
import { AssessmentContentType } from '../../src/app/assessment/run/assessment-data.ts';
import type {
  AssessmentDragndrop,
  AssessmentDragndropChoiceAnswer,
  AssessmentHotspot,
  AssessmentHotspotPinAnswer,
} from '../../src/app/assessment/run/element-data.ts';
import type { Area } from '../core/area.ts';
import { formOf } from '../core/body.ts';
import { inLanguage } from '../core/texts.ts';
import { requireOwnResult } from './assessments/rights.ts';
import { elementWithId } from './elements/all-elements.ts';
import { answerTo, keepAnswer } from './elements/answers.ts';
import { contentsOf } from './elements/sorting.ts';
import { pinsOf } from './elements/hotspot.ts';

const ASSESSMENT = '/webservices/assessment';

interface ElementAddress {
  Params: { element: string };
  Querystring: { language?: string };
}

/**
 * The item is part of the address, but only result and element find the answer.
 */
interface AnswerAddress {
  Params: { item: string; result: string; element: string };
}

/**
 * Without an answer this gives an empty text, so that the parsers still get a string. contentsOf()
 * then returns an empty list, and the page starts with nothing placed.
 */
const savedAnswer = ({ result, element }: AnswerAddress['Params']): string =>
  answerTo(Number(result), Number(element))?.text ?? '';

function hotspotRoutes(server: FastifyInstance): void {
  server.get<ElementAddress>(`${ASSESSMENT}/hotspot/:element`, ({ params, query }, reply) => {
    const element = elementWithId(Number(params.element));
    // An unknown id and an element of another kind both end here. After this check, TypeScript
    // also knows that the element has choices.
    if (element?.contenttype !== AssessmentContentType.TYPE_HOTSPOT) return reply.code(404).send();
    const { language = 'en' } = query;
    // The title is the question's text, not its short title. Each choice keeps its other fields,
    // and its pair of titles shrinks to the one in the requested language.
    return reply.send({
      hotspotid: element.id,
      title: inLanguage(element.text, language),
      choices: element.choices.map((choice) => ({
        ...choice,
        title: inLanguage(choice.title, language),
      })),
      onlyAllowPinsInHotspots: false,
      maxPinsAllowed: 2,
      horizontalPointerPosition: 'CENTER',
      verticalPointerPosition: 'BOTTOM',
    } satisfies AssessmentHotspot);
  });

  server.get<AnswerAddress>(
    `${ASSESSMENT}/hotspot/result/answers/:item/:result/:element`,
    ({ params }): AssessmentHotspotPinAnswer[] => pinsOf(savedAnswer(params)),
  );

  // The address ends in .png, but the picture is SVG, so the type has to be set by hand. The tip
  // of the pin is at the middle of the lower edge, at 18,47 of 36 × 48, which fits the CENTER and
  // BOTTOM sent with the hotspot.
  server.get('/assessment/hotspotpinimage.png', (_, reply) =>
    reply.type('image/svg+xml')
      .send(`<svg xmlns="http://www.w3.org/2000/svg" width="36" height="48" viewBox="0 0 36 48">
  <path d="M18 47C8 33 2 26 2 17a16 16 0 0 1 32 0c0 9-6 16-16 30z" fill="#c22f2f" stroke="#fff" stroke-width="2" />
  <circle cx="18" cy="17" r="6" fill="#fff" />
</svg>`),
  );
}

function dragndropRoutes(server: FastifyInstance): void {
  server.get<ElementAddress>(`${ASSESSMENT}/dragndrop/:element`, ({ params, query }, reply) => {
    const element = elementWithId(Number(params.element));
    if (element?.contenttype !== AssessmentContentType.TYPE_DRAGNDROP) {
      return reply.code(404).send();
    }
    // Things and targets go out as pairs of layer ids, such as 411 with 401. They must equal the
    // ids that sorting() gives the layers on its page.
    return reply.send({
      title: inLanguage(element.text, query.language ?? 'en'),
      description: '',
      usedChoicesVisible: true,
      returnChoiceIfWrongAnswer: false,
      choiceCountPerAnswer: '',
      dragDropChoices: element.things.map(({ id, target }) => ({
        sourceLayerId: id,
        targetLayerId: target,
      })),
    } satisfies AssessmentDragndrop);
  });

  server.get<AnswerAddress>(
    `${ASSESSMENT}/dragndrop/result/answers/v3/:item/:result/:element`,
    ({ params }): AssessmentDragndropChoiceAnswer[] => contentsOf(savedAnswer(params)),
  );
}

function answerRoutes(server: FastifyInstance): void {
  // One handler serves both kinds, since the text is stored without looking into it.
  for (const kind of ['hotspot', 'dragndrop']) {
    server.post(`${ASSESSMENT}/${kind}/answer`, (request, reply) => {
      const { resultid, elementid, answers = '' } = formOf(request);
      // Checked before anything is kept, so no answer is stored without a result or for an element
      // that doesn't exist.
      if (!resultid || !elementWithId(Number(elementid))) return reply.code(404).send();
      // A form without answers is stored as an empty text, which later reads as nothing placed.
      keepAnswer(Number(resultid), Number(elementid), { text: answers });
      return reply.send('');
    });
  }
}

/** The elements that are answered on the page itself: by pins, and by dragging. */
export const exercises: Area = {
  routes: [hotspotRoutes, dragndropRoutes, answerRoutes],
  guard: requireOwnResult,
  texts: {
    assessment: {
      hotspotChoiceMarkedMoreThanOnce: ['(marked more than once)', '(markerad flera gånger)'],
      hotspotChoiceAdditionalWrongMarkers: ['Markers beside the areas:', 'Markörer vid sidan om:'],
      is_correctly_placed_in: ['is rightly in', 'ligger rätt i'],
      is_incorrectly_placed_in: ['is wrongly in', 'ligger fel i'],
      no_drop_target_for_dragable: ['no target', 'inget mål'],
    },
  },
};
