import type { AppMenuItem } from '@app/core/navigation/menu-items';

/** An entry of the server's menu that everybody sees, and that leads to a screen of the app. */
export const menuItem = (
  text: string,
  link = `/${text}`,
  changes: Partial<AppMenuItem> = {},
): AppMenuItem => ({
  text,
  link,
  routerLink: true,
  disabled: false,
  hiddenonsmall: false,
  hiddenondevices: false,
  ...changes,
});
