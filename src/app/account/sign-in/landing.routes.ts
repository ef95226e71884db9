/*
 * Shows the landing at the path that the parent route defines.
 */
import type { Routes } from '@angular/router';
import { IndexComponent } from './landing/index.component';

const routes: Routes = [{ path: '', component: IndexComponent }];

export default routes;
