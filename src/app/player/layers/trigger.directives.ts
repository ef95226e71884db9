/*
 * Connects a layer with the trigger engine when the course contents are announced as initialized.
 * One directive passes on the triggers that start from the layer, the other those that act on it.
 * The second also keeps the release functions the engine returns, and calls them before connecting
 * again and when it is destroyed.
 */
import { DestroyRef, Directive, inject } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { LayerHost, type TriggerRecord } from '@app/player/page-data';
import { AuthoringTriggerService } from '@app/player/triggers';

/** Lets what the learner does on the layer start the page's triggers. */
@Directive({ selector: '[vl-authoring-trigger-action]' })
export class AuthoringTriggerActionDirective {
  constructor() {
    const engine = inject(AuthoringTriggerService);
    const helper = inject(CoursePlaybackHelperService);
    const host = inject(LayerHost);
    listenToEvents({
      // The layer and its triggers are read inside the listener, so they are those of the moment
      // of the announcement.
      CourseContentsDidInitializeNotification: () => {
        const layer = host.layer();
        const triggers = host
          .triggers()
          .filter(({ layerid }) => helper.arrayOfLayerIdsIncludesLayerWithId(layerid, layer.id));
        engine.sourceReducer(layer, triggers);
      },
    });
  }
}

/** Lets the layer follow the page's triggers. */
@Directive({ selector: '[vl-authoring-trigger-event]' })
export class AuthoringTriggerEventDirective {
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly host = inject(LayerHost);
  private releases: (() => void)[] = [];

  constructor() {
    const engine = inject(AuthoringTriggerService);
    listenToEvents({
      CourseContentsDidInitializeNotification: () => {
        // The announcement may come more than once; without this, the earlier connections would be
        // lost from `releases` and never released.
        this.release();
        const { triggerProxy } = this.host;
        const layer = this.host.layer();
        const triggers = this.host.triggers().filter((trigger) => this.concerns(trigger));
        this.releases = engine.targetReducer(layer, triggers, triggerProxy);
        engine.initResponderDelegates(triggers, triggerProxy);
      },
    });
    inject(DestroyRef).onDestroy(() => this.release());
  }

  /** A trigger that leads elsewhere may name no layer of the page: each one listens to it. */
  private concerns({ action, properties }: TriggerRecord): boolean {
    const { id } = this.host.layer();
    // One matching property is enough. For navigation the value isn't looked at, but the key must
    // still be there.
    return properties.some(
      ({ key, value }) =>
        key === 'triggerlayerid' &&
        (action.startsWith('NAVIGATION_') ||
          this.helper.arrayOfLayerIdsIncludesLayerWithId(value, id)),
    );
  }

  private release(): void {
    for (const release of this.releases) release();
    // Emptied so that a second call, such as on destruction, doesn't run the same functions again.
    this.releases = [];
  }
}
