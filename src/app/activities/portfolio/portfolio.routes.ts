/*
 * Shows ActivitiesPortfolioComponent at the empty path of these routes.
 */
import type { Routes } from '@angular/router';
import { ActivitiesPortfolioComponent } from './v1/activities-portfolio.component';

const routes: Routes = [{ path: '', component: ActivitiesPortfolioComponent }];

export default routes;
