export type * from './dashboard-widget';
export type { WidgetKind } from './widget-kind';
export { SnowfallComponent } from './snowfall.component';
export { WidgetFrameComponent } from './widget-frame.component';
export { injectWidgetProperty } from './widget-property';
export { injectSight } from './widget-sight';
