export class ClassroomReadmoreEffects {}
