/*
 * Shows front end 1's contact page at the empty path.
 */
import type { Routes } from '@angular/router';
import { ContactComponent } from './v1/contact.component';

const routes: Routes = [{ path: '', component: ContactComponent }];

export default routes;
