/*
 * Describes a course of three chapters and a diploma, as plain data that the sequencer turns into
 * contents, a table of contents and prerequisites. Items refer to each other by id in requires:
 * the final test needs 3101 and 3102, and the diploma needs the final test, 3304, so the locks
 * form a chain. Ids have to be unique across the chapters, because items are looked up by id
 * alone. The chapters' own ids, 3100, 3200 and 3300, stand in the tree and not in TILL.
 */
import { ContentTypes } from '../../src/app/course/sequencer/sequence.ts';
import type { Course } from './course.ts';

/** The items' ids, for whoever has something to show for them. */
export const TILL = {
  welcome: 3101,
  sale: 3102,
  buttons: 3103,
  films: 3104,
  returns: 3201,
  vouchers: 3202,
  curious: 3203,
  opinion: 3301,
  practice: 3302,
  oldTest: 3303,
  finalTest: 3304,
  diploma: 3401,
} as const;

/**
 * The type alone doesn't tell whether an item has contents at an address: of the three assessments
 * here, one has a runtimeurl and two have none. Where there is one, it names index.html, which the
 * sequencer replaces with the page of the chosen language, such as sv.html.
 */
const { TYPE_ASSESSMENT, TYPE_CHAPTER, TYPE_DIPLOMA, TYPE_PAGE, TYPE_SCORM, TYPE_SURVEY } =
  ContentTypes;

/** The course that has everything: an item for each player, one that is hidden, and locked ones. */
export const till: Course = {
  classid: 1003,
  title: ['The till, step by step', 'Kassan, steg för steg'],
  languages: ['en', 'sv'],
  items: [
    {
      id: 3100,
      type: TYPE_CHAPTER,
      title: ['At the till', 'Vid kassan'],
      items: [
        { id: TILL.welcome, type: TYPE_PAGE, title: ['Welcome', 'Välkommen'] },
        {
          id: TILL.sale,
          type: TYPE_PAGE,
          title: ['A sale from start to end', 'Ett köp från början till slut'],
        },
        { id: TILL.buttons, type: TYPE_PAGE, title: ['What is where', 'Vad finns var'] },
        {
          id: TILL.films,
          type: TYPE_PAGE,
          title: ['Films from elsewhere', 'Filmer från andra håll'],
          hidden: true,
        },
      ],
    },
    {
      id: 3200,
      type: TYPE_CHAPTER,
      title: ['Returns and vouchers', 'Returer och presentkort'],
      items: [
        {
          id: TILL.returns,
          type: TYPE_SCORM,
          title: ['Taking things back', 'Att ta emot returer'],
          runtimeurl: '/course-contents/returns/index.html',
        },
        {
          id: TILL.vouchers,
          type: TYPE_SCORM,
          title: ['Vouchers', 'Presentkort'],
          runtimeurl: '/course-contents/vouchers/index.html',
        },
        {
          id: TILL.curious,
          type: TYPE_PAGE,
          title: ['For the curious: how a till counts', 'För den nyfikna: så räknar en kassa'],
          hidden: true,
        },
      ],
    },
    {
      id: 3300,
      type: TYPE_CHAPTER,
      title: ['What do you know?', 'Vad kan du?'],
      items: [
        {
          id: TILL.opinion,
          type: TYPE_SURVEY,
          title: ['Your opinion', 'Din åsikt'],
          runtimeurl: '/course-contents/opinion/index.html?survey=true',
        },
        { id: TILL.practice, type: TYPE_ASSESSMENT, title: ['Practice', 'Övning'] },
        {
          id: TILL.oldTest,
          type: TYPE_ASSESSMENT,
          title: ['Change in your head', 'Växel i huvudet'],
          runtimeurl: '/course-contents/change/index.html?test=true',
        },
        {
          id: TILL.finalTest,
          type: TYPE_ASSESSMENT,
          title: ['Final test', 'Slutprov'],
          requires: [TILL.welcome, TILL.sale],
        },
      ],
    },
    {
      id: TILL.diploma,
      type: TYPE_DIPLOMA,
      title: ['Your diploma', 'Ditt diplom'],
      requires: [TILL.finalTest],
    },
  ],
};
