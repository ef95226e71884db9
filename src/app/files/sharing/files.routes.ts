/*
 * Leads a category, a tag and the bare path to the same page.
 */
import type { Routes } from '@angular/router';
import { FileSharingV2PageComponent } from './page/file-sharing-v2-page.component';

/**
 * Each path has to match the whole rest of the address: "tag/5" has two segments, so ":categoryid"
 * doesn't take it and "tag/:tagid" does.
 */
const routes: Routes = [':categoryid', 'tag/:tagid', ''].map((path) => ({
  path,
  pathMatch: 'full',
  component: FileSharingV2PageComponent,
}));

export default routes;
