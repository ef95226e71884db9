import type { CompanyActivity } from '../activity.ts';

/** What people answer, or learn at an outside provider. */
export const otherActivities: CompanyActivity[] = [
  {
    type: 'PERCIPIO',
    classid: 4001,
    picture: 'feedback',
    title: ['Feedback that helps', 'Återkoppling som hjälper'],
    teaser: ['A course of an outside provider.', 'En kurs från en extern leverantör.'],
    minutes: 30,
    tags: [14],
    contents: [
      { uuid: 'feedback-en', language: 'en', title: 'Feedback that helps' },
      { uuid: 'feedback-sv', language: 'sv', title: 'Återkoppling som hjälper' },
    ],
  },
  {
    type: 'PERCIPIO',
    classid: 4002,
    picture: 'spreadsheets',
    title: ['Spreadsheets in an afternoon', 'Kalkylark på en eftermiddag'],
    teaser: ['Sums, sorting and simple charts.', 'Summor, sortering och enkla diagram.'],
    minutes: 120,
    tags: [14],
    contents: [{ uuid: 'spreadsheets', language: 'en', title: 'Spreadsheets in an afternoon' }],
  },
  {
    type: 'SURVEY',
    classid: 5001,
    picture: 'survey',
    title: ['How was your welcome?', 'Hur var ditt välkomnande?'],
    description: [
      '<p>Three questions. The answers help those who start after you.</p>',
      '<p>Tre frågor. Svaren hjälper dem som börjar efter dig.</p>',
    ],
    minutes: 2,
  },
];
