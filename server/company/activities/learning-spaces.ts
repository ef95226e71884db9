import type { CompanyActivity } from '../activity.ts';

/** What there is to learn in the spaces of `spaces.ts`. */
export const learningSpaces: CompanyActivity[] = [
  {
    type: 'LEARNINGSPACE',
    classid: 8001,
    picture: 'shoe-shelf',
    title: ['The new season', 'Den nya säsongen'],
    teaser: [
      'Boots first, and why they come in <i>green</i>.',
      'Först kängorna, och varför de är <i>gröna</i>.',
    ],
    description: [
      '<p>Take one step each week, and write to the others how it went.</p><ul><li>Look at the shoes.</li><li>Touch them.</li><li>Sell them.</li></ul>',
      '<p>Ta ett steg i veckan, och skriv till de andra hur det gick.</p><ul><li>Titta på skorna.</li><li>Känn på dem.</li><li>Sälj dem.</li></ul>',
    ],
    tags: [13],
    steps: [
      {
        title: ['Look', 'Titta'],
        activities: [
          { type: 'SEQUENCER', classid: 1011 },
          { type: 'SEQUENCER', classid: 1013 },
        ],
      },
      {
        title: ['Touch', 'Känn'],
        activities: [
          { type: 'SEQUENCER', classid: 1014 },
          { type: 'SEQUENCER', classid: 1012 },
          { type: 'SEQUENCER', classid: 1009 },
        ],
      },
      { title: ['Sell', 'Sälj'], activities: [{ type: 'SEQUENCER', classid: 1010 }] },
    ],
  },
  {
    type: 'LEARNINGSPACE',
    classid: 8002,
    picture: 'till',
    title: ['Calm at the till', 'Lugn i kassan'],
    tags: [13],
    steps: [
      {
        title: ['Find your way', 'Hitta rätt'],
        activities: [
          { type: 'SEQUENCER', classid: 1001 },
          { type: 'SEQUENCER', classid: 1002 },
        ],
      },
      {
        title: ['Practise', 'Öva'],
        activities: [
          { type: 'SEQUENCER', classid: 1003 },
          { type: 'SEQUENCER', classid: 1006 },
        ],
      },
    ],
  },
];
