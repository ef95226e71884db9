/*
 * Leads four paths to one page component; their parameters name the channel, thread or message.
 */
import type { Routes } from '@angular/router';
import { CommunityPageComponent } from './page/community-page.component';

const routes: Routes = [
  '',
  'channel/:channelid',
  'thread/:threadid',
  'thread/:threadid/:messageid',
].map((path) => ({ path, pathMatch: 'full', component: CommunityPageComponent }));

export default routes;
