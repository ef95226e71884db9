/*
 * Shows the same reset screen whether or not the address ends with a language.
 */
import type { Routes } from '@angular/router';
import { ResetPasswordComponent } from './reset-password.component';

const routes: Routes = [
  { path: '', pathMatch: 'full', component: ResetPasswordComponent },
  { path: ':language', component: ResetPasswordComponent },
];

export default routes;
