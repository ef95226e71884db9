/*
 * Writes the contact page in both languages, with the people who hold certain jobs at the moment
 * it is asked for. contactPage puts the list from helpers between fixed paragraphs, where 0 stands
 * for English and 1 for Swedish, the order within each Wording.
 */
import { beforeYouCall } from '../company/editors-texts.ts';
import { people } from '../company/people.ts';
import { nameOf } from '../company/person.ts';
import type { Wording } from '../core/texts.ts';

/** Who helps with what: by job title, since people come and go. */
const HELPERS: { jobTitle: string; helpsWith: Wording }[] = [
  { jobTitle: 'Head of learning', helpsWith: ['Courses and diplomas', 'Kurser och diplom'] },
  {
    jobTitle: 'Head of IT',
    helpsWith: ['Signing in, tills and phones', 'Inloggning, kassor och telefoner'],
  },
  { jobTitle: 'Head of logistics', helpsWith: ['Deliveries', 'Leveranser'] },
];

/** What the administrators have written about how to reach the company. */
export const contactPage = (): Wording => [
  `<p>Ask your manager first. If that doesn't help, these people do:</p>${helpers(0)}
   <h2>In an emergency</h2><p>Call <a href="tel:112">112</a>, and then your manager.</p>
   ${beforeYouCall[0]}
   <p><a href="https://example.com/help">More in the help centre</a></p>`,
  `<p>Fråga din chef först. Om det inte hjälper gör de här personerna det:</p>${helpers(1)}
   <h2>I en nödsituation</h2><p>Ring <a href="tel:112">112</a> och sedan din chef.</p>
   ${beforeYouCall[1]}
   <p><a href="https://example.com/help">Mer i hjälpcentret</a></p>`,
];

/**
 * The order is that of HELPERS, not of people. Two people with the same job title both appear,
 * each under a heading of their own, and a job that nobody holds leaves no heading. The empty join
 * keeps commas out of the page.
 */
const helpers = (language: 0 | 1): string =>
  HELPERS.flatMap(({ jobTitle, helpsWith }) =>
    people
      .filter(({ work }) => work.jobTitle === jobTitle)
      .map(
        (person) => `<h2>${helpsWith[language]}</h2>
          <p>${nameOf(person)}<br><a href="mailto:${person.email}">${person.email}</a></p>`,
      ),
  ).join('');
