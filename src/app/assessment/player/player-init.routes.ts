/*
 * Shows AssessmentPlayerInitComponent at whatever path a parent route mounts these routes.
 */
import type { Routes } from '@angular/router';
import { AssessmentPlayerInitComponent } from './assessment-player-init.component';

const routes: Routes = [{ path: '', component: AssessmentPlayerInitComponent }];

export default routes;
