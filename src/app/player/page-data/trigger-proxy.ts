import type { TriggerAction } from '@app/core/events/course-events';

/**
 * How triggers reach the directives of one layer: each puts in what it can do, and the trigger engine
 * calls what it finds.
 */
export interface TriggerProxy {
  triggerShowLayer?(action: TriggerAction): void;
  triggerHideLayer?(action: TriggerAction): void;
  triggerPlayMedia?(action: TriggerAction): void;
  triggerStopMedia?(action: TriggerAction): void;
  triggerResumeMedia?(action: TriggerAction): void;
  doesRespondToMediaTriggers?(): void;
  doesNotRespondToMediaTriggers?(): void;
  doesRespondToTriggers?(): void;
  doesNotRespondToTriggers?(): void;
}
