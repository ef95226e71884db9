export class LearningSpaceEffects {}
