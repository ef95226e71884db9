/*
 * Shows the v2 search page at the bare path of its area.
 */
import type { Routes } from '@angular/router';
import { SearchV2PageComponent } from './v2/search-v2-page.component';

const routes: Routes = [{ path: '', pathMatch: 'full', component: SearchV2PageComponent }];

export default routes;
