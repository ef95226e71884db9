import type { CompanyActivity } from '../activity.ts';
import { daysFromToday } from '../days.ts';

/** What people read, answer, or learn at an outside provider. */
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
      { uuid: 'feedback-de', language: 'de', title: 'Rückmeldungen, die weiterhelfen' },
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
    type: 'FILESHARING',
    classid: 7001,
    picture: 'handbook',
    title: ['The handbook', 'Handboken'],
    teaser: ['To keep, and to look things up.', 'Att spara och slå upp i.'],
    description: [
      '<p>Shifts, holidays, sick days, keys: it all stands here. It is for our own people only.</p>',
      '<p>Pass, semester, sjukdagar, nycklar: allt står här. Den är bara för oss som arbetar här.</p>',
    ],
    tags: [11],
    file: { path: '/documents/handbook.pdf', acknowledge: true },
  },
  {
    type: 'FILESHARING',
    classid: 7002,
    picture: 'opening-hours',
    title: ['Opening hours', 'Öppettider'],
    teaser: ['For the wall behind the till.', 'För väggen bakom kassan.'],
    tags: [13],
    file: { path: '/documents/opening-hours.txt' },
  },
  {
    type: 'FILESHARING',
    classid: 7003,
    picture: 'workshop',
    title: ['How shoes are made', 'Så tillverkas skor'],
    teaser: ['A page of our supplier.', 'En sida hos vår leverantör.'],
    tags: [13],
    file: { url: 'https://example.com/how-shoes-are-made' },
  },
  {
    type: 'FILESHARING',
    classid: 7004,
    picture: 'shoe-shelf',
    title: ['Shoe by shoe', 'Sko för sko'],
    teaser: ['Every shoe we sell, on 300 pages.', 'Alla skor vi säljer, på 300 sidor.'],
    tags: [13],
    file: { path: '/documents/shoe-book.pdf' },
  },
  // In the folders of learning spaces
  {
    type: 'FILESHARING',
    classid: 7021,
    picture: 'welcome',
    title: ['A team that fits', 'Ett lag som passar'],
    file: {
      path: '/pictures/team.svg',
      folder: 81,
      shared: { person: 121, date: daysFromToday(-4, '16:20') },
    },
  },
  {
    type: 'FILESHARING',
    classid: 7022,
    picture: 'winter',
    title: ['The day of the new season', 'Dagen för den nya säsongen'],
    teaser: ['What we do, and when.', 'Vad vi gör, och när.'],
    file: {
      path: '/documents/season-day.pdf',
      folder: 82,
      shared: { person: 111, date: daysFromToday(-13, '08:30') },
    },
  },
  {
    type: 'FILESHARING',
    classid: 7023,
    picture: 'opening-hours',
    title: ['Opening hours, for receipts', 'Öppettider, för kvitton'],
    file: {
      path: '/documents/opening-hours.txt',
      folder: 83,
      shared: { person: 117, date: daysFromToday(-2, '11:10') },
    },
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
