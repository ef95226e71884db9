export { ActivityCompletionComponent } from './activity-completion.component';
export { ActivityFactsComponent } from './activity-facts.component';
export { type ActivitySettings, activitySettings } from './activity-settings';
export { CatalogueRemovalComponent } from './catalogue-removal.component';
export { activityRenewal } from './renewal';
