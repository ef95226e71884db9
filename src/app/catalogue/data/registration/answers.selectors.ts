/*
 * Derives from the registration state what has been answered, whether that is enough, and the form
 * bodies in which it is sent. There are two parallel sets, for the sessions' participant questions
 * and for the grant's form. In both, the raw answers are first narrowed to the given ones, and the
 * checks on mandatory questions and the form bodies build on those, so a blank text neither
 * satisfies a question nor gets sent.
 */
import { createSelector } from '@ngrx/store';
import { isDependentVeuQuestion } from './registration';
import {
  selectParticipantEntries,
  selectRegistrationDetails,
  selectRegistrationSessions,
} from './registration.selectors';

/** One field for each answer, as a form sends them. */
const formBody = (name: string, answers: object[]) =>
  new URLSearchParams(answers.map((answer) => [name, JSON.stringify(answer)])).toString();

// What the sessions ask

const selectParticipantAnswers = createSelector(
  selectParticipantEntries,
  ({ participantanswers }) => participantanswers,
);
/** The id of the choice while it's chosen, else false. */
export const selectParticipantChoiceAnswer = (
  sessionId: number,
  questionId: number,
  choiceId: number,
) =>
  createSelector(
    selectParticipantAnswers,
    (answers) =>
      answers.some(
        ({ sessionid, questionid, choiceid }) =>
          sessionid === sessionId && questionid === questionId && choiceid === choiceId,
      ) && choiceId,
  );
/**
 * Falls back to an empty text, so a field without an answer can be bound like any other.
 */
export const selectParticipantTextAnswer = (sessionId: number, questionId: number) =>
  createSelector(
    selectParticipantAnswers,
    (answers) =>
      answers.find(
        ({ sessionid, questionid }) => sessionid === sessionId && questionid === questionId,
      )?.answertext ?? '',
  );

/** A text that was deleted again is no answer. */
const selectGivenParticipantAnswers = createSelector(selectParticipantAnswers, (answers) =>
  answers.filter(({ answertext }) => answertext?.trim() !== ''),
);
/**
 * A session counts only if it is flagged as having questions and also lists at least one.
 */
export const selectHasParticipantQuestions = createSelector(
  selectRegistrationSessions,
  (sessions = []) =>
    sessions.some(
      ({ participantQuestionsAvailable, participantQuestions = [] }) =>
        participantQuestionsAvailable && participantQuestions.length > 0,
    ),
);
/**
 * False while the sessions are unknown, but true when none of them has a mandatory question.
 * Answers are matched by session and question together, so an answer in session 1 doesn't cover
 * the same question in session 2.
 */
export const selectMandatoryParticipantQuestionsAnswered = createSelector(
  selectRegistrationSessions,
  selectGivenParticipantAnswers,
  (sessions, answers) =>
    !!sessions?.every(({ sessionId, participantQuestions = [] }) =>
      participantQuestions.every(
        ({ id, mandatory }) =>
          !mandatory ||
          answers.some(({ sessionid, questionid }) => sessionid === sessionId && questionid === id),
      ),
    ),
);
/**
 * Sorts from the highest session and question index down: sessions 1, 2, 2 with indexes 0, 0, 1 go
 * out as 2/1, 2/0, 1/0. The list is copied first, as `sort` works in place and would change the
 * store's state. Each answer is sent with its text if it has one, else with its choice.
 */
export const selectParticipantAnswersFormBody = createSelector(
  selectGivenParticipantAnswers,
  (answers) =>
    formBody(
      'participantanswer',
      [...answers]
        .sort((a, b) => b.sessionid - a.sessionid || b.questionindex - a.questionindex)
        .map(({ questionid, answertext, choiceid }) =>
          answertext ? { questionid, answertext } : { questionid, choiceid },
        ),
    ),
);

// The grant's form

export const selectVeuEnabled = createSelector(
  selectRegistrationDetails,
  (details) => details?.veuEnabled === true,
);
/** The questions, or an empty text when the class has no form. */
export const selectVeuQuestions = createSelector(
  selectRegistrationDetails,
  (details) => details?.questions,
);
export const selectDependentVeuFieldsDisabled = createSelector(
  selectParticipantEntries,
  ({ dependentVeuFieldsDisabled }) => dependentVeuFieldsDisabled,
);
/**
 * An empty text or undefined passes through `&&` unchanged, so later selectors can still tell a
 * class without a form from one that isn't known yet.
 */
const selectVeuQuestionsInUse = createSelector(
  selectVeuQuestions,
  selectDependentVeuFieldsDisabled,
  (questions, isDisabled) =>
    questions && questions.filter((question) => !(isDisabled && isDependentVeuQuestion(question))),
);
const selectVeuAnswers = createSelector(selectParticipantEntries, ({ veuanswers }) => veuanswers);

/**
 * Undefined when the key has no answer. Each call makes a new selector with its own memory, so
 * keep it rather than calling this on every read.
 */
export const selectVeuAnswer = (key: string) =>
  createSelector(selectVeuAnswers, (answers) => answers.find((one) => one.key === key)?.value);
/** @public */
export const selectVeuAnswerIs = (key: string, value: string) =>
  createSelector(selectVeuAnswer(key), (answer) => answer === value);

/**
 * Answers to questions out of use stay in the state and are only left out here, so they neither
 * count nor get sent. While the questions are unknown, no answer is given.
 */
const selectGivenVeuAnswers = createSelector(
  selectVeuAnswers,
  selectVeuQuestionsInUse,
  (answers, questions) =>
    answers.filter(
      ({ key, value }) =>
        value.trim() !== '' && questions && questions.some((question) => question.key === key),
    ),
);
/** Nothing while nobody knows what the form asks. */
export const selectMandatoryVeuQuestionsAnswered = createSelector(
  selectVeuQuestionsInUse,
  selectGivenVeuAnswers,
  (questions, answers) =>
    questions === ''
      ? true
      : questions?.every(
          ({ key, required }) => !required || answers.some((answer) => answer.key === key),
        ),
);
/**
 * The keys and values go out as they are in the state, in the order they have there; an answer
 * `{key: 'a', value: 'b'}` becomes one encoded `answer=` field.
 */
export const selectVeuAnswersFormBody = createSelector(selectGivenVeuAnswers, (answers) =>
  formBody('answer', answers),
);
