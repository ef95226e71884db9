import type { ComponentFixture } from '@angular/core/testing';

/**
 * Gives a function that waits until the component shows an element that fits the selector. That may
 * take some answers of the server.
 */
export const finderIn =
  (fixture: ComponentFixture<unknown>) =>
  <T extends HTMLElement>(selector: string): Promise<T> =>
    vi.waitFor(() => {
      fixture.detectChanges();
      const element = (fixture.nativeElement as HTMLElement).querySelector<T>(selector);
      expect(element, selector).not.toBeNull();
      return element!;
    });

/** Enters a text in a field, as by typing. */
export function enter(field: HTMLInputElement, text: string): void {
  field.value = text;
  field.dispatchEvent(new Event('input'));
}
