import { type AnimationCallbackEvent, Directive } from '@angular/core';

/*
 * An element that appears and disappears carries the name of its animation. Fades and slides are
 * classes of the global animation sheet; those that grow from nothing measure the element first.
 */

@Directive({
  selector: '[enterLeaveAnimation]',
  host: { 'animate.enter': 'fade-enter', 'animate.leave': 'fade-leave' },
})
export class EnterLeaveAnimation {}

@Directive({
  selector: '[enterLeaveAnimationWithWildCardOpacityStart]',
  host: { 'animate.enter': 'fade-in-from-current', 'animate.leave': 'fade-leave' },
})
export class EnterLeaveAnimationWithWildCardOpacityStart {}

@Directive({
  selector: '[enterLeaveAnimationForAppMenu]',
  host: { 'animate.enter': 'app-menu-enter', 'animate.leave': 'app-menu-leave' },
})
export class EnterLeaveAnimationForAppMenu {}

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
