import { mix } from './mix';
import type { Look, Tween } from './tween';

/** An element or a record as tweens see it: properties to read, write and mix. */
export abstract class TweenTarget {
  /** Who may write each property: whoever started last on it. */
  readonly holders = new Map<string, unknown>();

  /** A look, one property at a time. */
  partsOf(look: Look): Map<string, unknown> {
    return new Map(Object.entries(look).filter(([, value]) => value !== undefined));
  }

  mix(name: string, from: unknown, to: unknown, progress: number): unknown {
    return mix(from, to, progress);
  }

  /** Whether a property takes this value when a tween starts, whatever it was before. */
  takesAtOnce(name: string, value: unknown): boolean {
    return false;
  }

  /** The value as it appears. */
  abstract read(name: string): unknown;
  /** Notes how it is now; the returned function brings that back. */
  abstract save(name: string): () => void;
  abstract write(name: string, value: unknown): void;
}

class RecordTarget extends TweenTarget {
  constructor(private readonly record: Record<string, unknown>) {
    super();
  }

  read(name: string): unknown {
    return this.record[name];
  }

  save(name: string): () => void {
    const value = this.record[name];
    return () => this.write(name, value);
  }

  write(name: string, value: unknown): void {
    this.record[name] = value;
  }
}

/**
 * The moves, and where an element stands without them. They have styles of their own, so that the
 * page's `left`, `top` and `transform` stay free for others.
 */
const AT_REST = { x: 0, y: 0, rotation: 0, rotationX: 0, rotationY: 0, scaleX: 1, scaleY: 1 };
type Move = keyof typeof AT_REST;
const isMove = (name: string): name is Move => name in AT_REST;

/** Styles that have nothing between two values. */
const STEPS = ['display', 'pointerEvents', 'transformOrigin', 'zIndex'];

class ElementTarget extends TweenTarget {
  private readonly styles: Record<string, string>;
  private readonly moves: Partial<Record<Move, number>> = {};

  constructor(private readonly element: HTMLElement) {
    super();
    this.styles = element.style as unknown as Record<string, string>;
  }

  override partsOf(look: Look): Map<string, unknown> {
    const { scale, scaleX = scale, scaleY = scale, origin, ...others } = look;
    const parts = super.partsOf({ scaleX, scaleY, transformOrigin: origin, ...others });
    for (const [name, value] of parts) {
      if (isMove(name) || name === 'opacity') continue;
      parts.set(name, typeof value === 'number' && name !== 'zIndex' ? `${value}px` : `${value}`);
    }
    return parts;
  }

  override mix(name: string, from: unknown, to: unknown, progress: number): unknown {
    return name === 'display' && progress < 1 ? from : super.mix(name, from, to, progress);
  }

  override takesAtOnce(name: string, value: unknown): boolean {
    return STEPS.includes(name) && !(name === 'display' && value === 'none');
  }

  read(name: string): unknown {
    if (isMove(name)) return this.moves[name] ?? AT_REST[name];
    const style = getComputedStyle(this.element) as unknown as Record<string, string>;
    return name === 'opacity' ? Number(style[name] || 1) : style[name];
  }

  save(name: string): () => void {
    if (isMove(name)) {
      const move = this.moves[name];
      return () => this.move(name, move);
    }
    const names = name === 'opacity' ? [name, 'visibility'] : [name];
    const texts = names.map((one) => [one, this.styles[one] ?? ''] as const);
    return () => texts.forEach(([one, text]) => (this.styles[one] = text));
  }

  write(name: string, value: unknown): void {
    if (isMove(name)) {
      this.move(name, Number(value));
      return;
    }
    this.styles[name] = String(value);
    // Whoever can't be seen gets no clicks and no focus. Inherited, since a parent may be hidden.
    if (name !== 'opacity') return;
    const visibility = Number(value) > 0 ? 'inherit' : 'hidden';
    if (this.styles['visibility'] !== visibility) this.styles['visibility'] = visibility;
  }

  private move(name: Move, value: number | undefined): void {
    if (this.moves[name] === value) return;
    this.moves[name] = value;
    const { x, y, rotation, rotationX, rotationY, scaleX, scaleY } = this.moves;
    if (name === 'x' || name === 'y') {
      const isSet = (x ?? y) !== undefined;
      this.styles['translate'] = isSet ? `${x ?? 0}px ${y ?? 0}px` : '';
    } else if (name === 'rotation') {
      this.styles['rotate'] = rotation === undefined ? '' : `${rotation}deg`;
    } else if (name === 'scaleX' || name === 'scaleY') {
      const isSet = (scaleX ?? scaleY) !== undefined;
      this.styles['scale'] = isSet ? `${scaleX ?? 1} ${scaleY ?? 1}` : '';
    } else {
      const isSet = (rotationX ?? rotationY) !== undefined;
      const turns = `rotateY(${rotationY ?? 0}deg) rotateX(${rotationX ?? 0}deg)`;
      this.styles['transform'] = isSet ? turns : '';
    }
  }
}

const elements = new WeakMap<HTMLElement, ElementTarget>();
const records = new WeakMap<Record<string, unknown>, RecordTarget>();

/** The same for everybody who animates an element or a record, so that they can share it. */
export function tweenTargetOf(target: Tween['target']): TweenTarget {
  if (target instanceof HTMLElement) {
    const known = elements.get(target) ?? new ElementTarget(target);
    elements.set(target, known);
    return known;
  }
  const known = records.get(target) ?? new RecordTarget(target);
  records.set(target, known);
  return known;
}
