/** What SCORM 2004 calls its errors. @public */
export class ScormErrorCodes {
  readonly _NoError = 0;
  readonly _GeneralException = 101;
  readonly _GeneralInitializationFailure = 102;
  readonly _AlreadyInitialized = 103;
  readonly _ContentInstanceTerminated = 104;
  readonly _GeneralTerminationFailure = 111;
  readonly _TerminationBeforeInitialization = 112;
  readonly _TerminationAfterTermination = 113;
  readonly _ReceivedDataBeforeInitialization = 122;
  readonly _ReceivedDataAfterTermination = 123;
  readonly _StoreDataBeforeInitialization = 132;
  readonly _StoreDataAfterTermination = 133;
  readonly _CommitBeforeInitialization = 142;
  readonly _CommitAfterTermination = 143;
  readonly _GeneralArgumentError = 201;
  readonly _GeneralGetFailure = 301;
  readonly _GeneralSetFailure = 351;
  readonly _GeneralCommitFailure = 391;
  readonly _UndefinedDataModelElement = 401;
  readonly _UnimplementedDataModelElement = 402;
  readonly _DataModelElementValueNotInitialized = 403;
  readonly _DataModelElementIsReadOnly = 404;
  readonly _DataModelElementIsWriteOnly = 405;
  readonly _DataModelElementTypeMismatch = 406;
  readonly _DataModelElementValueOutOfRange = 407;
}

/** What is said to reading, writing and committing before a session has begun, and after its end. */
export const NO_SESSION = [122, 123, 132, 133, 142, 143];
/** SCORM 1.2 has a single code for it, which means something else in 2004. */
export const NO_SESSION_1_2 = 301;
