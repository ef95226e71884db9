import { Component, inject } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { LayerView } from '@app/player/layers';
import { VideoFrameLayerComponent } from './video-frame-layer.component';
import { VideoLayerComponent } from './video-layer.component';

/** The phone app, and a browser that plays a phone of its kind, leave videos to a page of the server. */
@Component({
  selector: 'vl-video-switch',
  imports: [VideoFrameLayerComponent, VideoLayerComponent],
  template: `
    @if (isFramed) {
      <vl-authoring-video-iframe [layer]="layer()" />
    } @else {
      <vl-authoring-video [layer]="layer()" />
    }
  `,
})
export class VideoSwitchComponent extends LayerView {
  private readonly device = inject(DeviceDiscoveryService);

  protected readonly isFramed =
    this.device.deviceIsEmulated() ||
    (this.device.deviceIsApp(false) && (this.device.deviceIsIpad() || this.device.deviceIsPhone()));
}
