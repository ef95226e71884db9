/*
 * Maps the empty path to the frame that shows a whole course.
 */
import type { Routes } from '@angular/router';
import { LegacyComponentFrameComponent } from './legacy-component-frame.component';

const routes: Routes = [{ path: '', component: LegacyComponentFrameComponent }];

export default routes;
