import type { Routes } from '@angular/router';
import { FrontInitComponent } from './front-init.component';

const routes: Routes = [{ path: '', component: FrontInitComponent }];

export default routes;
