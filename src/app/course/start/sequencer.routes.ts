/*
 * Shows SequencerComponent at the empty path below wherever these routes are mounted.
 */
import type { Routes } from '@angular/router';
import { SequencerComponent } from './sequencer.component';

const routes: Routes = [{ path: '', component: SequencerComponent }];

export default routes;
