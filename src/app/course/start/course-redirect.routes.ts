/*
 * Shows the redirecting screen at the path of the parent route, whose parameters an empty path
 * inherits.
 */
import type { Routes } from '@angular/router';
import { SequencerRedirectToCoursePageComponent } from './sequencer-redirect-to-course-page.component';

const routes: Routes = [{ path: '', component: SequencerRedirectToCoursePageComponent }];

export default routes;
