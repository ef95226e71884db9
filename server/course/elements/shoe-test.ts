/*
 * Holds a test of six elements as plain data: three questions with one right choice, one with
 * several, a comment to write and an exercise in sorting. Each text is a pair with English first
 * and Swedish second, and every element also brings a function that lays out its page. The sorting
 * exercise gets its type, its check and its page from sorting(), while the others state their type
 * here and share standardPage(). Choices carry isRight only where they are right, so one without
 * it counts as wrong. Answers refer to elements, targets and things by id, so the ids here must
 * stay unique and keep their values once answers to them exist.
 */
import {
  AssessmentContentType,
  AssessmentQuestionType,
} from '../../../src/app/assessment/run/assessment-data.ts';
import type { Wording } from '../../core/texts.ts';
import type { Choice, Element } from './element.ts';
import { standardPage } from './element-page.ts';
import { sorting } from './sorting.ts';

/**
 * Makes a choice whose title is a picture instead of words. The second argument only picks the
 * image: photo(1009251, 1014, …) shows /vfs/sequencer/1014/media/photo, while 1009251 remains the
 * id of the choice. The result has no isRight, so the caller has to add it for the right picture.
 */
const photo = (id: number, course: number, [english, swedish]: Wording): Choice => {
  // Runs once for each language. The image is the same both times, and only the alt text differs.
  // That text goes into the attribute as it stands, so a wording must not contain double quotes.
  const showing = (alt: string) =>
    `<p><img src="/vfs/sequencer/${course}/media/photo" alt="${alt}" width="300" height="187"></p>`;
  // English has to come first here, as in every other pair of texts.
  return { id, title: [showing(english), showing(swedish)] };
};

/**
 * One element of each kind that a manager can read, and questions that are longer than their box, as
 * authors write them.
 */
export const shoeTestElements: Element[] = [
  {
    id: 100921,
    contenttype: AssessmentContentType.TYPE_QUESTION,
    choicetype: AssessmentQuestionType.RADIO,
    title: ['Which shoe do you fetch first?', 'Vilken sko hämtar du först?'],
    text: [
      '<p>A customer runs on roads, twice a week. Which shoe do you fetch first?</p>',
      '<p>En kund springer på väg två gånger i veckan. Vilken sko hämtar du först?</p>',
    ],
    evaluate: true,
    choices: [
      { id: 1009211, title: ['The lightest one', 'Den lättaste'] },
      { id: 1009212, title: ['One with soft heels', 'En med mjuk häl'], isRight: true },
      { id: 1009213, title: ['One with studs', 'En med dubbar'] },
    ],
    // A function, so the layout is built when somebody asks for the page and not while this module
    // loads. It takes no language, unlike the page of a sorting exercise, which has labels of its
    // own to put into words.
    page: () => standardPage(),
  },
  {
    id: 100922,
    contenttype: AssessmentContentType.TYPE_COMMENT,
    title: ['A size too small', 'En storlek för liten'],
    text: [
      '<p>A customer insists on shoes that are too small. What do you say?</p>',
      '<p>En kund vill absolut ha skor som är för små. Vad säger du?</p>',
    ],
    evaluate: true,
    // A comment has neither a choicetype nor choices, as the answer is free text. So nothing in
    // this element tells a right answer from a wrong one, although evaluate is set.
    page: () => standardPage(),
  },
  sorting({
    id: 100923,
    title: ['Road or forest?', 'Väg eller skog?'],
    text: ['Put each shoe where it runs best.', 'Lägg varje sko där den springer bäst.'],
    targets: [
      { id: 401, label: ['Road', 'Väg'] },
      { id: 402, label: ['Forest', 'Skog'] },
      { id: 403, label: ['Night', 'Natt'] },
    ],
    things: [
      { id: 411, label: ['Soft sole', 'Mjuk sula'], target: 401 },
      { id: 412, label: ['Deep profile', 'Djupt mönster'], target: 402 },
      { id: 413, label: ['Reflectors', 'Reflexer'], target: 403 },
    ],
  }),
  {
    id: 100924,
    contenttype: AssessmentContentType.TYPE_QUESTION,
    choicetype: AssessmentQuestionType.CHECKBOXES,
    title: ['Questions that help', 'Frågor som hjälper'],
    text: [
      '<p>What do you ask a runner before you fetch a shoe? Mark all that helps you.</p>',
      '<p>Vad frågar du en löpare innan du hämtar en sko? Markera allt som hjälper dig.</p>',
    ],
    evaluate: true,
    choices: [
      { id: 1009241, title: ['Where do you run?', 'Var springer du?'], isRight: true },
      { id: 1009242, title: ['How far do you run?', 'Hur långt springer du?'], isRight: true },
      { id: 1009243, title: ['Why do you run?', 'Varför springer du?'] },
      {
        id: 1009244,
        title: ['How often do you run in a week?', 'Hur ofta springer du i veckan?'],
        isRight: true,
      },
      { id: 1009245, title: ['Who runs with you?', 'Vem springer med dig?'] },
      { id: 1009246, title: ['How old are you?', 'Hur gammal är du?'] },
      { id: 1009247, title: ['Does anything hurt?', 'Gör det ont någonstans?'], isRight: true },
      { id: 1009248, title: ['Do you like red?', 'Tycker du om rött?'] },
      { id: 1009249, title: ['Are you in a club?', 'Är du med i en klubb?'] },
      { id: 10092410, title: ['Have you ever won?', 'Har du vunnit någon gång?'] },
      {
        id: 10092411,
        title: ['May I see your old shoes?', 'Får jag se dina gamla skor?'],
        isRight: true,
      },
      { id: 10092412, title: ['Do you wear insoles?', 'Har du inlägg?'], isRight: true },
    ],
    // Six of these twelve choices are right, and the learner isn't told how many. A choice's id is
    // the element's id followed by its position, so from the tenth on it is one digit longer:
    // 100924 and 10 give 10092410. Ordering by number still keeps the sequence, but cutting off a
    // single last digit would not always give back the element.
    page: () => standardPage(),
  },
  {
    id: 100925,
    contenttype: AssessmentContentType.TYPE_QUESTION,
    choicetype: AssessmentQuestionType.RADIO,
    title: ['Made for running', 'Gjord för att springa'],
    text: [
      '<p>Which of these shoes is made for running?</p>',
      '<p>Vilken av skorna är gjord för att springa i?</p>',
    ],
    evaluate: true,
    choices: [
      photo(1009251, 1014, ['A brown leather shoe', 'En brun lädersko']),
      photo(1009252, 1011, ['Boots with fur', 'Kängor med päls']),
      photo(1009253, 1015, ['A shoe that is being mended', 'En sko som lagas']),
      {
        ...photo(1009254, 1009, ['A light shoe on a track', 'En lätt sko på en löparbana']),
        isRight: true,
      },
    ],
    // The last picture is the right one. Its choice is spread into a new object because photo()
    // has no parameter for isRight. A new picture needs a course that has a photo, and the next
    // free id, here 1009255.
    page: () => standardPage(),
  },
  {
    id: 100926,
    contenttype: AssessmentContentType.TYPE_QUESTION,
    choicetype: AssessmentQuestionType.RADIO,
    title: ['A hard case', 'Ett svårt fall'],
    text: [
      '<p>A customer comes back with running shoes that he bought three weeks ago. He has run in them four times, always on gravel, and says that his left heel has hurt since the second time. The shoes are dirty, but whole. He has the receipt with him, and he would like to have his money back, or at least another pair, since he wants to run a race on Sunday.</p><p>What do you do first?</p>',
      '<p>En kund kommer tillbaka med löparskor som han köpte för tre veckor sedan. Han har sprungit i dem fyra gånger, alltid på grus, och säger att vänster häl har gjort ont sedan den andra gången. Skorna är smutsiga men hela. Han har kvittot med sig och vill ha pengarna tillbaka, eller åtminstone ett annat par, eftersom han ska springa ett lopp på söndag.</p><p>Vad gör du först?</p>',
    ],
    evaluate: true,
    choices: [
      {
        id: 1009261,
        title: [
          'I pay him back at once, since he has the receipt and we promise sixty days.',
          'Jag betalar tillbaka direkt, eftersom han har kvittot och vi lovar sextio dagar.',
        ],
      },
      {
        id: 1009262,
        title: [
          'I say no, since shoes that have been worn outside cannot be sold to anybody else.',
          'Jag säger nej, eftersom skor som har använts utomhus inte kan säljas till någon annan.',
        ],
      },
      {
        id: 1009263,
        title: [
          'I ask him to put them on, and look at how they sit at the heel while he walks.',
          'Jag ber honom ta på sig dem och tittar på hur de sitter vid hälen när han går.',
        ],
        isRight: true,
      },
    ],
    // The question is one string with two paragraphs, and each choice is a whole sentence, yet the
    // page is the same as for the short questions.
    page: () => standardPage(),
  },
];
