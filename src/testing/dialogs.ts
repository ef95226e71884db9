import { OFF } from './page';

const all = () => [...document.querySelectorAll<HTMLElement>('mat-dialog-container')];

/** The texts of all dialogs that are open. */
export const dialogTexts = (): string[] => all().map((dialog) => dialog.textContent.trim());

/** Waits until one dialog is open, and shows this text. */
export const oneDialogWith = (text: string): Promise<HTMLElement> =>
  vi.waitFor(() => {
    expect(dialogTexts()).toEqual([expect.stringContaining(text)]);
    return all()[0]!;
  });

/** Presses a button of an open dialog, which must be ready for it. */
export function press(label: string): void {
  const buttons = all().flatMap((dialog) => [
    ...dialog.querySelectorAll<HTMLElement>(`button:not(${OFF})`),
  ]);
  buttons.find((button) => button.textContent.trim() === label)!.click();
}
