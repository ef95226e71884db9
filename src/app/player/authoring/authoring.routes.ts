/*
 * Leads the empty path to the course player, as default export.
 */
import type { Routes } from '@angular/router';
import { AuthoringComponent } from './authoring.component';

const routes: Routes = [{ path: '', component: AuthoringComponent }];

export default routes;
