import { daysFromToday } from '../company/days.ts';
import { QUIZ } from '../course/quiz.ts';
import type { Game } from './game.ts';

/** It's over: one can only read who was best. */
export const lastYearsQuiz: Game = {
  id: 73,
  item: QUIZ.lastYear,
  session: { id: 703, end: daysFromToday(-12, '23:59') },
  title: ["Last year's quiz", 'Fjolårets quiz'],
  description: ['', ''],
  picture: 'quiz-shop',
  feedback: {
    positive: ['Right.', 'Rätt.'],
    negative: ['Wrong.', 'Fel.'],
    noanswer: ['', ''],
  },
  timeLimit: 0,
  levels: [{ title: ['In boots', 'I kängor'], max: 5 }],
  questions: [
    {
      question: ['What keeps boots dry?', 'Vad håller kängor torra?'],
      right: ['Wax', 'Vax'],
      wrong: [
        ['Salt', 'Salt'],
        ['Hope', 'Hopp'],
      ],
      picture: 'winter',
    },
    {
      question: ['Which sole holds on ice?', 'Vilken sula fäster på is?'],
      right: ['Soft rubber', 'Mjukt gummi'],
      wrong: [
        ['Leather', 'Läder'],
        ['Wood', 'Trä'],
      ],
      picture: 'winter-night',
    },
    {
      question: ['What warms cold toes?', 'Vad värmer kalla tår?'],
      right: ['Room for them to move', 'Plats att röra sig'],
      wrong: [
        ['A tighter boot', 'En trängre känga'],
        ['A third pair of socks', 'Ett tredje par strumpor'],
      ],
      picture: 'feet',
    },
    {
      question: ['What leaves white lines on boots?', 'Vad ger vita ränder på kängor?'],
      right: ['Salt from the road', 'Vägsalt'],
      wrong: [
        ['Snow', 'Snö'],
        ['Chalk', 'Krita'],
      ],
      picture: 'leather',
    },
    {
      question: ['When do we order winter boots?', 'När beställer vi vinterkängor?'],
      right: ['In spring', 'På våren'],
      wrong: [
        ['When it snows', 'När det snöar'],
        ['After Christmas', 'Efter jul'],
      ],
      picture: 'winter',
    },
  ],
};
