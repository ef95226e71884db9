import type { Signal } from '@angular/core';

/** What plays the items of one kind: pages, assessments, packages, old contents, diplomas, the game. */
export interface CoursePlayer {
  /** Other items have to come first, and nothing plays. */
  readonly itemHasUnfulfilledPrerequisites: Signal<boolean>;
  /**
   * Plays the current item. Its promise settles when the session is open, or won't be: until then, the
   * player isn't asked to end it.
   */
  initialize(): unknown;
  /**
   * Lets the content save and end its session; called anew when no end came. With true, the learner
   * leaves the course for another part of the app.
   */
  reset(isFinishing: boolean): unknown;
}
