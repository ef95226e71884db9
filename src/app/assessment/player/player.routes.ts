/*
 * Shows AssessmentPlayerComponent wherever a parent route mounts these routes.
 */
import type { Routes } from '@angular/router';
import { AssessmentPlayerComponent } from './assessment-player.component';

const routes: Routes = [{ path: '', component: AssessmentPlayerComponent }];

export default routes;
