/*
 * Leaves the address, with its type and ids, to the parent route, as its own path is empty.
 */
import type { Routes } from '@angular/router';
import { ActivityRedirectComponent } from './activity-redirect.component';

const routes: Routes = [{ path: '', component: ActivityRedirectComponent }];

export default routes;
