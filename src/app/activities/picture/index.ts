export { ActivityPictureComponent } from './activity-picture.component';
