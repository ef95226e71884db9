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
      '<p>The terminal refuses a card. What do you do first?</p>',
      '<p>Terminalen nekar ett kort. Vad gör du först?</p>',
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
    posttext: [
      '<p><small>Think of a normal day.</small></p>',
      '<p><small>Tänk på en vanlig dag.</small></p>',
    ],
    evaluate: true,
    choices: [
      { id: 330421, title: ['In the morning', 'På morgonen'], isRight: true },
      { id: 330422, title: ['At every tenth customer', 'Vid var tionde kund'] },
      { id: 330423, title: ['In the evening', 'På kvällen'], isRight: true },
    ],
    page: () =>
      elementPage([
        statusButton,
        place(LayerType.TYPE_ASSESSMENT_GROUP_INFO_LAYER, [64, 64, 440, 40]),
        place(LayerType.TYPE_ASSESSMENT_GROUP_QUESTION_NUMBER_LAYER, [520, 64, 440, 40]),
        place(LayerType.TYPE_ASSESSMENT_PRETEXT_LAYER, [64, 112, 896, 48]),
        place(LayerType.TYPE_ASSESSMENT_TEXT_LAYER, [64, 168, 896, 56]),
        place(LayerType.TYPE_ASSESSMENT_QUESTION_CHOICES_LAYER, [64, 232, 896, 184], {
          bgcolor: '#ffffff',
        }),
        place(LayerType.TYPE_ASSESSMENT_POSTTEXT_LAYER, [64, 424, 896, 56]),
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
    page: () =>
      elementPage([
        statusButton,
        place(LayerType.TYPE_ASSESSMENT_TEXT_LAYER, [64, 96, 896, 80]),
        place(LayerType.TYPE_ASSESSMENT_QUESTION_TEXT_ANSWER_LAYER, [64, 200, 896, 133]),
      ]),
  },
  {
    id: 33044,
    contenttype: TYPE_COMMENT,
    title: ['A difficult customer', 'En besvärlig kund'],
    group: people,
    pretext: [
      '<p>Somebody in the queue gets loud because it takes so long.</p>',
      '<p>Någon i kön höjer rösten för att det tar så lång tid.</p>',
    ],
    text: [
      '<p>What do you say? Write, speak or draw your answer.</p>',
      '<p>Vad säger du? Skriv, tala eller rita ditt svar.</p>',
    ],
    evaluate: true,
    page: () => standardPage(statusButton),
  },
  hotspot,
  sorting({
    id: 33046,
    title: ['In its place', 'På sin plats'],
    text: ['Put the money where it belongs.', 'Lägg pengarna där de hör hemma.'],
    targets: [
      { id: 401, label: ['Notes', 'Sedlar'] },
      { id: 402, label: ['Coins', 'Mynt'] },
    ],
    things: [
      { id: 411, label: ['A hundred', 'En hundralapp'], target: 401 },
      { id: 412, label: ['A two', 'En tvåkrona'], target: 402 },
      { id: 413, label: ['A twenty', 'En tjugolapp'], target: 401 },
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
    page: () => standardPage(),
  },
];
