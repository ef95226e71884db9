import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import type { Bounds } from '@app/core/device/device-discovery.service';
import { selectHasFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { InlinePopupLayoverComponent, PrerequisitesControllerComponent } from '@app/course/chrome';
import { PlaybackControllerComponent } from '@app/course/controls';
import { BackgroundComponent } from '@app/ui/kit/background.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import type { FramePlace } from './frame-place';

/**
 * What the players of framed contents have in common: the box in which the content stands, on the page or
 * in a popup, what has to come first, and the controls. The frame goes between its tags.
 */
@Component({
  selector: 'vl-framed-stage',
  imports: [
    BackgroundComponent,
    EnterLeaveAnimation,
    InlinePopupLayoverComponent,
    NgTemplateOutlet,
    PlaybackControllerComponent,
    PrerequisitesControllerComponent,
    SpinnerComponent,
  ],
  template: `
    @if (place().isPopup()) {
      @if (hasFrontEndV2() && place().regardsFrontEndV2) {
        <vl-background />
      }
      <vl-inline-popup-layover [regardsFrontEndV2]="place().regardsFrontEndV2"
        ><ng-container [ngTemplateOutlet]="content"
      /></vl-inline-popup-layover>
    } @else {
      <ng-container [ngTemplateOutlet]="content" />
    }

    <ng-template #content>
      <div class="room" [style]="roomStyle()">
        <div class="content" [id]="containerId()" [style]="contentStyle()">
          <vl-prerequisites-controller />
          <ng-content />
          @if (isLoading()) {
            <vl-spinner enterLeaveAnimation />
          }
        </div>
      </div>
      <vl-playback-controller
        [attachTo]="attachTo()"
        [contentType]="contentType()"
        [displayContentViaInlinedPopup]="place().isPopup()"
      />
    </ng-template>
  `,
  styleUrl: './framed-stage.component.scss',
})
export class FramedStageComponent {
  readonly place = input.required<FramePlace>();
  /** Of the content as it's drawn. */
  readonly size = input.required<Bounds>();
  readonly containerId = input.required<string>();
  /** The id of the element beside which the controls stand. */
  readonly attachTo = input.required<string>();
  /** One of ContentTypes. */
  readonly contentType = input.required<number>();
  readonly isLoading = input.required<boolean>();

  protected readonly hasFrontEndV2 = inject(Store).selectSignal(selectHasFrontEndV2);

  protected readonly roomStyle = computed(() => {
    const { isHandheld, isPopup, room } = this.place();
    // On a page, the controls follow the content.
    return isHandheld || isPopup() ? inPixels(room()) : {};
  });
  protected readonly contentStyle = computed(() => inPixels(this.size()));
}

const inPixels = ({ width, height }: Bounds) => ({ width: `${width}px`, height: `${height}px` });
