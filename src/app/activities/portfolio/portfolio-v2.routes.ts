/*
 * Shows the portfolio of front end 2 where nothing of the path is left.
 */
import type { Routes } from '@angular/router';
import { ActivitiesV2PortfolioComponent } from './activities-v2-portfolio.component';

const routes: Routes = [{ path: '', pathMatch: 'full', component: ActivitiesV2PortfolioComponent }];

export default routes;
