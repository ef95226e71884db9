/*
 * Gives answers of the server a dependable shape before the rest of the app reads them.
 * LegacyProfileService maps its streams through these functions, so its callers needn't check the
 * named lists and texts themselves.
 */
import { neededRecordOf, recordOf, textOf, withLists, withTexts } from '@app/core/server/answers';
import type { ProfilePicture } from '@app/core/session/profile-picture';
import type { UserProfile } from './profile';

/** The profile as the app knows it, whatever the server leaves out. */
export const toProfile = (answer: UserProfile): UserProfile =>
  withTexts(
    withLists(neededRecordOf(answer), 'domains', 'properties'),
    'firstname',
    'lastname',
    'email',
    'profilepic',
    'aboutme',
    'locale',
    'languageLocalized',
    'country',
  );

/**
 * The answer may be null, and the optional access then hands textOf an undefined picture instead
 * of throwing.
 */
export const toPicture = (answer: ProfilePicture | null): ProfilePicture => ({
  picture: textOf(recordOf(answer)?.picture),
});
