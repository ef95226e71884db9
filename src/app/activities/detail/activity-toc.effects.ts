/**
 * An empty class that declares no effects.
 */
export class ActivityTocEffects {}
