const PRESSABLE = 'a, audio, button, iframe, input, textarea, video';

/**
 * Lets a layer that does something be reached and pressed by keys, too, unless something in it can be
 * already. The name is for one that shows nothing.
 */
export function makeButton(element: HTMLElement, name = '', press = () => element.click()): void {
  if (element.matches(PRESSABLE) || element.tabIndex >= 0) return;
  if (element.querySelector(PRESSABLE)) return;
  element.tabIndex = 0;
  element.role = 'button';
  if (name && !element.querySelector('[alt]') && !element.textContent.trim()) {
    element.ariaLabel = name;
  }
  element.addEventListener('keydown', (event) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    // The space bar would scroll the page.
    event.preventDefault();
    if (!event.repeat) press();
  });
}
