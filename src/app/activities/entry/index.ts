export { ActivityPictureComponent } from './activity-picture.component';
export { ActivityStatusComponent } from './activity-status.component';
export { ActivityTitleComponent } from './activity-title.component';
