import type { ElementRef } from '@angular/core';
import { auditTime, fromEvent, merge, Observable } from 'rxjs';

/**
 * Tells when an element has been scrolled, or when it or one of the others has another size: at the
 * start, after a turn of the display, and when texts, pictures or tiles arrive late.
 */
export function layoutChanges(
  scroller: ElementRef<HTMLElement>,
  ...others: ElementRef<HTMLElement>[]
): Observable<unknown> {
  const resized = new Observable<void>((subscriber) => {
    const observer = new ResizeObserver(() => subscriber.next());
    for (const { nativeElement } of [scroller, ...others]) observer.observe(nativeElement);
    return () => observer.disconnect();
  });
  // What follows may change sizes itself, which an observer must not do while it reports.
  return merge(fromEvent(scroller.nativeElement, 'scroll'), resized).pipe(auditTime(1));
}
