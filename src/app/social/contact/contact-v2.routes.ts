/*
 * Shows front end 2's contact page, at exactly the empty path.
 */
import type { Routes } from '@angular/router';
import { ContactV2PageComponent } from './v2/contact-v2-page.component';

const routes: Routes = [{ path: '', pathMatch: 'full', component: ContactV2PageComponent }];

export default routes;
