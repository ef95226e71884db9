export { CoursePlaybackComponent } from './course-playback.component';
export { pagePlayerProviders } from './page-player-providers';
export { CourseStageComponent } from './course-stage.component';
