import { NgTemplateOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  Injector,
  input,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { listenToEvents } from '@app/core/events/events.service';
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
import { fromEvent, merge } from 'rxjs';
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
  private readonly injector = inject(Injector);
  private readonly sequencer = inject(SequencerService);
  private readonly start = viewChild.required<ElementRef<HTMLElement>>('start');

  /** The player is busy with something else than a page. */
  readonly isBusy = input(false);
  /** What stands between the tags may be longer than a page, which has no layers then. */
  readonly scrolls = input(false);
  /** What the page is called, where it's only a part of the item. */
  readonly pageTitle = input<string>();

  protected readonly page = inject(PagePlayback);
  protected readonly scaling = inject(StageScaling);
  protected readonly hasFrontEndV2 = inject(Store).selectSignal(selectHasFrontEndV2);
  /** Other items have to come first. */
  protected readonly isBlocked = this.sequencer.currentSequenceItemHasUnfulfilledPrerequisites;
  protected readonly title = computed(
    () => this.pageTitle() || this.sequencer.currentSequenceItem()?.title,
  );
  protected readonly contentType = ContentTypes.TYPE_PAGE;

  /** The address of the page's picture. */
  private readonly picture = computed(() => {
    const name = this.page.backgroundimage();
    const folder = `/vfs/sequencer/${this.sequencer.currentComponentId}/media/`;
    return name && this.coreWebServices.cwsUrlPrefix + folder + encodeURIComponent(name);
  });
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
    listenToEvents({
      CourseContentsDidInitializeNotification: () => this.takeFocus(),
      assessmentResultPageDisplayNotification: ({ isDisplaying }) => {
        if (isDisplaying) this.takeFocus();
      },
    });
    const host = inject<ElementRef<HTMLElement>>(ElementRef);
    // The frame takes its bars and margins away little by little, which changes no size in the end.
    merge(layoutChanges(host), fromEvent(document, 'transitionend'))
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.scaling.measure(host.nativeElement));
  }

  /** The keyboard goes on with what is new. The button that led there is gone, or rests. */
  private takeFocus(): void {
    afterNextRender(
      () => {
        const { activeElement, body } = document;
        if (!activeElement || activeElement === body) {
          this.start().nativeElement.focus({ preventScroll: true });
        }
      },
      { injector: this.injector },
    );
  }
}
