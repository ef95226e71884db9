export { ActivityReadmoreBaseComponent } from './activity-readmore-base.component';
