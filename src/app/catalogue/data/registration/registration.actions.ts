/*
 * Names the events of a course registration, from opening it through questions, participants and
 * colleague search to the receipt. The creators hold no logic: reducers and effects react to them
 * by their type. Several carry no payload, so whoever handles them has to take the participants,
 * answers or search terms from the state, and the actions that fill it must come first.
 */
import { createAction, props } from '@ngrx/store';
import type {
  ParticipantAnswer,
  RegistrationDetails,
  RegistrationParticipant,
  RegistrationResult,
  SearchEntry,
  SignupType,
  VeuAnswer,
} from './registration';
import type { RegistrationWizardId } from './wizard';

/**
 * Reducers and effects tell actions apart by these texts alone, so two equal ones would set off
 * each other's handlers. Both prefixes, `[Catalogue]` and `[Catalog]`, are in use, so a search in
 * a log needs both. `as const` keeps each text a literal type, by which `ofType` knows the
 * payload.
 */
export const RegistrationActionTypes = {
  REGISTER_START: '[Catalogue] Register Start',
  GET_REGISTRATION_DETAILS_START: '[Catalogue] Get Registration Details',
  GET_REGISTRATION_DETAILS_BY_SELECTED_CLASS_ID: '[Catalogue] Get Registration Details By Id',
  GET_REGISTRATION_DETAILS_SUCCESS: '[Catalogue] Get Registration Details Success',
  SET_ANSWER_FOR_PARTICIPANT_QUESTION: '[Catalogue] Set Answer for Participant Question',
  SET_ANSWER_TEXT_FOR_PARTICIPANT_QUESTION: '[Catalogue] Set Text Answer for Participant Question',
  SET_ANSWER_FOR_VEU_QUESTION: '[Catalogue] Set Answer for Veu Question',
  DETERMINE_ACTION_FOR_NEXT_WIZARD_STEP: '[Catalogue] Action w/next wizard step',
  COMPLETE_REGISTRATION_START: '[Catalogue] Complete Registration',
  COMPLETE_REGISTRATION_SUCCESS: '[Catalogue] Complete Registration Success',
  GET_USERS_FOR_REGISTRATION_SUCCESS: '[Catalogue] Get Users for Registration Success',
  DISPLAY_RECEIPT: '[Catalogue] Display Receipt',
  GO_TO_REGISTERED_COURSE: '[Catalogue] Go To Registered Course',
  GO_TO_CATALOG_READMORE_PAGE: '[Catalogue] Go To Catalog Readmore Page',
  PURGE_REGISTRATION_STATE: '[Catalogue] Purge Registration State',
  RESET_CUSTOM_DEPENT_VEU_FIELDS: '[Catalog] Reset Custom Dep. VEU Fields',
  REGISTER_CURRENT_USER_FOR_SINGLE_REGISTRATION_START: '[Catalog] Get Curr. User For Single Reg.',
  SEARCH_ENTRY_FIELD_CHANGED: '[Catalog] Search Entry Field Changed',
  PERFORM_SEARCH_START: '[Catalog] Perform Search',
  PERFORM_SEARCH_SUCCESS: '[Catalog] Perform Search Success',
  PURGE_SEARCH_RESULTS: '[Catalog] Purge Search Results',
  PURGE_SEARCH_RESULTS_SELECTION: '[Catalog] Purge Search Results Selection',
  SEARCH_TOGGLE_PARTICIPANT: '[Catalog] Toggle Search Result Participant',
  SEARCH_TOGGLE_ALL_PARTICIPANTS: '[Catalog] Toggle All Participants',
  SEARCH_ADD_SELECTION_TO_USERS_FOR_REGISTRATION:
    '[Catalog] Add Search Selection To Users For Registration',
  TOGGLE_PARTICIPANT_FOR_REGISTRATION: '[Catalog] Toggle Participant For Registration',
  MOVE_PARTICIPANT_TO_WAITING_LIST: '[Catalog] Move Participant To Waiting List',
  MOVE_PARTICIPANT_TO_REGISTRATION_LIST: '[Catalog] Move Participant To Registration List',
  SHOW_CANCEL_REGISTRATION_DIALOG: '[Catalog] Show Cancel Registration Dialog',
  CANCEL_REGISTRATION: '[Catalog] Cancel Registration',
} as const;

/**
 * `props` only carries a type, so one result can serve several creators. Changing a shape here
 * changes the payload of each action that uses it.
 */
const participant = props<{ participant: RegistrationParticipant }>();
const wizard = props<{ id: RegistrationWizardId }>();

/** Opens the registration for a class: the class id of the course, and the id of the class. */
export const registerStart = createAction(
  RegistrationActionTypes.REGISTER_START,
  props<{ signupType: SignupType; courseClassClassId: number; courseClassId: number }>(),
);
/**
 * Begins a registration, or goes on with it when it's for the same class in the same way, and asks
 * what it takes. Without a type, the class is only looked at.
 */
export const getRegistrationDetails = createAction(
  RegistrationActionTypes.GET_REGISTRATION_DETAILS_START,
  props<{ signupType?: SignupType; courseClassId: number; forceUpdate?: boolean }>(),
);
/** Looks at the class that is chosen on the course's page. */
export const getRegistrationDetailsOfSelectedClass = createAction(
  RegistrationActionTypes.GET_REGISTRATION_DETAILS_BY_SELECTED_CLASS_ID,
);
/**
 * The id in these details is later compared with the class in the address, so details of another
 * class don't let a registration be completed.
 */
export const getRegistrationDetailsSuccess = createAction(
  RegistrationActionTypes.GET_REGISTRATION_DETAILS_SUCCESS,
  props<{ registrationDetails: RegistrationDetails }>(),
);
/**
 * Names neither a class nor a wizard, so it can't be limited to one of them.
 */
export const purgeRegistrationState = createAction(
  RegistrationActionTypes.PURGE_REGISTRATION_STATE,
);

// What is asked

/** Ticks a box or takes the tick away, or chooses one of several. */
export const setAnswerForParticipantQuestion = createAction(
  RegistrationActionTypes.SET_ANSWER_FOR_PARTICIPANT_QUESTION,
  props<ParticipantAnswer & { choiceindex: number; choiceid: number }>(),
);
/**
 * There is no action for removing an answer: a cleared field is told with an empty `answertext`,
 * which the answer selectors then leave out.
 */
export const setTextAnswerForParticipantQuestion = createAction(
  RegistrationActionTypes.SET_ANSWER_TEXT_FOR_PARTICIPANT_QUESTION,
  props<ParticipantAnswer & { answertext: string }>(),
);
/**
 * The answer is found again by its `key`, unlike those of participants, which go by session and
 * question. A blank `value` counts as not answered.
 */
export const setAnswerForVeuQuestion = createAction(
  RegistrationActionTypes.SET_ANSWER_FOR_VEU_QUESTION,
  props<VeuAnswer>(),
);
/** Whether the dependent questions of the grant's form are out of use. */
export const resetCustomDependentVeuFields = createAction(
  RegistrationActionTypes.RESET_CUSTOM_DEPENT_VEU_FIELDS,
  props<{ disable: boolean }>(),
);

// Whom to register

export const registerCurrentUserForSingleRegistration = createAction(
  RegistrationActionTypes.REGISTER_CURRENT_USER_FOR_SINGLE_REGISTRATION_START,
);
/**
 * Brings a whole list rather than one participant. Its length is what the wizard and the progress
 * are worked out from.
 */
export const getUsersForRegistrationSuccess = createAction(
  RegistrationActionTypes.GET_USERS_FOR_REGISTRATION_SUCCESS,
  props<{ usersForRegistration: RegistrationParticipant[] }>(),
);
/**
 * The payload doesn't say whether to add or remove, so the outcome depends on what the state holds
 * when it arrives. It has the whole participant, not just an id, so that one who isn't listed yet
 * can be added.
 */
export const toggleParticipantForRegistration = createAction(
  RegistrationActionTypes.TOGGLE_PARTICIPANT_FOR_REGISTRATION,
  participant,
);
/**
 * Unlike with the toggle, the direction lies in the type: this action and the next one each name
 * the list the participant should end up on.
 */
export const moveParticipantToWaitingList = createAction(
  RegistrationActionTypes.MOVE_PARTICIPANT_TO_WAITING_LIST,
  participant,
);
export const moveParticipantToRegistrationList = createAction(
  RegistrationActionTypes.MOVE_PARTICIPANT_TO_REGISTRATION_LIST,
  participant,
);

// The search for colleagues

export const searchEntryFieldChanged = createAction(
  RegistrationActionTypes.SEARCH_ENTRY_FIELD_CHANGED,
  props<{ key: keyof SearchEntry; value: string }>(),
);
/**
 * Carries no search terms. They come beforehand with `searchEntryFieldChanged`, one field at a
 * time.
 */
export const performSearch = createAction(RegistrationActionTypes.PERFORM_SEARCH_START);
export const performSearchSuccess = createAction(
  RegistrationActionTypes.PERFORM_SEARCH_SUCCESS,
  props<{ searchResults: RegistrationParticipant[] }>(),
);
/**
 * Apart from the next action, so that ticks can be cleared without giving up the results.
 */
export const purgeSearchResults = createAction(RegistrationActionTypes.PURGE_SEARCH_RESULTS);
export const purgeSearchResultsSelection = createAction(
  RegistrationActionTypes.PURGE_SEARCH_RESULTS_SELECTION,
);
/**
 * Only ticks somebody in the results. One tick completes the step SEARCH_USERS, but
 * COLLEAGUE_REGISTRATION needs somebody on the list for registration.
 */
export const toggleSearchResultParticipant = createAction(
  RegistrationActionTypes.SEARCH_TOGGLE_PARTICIPANT,
  participant,
);
/** All results but the user's own. */
export const toggleAllSearchResultParticipants = createAction(
  RegistrationActionTypes.SEARCH_TOGGLE_ALL_PARTICIPANTS,
  props<{ select: boolean; currentUserId: number | 'PUBLIC' }>(),
);
/**
 * The link between ticking and registering: it has no payload, so the people to add are those
 * ticked at that moment.
 */
export const addSearchSelectionToUsersForRegistration = createAction(
  RegistrationActionTypes.SEARCH_ADD_SELECTION_TO_USERS_FOR_REGISTRATION,
);

// The way through the wizard

/** Goes on to the next step, and after the last one registers. */
export const determineActionForNextWizardStep = createAction(
  RegistrationActionTypes.DETERMINE_ACTION_FOR_NEXT_WIZARD_STEP,
  props<{ id: RegistrationWizardId; currentStepIdx: number }>(),
);
/**
 * Only brings up the question; the cancelling itself is `cancelRegistration`. Both carry the
 * wizard's id, so it can be handed on from one to the other.
 */
export const showCancelRegistrationDialog = createAction(
  RegistrationActionTypes.SHOW_CANCEL_REGISTRATION_DIALOG,
  wizard,
);
export const cancelRegistration = createAction(RegistrationActionTypes.CANCEL_REGISTRATION, wizard);
/**
 * Sent once for all participants, while success is reported for one at a time. With four people on
 * the list, the first result puts the progress at 25 percent.
 */
export const completeRegistration = createAction(
  RegistrationActionTypes.COMPLETE_REGISTRATION_START,
);
/** One of the participants is registered, or waits. */
export const completeRegistrationSuccess = createAction(
  RegistrationActionTypes.COMPLETE_REGISTRATION_SUCCESS,
  props<{ registrationCompletedDetail: RegistrationResult }>(),
);
/**
 * Has no payload, as the receipt is read from the results gathered in the state. Purging those
 * first would leave it empty.
 */
export const displayReceipt = createAction(RegistrationActionTypes.DISPLAY_RECEIPT);
/**
 * These keys are all in lower case, unlike those of `registerStart`, so the payload of one can't
 * be passed on as the other.
 */
export const goToRegisteredCourse = createAction(
  RegistrationActionTypes.GO_TO_REGISTERED_COURSE,
  props<{ courseclassid: number; courseinstanceid: number }>(),
);
/**
 * Takes a single id, so it can point to a course but not to one class of it.
 */
export const goToCatalogReadmorePage = createAction(
  RegistrationActionTypes.GO_TO_CATALOG_READMORE_PAGE,
  props<{ courseclassclassid: number }>(),
);
