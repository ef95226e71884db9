/**
 * Has no effects, so it reacts to no action.
 */
export class BillboardEffects {}
