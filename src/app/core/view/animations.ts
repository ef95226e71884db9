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

/** The sizes that grow from nothing to the element's natural ones. */
type GrowingSize = 'height' | 'width' | 'marginBottom' | 'marginLeft';

@Directive({
  host: { '(animate.enter)': 'enter($event)', '(animate.leave)': 'leave($event)' },
})
abstract class GrowAnimation {
  protected abstract readonly sizes: GrowingSize[];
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
    if (typeof element.animate !== 'function') return undefined;
    const style = getComputedStyle(element);
    const natural = Object.fromEntries(this.sizes.map((size) => [size, style[size]]));
    const nothing = Object.fromEntries(this.sizes.map((size) => [size, '0px']));
    return element.animate(
      [
        { ...nothing, opacity: 0, overflow: 'hidden' },
        { ...natural, opacity: 1, overflow: 'hidden' },
      ],
      { duration: 125, easing: this.easing, direction, fill: 'backwards' },
    );
  }
}

@Directive({ selector: '[enterLeaveAnimationWithHeight]' })
export class EnterLeaveAnimationWithHeight extends GrowAnimation {
  protected override readonly sizes: GrowingSize[] = ['height'];
}

@Directive({ selector: '[enterLeaveAnimationWithHeightAndMarginBottom]' })
export class EnterLeaveAnimationWithHeightAndMarginBottom extends GrowAnimation {
  protected override readonly sizes: GrowingSize[] = ['height', 'marginBottom'];
}

@Directive({ selector: '[enterLeaveAnimationWithWidth]' })
export class EnterLeaveAnimationWithWidth extends GrowAnimation {
  protected override readonly sizes: GrowingSize[] = ['width'];
  protected override readonly easing = 'ease-out';
}

@Directive({ selector: '[enterLeaveAnimationWithWidthAndLeftMargin]' })
export class EnterLeaveAnimationWithWidthAndLeftMargin extends GrowAnimation {
  protected override readonly sizes: GrowingSize[] = ['width', 'marginLeft'];
  protected override readonly easing = 'ease-out';
}
