export { FileEntryComponent } from './entry/file-entry.component';
