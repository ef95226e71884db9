/*
 * Shows the certificate page at the path under which these routes are loaded.
 */
import type { Routes } from '@angular/router';
import { CertificateComponent } from './certificate.component';

const routes: Routes = [{ path: '', component: CertificateComponent }];

export default routes;
