export {
  AuthoringAnimationService,
  type RegisteredLayerRecord,
} from './authoring-animation.service';
