/** What framed content reports, with what to do then. */
export interface CourseMessageHandlers {
  scormPackageCouldDisplayPreInitializationContent?(): void;
  legacyAssessmentPlayerDidInitialize?(): void;
  legacyAssessmentPlayerWaitsForAssessmentTimeout?(): void;
  legacyAssessmentPlayerHasPassedOrFailedItemIdentifier?(): void;
  scormApi1_2Intialized?(): void;
  scormApi2004Intialized?(): void;
  scormApiIntialized?(): void;
  delayedOrNoApiInitialization?(): void;
  scormApiTerminatedOrFinished?(message: { adlNavRequestValue?: string }): void;
}

/**
 * Hears the messages of framed content from the server's origin, for as long as the caller lives. Call
 * it where `inject` works. A stub until the chrome stands.
 */
export function listenToCourseMessages(_handlers: CourseMessageHandlers): void {}
