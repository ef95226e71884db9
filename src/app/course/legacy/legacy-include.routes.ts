/*
 * Shows the older page at the empty path, which inherits `legacyurl` from its parent route.
 */
import type { Routes } from '@angular/router';
import { LegacyIncludeComponent } from './legacy-include.component';

const routes: Routes = [{ path: '', component: LegacyIncludeComponent }];

export default routes;
