/*
 * Puts `ActivitiesSequencerComponent`, the course's page, at these routes' empty path.
 */
import type { Routes } from '@angular/router';
import { ActivitiesSequencerComponent } from './activities-sequencer.component';

const routes: Routes = [{ path: '', component: ActivitiesSequencerComponent }];

export default routes;
