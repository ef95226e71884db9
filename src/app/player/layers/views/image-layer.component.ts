/*
 * Shows a picture in the layer's frame and reports readiness only when the browser has loaded it
 * or failed to. That is why, unlike views that have nothing to wait for, it reports nothing on
 * init. The address is computed from the record, so a change there makes the browser load again.
 */
import { Component, computed, inject } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { ContentPlaybackLayerTypeEnum as LayerType } from '@app/player/page-data';
import { FittedPictureDirective } from '../fitted-picture.directive';
import { layerFile } from '../layer-file';
import { LayerFrameComponent } from '../layer-frame.component';
import { LayerView } from '../layer-view';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
} from '../trigger.directives';

/** A picture of the server's store, or of the picture library, which delivers it in the layer's width. */
@Component({
  selector: 'vl-authoring-image, vl-authoring-skyfish',
  imports: [
    AuthoringTriggerActionDirective,
    AuthoringTriggerEventDirective,
    FittedPictureDirective,
    LayerFrameComponent,
  ],
  template: `
    <vl-layer-frame isContent vl-authoring-trigger-action vl-authoring-trigger-event>
      <img
        class="unselectable"
        fittedPicture
        [src]="address()"
        [alt]="layer().defaultLabel ?? ''"
        (load)="reportReady()"
        (error)="reportMissing()"
      />
    </vl-layer-frame>
  `,
})
export class ImageLayerComponent extends LayerView {
  private readonly coreWebServices = inject(CoreWebServices);

  protected readonly address = computed(() => {
    const { type, cdn, width, directory, filename } = this.layer();
    // A library picture 300 wide is asked for with "?width=300" after its `cdn` address; its
    // directory and file name aren't used.
    return type === LayerType.TYPE_SKYFISH
      ? `${cdn}?width=${width}`
      : layerFile(this.coreWebServices.cwsUrlPrefix, directory, filename);
  });

  /** The page starts without it, and the learner is told. */
  protected reportMissing(): void {
    // A failed picture sends no load event, so readiness has to be reported here as well.
    this.reportReady();
    this.eventBus.broadcast('courseLaunchedWithMissingResourcesErrorNotification');
  }
}
