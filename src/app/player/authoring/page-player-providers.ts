import type { Provider } from '@angular/core';
import { Animations } from '@app/core/animation/animations';
import { TimelineProgress } from '@app/course/controls';
import { contentLayerViews } from '@app/player/layers';
import { mediaLayerViews } from '@app/player/media';
import { AuthoringService, provideLayerViews } from '@app/player/page-data';
import { AuthoringAnimationService } from '@app/player/timeline';
import { AuthoringTriggerService } from '@app/player/triggers';
import { PagePlayback } from './page-playback';
import { StageScaling } from './stage-scaling';

/** What each screen that plays pages has for itself. */
export const pagePlayerProviders: Provider[] = [
  Animations,
  AuthoringService,
  AuthoringAnimationService,
  AuthoringTriggerService,
  PagePlayback,
  StageScaling,
  { provide: TimelineProgress, useExisting: AuthoringAnimationService },
  provideLayerViews(contentLayerViews),
  provideLayerViews(mediaLayerViews),
];
