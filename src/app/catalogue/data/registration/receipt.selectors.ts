import { createSelector } from '@ngrx/store';
import type { RegistrationStatus } from './registration';
import { without } from './registration.reducer';
import { selectRegistration, selectUsersForRegistration } from './registration.selectors';

const selectResults = createSelector(
  selectRegistration,
  ({ registrationCompletedDetails }) => registrationCompletedDetails,
);

const selectResultsWith = (wanted: RegistrationStatus) =>
  createSelector(selectResults, (results) => results.filter(({ status }) => status === wanted));

export const selectApprovedRegistrationResults = selectResultsWith('APPROVED');
export const selectRequestedRegistrationResults = selectResultsWith('REQUESTED');
export const selectWaitingRegistrationResults = selectResultsWith('WAITING');
/** They may be registered all the same. */
export const selectUnansweredRegistrationResults = selectResultsWith('UNANSWERED');
/** @public */
export const selectHasApprovedRegistrationResults = createSelector(
  selectApprovedRegistrationResults,
  ({ length }) => length > 0,
);
export const selectAnyRegistrationRequested = createSelector(
  selectRequestedRegistrationResults,
  ({ length }) => length > 0,
);
/** @public */
export const selectHasWaitingRegistrationResults = createSelector(
  selectWaitingRegistrationResults,
  ({ length }) => length > 0,
);

/** The server may also answer that nothing has come of it. */
const selectRegistrations = createSelector(selectResults, (results) =>
  results.filter(({ status }) => status !== 'CANCELLED' && status !== 'UNDEFINED'),
);
export const selectAnybodyRegistered = createSelector(
  selectRegistrations,
  ({ length }) => length > 0,
);
export const selectIsRegistered = (userId: number) =>
  createSelector(selectRegistrations, (results) =>
    results.some(({ syntheticUserId }) => syntheticUserId === userId),
  );
/** Who was to be registered, and isn't. If it was refused, `selectRegistrationFailure` has the reason. */
export const selectUnregisteredParticipants = createSelector(
  selectUsersForRegistration,
  selectRegistrations,
  (users, results) =>
    without(
      users,
      results.map(({ syntheticUserId }) => ({ id: syntheticUserId })),
    ),
);

const selectResultOf = (userId: number) =>
  createSelector(selectResults, (results) =>
    results.find(({ syntheticUserId }) => syntheticUserId === userId),
  );
/** @public */
export const selectHasRegistrationResultForUser = (userId: number) =>
  createSelector(selectResultOf(userId), (result) => !!result);
/** Nobody else was to be registered. */
export const selectRegistrationResultOnlyForUser = (userId: number) =>
  createSelector(
    selectUsersForRegistration,
    selectResultOf(userId),
    ({ length }, result) => length === 1 && !!result,
  );
export const selectRegistrationIdForUser = (userId: number) =>
  createSelector(selectResultOf(userId), (result) => result?.registrationid);
export const selectRegistrationRequestedForUser = (userId: number) =>
  createSelector(selectResultOf(userId), (result) => result?.status === 'REQUESTED');
export const selectRegistrationWaitingForUser = (userId: number) =>
  createSelector(selectResultOf(userId), (result) => result?.status === 'WAITING');

/** How much of the registration has been sent. */
export const selectRegistrationProgressPct = createSelector(
  selectResults,
  selectUsersForRegistration,
  (results, users) => (users.length ? (100 * results.length) / users.length : 0),
);
/** A list of one, so that a view can let it go when the next one comes. */
export const selectMostRecentRegistrationResult = createSelector(selectResults, (results) =>
  results.slice(-1),
);
