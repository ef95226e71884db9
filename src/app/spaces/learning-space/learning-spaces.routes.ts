/*
 * Maps the empty rest of the path to the list, exported as default for lazy loading.
 */
import type { Routes } from '@angular/router';
import { LearningSpacesListComponent } from './list/learning-spaces-list.component';

const routes: Routes = [{ path: '', pathMatch: 'full', component: LearningSpacesListComponent }];

export default routes;
