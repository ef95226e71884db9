export { GroupFieldComponent, NO_GROUP } from './group-field.component';
export type { ManagedGroup } from './managed-group';
export { courseQuery, dayText } from './search-texts';
