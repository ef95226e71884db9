import { afterNextRender, Component, computed, ElementRef, inject, input } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { SafePipe } from '@app/core/view/safe.pipe';
import type { LayerEventRecord, LayerRecord, TriggerRecord } from '@app/player/page-data';

/** Draws one layer of a page. A stub, which knows texts and coloured boxes. */
@Component({
  selector: 'vl-authoring-layer',
  imports: [SafePipe],
  template: `
    <div [id]="id()" [style]="style()" style="position: absolute; opacity: 0">
      <div class="authoringLayerInnerWrapper" [innerHTML]="layer().htmltext | safe: 'html'"></div>
    </div>
  `,
})
export class AuthoringLayerComponent {
  readonly layer = input.required<LayerRecord>();
  readonly layers = input.required<LayerRecord[]>();
  readonly events = input.required<LayerEventRecord[]>();
  readonly triggers = input.required<TriggerRecord[]>();

  protected readonly id = computed(() => `layer_${this.layer().id}`);
  protected readonly style = computed(() => {
    const { x, y, z, width, height, bgcolor } = this.layer();
    return {
      left: `${x}px`,
      top: `${y}px`,
      width: `${width}px`,
      height: `${height}px`,
      'z-index': z,
      'background-color': bgcolor,
    };
  });

  constructor() {
    const events = inject(EventsService);
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() =>
      events.broadcast('authoringLayerDidInitializeNotification', {
        element: host.firstElementChild as HTMLElement,
        layer: this.layer(),
      }),
    );
  }
}
