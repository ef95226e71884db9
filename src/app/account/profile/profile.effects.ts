export class ProfileEffects {}
