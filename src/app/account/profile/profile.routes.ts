import type { Routes } from '@angular/router';
import { ProfileComponent } from './profile-v1/profile.component';

const routes: Routes = [{ path: '', component: ProfileComponent }];

export default routes;
