/*
 * Puts the registration screen at whatever path the parent route defines.
 */
import type { Routes } from '@angular/router';
import { RegistrationComponent } from './registration.component';

const routes: Routes = [{ path: '', component: RegistrationComponent }];

export default routes;
