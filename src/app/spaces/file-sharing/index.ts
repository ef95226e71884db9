export type * from './file-sharing';
export { withDownloaded } from './file-sharing';
export { FileEntryComponent } from './entry/file-entry.component';
export { FileSharingV2Mk2Service } from './file-sharing-v2-mk2.service';
export { FileSharingWebServices } from './file-sharing-web-services';
