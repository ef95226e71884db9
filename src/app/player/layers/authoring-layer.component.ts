/*
 * Creates the box of a layer, starts dragging for it, and loads the view for the layer's type into
 * it. The page hears that the layer is ready by whichever comes first: the view's own
 * notification, a type without a view, a failed load or the timeout. All of these end in
 * tellReady, which lets one report through. Views and directives reach this component as their
 * LayerHost, and it hands their drag calls on to its DragObject.
 */
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  inject,
  Injector,
  input,
  inputBinding,
  type OnInit,
  type Type,
  viewChild,
  ViewContainerRef,
} from '@angular/core';
import type { DragPosition } from '@app/core/events/course-events';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import {
  LAYER_DIRECTIVES,
  LAYER_VIEWS,
  type LayerEventRecord,
  LayerHost,
  type LayerRecord,
  type TriggerProxy,
  type TriggerRecord,
} from '@app/player/page-data';
import { AuthoringHotspotDirective } from './authoring-hotspot.directive';
import { BoundToHotspotDirective } from './bound-to-hotspot.directive';
import { DragObject } from './drag-object';
import { LayerBoxComponent } from './layer-box.component';

/** How long a page waits for one of its layers. */
const PATIENCE = 10_000;

/**
 * Draws one layer of a page: a box in its place, with the view of its type inside. It tells the page
 * once that the layer is ready, also when there is nothing to show.
 */
@Component({
  selector: 'vl-authoring-layer',
  template: '<ng-container #place />',
  providers: [DragObject, { provide: LayerHost, useExisting: AuthoringLayerComponent }],
})
export class AuthoringLayerComponent extends LayerHost implements OnInit {
  private readonly destroyRef = inject(DestroyRef);
  private readonly directives = inject(LAYER_DIRECTIVES);
  private readonly dragObject = inject(DragObject);
  private readonly eventBus = inject(EventsService);
  private readonly injector = inject(Injector);
  private readonly log = inject(Log);
  private readonly views = inject(LAYER_VIEWS);

  readonly layer = input.required<LayerRecord>();
  readonly layers = input.required<LayerRecord[]>();
  readonly events = input.required<LayerEventRecord[]>();
  readonly triggers = input.required<TriggerRecord[]>();

  readonly triggerProxy: TriggerProxy = {};
  private readonly place = viewChild.required('place', { read: ViewContainerRef });
  private readonly id = computed(() => this.layer().id);
  private box?: HTMLElement;
  /**
   * Set as soon as a report is scheduled, not when it is sent.
   */
  private isReady = false;

  constructor() {
    super();
    listenToEvents({
      // Every layer on the page hears this notification, so each compares the id with its own.
      layerDirectiveDidInitializeNotification: (id) => {
        if (id === this.id()) this.tellReady();
      },
    });
  }

  /**
   * The box is stored after createComponent returns. Directives on it are constructed before that,
   * so they must not read this in their constructors, but in later handlers.
   */
  get element(): HTMLElement {
    if (!this.box) throw new Error('The layer has no box yet');
    return this.box;
  }

  ngOnInit(): void {
    // The binding takes the signal itself, so the box follows when the layer's record is replaced.
    const box = this.place().createComponent(LayerBoxComponent, {
      directives: [AuthoringHotspotDirective, BoundToHotspotDirective, ...this.directives],
      bindings: [inputBinding('layer', this.layer)],
    });
    this.box = box.location.nativeElement as HTMLElement;
    // Dragging needs the box's element but not the view, so it doesn't wait for the load.
    this.dragObject.start(this.layer(), this.box);
    // A view that loads but never reports would otherwise hold up the page.
    const timer = setTimeout(() => this.tellReady(), PATIENCE);
    this.destroyRef.onDestroy(() => clearTimeout(timer));
    // No catch is needed, because loadView turns a failure into undefined. When there is a view,
    // nothing is reported here: the view has to do that itself once it has drawn.
    void this.loadView().then((view) => {
      if (view) box.instance.view.set(view);
      else this.tellReady();
    });
  }

  onDragPositionStart(_position: DragPosition): void {
    this.dragObject.lift();
  }

  onDragPositionMove(position: DragPosition): void {
    this.dragObject.move(position);
  }

  onDragPositionFinal(position: DragPosition): void {
    this.dragObject.letGo(position);
  }

  onLayerIsDragable(): void {
    this.dragObject.isDragable.set(true);
  }

  private async loadView(): Promise<Type<unknown> | undefined> {
    // The type is read once, so a later record with another type keeps the view loaded for the
    // first.
    const { type } = this.layer();
    try {
      // The first map that has the type wins, so the order in which views are provided counts. The
      // await must stay: without it a rejected load would leave the try block uncaught.
      return await this.views.find((views) => type in views)?.[type]?.();
    } catch (error) {
      this.log.error('The view of a layer could not be loaded', type, error);
      return undefined;
    }
  }

  /** Once: a second report would start the page from its beginning. */
  private tellReady(): void {
    // A load can end after the layer is destroyed, and there is then no page left to tell.
    if (this.isReady || this.destroyRef.destroyed) return;
    // Comes before the broadcast is scheduled, so that a second call before the next render is
    // dropped as well.
    this.isReady = true;
    const registered = { element: this.element, layer: this.layer() };
    // The triggers look for elements that may be drawn only now.
    afterNextRender(
      () => this.eventBus.broadcast('authoringLayerDidInitializeNotification', registered),
      { injector: this.injector },
    );
  }
}
