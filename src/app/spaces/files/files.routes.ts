/*
 * Leads three addresses, by category, by tag and bare, to the same page.
 */
import type { Routes } from '@angular/router';
import { FileSharingPageComponent } from './page/file-sharing-page.component';

const routes: Routes = [':categoryid', 'tag/:tagid', ''].map((path) => ({
  path,
  pathMatch: 'full',
  component: FileSharingPageComponent,
}));

export default routes;
