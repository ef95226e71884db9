/*
 * Puts the diploma player at the empty path below its parent route.
 */
import type { Routes } from '@angular/router';
import { SequencerDiplomaComponent } from './sequencer-diploma.component';

const routes: Routes = [{ path: '', component: SequencerDiplomaComponent }];

export default routes;
