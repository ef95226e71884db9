import { Component, computed, input } from '@angular/core';
import type { LayerEventRecord, LayerRecord, TriggerRecord } from '@app/player/page-data';

/** Draws one layer of a page. A stub, which draws an empty box and doesn't report it. */
@Component({
  selector: 'vl-authoring-layer',
  template: `<div [id]="id()"></div>`,
})
export class AuthoringLayerComponent {
  readonly layer = input.required<LayerRecord>();
  readonly layers = input.required<LayerRecord[]>();
  readonly events = input.required<LayerEventRecord[]>();
  readonly triggers = input.required<TriggerRecord[]>();

  protected readonly id = computed(() => `layer_${this.layer().id}`);
}
