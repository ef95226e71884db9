/**
 * While one is open, nothing else on the page can be pressed, not even a dialog of the app's that opens
 * above it. Only a key that somebody has really pressed closes it by itself.
 */
export function closeNativeDialogs(): boolean {
  const dialogs = document.querySelectorAll<HTMLDialogElement>('dialog[open]');
  dialogs.forEach((dialog) => dialog.close());
  return dialogs.length > 0;
}
