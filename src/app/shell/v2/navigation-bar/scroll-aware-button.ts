import { computed, Directive, input } from '@angular/core';

/** A button of the bar whose icon may change its colour once the page is scrolled. */
@Directive()
export abstract class ScrollAwareButton {
  readonly currentScrollPosition = input(0);
  readonly canChangeColorBasedOnScrollPosition = input(false);

  protected readonly strokeClass = computed(() => {
    if (!this.canChangeColorBasedOnScrollPosition()) return '';
    return this.currentScrollPosition() > 0 ? 'alternate-stroke-color' : 'stroke-color';
  });
}
