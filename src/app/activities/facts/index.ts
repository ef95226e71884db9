export { ActivityCompletionComponent } from './activity-completion.component';
export { ActivityFactsComponent } from './activity-facts.component';
export { type ActivitySettings, activitySettings } from './activity-settings';
export { CatalogueRemovalComponent } from './catalogue-removal.component';
export { type Renewal, RenewalDialogComponent } from './renewal-dialog.component';
