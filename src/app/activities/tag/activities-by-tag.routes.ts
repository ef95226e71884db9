/*
 * Gives the empty path, matched in full, to a tag's page.
 */
import type { Routes } from '@angular/router';
import { ActivitiesByTagComponent } from './activities-by-tag.component';

const routes: Routes = [{ path: '', pathMatch: 'full', component: ActivitiesByTagComponent }];

export default routes;
