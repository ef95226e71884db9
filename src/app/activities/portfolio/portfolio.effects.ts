/**
 * A class without members: it declares no effects and holds no state.
 */
export class PortfolioEffects {}
