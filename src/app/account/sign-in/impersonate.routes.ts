/*
 * Puts the impersonation placeholder at the path that the parent route defines.
 */
import type { Routes } from '@angular/router';
import { Impersonate } from './impersonate.component';

const routes: Routes = [{ path: '', component: Impersonate }];

export default routes;
