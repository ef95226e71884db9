export class CommunityEffects {}
