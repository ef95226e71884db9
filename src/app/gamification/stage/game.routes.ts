/*
 * Puts the quiz game at the empty path of its routes.
 */
import type { Routes } from '@angular/router';
import { GamificationComponent } from './gamification.component';

const routes: Routes = [{ path: '', component: GamificationComponent }];

export default routes;
