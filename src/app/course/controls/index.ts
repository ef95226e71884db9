export { PlaybackControllerComponent } from './playback-controller.component';
export { TimelineProgress } from './timeline-progress';
