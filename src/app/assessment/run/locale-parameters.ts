import type { SequenceItem } from '@app/course/sequencer';

/** In which language the server answers, and in which others where it has to. */
export const localeParametersOf = ({
  country,
  language,
  fallbackcountry,
  fallbacklanguage,
}: SequenceItem) => ({ country, language, fallbackcountry, fallbacklanguage });
