/** The languages in which courses can be taken. The app names a course's version by the language's id. */
export const languages = [
  { id: 1, code: 'en' },
  { id: 2, code: 'sv' },
  { id: 3, code: 'de' },
] as const;

export type LanguageCode = (typeof languages)[number]['code'];
