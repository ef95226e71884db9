/*
 * Puts the drivers table at the address where these routes are mounted.
 */
import type { Routes } from '@angular/router';
import { WidgetMyDriversComponent } from './widget-my-drivers.component';

const routes: Routes = [{ path: '', component: WidgetMyDriversComponent }];

export default routes;
