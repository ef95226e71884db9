import {
  afterNextRender,
  DestroyRef,
  Directive,
  ElementRef,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { layoutChanges } from '@app/ui/layout-changes';
import { fromEvent } from 'rxjs';

/** Keeps its place at another element, wherever the window and the content move that one. */
@Directive({ host: { '[style]': 'place()' } })
export abstract class ElementFollower {
  /** The id of the other element. */
  readonly attachTo = input.required<string>();

  protected readonly place = signal<Record<string, string>>({});

  constructor() {
    const destroyRef = inject(DestroyRef);
    const update = () => this.updateLayout();
    fromEvent(window, 'resize').pipe(takeUntilDestroyed()).subscribe(update);
    afterNextRender(() => {
      const target = document.getElementById(this.attachTo());
      if (!target) return;
      update();
      layoutChanges(new ElementRef(target)).pipe(takeUntilDestroyed(destroyRef)).subscribe(update);
    });
  }

  /** The other element's place is in pixels of the window. */
  protected abstract placeAt(target: DOMRect): { top: number; left: number; width?: number };

  private updateLayout(): void {
    const target = document.getElementById(this.attachTo());
    if (!target) return;
    const place = Object.entries(this.placeAt(target.getBoundingClientRect()));
    this.place.set(
      Object.fromEntries(place.map(([name, size]) => [name, `${Math.round(size)}px`])),
    );
  }
}
