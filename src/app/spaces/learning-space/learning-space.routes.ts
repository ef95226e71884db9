/*
 * Shows the learning space's screen when nothing of the address is left to match.
 */
import type { Routes } from '@angular/router';
import { UserLearningSpaceComponent } from './screen/user-learning-space.component';

const routes: Routes = [{ path: '', pathMatch: 'full', component: UserLearningSpaceComponent }];

export default routes;
