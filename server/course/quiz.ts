/*
 * Describes a course of three quiz games and a closing text page, as plain data. Last year's quiz
 * names the shop quiz in requires, so the sequencer lists the shop quiz as unfulfilled until it is
 * passed. The sequencer also compares the classid to give this course a menu of its own.
 */
import { ContentTypes } from '../../src/app/course/sequencer/sequence.ts';
import type { Course } from './course.ts';

/**
 * Each id is the classid 1020 with one more digit; requires refers to items by these numbers.
 */
export const QUIZ = { feet: 10201, shop: 10202, lastYear: 10203, thanks: 10204 } as const;

const { TYPE_GAMIFICATION, TYPE_PAGE } = ContentTypes;

/** Quiz games, which people play alone and against each other. */
export const quiz: Course = {
  classid: 1020,
  title: ['The big shoe quiz', 'Det stora skoquizet'],
  items: [
    { id: QUIZ.feet, type: TYPE_GAMIFICATION, title: ['Foot quiz', 'Fotquiz'] },
    { id: QUIZ.shop, type: TYPE_GAMIFICATION, title: ['Shop quiz', 'Butiksquiz'] },
    {
      id: QUIZ.lastYear,
      type: TYPE_GAMIFICATION,
      title: ["Last year's quiz", 'Fjolårets quiz'],
      requires: [QUIZ.shop],
    },
    {
      id: QUIZ.thanks,
      type: TYPE_PAGE,
      title: ['Thanks for playing!', 'Tack för att du spelade!'],
      text: [
        [
          'Your points count at once. Open a game again to see who is ahead of you.',
          'Dina poäng räknas direkt. Öppna ett spel igen för att se vem som ligger före dig.',
        ],
        [
          'Do you want to know more? “How feet work” takes three minutes.',
          'Vill du veta mer? ”Så fungerar fötter” tar tre minuter.',
        ],
      ],
    },
  ],
};
