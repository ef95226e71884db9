/*
 * Decides which steps a registration wizard has, which of them are completed, and whether the
 * registration may be sent. The configs only set the starting point, with each step uncompleted;
 * `selectNewCompletion` then compares the wizard's current step with the answers and participants
 * in the state and reports a difference. The final check stands apart from the wizard: it looks at
 * the state itself, and skips questions and form when several people are registered at once.
 */
import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { createSelector } from '@ngrx/store';
import {
  selectHasParticipantQuestions,
  selectMandatoryParticipantQuestionsAnswered,
  selectMandatoryVeuQuestionsAnswered,
  selectVeuEnabled,
} from './answers.selectors';
import { selectRegistration, selectUsersForRegistrationCount } from './registration.selectors';
import { selectSearchSelectionCount } from './search.selectors';
import type { CatalogueRegistrationStep, RegistrationWizardId, WizardConfig } from './wizard';
import { selectWizardCurrentStep } from './wizard.selectors';

/**
 * A step waits for the one before it unless `locked` is false, which only the search for users
 * asks for, being the first of its wizard.
 */
const stepOf = (
  id: CatalogueRegistrationStep,
  label: string,
  { locked = true, requiresCompletion = true } = {},
) => ({
  id,
  labelI18NKey: `zoruzazozirudav::${label}`,
  completed: false,
  lockUntilPreviousStepCompleted: locked,
  requiresCompletion,
});

const CONFIRM = stepOf('CONFIRM', 'confirm', { requiresCompletion: false });

/**
 * With questions and a form the steps are QUESTIONS, VEU, CONFIRM; with neither, CONFIRM alone.
 * Since the list depends on the class's details, it can change when they arrive.
 */
export const selectSingleRegistrationWizardConfig = (id: RegistrationWizardId) =>
  createSelector(
    selectHasParticipantQuestions,
    selectVeuEnabled,
    (hasQuestions, hasForm): WizardConfig => ({
      id,
      steps: [
        ...(hasQuestions ? [stepOf('QUESTIONS', 'session_questions')] : []),
        ...(hasForm ? [stepOf('VEU', 'veu')] : []),
        CONFIRM,
      ],
    }),
  );

export const selectMultipleRegistrationWizardConfig = (id: RegistrationWizardId) =>
  createSelector((): WizardConfig => ({
    id,
    steps: [
      stepOf('SEARCH_USERS', 'search_users', { locked: false }),
      stepOf('COLLEAGUE_REGISTRATION', 'register'),
      CONFIRM,
    ],
  }));

/** Which steps are completed by now. The last one only has to be read. */
const selectCompletions = createSelector(
  selectMandatoryParticipantQuestionsAnswered,
  selectMandatoryVeuQuestionsAnswered,
  selectUsersForRegistrationCount,
  selectSearchSelectionCount,
  (areAnswered, isFilledIn, listed, ticked): Partial<Record<string, boolean>> => ({
    QUESTIONS: areAnswered,
    VEU: isFilledIn === true,
    SEARCH_USERS: listed + ticked > 0,
    COLLEAGUE_REGISTRATION: listed > 0,
  }),
);

/** What the wizard doesn't know yet about its current step; nothing when it does. */
export const selectNewCompletion = (id: RegistrationWizardId) =>
  createSelector(selectWizardCurrentStep(id), selectCompletions, (step, completions) => {
    // Undefined for a step without an entry, such as CONFIRM, which is therefore never reported.
    // For SEARCH_USERS with one person ticked it is true: if the wizard still has false, that is
    // reported, and once the wizard has taken it over the two are equal and the result is
    // undefined again.
    const completed = step && completions[step.id];
    return completed === undefined || completed === step?.completed ? undefined : { id, completed };
  });

/**
 * Also true before the details arrive, since neither questions nor a form are known then. That is
 * why `selectCanCompleteRegistration` checks the details for itself. An unknown state of the form
 * blocks only when there is a form.
 */
export const selectCanCompleteSingleRegistration = createSelector(
  selectHasParticipantQuestions,
  selectMandatoryParticipantQuestionsAnswered,
  selectVeuEnabled,
  selectMandatoryVeuQuestionsAnswered,
  (hasQuestions, areAnswered, hasForm, isFilledIn) =>
    (!hasQuestions || areAnswered) && (!hasForm || isFilledIn === true),
);

/**
 * Only for the class in the address, for somebody, with all that the class has to know, and not while
 * it's being found out who is registered already.
 */
export const selectCanCompleteRegistration = createSelector(
  selectRegistration,
  selectRouteParam('courseclassid'),
  selectUsersForRegistrationCount,
  selectCanCompleteSingleRegistration,
  (
    { registrationDetails, signupType, loadingStatus, failures },
    courseclassid,
    count,
    isFilledIn,
  ) =>
    registrationDetails?.id === Number(courseclassid) &&
    !loadingStatus.registrationDetails &&
    !failures?.registrationDetails &&
    count > 0 &&
    (signupType === 'multiple' || isFilledIn),
);
