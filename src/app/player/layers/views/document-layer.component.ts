/*
 * Shows a button that opens a document through `AuthoringService`. The record decides whether the
 * button is empty, shows an icon or shows a thumbnail; the click works the same in each case. The
 * thumbnail and the document have separate directories and file names, but both addresses are
 * built by `layerFile`.
 */
import { Component, computed, inject, type OnInit } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { AuthoringService } from '@app/player/page-data';
import { layerFile } from '../layer-file';
import { LayerFrameComponent } from '../layer-frame.component';
import { LayerView } from '../layer-view';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
} from '../trigger.directives';

/** A document, which opens in a window of its own. The layer shows at most what it looks like. */
@Component({
  selector: 'vl-authoring-document',
  imports: [AuthoringTriggerActionDirective, AuthoringTriggerEventDirective, LayerFrameComponent],
  template: `
    <vl-layer-frame>
      <button
        type="button"
        class="vl-authoring-cover"
        vl-authoring-trigger-action
        vl-authoring-trigger-event
        [attr.id]="layer().thumbnailenabled ? 'vl-element_' + layer().id : null"
        [attr.aria-label]="layer().defaultLabel || layer().label || layer().filename"
        (click)="open()"
      >
        @if (layer().thumbnailenabled) {
          @if (layer().thumbnailfilename) {
            <img
              class="vl-authoring-document-image"
              alt=""
              [src]="thumbnail()"
              [class.is-whole]="isPicture()"
            />
          } @else {
            <span class="vl-authoring-document-background-placeholder fa fa-file-text-o"></span>
          }
        }
      </button>
    </vl-layer-frame>
  `,
})
export class DocumentLayerComponent extends LayerView implements OnInit {
  private readonly authoring = inject(AuthoringService);
  private readonly prefix = inject(CoreWebServices).cwsUrlPrefix;

  /**
   * With an empty prefix, the directory "/docs" and the file "a.png" give "/vfs/docs/a.png".
   */
  protected readonly thumbnail = computed(() => {
    const { thumbnaildirectory, thumbnailfilename } = this.layer();
    return layerFile(this.prefix, thumbnaildirectory, thumbnailfilename);
  });

  /** What has the shape of a picture keeps it. */
  protected readonly isPicture = computed(() => {
    // The test looks at the document's own name, not the thumbnail's. "plan.JPG" counts as a
    // picture, "plan.jpg.pdf" doesn't, and a missing name matches nothing. A record without a
    // scale mode is treated as letterboxed.
    const { filename = '', scalemode = 'letterbox' } = this.layer();
    return scalemode === 'letterbox' && /\.(avif|bmp|gif|jpe?g|png|svg|webp)$/i.test(filename);
  });

  /**
   * Reported at once, since the thumbnail is optional and the document itself is loaded only on a
   * click.
   */
  ngOnInit(): void {
    this.reportReady();
  }

  protected open(): void {
    const { href, directory, filename, popupheight = 0, popupwidth = 0 } = this.layer();
    // An empty `href` falls back to the stored file just as a missing one does, which `??` would
    // not do.
    const address = href || layerFile(this.prefix, directory, filename);
    this.authoring.openUrl(address, popupheight, popupwidth);
  }
}
