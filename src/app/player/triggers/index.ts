export { AuthoringTriggerService } from './authoring-trigger.service';
