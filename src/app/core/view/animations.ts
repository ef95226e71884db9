import { type AnimationCallbackEvent, Directive, ElementRef, inject } from '@angular/core';

/*
 * An element that appears and disappears carries the name of its animation. Fades and slides are
 * classes of the global animation sheet; those that grow from nothing measure the element first.
 */

/**
 * Does what `animate.enter` does, which asks each element for its animations. The browser then looks
 * through those of the whole page: a list of a thousand would freeze the app.
 */
function appearBy(name: string): void {
  const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  element.classList.add(name);
  element.addEventListener('animationend', (event) => {
    if (event.target !== element || !element.classList.contains(name)) return;
    // Whoever listens further out waits for an animation of their own.
    event.stopPropagation();
    element.classList.remove(name);
  });
}

@Directive({
  selector: '[enterLeaveAnimation]',
  host: { 'animate.leave': 'fade-leave' },
})
export class EnterLeaveAnimation {
  constructor() {
    appearBy('fade-enter');
  }
}

@Directive({
  selector: '[enterLeaveAnimationForAppMenu]',
  host: { 'animate.leave': 'app-menu-leave' },
})
export class EnterLeaveAnimationForAppMenu {
  constructor() {
    appearBy('app-menu-enter');
  }
}

/** What grows from nothing to its natural size: padding and borders too, or the element would jump. */
const HEIGHT = ['height', 'minHeight', 'paddingBlock', 'borderBlockWidth'] as const;
const WIDTH = ['width', 'minWidth', 'paddingInline', 'borderInlineWidth'] as const;
type GrowingSize = (typeof HEIGHT | typeof WIDTH)[number] | 'marginBottom' | 'marginLeft';

@Directive({
  host: { '(animate.enter)': 'enter($event)', '(animate.leave)': 'leave($event)' },
})
abstract class GrowAnimation {
  protected abstract readonly sizes: readonly GrowingSize[];
  protected readonly easing: string = 'linear';

  protected enter({ target }: AnimationCallbackEvent): void {
    this.run(target as HTMLElement, 'normal');
  }

  protected leave({ target, animationComplete }: AnimationCallbackEvent): void {
    const animation = this.run(target as HTMLElement, 'reverse');
    if (animation) animation.onfinish = animation.oncancel = () => animationComplete();
    else animationComplete();
  }

  private run(element: HTMLElement, direction: PlaybackDirection): Animation | undefined {
    const isWanted = !matchMedia('(prefers-reduced-motion: reduce)').matches;
    if (!isWanted || typeof element.animate !== 'function') return undefined;
    const style = getComputedStyle(element);
    // The height also holds while the width grows, or a text that wraps would stretch the row.
    const natural: Keyframe = { height: style.height, overflow: 'hidden' };
    const nothing: Keyframe = { ...natural, opacity: 0 };
    for (const size of this.sizes) {
      natural[size] = style[size];
      nothing[size] = '0px';
    }
    return element.animate([nothing, natural], {
      duration: 125,
      easing: this.easing,
      direction,
      // What leaves must not flash up again before it is taken out.
      fill: direction === 'reverse' ? 'forwards' : 'none',
    });
  }
}

@Directive({ selector: '[enterLeaveAnimationWithHeight]' })
export class EnterLeaveAnimationWithHeight extends GrowAnimation {
  protected override readonly sizes = HEIGHT;
}

@Directive({ selector: '[enterLeaveAnimationWithHeightAndMarginBottom]' })
export class EnterLeaveAnimationWithHeightAndMarginBottom extends GrowAnimation {
  protected override readonly sizes = [...HEIGHT, 'marginBottom'] as const;
}

@Directive({ selector: '[enterLeaveAnimationWithWidth]' })
export class EnterLeaveAnimationWithWidth extends GrowAnimation {
  protected override readonly sizes = WIDTH;
  protected override readonly easing = 'ease-out';
}

@Directive({ selector: '[enterLeaveAnimationWithWidthAndLeftMargin]' })
export class EnterLeaveAnimationWithWidthAndLeftMargin extends GrowAnimation {
  protected override readonly sizes = [...WIDTH, 'marginLeft'] as const;
  protected override readonly easing = 'ease-out';
}
