/*
 * Shows ProfileComponent at the root of wherever these routes are mounted.
 */
import type { Routes } from '@angular/router';
import { ProfileComponent } from './v1/profile.component';

const routes: Routes = [{ path: '', component: ProfileComponent }];

export default routes;
