/**
 * Lets an editor inside a dialog show its own dialogs and menus. The browser draws the app's dialogs
 * above everything in the page, whatever its z-index, so the editor's have to stand as high.
 */
export function raiseEditorDialogs(): void {
  const layers = document.querySelectorAll<HTMLElement>('body > .tox-hugerte-aux:not([popover])');
  for (const layer of layers) {
    layer.popover = 'manual';
    layer.style.cssText =
      'position: absolute; inset: 0 0 auto; width: auto; margin: 0; border: 0; padding: 0; overflow: visible; background: none';
    layer.showPopover?.();
    // Escape closes what the editor has opened, and not the dialog around the editor as well.
    layer.addEventListener('keydown', (event) => {
      if (event.key === 'Escape') event.stopPropagation();
    });
  }
}
