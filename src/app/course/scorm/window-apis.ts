import type { Provider } from '@angular/core';
import { Scorm1_2FakeSynchronousService } from './scorm-1-2-fake-synchronous.service';
import { Scorm1_2SynchronousService } from './scorm-1-2-synchronous.service';
import { Scorm2004APIService } from './scorm-2004-api.service';
import { Scorm2004FakeAPIService } from './scorm-2004-fake-api.service';
import { TrackingCalls } from './tracking-calls.service';
import { TrackingPosts } from './tracking-posts.service';

/** With the server, and for previews. Each content that finds them on the window has its own. */
export const windowApiProviders: Provider[] = [
  TrackingCalls,
  TrackingPosts,
  Scorm1_2SynchronousService,
  Scorm2004APIService,
  Scorm1_2FakeSynchronousService,
  Scorm2004FakeAPIService,
];
