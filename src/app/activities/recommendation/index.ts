export {
  type PercipioShareDialogData,
  PercipioShareDialogComponent,
} from './percipio-share-dialog.component';
