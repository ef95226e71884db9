/*
 * Shows the exit screen at the path of the parent route, whose parameters an empty path inherits.
 */
import type { Routes } from '@angular/router';
import { SequencerExitComponent } from './sequencer-exit.component';

const routes: Routes = [{ path: '', component: SequencerExitComponent }];

export default routes;
