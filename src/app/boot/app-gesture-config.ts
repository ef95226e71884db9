import { EventManagerPlugin } from '@angular/platform-browser';
import { GESTURE } from '@app/core/view/gesture-names';
import type { GestureEvent } from '@app/core/view/gestures';

/**
 * Lets templates listen to gestures like to any other event: `(swipeleft)`, `(pan)`, `(pinch)`. The
 * code that recognises them comes with the first listener.
 */
export class AppGestureConfig extends EventManagerPlugin {
  supports(eventName: string): boolean {
    return GESTURE.test(eventName);
  }

  addEventListener(
    element: HTMLElement,
    eventName: string,
    handler: (gesture: GestureEvent) => void,
  ): () => void {
    let stop: (() => void) | undefined;
    let isWanted = true;
    void import('@app/core/view/gestures').then(({ listenToGesture }) => {
      if (isWanted) stop = listenToGesture(element, eventName, handler);
    });
    return () => {
      isWanted = false;
      stop?.();
    };
  }
}
