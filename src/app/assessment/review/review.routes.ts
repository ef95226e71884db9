/*
 * Shows the review at the path where these routes are mounted.
 */
import type { Routes } from '@angular/router';
import { AssessmentReviewComponent } from './assessment-review.component';

const routes: Routes = [{ path: '', component: AssessmentReviewComponent }];

export default routes;
