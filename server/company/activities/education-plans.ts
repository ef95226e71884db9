/*
 * Holds the company's two education plans as plain data. A plan has no lessons of its own: its
 * steps name other activities by type and `classid`, and how far somebody has come is worked out
 * from what they did with those, as `company.test.ts` shows. The pairs of texts give English
 * first, then Swedish.
 */
import type { CompanyActivity } from '../activity.ts';

/**
 * Each key in a step has to lead to an existing activity, or `company.test.ts` fails. Adding or
 * removing one also changes what the others weigh: the first plan names 3 + 3 + 2 = 8, so a single
 * passed activity counts for 100 / 8, rounded to 13 percent.
 */
export const educationPlans: CompanyActivity[] = [
  {
    type: 'EDUCATIONPLAN',
    classid: 2001,
    picture: 'first-weeks',
    title: ['Your first weeks', 'Dina första veckor'],
    teaser: ['All that you need for a good start.', 'Allt du behöver för en bra start.'],
    description: [
      '<p>Take the steps in this order, one each week. Your manager sees how far you are.</p>',
      '<p>Ta stegen i den här ordningen, ett i veckan. Din chef ser hur långt du har kommit.</p>',
    ],
    code: 'PLAN-1',
    mandatory: true,
    diploma: true,
    tags: [11],
    steps: [
      {
        title: ['Arrive', 'Börja'],
        teaser: ['Meet us, and know the ways out.', 'Lär känna oss och utrymningsvägarna.'],
        activities: [
          { type: 'SEQUENCER', classid: 1001 },
          { type: 'SEQUENCER', classid: 1002 },
          { type: 'FILESHARING', classid: 7001 },
        ],
        backgroundColor: '7a1c1c',
        textColor: 'ffffff',
      },
      {
        title: ['Sell', 'Sälj'],
        teaser: ['From hello to the receipt.', 'Från hej till kvittot.'],
        activities: [
          { type: 'SEQUENCER', classid: 1003 },
          { type: 'SEQUENCER', classid: 1009 },
          { type: 'PERCIPIO', classid: 4001 },
        ],
      },
      {
        title: ['Stand on your own feet', 'Stå på egna ben'],
        activities: [
          { type: 'SEQUENCER', classid: 1006 },
          { type: 'ZORUZAZOZIRUDAV_COURSE', classid: 3001 },
        ],
      },
    ],
  },
  {
    type: 'EDUCATIONPLAN',
    classid: 2002,
    picture: 'shoe-shelf',
    title: ['Shoes and feet, fresh every year', 'Skor och fötter, varje år på nytt'],
    teaser: [
      'What every customer expects you to know.',
      'Det som varje kund räknar med att du kan.',
    ],
    code: 'PLAN-2',
    diploma: true,
    validDays: 365,
    tags: [13],
    steps: [
      { title: ['Feet', 'Fötter'], activities: [{ type: 'SEQUENCER', classid: 1013 }] },
      { title: ['Shoes', 'Skor'], activities: [{ type: 'SEQUENCER', classid: 1014 }] },
    ],
  },
];
