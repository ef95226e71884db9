/*
 * Shows a button whose picture is covered by a second one while the pointer is over it. Its
 * addresses follow the layer's record through computed signals, and a click opens the record's
 * address or asks for another course item. The triggers work on the same button element, beside
 * its own click handler.
 */
import { Component, computed, inject, type OnInit, signal } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { AuthoringService } from '@app/player/page-data';
import { layerFile } from '../layer-file';
import { LayerFrameComponent } from '../layer-frame.component';
import { LayerView } from '../layer-view';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
} from '../trigger.directives';

/** A picture that leads to another item of the course or to an address, with a second one for the pointer. */
@Component({
  selector: 'vl-authoring-button',
  imports: [
    AuthoringTriggerActionDirective,
    AuthoringTriggerEventDirective,
    EnterLeaveAnimation,
    LayerFrameComponent,
  ],
  template: `
    <vl-layer-frame>
      <button
        type="button"
        class="vl-authoring-cover"
        vl-authoring-trigger-action
        vl-authoring-trigger-event
        [attr.id]="layer().filename ? 'vl-element_' + layer().id : null"
        [attr.aria-label]="layer().defaultLabel || layer().label"
        (click)="follow()"
        (mouseenter)="isUnderPointer.set(true)"
        (mouseleave)="isUnderPointer.set(false)"
      >
        @if (layer().filename) {
          <img alt="" [src]="picture()" />
        }
        @if (isUnderPointer() && layer().overstatefilename) {
          <img alt="" enterLeaveAnimation [src]="pictureUnderPointer()" />
        }
      </button>
    </vl-layer-frame>
  `,
})
export class ButtonLayerComponent extends LayerView implements OnInit {
  private readonly authoring = inject(AuthoringService);
  /**
   * Read once when the component is created, so both addresses keep this prefix.
   */
  private readonly prefix = inject(CoreWebServices).cwsUrlPrefix;

  protected readonly isUnderPointer = signal(false);

  protected readonly picture = computed(() => {
    const { directory, filename } = this.layer();
    return layerFile(this.prefix, directory, filename);
  });
  /**
   * Computed only when the template reads it, which is while the pointer is over the button and
   * the layer has a second file name.
   */
  protected readonly pictureUnderPointer = computed(() => {
    const { overstatedirectory, overstatefilename } = this.layer();
    return layerFile(this.prefix, overstatedirectory, overstatefilename);
  });

  /**
   * Readiness doesn't wait for the pictures: a button may have none, and then no load event would
   * come.
   */
  ngOnInit(): void {
    this.reportReady();
  }

  protected follow(): void {
    const { popuphref, popupheight = 0, popupwidth = 0, identifierref } = this.layer();
    // An address wins over a course item when the record has both. With neither, the click does
    // nothing here, and only triggers can give it an effect. Missing sizes are passed on as 0.
    if (popuphref) this.authoring.openUrl(popuphref, popupheight, popupwidth);
    else if (identifierref) {
      this.eventBus.broadcast('authoringAdlNavRequestNotification', identifierref);
    }
  }
}
