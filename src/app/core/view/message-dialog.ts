/** What the message dialog shows. The texts are functions, so that one may arrive late. */
export interface MessageDialogData<R> {
  title: () => string;
  text: () => string;
  buttons: { label: () => string; value: R }[];
}

export const loadMessageDialog = () =>
  import('./message-dialog.component').then((file) => file.MessageDialogComponent);
