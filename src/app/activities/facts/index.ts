export { ActivityCompletionComponent } from './activity-completion.component';
export { ActivityFactsComponent } from './activity-facts.component';
export { type ActivitySettings, activitySettings } from './activity-settings';
export { type Renewal, RenewalDialogComponent } from './renewal-dialog.component';
