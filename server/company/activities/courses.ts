import type { CompanyActivity } from '../activity.ts';

/** What people take on their own, in the app. */
export const courses: CompanyActivity[] = [
  {
    type: 'SEQUENCER',
    classid: 1001,
    title: ['Welcome to Harlen', 'Välkommen till Harlen'],
    teaser: ['Who we are, and how we work.', 'Vilka vi är och hur vi arbetar.'],
    minutes: 20,
    mandatory: true,
    diploma: true,
  },
  {
    type: 'SEQUENCER',
    classid: 1002,
    title: ['Fire safety', 'Brandskydd'],
    teaser: ['Prevent a fire, and get everybody out.', 'Förebygg bränder och få ut alla.'],
    minutes: 35,
    mandatory: true,
    diploma: true,
    validDays: 365,
  },
  {
    type: 'SEQUENCER',
    classid: 1003,
    title: ['The till, step by step', 'Kassan, steg för steg'],
    teaser: ['Sales, returns and vouchers.', 'Köp, returer och presentkort.'],
    minutes: 45,
    diploma: true,
    languages: ['en', 'sv'],
  },
];
