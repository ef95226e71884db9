/*
 * Chooses the layout for the kind of the current element and hands it the layer. A layout reports
 * the layer as ready by itself; only where there is none does this component do so. The element is
 * read once, when the component is created.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, inject, input, type OnInit, type Type } from '@angular/core';
import {
  AssessmentContentType,
  AssessmentPlayerService,
  type ByContentType,
} from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import { type LayerRecord, reportReady } from '@app/player/page-data';
import { elementLayouts } from './element-layouts';

const LAYOUTS: ByContentType<Type<unknown>> = elementLayouts;

/** The whole current element in one layer. Exercises have no such layout. */
@Component({
  selector: 'vl-assessment-std-layout',
  imports: [NgComponentOutlet],
  template: `<ng-container *ngComponentOutlet="layout; inputs: { layer: layer() }" />`,
  host: { class: 'vl-assessment-fills-layer' },
})
export class AssessmentStdLayoutComponent implements OnInit {
  private readonly eventBus = inject(EventsService);
  private readonly element = inject(AssessmentPlayerService).getCurrentAssessmentElement();

  readonly layer = input.required<LayerRecord>();
  /**
   * With `null` the outlet shows nothing.
   */
  protected readonly layout =
    LAYOUTS[this.element?.contenttype ?? AssessmentContentType.TYPE_UNDEFINED] ?? null;

  ngOnInit(): void {
    // Otherwise nobody would report this layer. The required input can't be read any earlier, in
    // the constructor.
    if (!this.layout) reportReady(this.eventBus, this.layer());
  }
}
