/*
 * Keeps one layer's position, stacking order and drag state in signals, and writes each settled
 * position back to the layer's record. `start` has to run first, since the event listeners and the
 * drag methods read the layer and element it stores. A drag goes through `lift`, `move` and
 * `letGo`; what becomes of the layer afterwards arrives as events, which slide it home or to a
 * target, or place it there at once.
 */
import { inject, Service, signal } from '@angular/core';
import { Animations } from '@app/core/animation/animations';
import type { Look } from '@app/core/animation/tween';
import type { DragPosition, LayerBox } from '@app/core/events/course-events';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import type { LayerRecord } from '@app/player/page-data';

interface Point {
  x: number;
  y: number;
}

const STAGE = { width: 1024, height: 580 };
const LIFTED = 1000;
/** How far each further object in a target lies from the one below it. */
const STEP = 4;

/** The middle of a target, and a little further for each object that is there already. */
function placeIn(target: LayerBox, { width, height }: LayerRecord, count = 1): Point {
  // The first object lies in the exact middle, the third 8 pixels further right and down. In a
  // target at x 100 with width 200, a third object 50 wide gets x = 100 + 75 + 8 = 183.
  const offset = STEP * (count - 1);
  return {
    x: Math.round(target.x + (target.width - width) / 2 + offset),
    y: Math.round(target.y + (target.height - height) / 2 + offset),
  };
}

/**
 * The upper bound is applied last and so wins when it is negative: a layer 1100 wide stays at x =
 * -76.
 */
const within = (value: number, most: number): number => Math.min(Math.max(value, 0), most);

/**
 * Where a layer stands on the stage. Most stay where they are. In an exercise, the learner drags some
 * onto others, and the exercise says what becomes of them.
 */
@Service({ autoProvided: false })
export class DragObject {
  private readonly animations = inject(Animations);
  private readonly eventBus = inject(EventsService);

  readonly x = signal(0);
  readonly y = signal(0);
  readonly z = signal(0);
  readonly isDragable = signal(false);
  readonly isLifted = signal(false);

  private layer!: LayerRecord;
  private element!: HTMLElement;
  private home!: Point;
  private dragStart!: Point;
  /** The way to a target, or home. */
  private way?: { kill(): void };

  constructor() {
    const isThis = ({ layerId }: { layerId: number }) => layerId === this.layer.id;
    listenToEvents({
      AssessmentDragnDropReturnLayerWithIdToOriginalPositionNotification: (request) => {
        if (isThis(request)) this.goHome();
      },
      DragndropResetLayerPositionNotification: (request) => {
        if (isThis(request)) this.goHome();
      },
      RemoveWhenDroppedOnTargetNotification: (drop) => {
        if (!isThis(drop)) return;
        const place = placeIn(drop.dropTargetLayer, this.layer);
        // The record keeps the place of the drop, as `stand` isn't called here. `goHome` undoes
        // the faded, shrunken look.
        this.slide(place, { opacity: 0, scale: 0.8, origin: '50% 50%' }, () =>
          this.eventBus.broadcast('DragObjectDidRemoveOnDropTargetNotification', drop),
        );
      },
      KeepWhenDroppedOnTargetNotification: (drop) => {
        if (!isThis(drop)) return;
        const { dropTargetLayer: target, numberOfDragObjectsInDropTarget: count } = drop;
        // Each later object gets a higher z, so it lies over those dropped before it.
        this.z.set(target.z + count);
        const place = placeIn(target, this.layer, count);
        this.slide(place, {}, () => this.stand(place));
      },
      PlaceDragObjectInDropTargetNotification: (request) => {
        const { dragObjectLayer, dropTargetLayer, numberOfDragObjectsInDropTarget } = request;
        if (dragObjectLayer.id !== this.layer.id) return;
        this.stand(placeIn(dropTargetLayer, this.layer, numberOfDragObjectsInDropTarget));
        if (!request.usedChoicesVisible) this.animations.set(this.element, { opacity: 0 });
      },
    });
  }

  start(layer: LayerRecord, element: HTMLElement): void {
    this.layer = layer;
    this.element = element;
    // A copy, because `stand` overwrites x and y in the record.
    this.home = { x: layer.x, y: layer.y };
    this.stand(this.home);
    this.z.set(layer.z);
  }

  lift(): void {
    this.way?.kill();
    // It may have been caught on its way.
    const { left, top } = this.element.style;
    // During a slide only the element's style has the current place: the signals and the record
    // change when it completes.
    this.dragStart = { x: parseFloat(left), y: parseFloat(top) };
    this.z.set(LIFTED);
    this.isLifted.set(true);
    const layerId = this.layer.id;
    this.eventBus.broadcast('AssessmentDragEventDidStartNotification', {
      layerId,
      deltaX: 0,
      deltaY: 0,
    });
  }

  /**
   * The deltas count from where the drag began, not from the last move, so clamping loses nothing.
   * From x 800 with width 200, a delta of 50 stops at 824, and a following delta of 10 gives 810.
   */
  move({ deltaX, deltaY }: DragPosition): void {
    const { width, height } = this.layer;
    this.stand({
      x: within(this.dragStart.x + deltaX, STAGE.width - width),
      y: within(this.dragStart.y + deltaY, STAGE.height - height),
    });
  }

  letGo(position: DragPosition): void {
    // The record has to hold the final place before the broadcast below.
    this.move(position);
    this.isLifted.set(false);
    this.z.set(this.layer.z);
    this.eventBus.broadcast('AssessmentDragndropPositionDidUpdateNotification', position);
  }

  private goHome(): void {
    this.slide(this.home, { opacity: 1, scale: 1 }, () => this.stand(this.home));
  }

  /** The layer's record moves along: the exercise reads it. */
  private stand({ x, y }: Point): void {
    Object.assign(this.layer, { x, y });
    this.x.set(x);
    this.y.set(y);
  }

  private slide({ x, y }: Point, look: Look, onComplete: () => void): void {
    // Two slides at once would both write the element's left and top.
    this.way?.kill();
    this.way = this.animations.run({
      target: this.element,
      to: { ...look, left: x, top: y },
      duration: 0.25,
      ease: 'back-out',
      onComplete,
    });
  }
}
