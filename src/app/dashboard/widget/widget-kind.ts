import type { Type } from '@angular/core';

/** What the app has to know of a type of widget before it shows one. */
export interface WidgetKind {
  /** Its component, which comes when a dashboard first has one. */
  load: () => Promise<Type<unknown>>;
  /**
   * On phones, it's as high as what it shows, whatever the server tells. In a frame, that comes by itself.
   * The card of another widget appears once it has told its height.
   */
  isSizedByContent: boolean;
}
