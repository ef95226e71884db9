export { AuthoringService } from './authoring.service';
export { LayerHost } from './layer-host';
export { LAYER_DIRECTIVES, LAYER_VIEWS, type LayerViews, provideLayerViews } from './layer-views';
export * from './page-data';
export { QuestionPlayer } from './question-player';
export { reportReady } from './report-ready';
export type { TriggerProxy } from './trigger-proxy';
export { toPage } from './to-page';
