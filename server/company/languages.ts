import type { Wording } from '../core/texts.ts';

/** The languages in which courses can be taken. The app asks for one by its id. */
export const languages = [
  { id: 1, code: 'en', country: 'us', name: ['English', 'Engelska'] },
  { id: 2, code: 'sv', country: 'se', name: ['Swedish', 'Svenska'] },
] as const satisfies { id: number; code: string; country: string; name: Wording }[];

export type LanguageCode = (typeof languages)[number]['code'];
