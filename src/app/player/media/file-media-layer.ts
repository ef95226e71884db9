import { Directive, type ElementRef, inject, type Signal } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { MediaLayer } from './media-layer';

/** Plays a file in an element of the browser. */
@Directive()
export abstract class FileMediaLayer extends MediaLayer {
  protected readonly coreWebServices = inject(CoreWebServices);

  protected abstract readonly element: Signal<ElementRef<HTMLMediaElement>>;

  protected get media(): HTMLMediaElement {
    return this.element().nativeElement;
  }

  protected override play(): void {
    this.media.play().catch((error: unknown) => {
      // A pause that follows at once ends the start, too.
      if ((error as DOMException).name === 'NotAllowedError') this.handleRefusal();
    });
  }

  protected override pause(): void {
    this.media.pause();
  }

  protected override moveTo(seconds: number): void {
    this.media.currentTime = seconds;
  }

  protected override duration(): number {
    return this.media.duration;
  }
}
