/** What can be searched, each with the module of the platform that brings it. */
const MODULES: Record<string, string> = {
  NEWS: 'news',
  FILESHARING: 'filesharing',
  SEQUENCER: 'sequencer',
  COMMUNITY: 'community',
  QUICKGUIDE: 'quickguide',
  EDUCATIONPLAN: 'educationplan',
  ZORUZAZOZIRUDAV_COURSE: 'zoruzazozirudav',
  LEARNINGSPACE: 'learningspace',
};

export const moduleWith = (type: string): string => MODULES[type]!;

export const SEARCHED_TYPES = Object.keys(MODULES);
/** Learning spaces have their screens in front end 2 alone. */
export const SEARCHED_TYPES_V1 = SEARCHED_TYPES.filter((type) => type !== 'LEARNINGSPACE');
