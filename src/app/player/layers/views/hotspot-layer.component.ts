/*
 * Lays an empty frame over an area of the page and hands its clicks to the trigger directives. The
 * component itself only picks the cursor, from the page's events and triggers, and reports
 * readiness at once because it has nothing to load.
 */
import { Component, computed, inject, type OnInit } from '@angular/core';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { ContentPlaybackEventTypeEnum as EventType } from '@app/player/page-data';
import { isHotspotExercise } from '../hotspot-exercise';
import { LayerFrameComponent } from '../layer-frame.component';
import { LayerView } from '../layer-view';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
} from '../trigger.directives';

/** An area without a look of its own. What it does is up to triggers and bound layers. */
@Component({
  selector: 'vl-authoring-hotspot-dummy',
  imports: [AuthoringTriggerActionDirective, AuthoringTriggerEventDirective, LayerFrameComponent],
  template: `
    <vl-layer-frame
      isContent
      vl-authoring-trigger-action
      vl-authoring-trigger-event
      [style.cursor]="isUsed() ? 'pointer' : 'default'"
    />
  `,
})
export class HotspotLayerComponent extends LayerView implements OnInit {
  private readonly helper = inject(CoursePlaybackHelperService);
  /**
   * Asked in a field initializer, where `inject` is allowed, and not asked again while the
   * component lives.
   */
  private readonly isExercise = isHotspotExercise();

  protected readonly isUsed = computed(() => {
    const { id } = this.layer();
    // A binding counts from either side: another layer's event may name this one, or this layer
    // may have a bind event itself.
    const isBound = this.host
      .events()
      .some(
        ({ type, layerid, bindtolayerid }) =>
          bindtolayerid === id || (layerid === id && type === EventType.EVENT_TYPE_BIND),
      );
    // A function, so that the triggers are searched only when the area is no answer and isn't
    // bound.
    const isSource = () =>
      this.host
        .triggers()
        .some(({ layerid }) => this.helper.arrayOfLayerIdsIncludesLayerWithId(layerid, id));
    return !this.isExercise && (isBound || isSource());
  });

  ngOnInit(): void {
    this.reportReady();
  }
}
