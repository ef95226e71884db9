export { ActivityStatusComponent } from './activity-status.component';
