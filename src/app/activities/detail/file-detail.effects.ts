/**
 * An empty class that holds no state and runs nothing.
 */
export class FileDetailEffects {}
