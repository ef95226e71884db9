import { NgComponentOutlet } from '@angular/common';
import { Component, inject, input, type OnInit, signal, type Type } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import {
  ContentPlaybackLayerTypeEnum as LayerType,
  LayerHost,
  type LayerRecord,
} from '@app/player/page-data';
import { DragObject } from './drag-object';
import { heightOf } from './layer-frame.component';

/** What plays videos in the page itself, and takes clicks before it's shown. */
const VIDEOS: number[] = [LayerType.TYPE_VIDEO, LayerType.TYPE_TWENTYTHREE, LayerType.TYPE_YOUTUBE];

/**
 * The box of a layer, which the timeline moves. It begins out of sight: from then on, its opacity,
 * display, transform and clicks belong to the timeline.
 */
@Component({
  selector: 'div[vl-layer-box]',
  imports: [NgComponentOutlet],
  template: `
    @if (view(); as view) {
      <ng-container *ngComponentOutlet="view; inputs: { layer: layer() }" />
    }
  `,
  host: {
    style: 'position: absolute; opacity: 0; visibility: hidden; pointer-events: none',
    '[id]': '"layer_" + layer().id',
    '[style.left.px]': 'place.x()',
    '[style.top.px]': 'place.y()',
    '[style.width.px]': 'layer().width',
    '[style.height.px]': 'heightOf(layer())',
    '[style.z-index]': 'place.z()',
    '[style.background-color]': 'layer().bgcolor',
    '[style.border-radius]': 'layer().roundedCorners ? "8px" : null',
    '[style.box-shadow]': 'place.isLifted() ? "0 8px 12px rgba(0, 0, 0, 0.35)" : null',
    '[style.transition]': 'place.isDragable() ? "box-shadow 0.3s ease-in-out" : null',
    '[style.cursor]': 'place.isDragable() ? "pointer" : null',
    // A finger would scroll the page.
    '[style.touch-action]': 'place.isDragable() ? "none" : null',
  },
})
export class LayerBoxComponent implements OnInit {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly host = inject(LayerHost);

  readonly layer = input.required<LayerRecord>();
  readonly view = signal<Type<unknown> | undefined>(undefined);

  protected readonly place = inject(DragObject);
  protected readonly heightOf = heightOf;

  ngOnInit(): void {
    if (!VIDEOS.includes(this.layer().type)) return;
    const { style } = this.host.element;
    style.pointerEvents = '';
    // Browsers on iOS start no video that they haven't shown.
    if (this.device.isIOSDeviceInBrowser() && !this.isTriggerSource()) {
      Object.assign(style, { opacity: '1', visibility: '' });
    }
  }

  private isTriggerSource(): boolean {
    const { id } = this.layer();
    return this.host
      .triggers()
      .some(({ layerid }) => this.helper.arrayOfLayerIdsIncludesLayerWithId(layerid, id));
  }
}
