import type { AssessmentMaxAttemptsAction, AssessmentStatus } from './assessment-data';

/** Why an assessment can't be taken, and what follows. */
export interface AssessmentStatusData {
  status: AssessmentStatus;
  action: AssessmentMaxAttemptsAction;
}

/** No attempt is left, or the last one waits for a manager. */
export class AssessmentStatusError extends Error {
  override readonly name = 'AssessmentStatusError';

  constructor(readonly statusData: AssessmentStatusData) {
    super(`AssessmentStatusError ${JSON.stringify(statusData)}`);
  }
}

/** The time limit makes no sense. */
export class AssessmentTimeLimitError extends Error {
  override readonly name = 'AssessmentTimeLimitError';
}

/** A later attempt takes nothing away from whoever has passed. */
export class AssessmentHasAlreadyBeenPassedError extends Error {
  override readonly name = 'AssessmentHasAlreadyBeenPassedError';
}
