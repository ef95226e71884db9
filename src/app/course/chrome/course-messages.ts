import { DestroyRef, inject } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';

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
 * it where `inject` works.
 */
export function listenToCourseMessages(handlers: CourseMessageHandlers): void {
  const { origin } = new URL(inject(CoreWebServices).cwsUrlPrefix, location.href);
  const hear = (event: MessageEvent<{ message?: string; adlNavRequestValue?: string } | null>) => {
    const name = event.data?.message;
    if (event.origin !== origin || name === undefined || !Object.hasOwn(handlers, name)) return;
    handlers[name as keyof CourseMessageHandlers]?.(event.data!);
  };
  window.addEventListener('message', hear);
  inject(DestroyRef).onDestroy(() => window.removeEventListener('message', hear));
}
