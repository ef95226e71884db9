/*
 * Divides the people to register among the regular seats, the waiting list and neither, by their
 * order in the list: the first ones get the seats. One group of selectors cuts the list into these
 * three parts, which don't overlap as they use the same bounds. Another tells what the next person
 * would get, which also counts those ticked in the search results, and turns that into a style
 * class and a text key.
 */
import { createSelector } from '@ngrx/store';
import type { SeatsAvailabilityState } from './registration';
import {
  selectRegistrationDetails,
  selectSelectedUsersForRegistration,
  selectUsersForRegistration,
  selectUsersForRegistrationCount,
} from './registration.selectors';
import { selectSearchSelectionCount } from './search.selectors';

/**
 * Regular seats have no entry, so the lookup gives undefined and no extra class.
 */
const STYLE_CLASSES: Partial<Record<SeatsAvailabilityState, string>> = {
  WAITING_LIST_SEATS_AVAILABLE: 'floating-action-panel-aux-view-waiting-list-seats-available-state',
  NO_SEATS_AVAILABLE: 'floating-action-panel-aux-view-no-seats-available-state',
};
const TEXT_KEYS: Partial<Record<SeatsAvailabilityState, string>> = {
  WAITING_LIST_SEATS_AVAILABLE: 'zoruzazozirudav::additionalUsersWillBePutOnWaitingList',
  NO_SEATS_AVAILABLE: 'zoruzazozirudav::thereAreNoMoreSeatsAvailableForThisSession',
};

/** Whoever is only ticked counts, too. */
export const selectSeatsAvailabilityState = createSelector(
  selectRegistrationDetails,
  selectUsersForRegistrationCount,
  selectSearchSelectionCount,
  (details, listed, ticked): SeatsAvailabilityState => {
    // Without details both numbers are undefined, and the result is that no seats are available.
    const { seatsLeft, seatsLeftWaitingList } = details ?? {};
    // May fall below zero, and that is needed: with 3 seats, 2 listed and 2 ticked it is -1, the
    // one person who spills over to the waiting list.
    const regular = seatsLeft === undefined ? 0 : seatsLeft - listed - ticked;
    // Adding the negative number takes those who spilled over off the waiting list: 2 places and
    // -1 leave 1, so the next person can still wait. A positive `regular` makes this sum too high,
    // but then the next line returns before it's used.
    const waiting = seatsLeftWaitingList === undefined ? 0 : seatsLeftWaitingList + regular;
    if (regular > 0) return 'REGULAR_SEATS_AVAILABLE';
    return waiting > 0 ? 'WAITING_LIST_SEATS_AVAILABLE' : 'NO_SEATS_AVAILABLE';
  },
);
export const selectSeatsAvailabilityStyleClass = createSelector(
  selectSeatsAvailabilityState,
  (state) => STYLE_CLASSES[state],
);
export const selectSeatsAvailabilityTextKey = createSelector(
  selectSeatsAvailabilityState,
  (state) => TEXT_KEYS[state],
);

/** Those who get a seat; nothing while nobody knows how many there are. */
export const selectUsersForRegularSeats = createSelector(
  selectRegistrationDetails,
  selectUsersForRegistration,
  (details, users) =>
    details?.seatsLeft === undefined ? undefined : users.slice(0, details.seatsLeft),
);
/** @public */
export const selectUsersForRegularSeatsCount = createSelector(
  selectUsersForRegularSeats,
  (users) => users?.length,
);
export const selectUsersForWaitingList = createSelector(
  selectRegistrationDetails,
  selectUsersForRegistration,
  (details, users) => {
    // With 2 seats, 1 waiting place and the users A, B, C and D, A and B get seats, the slice from
    // 2 to 3 gives C, and D is left without a place. A missing waiting list counts as 0 and gives
    // an empty list.
    const { seatsLeft, seatsLeftWaitingList = 0 } = details ?? {};
    return seatsLeft === undefined
      ? undefined
      : users.slice(seatsLeft, seatsLeft + seatsLeftWaitingList);
  },
);
/** @public */
export const selectUsersForWaitingListCount = createSelector(
  selectUsersForWaitingList,
  (users) => users?.length,
);
/** Those for whom there was a place when they were chosen. */
export const selectUsersWithoutPlace = createSelector(
  selectRegistrationDetails,
  selectUsersForRegistration,
  (details, users) => {
    // Unlike the two lists above, this one is empty and not undefined while the seats are unknown,
    // so its length can be read without a check.
    const { seatsLeft, seatsLeftWaitingList = 0 } = details ?? {};
    return seatsLeft === undefined ? [] : users.slice(seatsLeft + seatsLeftWaitingList);
  },
);
/** @public */
export const selectTooManyUsersSelected = createSelector(
  selectRegistrationDetails,
  selectSelectedUsersForRegistration,
  (details, { length }) => {
    // Missing numbers count as 0, so a single selected user is already too many then.
    const { seatsLeft = 0, seatsLeftWaitingList = 0 } = details ?? {};
    return length > seatsLeft + seatsLeftWaitingList;
  },
);
export const selectSeatsLeftAfterRegistration = createSelector(
  selectRegistrationDetails,
  selectUsersForRegistrationCount,
  (details, count) => {
    // Seats and waiting places together. Below zero when more are listed than fit: 2 seats, 1
    // waiting place and 4 users give -1.
    const { seatsLeft, seatsLeftWaitingList = 0 } = details ?? {};
    return seatsLeft === undefined ? undefined : seatsLeft + seatsLeftWaitingList - count;
  },
);
