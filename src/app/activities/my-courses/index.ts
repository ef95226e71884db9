export {
  ActivitiesListFilterComponent,
  type FilterEntry,
} from './filter/activities-list-filter.component';
export type { ActivityAddress, ActivityLaunch } from './list/activity-events';
export { type ActivityGroup, ActivityGroupsComponent } from './list/activity-groups.component';
export { ActivityListItemComponent } from './list/activity-list-item.component';
export { ActivityTagsComponent } from './list/activity-tags.component';
export { groupsOf, NO_TAG } from './filters';
export { LayoutButtonComponent, type ListLayout } from './list/layout-button.component';
