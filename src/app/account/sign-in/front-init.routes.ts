/*
 * Resolves a new symbol on each navigation here, which makes the component lead again.
 */
import type { Routes } from '@angular/router';
import { FrontInitComponent } from './front-init.component';

const routes: Routes = [
  {
    path: '',
    component: FrontInitComponent,
    runGuardsAndResolvers: 'always',
    resolve: { arrival: () => Symbol() },
  },
];

export default routes;
