/*
 * Opens the same page with or without a language, as in 'sv', in the path.
 */
import type { Routes } from '@angular/router';
import { RegistrationSuccessfulComponent } from './registration-successful.component';

const routes: Routes = [
  { path: '', pathMatch: 'full', component: RegistrationSuccessfulComponent },
  { path: ':language', component: RegistrationSuccessfulComponent },
];

export default routes;
