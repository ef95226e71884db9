export * from './file-sharing';
export * from './file-sharing.selectors';
export { FileSharingV2Mk2Service } from './file-sharing-v2-mk2.service';
export { FileSharingWebServices } from './file-sharing-web-services';
