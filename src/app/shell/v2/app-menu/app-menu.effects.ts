export class AppMenuEffects {}
