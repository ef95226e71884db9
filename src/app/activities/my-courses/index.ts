export { ActivitiesListFilterComponent } from './filter/activities-list-filter.component';
export { ActivityGroupsComponent } from './list/activity-groups.component';
export { ActivityTagsComponent } from './list/activity-tags.component';
export { groupsOf, NO_TAG } from './filters';
export { LayoutButtonComponent, type ListLayout } from './list/layout-button.component';
