export { AuthoringLayerComponent } from './authoring-layer.component';
export { contentLayerViews } from './content-layer-views';
export { layerFile } from './layer-file';
export { LayerFrameComponent } from './layer-frame.component';
export { LayerView } from './layer-view';
export {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
} from './trigger.directives';
