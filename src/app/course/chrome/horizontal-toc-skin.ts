/** How the server wants the bar of a course's chapters. Sizes are in pixels. */
export interface HorizontalTOCSkin {
  /** Without it, the look is asked for again each time. */
  enabled: boolean;
  /** "NONE" switches the bar off. */
  menu: string;
  /** Without chapters of their own, items get no entry. */
  hidepages: boolean;
  width: number;
  height: number;
  positionX: number;
  positionY: number;
  /** The sides from which the bar is placed, such as "left" and "top". */
  positionXOrientation: string;
  positionYOrientation: string;
  /** Colours may lack their "#". */
  color: string;
  fontFamily: string;
  fontSize: string;
  backgroundColor?: string;
  backgroundImage?: string;
  borderWidth?: number;
  borderStyle?: string;
  borderColor?: string;
  menuItemSeparatorWidth?: number;
  menuItemSeparatorStyle?: string;
  menuItemSeparatorColor?: string;
  /** Above 0, an entry grows to the width of its title when the pointer is over it. */
  menuItemFixedWidth?: number;
  menuItemFixedPadding?: number;
}
