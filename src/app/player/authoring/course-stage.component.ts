import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, effect, ElementRef, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { selectHasFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { cssUrl } from '@app/core/view/css-url';
import {
  HorizontalTocSkinComponent,
  InlinePopupLayoverComponent,
  PrerequisitesControllerComponent,
} from '@app/course/chrome';
import { PlaybackControllerComponent } from '@app/course/controls';
import { ContentTypes, SequencerService } from '@app/course/sequencer';
import { AuthoringLayerComponent } from '@app/player/layers';
import { BackgroundComponent } from '@app/ui/kit/background.component';
import { layoutChanges } from '@app/ui/layout-changes';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import { PagePlayback } from './page-playback';
import { StageScaling } from './stage-scaling';

/**
 * What the screens of pages and of assessments have in common: the stage with its layers, fitted into
 * the window, and the controls. What else stands on the stage goes between its tags, below the layers.
 */
@Component({
  selector: 'vl-course-stage',
  imports: [
    AuthoringLayerComponent,
    BackgroundComponent,
    EnterLeaveAnimation,
    HorizontalTocSkinComponent,
    InlinePopupLayoverComponent,
    NgTemplateOutlet,
    PlaybackControllerComponent,
    PrerequisitesControllerComponent,
    SpinnerComponent,
  ],
  templateUrl: './course-stage.component.html',
  styleUrl: './course-stage.component.scss',
})
export class CourseStageComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly sequencer = inject(SequencerService);

  /** The player is busy with something else than a page. */
  readonly isBusy = input(false);
  /** What stands between the tags may be longer than a page, which has no layers then. */
  readonly scrolls = input(false);

  protected readonly page = inject(PagePlayback);
  protected readonly scaling = inject(StageScaling);
  protected readonly hasFrontEndV2 = inject(Store).selectSignal(selectHasFrontEndV2);
  /** Other items have to come first. */
  protected readonly isBlocked = this.sequencer.currentSequenceItemHasUnfulfilledPrerequisites;
  protected readonly contentType = ContentTypes.TYPE_PAGE;

  /** The address of the page's picture. */
  private readonly picture = computed(() => {
    const name = this.page.backgroundimage();
    const folder = `/vfs/sequencer/${this.sequencer.currentComponentId}/media/`;
    return name && this.coreWebServices.cwsUrlPrefix + folder + encodeURIComponent(name);
  });
  /** The picture that has come, or never will. */
  private readonly settledPicture = signal('');

  protected readonly isShown = computed(
    () => !this.page.isLoading() && this.settledPicture() === this.picture(),
  );
  protected readonly pageStyle = computed(() => ({
    ...(!this.isBlocked() && {
      ...this.scaling.componentStyle(),
      height: `${this.scaling.stageHeight()}px`,
      '--stage-scale': this.scaling.scaleFactor(),
    }),
    'background-color': this.page.backgroundcolor() || 'white',
    'background-image': this.picture() && cssUrl(this.picture()),
  }));

  constructor() {
    effect(() => this.scaling.isList.set(this.scrolls()));
    effect(() => {
      const address = this.picture();
      const settle = () => this.settledPicture.set(address);
      if (!address) return settle();
      const picture = new Image();
      picture.onload = picture.onerror = settle;
      picture.src = address;
    });
    const host = inject<ElementRef<HTMLElement>>(ElementRef);
    layoutChanges(host)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.scaling.measure(host.nativeElement));
  }
}
