/*
 * Puts the education plan's page directly at the path these routes are mounted on.
 */
import type { Routes } from '@angular/router';
import { ActivitiesEducationplanComponent } from './activities-educationplan.component';

const routes: Routes = [{ path: '', component: ActivitiesEducationplanComponent }];

export default routes;
