export class LearningSpaceInvalidateEffects {}
