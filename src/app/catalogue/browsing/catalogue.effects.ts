/**
 * An empty class that declares no effects, so registering it starts nothing.
 */
export class CatalogueEffects {}
