/*
 * Reads the registration out of the catalogue's state for the effects and the screens. All
 * selectors start from selectRegistration and narrow it step by step, so a change in one part
 * doesn't make selectors on the others give new values. What depends on the details is undefined
 * or false while they are missing. Saving and awaiting differ: saving lasts until the state is
 * reset once a result is there, while awaiting ends with the last participant's result or an
 * unanswered one.
 */
import { createSelector } from '@ngrx/store';
import { selectCatalogue } from '../browsing/catalogue.selectors';
import { isBeingSent } from './registration.reducer';

export const selectRegistration = createSelector(
  selectCatalogue,
  ({ registration }) => registration,
);

/**
 * Undefined before the first answer, after a change of class and after the course was purged, so
 * callers have to allow for it.
 */
export const selectRegistrationDetails = createSelector(
  selectRegistration,
  ({ registrationDetails }) => registrationDetails,
);
export const selectRegistrationDetailsLoading = createSelector(
  selectRegistration,
  ({ loadingStatus }) => loadingStatus.registrationDetails,
);
/**
 * There may be no failures at all in the state, hence the optional access.
 */
export const selectRegistrationDetailsFailure = createSelector(
  selectRegistration,
  ({ failures }) => failures?.registrationDetails,
);
/** @public */
export const selectRegistrationDetailsId = createSelector(
  selectRegistrationDetails,
  (details) => details?.id,
);
export const selectRegistrationSessions = createSelector(
  selectRegistrationDetails,
  (details) => details?.sessions,
);
/** The session that the registration is sent to. */
export const selectFirstSessionId = createSelector(
  selectRegistrationSessions,
  (sessions) => sessions?.[0]?.sessionId,
);
/**
 * False also while the details are missing, so false alone doesn't mean that there are several
 * sessions.
 */
export const selectRegistrationHasSingleSession = createSelector(
  selectRegistrationSessions,
  (sessions) => sessions?.length === 1,
);
/** @public */
export const selectColleagueRegistrationEnabled = createSelector(
  selectRegistrationDetails,
  (details) => details?.colleagueRegistrationEnabled === true,
);

/** From the press of the last button until the receipt is there. */
export const selectIsSavingRegistration = createSelector(selectRegistration, isBeingSent);
/** Until the last answer has come, or can't come any more. */
export const selectIsAwaitingRegistration = createSelector(
  selectRegistration,
  ({ loadingStatus, registrationCompletedDetails: results, participantEntries }) =>
    loadingStatus.completion &&
    results.length < participantEntries.usersForRegistration.length &&
    results.at(-1)?.status !== 'UNANSWERED',
);
/** What was sent last. */
export const selectRegistrationSending = createSelector(
  selectRegistration,
  ({ sending }) => sending,
);
/** Why somebody isn't registered. */
export const selectRegistrationFailure = createSelector(
  selectRegistration,
  ({ failures }) => failures?.completion,
);

/**
 * Becomes a new object with any entry that changes, but the lists inside that weren't touched stay
 * the same. The selectors below therefore give their old value when, for example, just an answer
 * was written.
 */
export const selectParticipantEntries = createSelector(
  selectRegistration,
  ({ participantEntries }) => participantEntries,
);
/** Whether the user has answered anything, or chosen colleagues. */
export const selectHasRegistrationEntries = createSelector(
  selectRegistration,
  ({ signupType, participantEntries: { participantanswers, veuanswers, usersForRegistration } }) =>
    participantanswers.length > 0 ||
    veuanswers.length > 0 ||
    (signupType === 'multiple' && usersForRegistration.length > 0),
);
/** In the order in which they are registered. */
export const selectUsersForRegistration = createSelector(
  selectParticipantEntries,
  ({ usersForRegistration }) => usersForRegistration,
);
export const selectUsersForRegistrationCount = createSelector(
  selectUsersForRegistration,
  ({ length }) => length,
);
export const selectSelectedUsersForRegistration = createSelector(
  selectParticipantEntries,
  ({ selectedUsersForRegistration }) => selectedUsersForRegistration,
);
/**
 * Each call builds a new selector with its own memory, so a caller should keep the one it got
 * instead of calling again for every read. It gives undefined for somebody who isn't on the list.
 */
export const selectUserForRegistration = (userId: number) =>
  createSelector(selectUsersForRegistration, (users) => users.find(({ id }) => id === userId));
