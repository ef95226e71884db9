/*
 * Shows the dashboard at the empty path below its parent route.
 */
import type { Routes } from '@angular/router';
import { DashboardComponent } from './dashboard.component';

const routes: Routes = [{ path: '', component: DashboardComponent }];

export default routes;
