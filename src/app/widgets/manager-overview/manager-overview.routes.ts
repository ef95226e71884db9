/*
 * Shows the manager overview at the path these routes hang from.
 */
import type { Routes } from '@angular/router';
import { ManagerOverviewComponent } from './manager-overview.component';

const routes: Routes = [{ path: '', component: ManagerOverviewComponent }];

export default routes;
