import type { ConfirmDialogOptions } from './confirm-dialog.component';

/** Tells a user with a new language that some texts keep the old one until the next start. */
export const LANGUAGE_CHANGED: ConfirmDialogOptions = {
  title: 'profile::localeChangedTitle',
  text: 'profile::localeChangedWarning',
  showCancelBtn: false,
};
