import { InjectionToken, type Provider, type Signal, type Type } from '@angular/core';
import type { LayerRecord } from './page-data';

/**
 * The views of layers by their type, each loaded when the first such layer is drawn. A view holds the
 * whole tree inside the layer's box, and reports the layer ready.
 */
export type LayerViews = Record<
  number,
  () => Promise<Type<{ layer: Signal<LayerRecord | undefined> }>>
>;

/** All that were provided, since whoever plays assessments adds views of its own. */
export const LAYER_VIEWS = new InjectionToken<LayerViews[]>('The views of layers');

export const provideLayerViews = (views: LayerViews): Provider => ({
  provide: LAYER_VIEWS,
  useValue: views,
  multi: true,
});

/** Directives that go on the box of every layer. */
export const LAYER_DIRECTIVES = new InjectionToken<Type<unknown>[]>('Directives of every layer', {
  factory: () => [],
});
