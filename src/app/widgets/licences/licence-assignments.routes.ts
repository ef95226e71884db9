/*
 * Shows the licence assignments at the path where these routes are mounted.
 */
import type { Routes } from '@angular/router';
import { LicenseAssignmentsComponent } from './license-assignments.component';

const routes: Routes = [{ path: '', component: LicenseAssignmentsComponent }];

export default routes;
