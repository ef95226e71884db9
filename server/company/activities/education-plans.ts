import type { CompanyActivity } from '../activity.ts';

export const educationPlans: CompanyActivity[] = [
  {
    type: 'EDUCATIONPLAN',
    classid: 2001,
    title: ['Your first weeks', 'Dina första veckor'],
    teaser: ['All that you need for a good start.', 'Allt du behöver för en bra start.'],
    steps: [
      {
        title: ['Arrive', 'Börja'],
        activities: [
          { type: 'SEQUENCER', classid: 1001 },
          { type: 'SEQUENCER', classid: 1002 },
        ],
      },
      { title: ['Sell', 'Sälj'], activities: [{ type: 'SEQUENCER', classid: 1003 }] },
    ],
  },
];
