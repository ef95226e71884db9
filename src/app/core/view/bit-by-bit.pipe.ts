import { ElementRef, inject, Pipe, type PipeTransform, signal } from '@angular/core';

/** So few are drawn at a time that a key or a scroll hardly has to wait. */
const PART = 20;

/** The lists on display that wait for their next part. */
const waiting = new Set<BitByBitPipe>();

/** Whoever comes back to a place in the page needs all that stands above it. */
function drawUppermost(): void {
  const uppermost = [...waiting].reduce((one, other) => (other.isAbove(one) ? other : one));
  // It asks again when it's drawn, which a view that is gone never is.
  waiting.delete(uppermost);
  uppermost.grow();
  if (waiting.size) setTimeout(drawUppermost);
}

/**
 * Draws a list of any length without holding up the page: the first entries at once, and the others by
 * themselves. The browser's find and screen readers get to all of them.
 *
 *     @for (student of students.value() | bitByBit; track student.id) { … }
 *
 * Track the entries by what stays the same when they are loaded anew, or all are drawn again at once.
 */
@Pipe({ name: 'bitByBit', pure: false })
export class BitByBitPipe implements PipeTransform {
  /** Where the next entries go. */
  private readonly end = inject<ElementRef<Node>>(ElementRef).nativeElement;
  private readonly parts = signal(1);
  private room = PART;

  transform<T>(list: readonly T[] | null | undefined): readonly T[] {
    this.parts();
    const all = list ?? [];
    if (all.length <= this.room) {
      // A new entry must not take away the last one, with what the user may be typing there.
      this.room = all.length + PART;
      return all;
    }
    if (!waiting.size) setTimeout(drawUppermost);
    waiting.add(this);
    return all.slice(0, this.room);
  }

  grow(): void {
    this.room += PART;
    this.parts.update((parts) => parts + 1);
  }

  isAbove({ end }: BitByBitPipe): boolean {
    return !!(this.end.compareDocumentPosition(end) & Node.DOCUMENT_POSITION_FOLLOWING);
  }
}
