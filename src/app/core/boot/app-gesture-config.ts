import { EventManagerPlugin } from '@angular/platform-browser';
import { type GestureEvent, isGesture, listenToGesture } from '../view/gestures';

/** Lets templates listen to gestures like to any other event: `(swipeleft)`, `(pan)`, `(pinch)`. */
export class AppGestureConfig extends EventManagerPlugin {
  supports(eventName: string): boolean {
    return isGesture(eventName);
  }

  addEventListener(
    element: HTMLElement,
    eventName: string,
    handler: (gesture: GestureEvent) => void,
  ): () => void {
    return listenToGesture(element, eventName, handler);
  }
}
