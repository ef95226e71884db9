/*
 * Puts the v1 search page at the empty path.
 */
import type { Routes } from '@angular/router';
import { SearchPageComponent } from './v1/search-page.component';

const routes: Routes = [{ path: '', component: SearchPageComponent }];

export default routes;
