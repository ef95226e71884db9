export class NewsEffects {}
