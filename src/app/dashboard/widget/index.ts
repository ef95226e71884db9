export type * from './dashboard-widget';
export { WidgetFrameComponent } from './widget-frame.component';
export { injectWidgetProperty } from './widget-property';
export { injectSight } from './widget-sight';
