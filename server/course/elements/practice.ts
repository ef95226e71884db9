/*
 * Lists three questions of one assessment: one choice, several choices and a typed text. All of
 * them carry feedback, so `take` answers each post with a title and a comment, depending on
 * whether the stored answer is right. The second question shows its choices as cards, which are
 * separate layers tied to the choices by id.
 */
import {
  AssessmentContentType,
  AssessmentQuestionType,
} from '../../../src/app/assessment/run/assessment-data.ts';
import type { Wording } from '../../core/texts.ts';
import type { Say } from '../pages.ts';
import { LayerType } from '../pages/page.ts';
import type { Element } from './element.ts';
import { elementPage, place, standardPage } from './element-page.ts';

/**
 * The padding of 82 above and below plus one line of 30 × 1.2 = 36 fills the height of 200
 * exactly, so a single line sits in the middle. Text that wraps to a second line needs 236 and no
 * longer fits.
 */
const card = (id: number, x: number, text: string) =>
  place(LayerType.TYPE_TEXT, [x, 176, 232, 200], {
    id,
    bgcolor: '#ffffff',
    roundedCorners: true,
    dropShadow: true,
    htmltext: `<p style="margin: 0; padding: 82px 8px; font-size: 30px; line-height: 1.2; text-align: center">${text}</p>`,
  });

const { TYPE_QUESTION } = AssessmentContentType;

/**
 * Takes the English and the Swedish comment as two arguments and gathers them into one wording.
 * The praise is the same for every question.
 */
const feedback = (...wrong: Wording): Element['feedback'] => ({
  right: ['That is right.', 'Det är rätt.'],
  wrong,
});

/** Each answer is commented on at once. */
export const practice: Element[] = [
  {
    id: 33021,
    contenttype: TYPE_QUESTION,
    choicetype: AssessmentQuestionType.RADIO,
    title: ['Change', 'Växel'],
    pretext: ['<p>Take your time.</p>', '<p>Ta den tid du behöver.</p>'],
    text: [
      '<p>A customer pays with <b>100</b> for goods at <b>64</b>. How much do you give back?</p>',
      '<p>En kund betalar <b>64</b> med en <b>hundralapp</b>. Hur mycket ger du tillbaka?</p>',
    ],
    evaluate: true,
    feedback: feedback('64 and 36 make 100.', '64 och 36 är 100.'),
    choices: [
      { id: 330211, title: ['34', '34'] },
      { id: 330212, title: ['36', '36'], isRight: true },
      { id: 330213, title: ['46', '46'] },
    ],
    page: () => standardPage(),
  },
  {
    id: 33022,
    contenttype: TYPE_QUESTION,
    choicetype: AssessmentQuestionType.CHECKBOXES,
    title: ['On the receipt', 'På kvittot'],
    text: [
      '<p>What stands on every receipt? Tap the cards.</p>',
      '<p>Vad står på varje kvitto? Tryck på korten.</p>',
    ],
    evaluate: true,
    feedback: feedback(
      'The date, the price and the tax. The date shows whether 60 days have passed.',
      'Datum, priset och momsen. Datumet visar om det har gått 60 dagar.',
    ),
    choices: [
      { id: 330221, title: ['The date', 'Datum'], isRight: true, layer: 201 },
      { id: 330222, title: ['The weather', 'Vädret'], layer: 202 },
      { id: 330223, title: ['The price', 'Priset'], isRight: true, layer: 203 },
      { id: 330224, title: ['The tax', 'Momsen'], isRight: true, layer: 204 },
    ],
    // The ids 201 to 204 must equal the `layer` of the choices above, as nothing else links a card
    // to its choice. The cards start 248 apart and are 232 wide, so the last ends at 1000, level
    // with the text layer. Only the date, the price and the tax together are right; leaving one
    // out or adding the weather is wrong.
    page: (say: Say) =>
      elementPage([
        place(LayerType.TYPE_ASSESSMENT_TEXT_LAYER, [24, 80, 976, 60]),
        card(201, 24, say(['The date', 'Datum'])),
        card(202, 272, say(['The weather', 'Vädret'])),
        card(203, 520, say(['The price', 'Priset'])),
        card(204, 768, say(['The tax', 'Momsen'])),
      ]),
  },
  {
    id: 33023,
    contenttype: TYPE_QUESTION,
    choicetype: AssessmentQuestionType.TEXT_ANSWER,
    title: ['The drawer', 'Lådan'],
    text: [
      '<p>What do you call the coins and notes that are in the drawer when you open the shop?</p>',
      '<p>Vad kallas pengarna som ligger i lådan när butiken öppnar?</p>',
    ],
    evaluate: true,
    feedback: feedback('It is called the float.', 'De kallas växelkassa.'),
    choices: [
      { id: 330231, title: ['Float', 'Växelkassa'], isRight: true },
      { id: 330232, title: ['The float', 'Växelkassan'], isRight: true },
    ],
    // Each accepted title is compared in both languages, ignoring case and outer spaces, so
    // "växelkassa" is also right on an English page.
    page: () => standardPage(),
  },
];
