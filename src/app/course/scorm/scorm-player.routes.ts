/*
 * Shows SequencerSCORMComponent at the empty path of these routes.
 */
import type { Routes } from '@angular/router';
import { SequencerSCORMComponent } from './sequencer-scorm.component';

const routes: Routes = [{ path: '', component: SequencerSCORMComponent }];

export default routes;
