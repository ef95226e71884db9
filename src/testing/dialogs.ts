const all = () => [...document.querySelectorAll<HTMLElement>('mat-dialog-container')];

/** The texts of all dialogs that are open. */
export const dialogTexts = (): string[] => all().map((dialog) => dialog.textContent.trim());

/** Waits until one dialog is open, and shows this text. */
export const oneDialogWith = (text: string): Promise<HTMLElement> =>
  vi.waitFor(() => {
    expect(dialogTexts()).toEqual([expect.stringContaining(text)]);
    return all()[0]!;
  });
