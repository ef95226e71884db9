import { closeNativeDialogs } from './close-native-dialogs';

/**
 * Closes what lies over the screen, as the key Escape does: a menu, a dialog, a panel. True when the
 * screen below is out of reach, be it because of a dialog that has to be answered. Whatever closes by
 * Escape says so by taking the key's default away.
 */
export function closeTopLayer(): boolean {
  if (closeNativeDialogs()) return true;
  const layers = countLayers();
  const focused = document.activeElement;
  // Some fields take the key also while they show no suggestions.
  const hasClosedList = focused?.matches('[role=combobox][aria-expanded=false]');
  const place = hasClosedList ? focused?.parentElement : focused;
  // An editor keeps the key to itself, but the dialog around it closes.
  const isClosed = [place, document.body].some(
    (element) => element && (takesEscape(element) || countLayers() < layers),
  );
  return isClosed || layers > 0;
}

/** Those that keep the user from the screen, unlike notices. */
const countLayers = () => document.querySelectorAll('.cdk-overlay-backdrop-showing').length;

const takesEscape = (element: Element): boolean =>
  !element.dispatchEvent(
    new KeyboardEvent('keydown', { key: 'Escape', keyCode: 27, bubbles: true, cancelable: true }),
  );
