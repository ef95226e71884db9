export { ActivityReadmoreBaseComponent } from './activity-readmore-base.component';
export { ReadmoreHeadComponent } from './readmore-head.component';
export { TextPlaceholderComponent } from './text-placeholder.component';
