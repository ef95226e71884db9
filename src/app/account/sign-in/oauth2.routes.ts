import type { Routes } from '@angular/router';
import { OAuth2Component } from './oauth2/oauth2.component';

const routes: Routes = [{ path: '', component: OAuth2Component }];

export default routes;
