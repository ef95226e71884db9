export { GroupFieldComponent, type ManagedGroup, NO_GROUP } from './group-field.component';
export { courseQuery, dayText } from './search-texts';
