import { Component } from '@angular/core';
import { PrerequisitesControllerComponent } from '@app/course/chrome';
import { PlaybackControllerComponent } from '@app/course/controls';
import { ContentTypes } from '@app/course/sequencer';
import { AuthoringLayerComponent } from '@app/player/layers';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { CoursePlaybackComponent } from './course-playback.component';
import { pagePlayerProviders } from './page-player-providers';

/** Plays the pages of a course. A stub, which shows a page's name and the controls. */
@Component({
  selector: 'vl-authoring',
  imports: [
    AuthoringLayerComponent,
    PlaybackControllerComponent,
    PrerequisitesControllerComponent,
    SpinnerComponent,
  ],
  providers: pagePlayerProviders,
  template: `
    @if (isLoading()) {
      <vl-spinner />
    }
    <div id="coursecontents">
      <vl-prerequisites-controller />
      <h1>{{ currentSequenceItem()?.title }}</h1>
      @for (layer of layers(); track layer) {
        <vl-authoring-layer
          [layer]="layer"
          [layers]="layers()"
          [events]="events()"
          [triggers]="triggers()"
        />
      }
    </div>
    <vl-playback-controller attachTo="coursecontents" [contentType]="contentTypes.TYPE_PAGE" />
  `,
})
export class AuthoringComponent extends CoursePlaybackComponent {
  protected readonly contentTypes = ContentTypes;
}
