/** An entry of the menus that the server defines for the user. */
export interface AppMenuItem {
  /** In the user's language. */
  text: string;
  /**
   * A route of the app when `routerLink` is true, else the address of a page of its own. Missing for
   * an entry that leads nowhere.
   */
  link?: string | null;
  routerLink?: boolean | null;
  disabled: boolean;
  /** Not shown on phones. */
  hiddenonsmall: boolean;
  /** Not shown inside the phone app. */
  hiddenondevices: boolean;
}

/** A shortcut at the foot of front end 1 on a phone. */
export interface BottomNavigationItem {
  text: string;
  /** A route of the app. */
  link: string;
  /** The end of the icon's class name "vl-bottomnav-...". */
  icontitle: string;
}
