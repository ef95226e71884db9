/*
 * Puts `LegacyPlayerComponent` at the empty path beneath wherever these routes are mounted.
 */
import type { Routes } from '@angular/router';
import { LegacyPlayerComponent } from './legacy-player.component';

const routes: Routes = [{ path: '', component: LegacyPlayerComponent }];

export default routes;
