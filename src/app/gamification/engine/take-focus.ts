/**
 * The keyboard goes on in a screen that has come, since what it was on has gone with the last one.
 * Whoever is outside of the game, such as in the course's menu, stays there.
 */
export function takeFocus(screen: HTMLElement): void {
  const { activeElement, body } = document;
  const stage = screen.closest('#vl-gamification-container-phone');
  const isInGame = activeElement === body || stage?.contains(activeElement);
  if (!isInGame || screen.contains(activeElement)) return;
  screen.tabIndex = -1;
  screen.style.outline = 'none';
  screen.focus({ preventScroll: true });
}
