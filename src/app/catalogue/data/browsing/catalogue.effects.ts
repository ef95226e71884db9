export class CatalogueEffects {}
