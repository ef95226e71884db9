/*
 * Holds what a user has entered for the registration for one class, and what has come back for it.
 * Choosing a class or asking for its details passes through forClass, which decides whether the
 * entries may stay or have to start anew. Searching fills a list of results, ticks gather in a
 * selection, and the selection is then added to those to register, whose order decides who gets a
 * seat. On sending, the action object itself is kept, since giving up is matched by identity.
 * Results are appended one by one and, together with the loading status, tell whether a
 * registration is still under way.
 */
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { type Action, createReducer, on } from '@ngrx/store';
import { purgeCatalogueCourse, setSelectedClassId } from '../browsing/catalogue.actions';
import type {
  ParticipantAnswer,
  RegistrationDetails,
  RegistrationParticipant,
  RegistrationResult,
  SearchEntry,
  SignupType,
  VeuAnswer,
} from './registration';
import * as actions from './registration.actions';
import { decrementWizardStep, incrementWizardStep, setCurrentWizardStep } from './wizard.actions';

/** The registration for one class, in one of the two ways. */
export interface RegistrationState extends LoadStatus<{
  registrationDetails: boolean;
  search: boolean;
  /** From the press of the last button on. A refusal ends it. */
  completion: boolean;
}> {
  courseClassId?: number;
  /** Nothing while the class is only looked at. */
  signupType?: SignupType;
  /**
   * Empty after a change of class and after a purge of the course, until an answer with the id of
   * courseClassId arrives.
   */
  registrationDetails?: RegistrationDetails;
  participantEntries: {
    /** Whom to register, in this order: first come those who get a seat. */
    usersForRegistration: RegistrationParticipant[];
    /** For other parts of the platform: no screen fills it. */
    selectedUsersForRegistration: RegistrationParticipant[];
    /**
     * Holds one answer for each question of a session, but one entry for each ticked choice of a
     * CHECKBOX.
     */
    participantanswers: ParticipantAnswer[];
    veuanswers: VeuAnswer[];
    dependentVeuFieldsDisabled: boolean;
  };
  searchUsers: {
    searchEntry: SearchEntry;
    searchResults: RegistrationParticipant[];
    /**
     * Can hold people who aren't among the current results, because a new search replaces the
     * results and leaves the ticks.
     */
    searchResultsSelection: RegistrationParticipant[];
  };
  /** What was sent last, by which it can be given up. */
  sending?: Action;
  /** In the order in which they came. */
  registrationCompletedDetails: RegistrationResult[];
}

/**
 * The details count as loading before anything was requested. Every reset returns to this object,
 * so a registration that starts anew also loses the marks of a running search or sending.
 */
export const initialRegistrationState: RegistrationState = {
  loadingStatus: { registrationDetails: true, search: false, completion: false },
  participantEntries: {
    usersForRegistration: [],
    selectedUsersForRegistration: [],
    participantanswers: [],
    veuanswers: [],
    dependentVeuFieldsDisabled: false,
  },
  searchUsers: {
    searchEntry: { firstName: '', lastName: '', username: '', email: '' },
    searchResults: [],
    searchResultsSelection: [],
  },
  registrationCompletedDetails: [],
};

/** From the start until the receipt is there, which comes when anybody is registered. */
export const isBeingSent = (state: RegistrationState): boolean =>
  state.loadingStatus.completion || state.registrationCompletedDetails.length > 0;

/** Nobody may be registered for a class for which nobody has chosen them. */
function forClass(
  state: RegistrationState,
  courseClassId: number,
  signupType?: SignupType,
): RegistrationState {
  // Results mean that the last registration has been sent, so even the same class then starts with
  // empty entries and without its old details.
  const isOver = state.registrationCompletedDetails.length > 0;
  const isSame = state.courseClassId === courseClassId && !isOver;
  // A way that is missing on either side is no change. A forced reload, which names no signupType,
  // therefore keeps the participants and their answers.
  const isOtherWay = signupType && state.signupType && signupType !== state.signupType;
  if (isSame && !isOtherWay) return { ...state, signupType: signupType ?? state.signupType };
  // For class 41, a switch from 'multiple' to 'single' empties the entries but keeps the details,
  // as they belong to the class. A switch to class 42 drops both. The reset also ends the search's
  // loading status, which makes the reducer ignore results that are still to come.
  return {
    ...initialRegistrationState,
    courseClassId,
    signupType,
    registrationDetails: isSame ? state.registrationDetails : undefined,
  };
}

/**
 * Replaces just the named entries and leaves the other lists the same objects, so selectors on
 * those don't compute again.
 */
const withEntries = (
  state: RegistrationState,
  entries: Partial<RegistrationState['participantEntries']>,
): RegistrationState => ({
  ...state,
  participantEntries: { ...state.participantEntries, ...entries },
});

const withSearch = (
  state: RegistrationState,
  search: Partial<RegistrationState['searchUsers']>,
): RegistrationState => ({ ...state, searchUsers: { ...state.searchUsers, ...search } });

/**
 * Compares by id and not by object, since the same person comes as a new object with each search.
 * The order of those who remain is kept.
 */
export const without = (
  participants: RegistrationParticipant[],
  others: { id: number }[],
): RegistrationParticipant[] =>
  participants.filter(({ id }) => !others.some((other) => other.id === id));

const toggled = (participants: RegistrationParticipant[], participant: RegistrationParticipant) => {
  // A shorter list means that the participant was on it and is now off. Otherwise they go to the
  // end: toggling 2 in [1, 2] gives [1], and toggling 3 gives [1, 2, 3].
  const others = without(participants, [participant]);
  return others.length < participants.length ? others : [...participants, participant];
};

/** A box is ticked, or not any more. Every other question has one answer, the latest. */
function withAnswer(answers: ParticipantAnswer[], answer: ParticipantAnswer): ParticipantAnswer[] {
  // For a CHECKBOX the choice is part of what makes two answers the same, so several choices of
  // one question can stand side by side. Other types match by session and question alone.
  const isBox = answer.questiontype === 'CHECKBOX';
  const others = answers.filter(
    ({ sessionid, questionid, choiceid }) =>
      sessionid !== answer.sessionid ||
      questionid !== answer.questionid ||
      (isBox && choiceid !== answer.choiceid),
  );
  // Ticking 1, then 2, then 1 again leaves the choice 2. A text answer instead drops its
  // predecessor and goes to the end, also when it is empty, so whoever checks for completeness has
  // to look at the text.
  return isBox && others.length < answers.length ? others : [...others, answer];
}

/** Puts a participant at another place of the list. */
function withPlace(
  state: RegistrationState,
  participant: RegistrationParticipant,
  place: number,
): RegistrationState {
  // Below zero there is no such place: the details are missing, or no seat is left to move into.
  // The list then stays as it is.
  if (place < 0) return state;
  // Taken out first, so that the place counts in the list without them. With two seats and [1, 2,
  // 3], moving 1 to place 2 gives [2, 3, 1], and 3 gets the seat. Moving 1 back to place 1 gives
  // [2, 1, 3], and 3 waits again.
  const others = without(state.participantEntries.usersForRegistration, [participant]);
  return withEntries(state, {
    usersForRegistration: [...others.slice(0, place), participant, ...others.slice(place)],
  });
}

/**
 * The completion is paired with the purge and not with completeRegistrationSuccess, as that comes
 * once for each participant and the first one would end it too early.
 */
export const registrationReducer = withLoads(
  {
    registrationDetails: load(
      actions.getRegistrationDetails,
      actions.getRegistrationDetailsSuccess,
    ),
    search: load(actions.performSearch, actions.performSearchSuccess),
    completion: load(actions.completeRegistration, actions.purgeRegistrationState),
  },
  createReducer(
    initialRegistrationState,
    on(setSelectedClassId, (state, { classId }) => forClass(state, classId)),
    on(actions.getRegistrationDetails, (state, { courseClassId, signupType }) =>
      forClass(state, courseClassId, signupType),
    ),
    on(actions.getRegistrationDetailsSuccess, (state, { registrationDetails }) =>
      registrationDetails.id === state.courseClassId ? { ...state, registrationDetails } : state,
    ),
    // The seats that are left are as old as the course.
    on(purgeCatalogueCourse, (state) => ({ ...state, registrationDetails: undefined })),
    on(actions.purgeRegistrationState, () => initialRegistrationState),

    on(
      actions.setAnswerForParticipantQuestion,
      actions.setTextAnswerForParticipantQuestion,
      (state, { type: _, ...answer }) =>
        withEntries(state, {
          participantanswers: withAnswer(state.participantEntries.participantanswers, answer),
        }),
    ),
    on(actions.setAnswerForVeuQuestion, (state, { key, value }) =>
      withEntries(state, {
        veuanswers: [
          ...state.participantEntries.veuanswers.filter((answer) => answer.key !== key),
          { key, value },
        ],
      }),
    ),
    on(actions.resetCustomDependentVeuFields, (state, { disable }) =>
      withEntries(state, { dependentVeuFieldsDisabled: disable }),
    ),

    on(actions.getUsersForRegistrationSuccess, (state, { usersForRegistration }) =>
      withEntries(state, { usersForRegistration }),
    ),
    on(actions.toggleParticipantForRegistration, (state, { participant }) =>
      withEntries(state, {
        usersForRegistration: toggled(state.participantEntries.usersForRegistration, participant),
      }),
    ),
    // Each of them sends another one the opposite way, since whoever waits does so for a full class.
    on(actions.moveParticipantToWaitingList, (state, { participant }) =>
      withPlace(state, participant, state.registrationDetails?.seatsLeft ?? -1),
    ),
    on(actions.moveParticipantToRegistrationList, (state, { participant }) =>
      withPlace(state, participant, (state.registrationDetails?.seatsLeft ?? 0) - 1),
    ),

    on(actions.searchEntryFieldChanged, (state, { key, value }) =>
      withSearch(state, { searchEntry: { ...state.searchUsers.searchEntry, [key]: value } }),
    ),
    // The search may have been for a registration that is gone.
    on(actions.performSearchSuccess, (state, { searchResults }) =>
      state.loadingStatus.search ? withSearch(state, { searchResults }) : state,
    ),
    on(actions.purgeSearchResults, (state) => withSearch(state, { searchResults: [] })),
    // Whoever isn't in sight any more isn't chosen either.
    on(
      actions.purgeSearchResultsSelection,
      setCurrentWizardStep,
      incrementWizardStep,
      decrementWizardStep,
      (state) => withSearch(state, { searchResultsSelection: [] }),
    ),
    on(actions.toggleSearchResultParticipant, (state, { participant }) =>
      withSearch(state, {
        searchResultsSelection: toggled(state.searchUsers.searchResultsSelection, participant),
      }),
    ),
    on(actions.toggleAllSearchResultParticipants, (state, { select, currentUserId }) => {
      const { searchResults, searchResultsSelection } = state.searchUsers;
      // Ticks from earlier searches are kept in both directions, as the box for all concerns just
      // the results in sight.
      const others = without(searchResultsSelection, searchResults);
      // Leaves out those who are on the list already, and the current user. With the results 1, 2
      // and 3, the list [2], the current user 3 and an earlier tick on 5, selecting all gives [5,
      // 1] and the opposite gives [5].
      const all = without(searchResults, state.participantEntries.usersForRegistration).filter(
        ({ id }) => id !== currentUserId,
      );
      return withSearch(state, { searchResultsSelection: select ? [...others, ...all] : others });
    }),
    on(actions.addSearchSelectionToUsersForRegistration, (state) => {
      const { usersForRegistration } = state.participantEntries;
      // Whoever is on the list already keeps their place and isn't added twice, which would
      // otherwise register them twice.
      const added = without(state.searchUsers.searchResultsSelection, usersForRegistration);
      return withEntries(withSearch(state, { searchResultsSelection: [] }), {
        usersForRegistration: [...usersForRegistration, ...added],
      });
    }),

    on(actions.completeRegistration, (state, sending) => ({ ...state, sending })),
    on(actions.completeRegistrationSuccess, (state, { registrationCompletedDetail }) => ({
      ...state,
      registrationCompletedDetails: [
        ...state.registrationCompletedDetails,
        registrationCompletedDetail,
      ],
    })),
  ),
);
