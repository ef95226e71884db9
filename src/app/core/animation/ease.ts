/**
 * The course of a tween. Strong is quintic, back overshoots by 1.70158, elastic has amplitude 1 and
 * period 0.3.
 */
export type Ease =
  | 'linear'
  | 'default' // quadratic ease-out
  | `${'strong' | 'back' | 'elastic'}-${'in' | 'out' | 'in-out'}`;

const OVERSHOOT = 1.70158;
const PERIOD = 0.3;

/** How each family speeds up. Turned round, the same curve slows down. */
const FAMILIES: Record<string, (part: number) => number> = {
  strong: (part) => part ** 5,
  back: (part) => part ** 2 * ((OVERSHOOT + 1) * part - OVERSHOOT),
  elastic: (part) =>
    -(2 ** (10 * (part - 1))) * Math.sin(((1 - part - PERIOD / 4) * 2 * Math.PI) / PERIOD),
};

/** How far a tween has come when this part of its time is over, from 0 to 1 and at times beyond. */
export function eased(ease: Ease, part: number): number {
  // The ends are exact, whatever a curve makes of them.
  if (part <= 0 || part >= 1 || ease === 'linear') return Math.min(Math.max(part, 0), 1);
  const [family = '', ...way] = ease.split('-');
  const speedUp = FAMILIES[family];
  if (!speedUp) return 1 - (1 - part) ** 2;
  if (way.length === 2) {
    return part < 0.5 ? speedUp(2 * part) / 2 : 1 - speedUp(2 * (1 - part)) / 2;
  }
  return way[0] === 'in' ? speedUp(part) : 1 - speedUp(1 - part);
}
