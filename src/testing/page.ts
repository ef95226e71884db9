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

/** Enters a text in a field and leaves it. */
export function enter(field: HTMLInputElement, text: string): void {
  field.value = text;
  field.dispatchEvent(new Event('input'));
  field.dispatchEvent(new Event('change'));
}

/** What a screen reader calls the element. Texts that it leaves out are not part of it. */
function nameOf(element: HTMLElement): string {
  const ids = element.getAttribute('aria-labelledby')?.split(/\s+/) ?? [];
  const labels = ids.map((id) => document.getElementById(id)).filter((label) => label !== null);
  if (!labels.length) {
    const name = element.getAttribute('aria-label');
    if (name) return name;
    labels.push(...((element as HTMLInputElement).labels ?? []));
  }
  const texts = (labels.length ? labels : [element]).map((label) => {
    const copy = label.cloneNode(true) as HTMLElement;
    copy.querySelectorAll('[aria-hidden=true], select, style').forEach((part) => part.remove());
    return copy.textContent;
  });
  return texts.join(' ').replace(/\s+/g, ' ').trim() || element.title;
}

/** Waits until the page has one such element with this name. What lies behind a dialog isn't there. */
const named = <T extends HTMLElement>(selector: string, name: string): Promise<T> =>
  vi.waitFor(() => {
    const all = [...document.querySelectorAll<T>(selector)].filter(
      (element) => !element.closest('[aria-hidden=true], [inert]'),
    );
    const found = all.filter((one) => nameOf(one).toLowerCase() === name.toLowerCase());
    expect(found, `"${name}" among "${all.map(nameOf).join('", "')}"`).toHaveLength(1);
    return found[0]!;
  });

/** Fits buttons that do nothing. Those that keep the focus meanwhile are off by their attribute. */
const OFF = ':disabled, [aria-disabled=true]';

/** The button with this name, in whatever case it's written. It may have to come first. */
export const button = (name: string) =>
  named<HTMLButtonElement>('button, [role=button], [role^=menuitem]', name);

/** Presses the button with this name as soon as it can be pressed. */
export const press = (name: string): Promise<void> =>
  vi.waitFor(async () => {
    const found = await button(name);
    expect(found.matches(OFF), `"${name}" is disabled`).toBe(false);
    found.click();
  });

/** The field, choice or tick box with this name. */
export const field = (name: string) =>
  named<HTMLInputElement>('input:not([type=hidden]), select, textarea, [role=textbox]', name);
