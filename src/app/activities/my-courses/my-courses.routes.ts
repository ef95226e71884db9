/*
 * Serves the list at the empty path and resolves a fresh symbol at each navigation.
 */
import type { Routes } from '@angular/router';
import { MyCoursesComponent } from './my-courses.component';

const routes: Routes = [
  {
    path: '',
    component: MyCoursesComponent,
    runGuardsAndResolvers: 'always',
    resolve: { arrival: () => Symbol() },
  },
];

export default routes;
