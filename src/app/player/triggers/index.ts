export { AuthoringTriggerService } from './authoring-trigger.service';
export { makeButton } from './make-button';
