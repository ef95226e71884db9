/*
 * Puts the component that launches without a course page at the empty path.
 */
import type { Routes } from '@angular/router';
import { ActivitiesSequencerSimpleuserComponent } from './activities-sequencer-simpleuser.component';

const routes: Routes = [{ path: '', component: ActivitiesSequencerSimpleuserComponent }];

export default routes;
