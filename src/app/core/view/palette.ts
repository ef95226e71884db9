type ColourName =
  | '$sitebackground'
  | '$navtextcolor'
  | '$navigationbuttoncolor'
  | '$menuchapterbuttoncolor'
  | '$menucheckmarkbuttoncolor'
  | '$menuclosebuttoncolor'
  | '$seriescolor1'
  | '$seriescolor2'
  | '$seriescolor3'
  | '$seriescolor4'
  | '$seriescolor5'
  | '$seriescolor6'
  | '$statuspassed'
  | '$statusnotstarted'
  | '$statusfailed'
  | '$statusinprogress'
  | '$statusplanned'
  | '$colorPrimary'
  | '$colorAccent'
  | '$colorPrimaryText'
  | '$colorAccentText';

export type Palette = Record<ColourName, string>;

declare global {
  interface Window {
    colors: Palette;
  }
}

/** The colours of this edition, for code that paints them itself. The host page puts them in place. */
export const palette = (): Palette => window.colors;
