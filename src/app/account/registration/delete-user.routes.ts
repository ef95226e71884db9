/*
 * Shows the page for deleting an account at the route's own path.
 */
import type { Routes } from '@angular/router';
import { DeleteUserComponent } from './delete-user.component';

const routes: Routes = [{ path: '', component: DeleteUserComponent }];

export default routes;
