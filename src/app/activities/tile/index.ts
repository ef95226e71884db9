export { ActivityRowsComponent } from './activity-rows.component';
export { ActivityTileComponent, type TileMark } from './activity-tile.component';
export { NoActivitiesComponent } from './no-activities.component';
export { TagPageComponent } from './tag-page.component';
