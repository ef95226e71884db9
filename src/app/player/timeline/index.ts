export { AuthoringAnimationService } from './authoring-animation.service';
export { isMedium } from './timeline-events';
