/**
 * Declares no effects, so an instance of it reacts to no action.
 */
export class ClassroomReadmoreEffects {}
