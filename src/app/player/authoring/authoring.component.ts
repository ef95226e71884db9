import { Component } from '@angular/core';
import { CoursePlaybackComponent } from './course-playback.component';
import { CourseStageComponent } from './course-stage.component';
import { pagePlayerProviders } from './page-player-providers';

/** The pages of a course. */
@Component({
  selector: 'vl-authoring',
  imports: [CourseStageComponent],
  providers: pagePlayerProviders,
  template: '<vl-course-stage />',
})
export class AuthoringComponent extends CoursePlaybackComponent {}
