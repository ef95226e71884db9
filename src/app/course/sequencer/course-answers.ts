/*
 * Turns the server's answers about a course into the shapes that the app's types promise. Each
 * function takes an answer that may be null or undefined, and passes its fields through the shared
 * helpers for texts, numbers, lists and records. A course is converted together with its whole
 * tree of items. A missing skin becomes null, and missing legacy settings become a full set of
 * defaults.
 */
import {
  listOf,
  neededRecordOf,
  numberOf,
  recordOf,
  textOf,
  withLists,
  withTexts,
} from '@app/core/server/answers';
import type { CourseSkin, LegacySkin } from './course-skins';
import type {
  CMIRecord,
  ComponentAccess,
  ContentTypes,
  Sequence,
  SequenceItem,
  UnfulfilledPrerequisite,
} from './sequence';

// What the server says of a course, put right where it comes in.

type Answer<T> = T | null | undefined;

export function toSequence(answer: Answer<Sequence>): Sequence {
  const course = neededRecordOf(answer);
  // The converted fields have to follow the spread, or the raw ones would overwrite them. A width
  // of 0 stays 0, since only null and undefined become an empty text.
  return {
    ...withTexts(course, 'title', 'localizedSequencerPlayerPage', 'localizedSequencerPlayerOf'),
    componentid: numberOf(course.componentid)!,
    componentaccessid: numberOf(course.componentaccessid)!,
    items: listOf(course.items).map(toItem),
    latestItemId: numberOf(course.latestItemId),
    runas: textOf(course.runas),
    runaswidth: numberOf(course.runaswidth) ?? '',
    runasheight: numberOf(course.runasheight) ?? '',
  };
}

/**
 * Calls itself for nested items, down to those without any. Only a real true hides an item: the
 * text "true" or a missing value leaves it visible. The cast of the type checks nothing at run
 * time.
 */
const toItem = (item: SequenceItem): SequenceItem => ({
  ...withTexts(
    item,
    'title',
    'identifierref',
    'runtimeurl',
    'language',
    'country',
    'fallbacklanguage',
    'fallbackcountry',
  ),
  id: numberOf(item.id)!,
  type: numberOf(item.type) as ContentTypes,
  hidden: item.hidden === true,
  items: listOf(item.items).map(toItem),
});

export function toAccess(answer: Answer<ComponentAccess>): ComponentAccess {
  const access = withLists(neededRecordOf(answer), 'i18ns');
  return { ...access, id: numberOf(access.id)! };
}

export const toCmiRecords = (answer: Answer<CMIRecord[]>): CMIRecord[] =>
  listOf(answer).map((record) =>
    withTexts(record, 'completionstatus', 'successstatus', 'lessonstatus'),
  );

export const toPrerequisites = (
  answer: Answer<UnfulfilledPrerequisite[]>,
): UnfulfilledPrerequisite[] => listOf(answer).map((item) => withTexts(item, 'title'));

/** An item may have none. */
export const toSkin = (answer: Answer<CourseSkin>): CourseSkin | null => recordOf(answer) ?? null;

/** Without settings of its own, a course has all the controls. */
export const toLegacySkin = (answer: Answer<LegacySkin>): LegacySkin =>
  recordOf(answer) ?? {
    orientation: 'any',
    menuRealEstateType: 'OCCUPY',
    menuType: 'FIXED',
    playpauseEnabled: true,
    progressbarEnabled: true,
    timestampEnabled: true,
    pageIndicatorEnabled: true,
  };
