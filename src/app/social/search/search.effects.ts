export class SearchEffects {}
