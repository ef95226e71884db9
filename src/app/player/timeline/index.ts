export { AuthoringAnimationService } from './authoring-animation.service';
