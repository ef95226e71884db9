/*
 * Shows the start page at exactly this route's own path.
 */
import type { Routes } from '@angular/router';
import { ActivitiesV2HomeComponent } from './activities-v2-home.component';

const routes: Routes = [{ path: '', pathMatch: 'full', component: ActivitiesV2HomeComponent }];

export default routes;
