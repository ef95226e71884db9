/**
 * An empty class without any effects of its own.
 */
export class ActivityDetailEffects {}
