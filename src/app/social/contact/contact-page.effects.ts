export class ContactEffects {}
