import {
  type AssessmentData,
  AssessmentDiplomaType,
  AssessmentMaxAttemptsAction,
} from '../../../src/app/assessment/run/assessment-data.ts';
import { SHOES } from '../shoe-test.ts';
import { TILL } from '../till.ts';

/** How an assessment is taken. A run has the rest. */
type Settings = Pick<
  AssessmentData,
  | 'assessmentusesfeedback'
  | 'diploma'
  | 'disableConfirmHandin'
  | 'enableGroupingInPlayer'
  | 'faileditemidentifier'
  | 'maxAttempts'
  | 'maxAttemptsAction'
  | 'passeditemidentifier'
  | 'passingScore'
  | 'timeLimit'
>;

/** By their items. Those without an entry play in the legacy player. */
export const SETTINGS: Record<number, Settings | undefined> = {
  [TILL.practice]: {
    assessmentusesfeedback: true,
    diploma: AssessmentDiplomaType.DIPLOMA_SHOW_CORRECT_ANSWERS,
    disableConfirmHandin: false,
    enableGroupingInPlayer: false,
    // Who needs more practice sees a page that others never meet.
    faileditemidentifier: `ITEM-${TILL.curious}`,
    passeditemidentifier: null,
    maxAttempts: 0,
    maxAttemptsAction: AssessmentMaxAttemptsAction.ACTION_PROCEED,
    passingScore: 60,
    timeLimit: 0,
  },
  [TILL.finalTest]: {
    assessmentusesfeedback: false,
    diploma: AssessmentDiplomaType.DIPLOMA_SHOW_ANSWERS,
    disableConfirmHandin: false,
    enableGroupingInPlayer: true,
    faileditemidentifier: `ITEM-${TILL.sale}`,
    passeditemidentifier: `ITEM-${TILL.diploma}`,
    maxAttempts: 5,
    maxAttemptsAction: AssessmentMaxAttemptsAction.ACTION_SHOW_LAST_RESULT,
    passingScore: 60,
    timeLimit: 15 * 60,
  },
  [SHOES.test]: {
    assessmentusesfeedback: false,
    diploma: AssessmentDiplomaType.DIPLOMA_SHOW_ANSWERS,
    disableConfirmHandin: false,
    enableGroupingInPlayer: false,
    faileditemidentifier: null,
    passeditemidentifier: null,
    maxAttempts: 0,
    maxAttemptsAction: AssessmentMaxAttemptsAction.ACTION_SHOW_LAST_RESULT,
    passingScore: 60,
    timeLimit: 0,
  },
};

/** Whether the learner's manager reads the answers before they count. */
export const isReviewed = (item: number): boolean => item === SHOES.test;
