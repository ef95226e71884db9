import type { Routes } from '@angular/router';
import { AuthenticateComponent } from './login/authenticate.component';

const routes: Routes = [{ path: '', component: AuthenticateComponent }];

export default routes;
