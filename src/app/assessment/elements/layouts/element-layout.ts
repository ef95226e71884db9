import { computed, Directive, viewChildren } from '@angular/core';
import { ElementPart } from '../element-part';

/** Shows a whole element as one list. It's ready when all of its parts are: mark them with "#part". */
@Directive()
export abstract class ElementLayout extends ElementPart {
  private readonly parts = viewChildren<ElementPart>('part');

  override readonly isReady = computed(
    () => this.parts().length > 0 && this.parts().every((part) => part.isReady()),
  );
}
