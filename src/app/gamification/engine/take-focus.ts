/**
 * Lets the keyboard go on in a screen that has come, or on the whole stage: what it was on goes with the
 * last screen. Whoever is outside of the game, such as in the course's menu, stays there.
 */
export function takeFocus(screen: HTMLElement): void {
  const { activeElement, body } = document;
  const stage = screen.closest('#vl-gamification-container-phone');
  const isInGame = activeElement === body || stage?.contains(activeElement);
  const isInScreen = screen !== stage && screen.contains(activeElement);
  if (!isInGame || isInScreen) return;
  screen.tabIndex = -1;
  screen.style.outline = 'none';
  screen.focus({ preventScroll: true });
}
