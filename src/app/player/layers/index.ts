export { AuthoringLayerComponent } from './authoring-layer.component';
export { contentLayerViews } from './content-layer-views';
export {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
} from './trigger.directives';
