/*
 * Shows a layer's text either as a ready-made picture or as authored HTML. The choice depends on
 * the record and on whether the picture has failed to load; a failure switches the template to the
 * HTML. Readiness is reported on init for text, and after the load or error event for a picture.
 * The reading direction arrives separately and holds nothing up.
 */
import { Component, computed, inject, type OnInit, signal } from '@angular/core';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { SequencerService } from '@app/course/sequencer';
import { AuthoredHtmlDirective } from '@app/ui/authored-html.directive';
import { LayerFrameComponent } from '../layer-frame.component';
import { LayerView } from '../layer-view';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
} from '../trigger.directives';

/** A text, or the picture that the server has made of it. Without the picture, the text itself. */
@Component({
  selector: 'vl-authoring-text',
  imports: [
    AuthoredHtmlDirective,
    AuthoringTriggerActionDirective,
    AuthoringTriggerEventDirective,
    LayerFrameComponent,
    PlainTextPipe,
  ],
  template: `
    <vl-layer-frame
      isContent
      vl-authoring-trigger-action
      vl-authoring-trigger-event
      [class.right-to-left-display]="isRightToLeft()"
    >
      @if (isPicture()) {
        <img
          class="unselectable"
          style="display: block"
          [src]="picture()"
          [alt]="layer().htmltext | plaintext"
          [style.width.px]="layer().width"
          (load)="reportReady()"
          (error)="showText()"
        />
      } @else {
        <div
          class="renderAsTextContainer unselectable"
          [isPage]="true"
          [authoredHtml]="layer().htmltext"
        ></div>
      }
    </vl-layer-frame>
  `,
})
export class TextLayerComponent extends LayerView implements OnInit {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly runtime = inject(RuntimeService);
  private readonly sequencer = inject(SequencerService);

  protected readonly isRightToLeft = signal(false);
  /**
   * Nothing sets this back to false, so after one failure the view stays with the text, even if
   * the record changes.
   */
  private readonly pictureIsMissing = signal(false);
  protected readonly isPicture = computed(
    () => this.layer().renderasimage === true && !this.pictureIsMissing(),
  );

  /**
   * For layer 12 in locale "en", an assessment whose content id is 34 gives
   * "/vfs/assessment-pages/34/assets/12_en.png" after the prefix. Elsewhere the folder is
   * "authoring" with the content id of the current sequence item.
   */
  protected readonly picture = computed(() => {
    const { id, locale } = this.layer();
    const isAssessment = this.runtime.getValueForKey('CoursePlaybackPlayerType') === 'Assessment';
    const folder = isAssessment
      ? `assessment-pages/${this.runtime.getValueForKey('AssessmentPlayerCurrentContentId')}`
      : `authoring/${this.sequencer.currentSequenceItem()?.contentid}`;
    return `${this.coreWebServices.cwsUrlPrefix}/vfs/${folder}/assets/${id}_${locale}.png`;
  });

  ngOnInit(): void {
    // If the direction can't be found out, the text stays left to right; the empty handler keeps
    // the failure from becoming an unhandled rejection.
    void this.helper.isRightToLeftDisplay().then(
      (isRightToLeft) => this.isRightToLeft.set(isRightToLeft),
      () => undefined,
    );
    // With a picture, reporting now would be too early: the image's load or error event does it.
    if (!this.isPicture()) this.reportReady();
  }

  protected showText(): void {
    // This turns `isPicture` false, so the template replaces the image with the text. No load
    // event can follow, hence the report below.
    this.pictureIsMissing.set(true);
    this.reportReady();
  }
}
