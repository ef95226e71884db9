/*
 * A default export, which loadChildren can take straight from a dynamic import.
 */
import type { Routes } from '@angular/router';
import { ProfileV2Component } from './v2/profile-v2.component';

const routes: Routes = [{ path: '', component: ProfileV2Component }];

export default routes;
