/*
 * Lists the elements of one assessment in the order in which they are asked, ending with an
 * overview of the answers. The questions are scored by their marked choices, the comment by
 * whether it has an answer; the hotspot and the sorting come from modules of their own. None of
 * the elements written out here has feedback, so posting an answer to them stores it and returns
 * an empty text. Each brings its own page, made of the standard list or of separately placed
 * layers.
 */
import {
  AssessmentContentType,
  AssessmentQuestionType,
} from '../../../src/app/assessment/run/assessment-data.ts';
import type { Wording } from '../../core/texts.ts';
import { LayerType } from '../pages/page.ts';
import type { Element } from './element.ts';
import { hotspot } from './hotspot.ts';
import { elementPage, place, standardPage, statusButton } from './element-page.ts';
import { sorting } from './sorting.ts';

const { TYPE_COMMENT, TYPE_QUESTION, TYPE_STATUS } = AssessmentContentType;

/**
 * Shared by all elements of a group, so that its name is the same in each. English comes first and
 * Swedish second, as in the other wordings.
 */
const money: Wording = ['Money', 'Pengar'];
const people: Wording = ['People', 'Människor'];

/** Without comments on the answers: the learner may go back and look at them all. */
export const finalTest: Element[] = [
  {
    id: 33041,
    contenttype: TYPE_QUESTION,
    choicetype: AssessmentQuestionType.RADIO,
    title: ['A card that is refused', 'Ett kort som nekas'],
    group: money,
    text: [
      '<p>A card is refused. What do you do first?</p>',
      '<p>Ett kort nekas. Vad gör du först?</p>',
    ],
    evaluate: true,
    choices: [
      {
        id: 330411,
        title: ['Ask for another way to pay', 'Fråga efter ett annat sätt att betala'],
        isRight: true,
      },
      { id: 330412, title: ['Keep the card', 'Behåll kortet'] },
      { id: 330413, title: ['Call the bank', 'Ring banken'] },
    ],
    // The standard layout shows the element as one list, so only the status button is added. It
    // spans x 356 to 668, between the previous button, which ends at 336, and the next one, which
    // starts at 688.
    page: () => standardPage(statusButton),
  },
  {
    id: 33042,
    contenttype: TYPE_QUESTION,
    choicetype: AssessmentQuestionType.CHECKBOXES,
    title: ['Counting the till', 'Att räkna kassan'],
    group: money,
    pretext: ['<p>More than one answer is right.</p>', '<p>Flera svar är rätt.</p>'],
    text: ['<p>When do you count the till?</p>', '<p>När räknar du kassan?</p>'],
    posttext: ['<p>Think of a normal day.</p>', '<p>Tänk på en vanlig dag.</p>'],
    evaluate: true,
    choices: [
      { id: 330421, title: ['In the morning', 'På morgonen'], isRight: true },
      { id: 330422, title: ['At every tenth customer', 'Vid var tionde kund'] },
      { id: 330423, title: ['In the evening', 'På kvällen'], isRight: true },
    ],
    // Two columns meet at x 512. On the left, text, pretext and posttext are 96 high each and
    // follow without a gap from 152 to 440, clear of the buttons at 484. To be right, an answer
    // must hold 330421 and 330423 and nothing else; their order doesn't matter.
    page: () =>
      elementPage([
        statusButton,
        place(LayerType.TYPE_ASSESSMENT_GROUP_INFO_LAYER, [24, 64, 488, 56]),
        place(LayerType.TYPE_ASSESSMENT_GROUP_QUESTION_NUMBER_LAYER, [512, 64, 488, 56]),
        place(LayerType.TYPE_ASSESSMENT_TEXT_LAYER, [24, 152, 488, 96]),
        place(LayerType.TYPE_ASSESSMENT_PRETEXT_LAYER, [24, 248, 488, 96]),
        place(LayerType.TYPE_ASSESSMENT_POSTTEXT_LAYER, [24, 344, 488, 96]),
        place(LayerType.TYPE_ASSESSMENT_QUESTION_CHOICES_LAYER, [512, 152, 488, 256], {
          bgcolor: '#ffffff',
        }),
      ]),
  },
  {
    id: 33043,
    contenttype: TYPE_QUESTION,
    choicetype: AssessmentQuestionType.TEXT_ANSWER,
    title: ['A voucher', 'Ett presentkort'],
    group: money,
    text: [
      '<p>The voucher has 200 on it, and the sale is 250. How much is left to pay?</p>',
      '<p>Presentkortet är på 200 och köpet på 250. Hur mycket återstår att betala?</p>',
    ],
    evaluate: true,
    choices: [{ id: 330431, title: ['50', '50'], isRight: true }],
    // The answer is trimmed and compared as text with the accepted titles, so " 50 " is right but
    // "50.00" is not.
    page: () =>
      elementPage([
        statusButton,
        place(LayerType.TYPE_ASSESSMENT_TEXT_LAYER, [24, 72, 976, 96]),
        place(LayerType.TYPE_ASSESSMENT_QUESTION_TEXT_ANSWER_LAYER, [24, 184, 976, 160]),
      ]),
  },
  {
    id: 33044,
    contenttype: TYPE_COMMENT,
    title: ['A difficult customer', 'En besvärlig kund'],
    group: people,
    text: [
      '<p>Somebody in the queue gets loud. What do you say?</p>',
      '<p>Någon i kön höjer rösten. Vad säger du?</p>',
    ],
    evaluate: true,
    // There are no choices and no `isRight` here, so `isCorrect` falls back to `isAnswered`: any
    // text or file makes it correct.
    page: () => standardPage(statusButton),
  },
  hotspot,
  sorting({
    id: 33046,
    title: ['In its place', 'På sin plats'],
    text: ['Put each thing where it belongs.', 'Lägg varje sak där den hör hemma.'],
    targets: [
      { id: 401, label: ['Notes', 'Sedlar'] },
      { id: 402, label: ['Coins', 'Mynt'] },
      { id: 403, label: ['The bin', 'Papperskorgen'] },
    ],
    things: [
      { id: 411, label: ['A hundred', 'En hundralapp'], target: 401 },
      { id: 412, label: ['A two', 'En tvåkrona'], target: 402 },
      { id: 413, label: ['An old receipt', 'Ett gammalt kvitto'], target: 403 },
    ],
  }),
  {
    id: 33049,
    contenttype: TYPE_STATUS,
    title: ['Your answers', 'Dina svar'],
    pretext: [
      '<p>Look through your answers before you hand in.</p>',
      '<p>Se igenom dina svar innan du lämnar in.</p>',
    ],
    text: ['', ''],
    evaluate: false,
    // Has no status button, since this is the overview that the button leads to.
    page: () => standardPage(),
  },
];
