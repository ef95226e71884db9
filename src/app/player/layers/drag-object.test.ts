/*
 * Drives DragObject without a page: drags go through its methods, and drop results arrive as
 * broadcast events. Animations is replaced by a stub that collects the tweens, so a test reads
 * where the layer is sent and ends the movement itself with onComplete. The numbers rest on a
 * layer of 100 by 50 on a stage of 1024 by 580.
 */
import { TestBed } from '@angular/core/testing';
import { Animations } from '@app/core/animation/animations';
import type { Tween } from '@app/core/animation/tween';
import { EventsService } from '@app/core/events/events.service';
import { layerWith } from '@testing/drawn-page';
import { DragObject } from './drag-object';

/**
 * Its middle is at 350, 200, so a layer of 100 by 50 centred on it has its corner at 300, 175.
 */
const TARGET = { id: 9, x: 200, y: 100, width: 300, height: 200, z: 5 };

describe('DragObject', () => {
  let object: DragObject;
  let events: EventsService;
  const layer = layerWith({ id: 1, x: 40, y: 60 });
  const element = document.createElement('div');
  const tweens: Tween[] = [];

  const place = () => [layer.x, layer.y];
  const drag = (deltaX: number, deltaY: number) => {
    // As the view writes them.
    Object.assign(element.style, { left: `${object.x()}px`, top: `${object.y()}px` });
    object.lift();
    object.letGo({ layerId: 1, deltaX, deltaY, clientX: 0, clientY: 0 });
  };

  beforeEach(() => {
    tweens.length = 0;
    // DragObject writes the position into this shared record, so it goes back before start is
    // called, which is where home is taken from.
    Object.assign(layer, { x: 40, y: 60 });
    const run = (tween: Tween) => {
      tweens.push(tween);
      // Whoever starts a tween gets a handle to stop it; here there is nothing to stop.
      return { kill: () => undefined };
    };
    const set = (_target: unknown, { opacity }: { opacity: string }) =>
      Object.assign(element.style, { opacity });
    const animations = { provide: Animations, useValue: { run, set } };
    TestBed.configureTestingModule({ providers: [DragObject, animations] });
    events = TestBed.inject(EventsService);
    object = TestBed.inject(DragObject);
    object.start(layer, element);
  });

  it('stays on the stage, and goes home from wherever it is', () => {
    // 40 + 2000 is held at 1024 - 100 = 924, while 60 + 10 = 70 fits. The next drag starts from
    // there and ends at the opposite limits, 0 and 580 - 50 = 530.
    drag(2000, 10);
    expect(place()).toEqual([924, 70]);
    drag(-2000, 2000);
    expect(place()).toEqual([0, 530]);

    // Another layer's reset must not move this one.
    events.broadcast('DragndropResetLayerPositionNotification', { layerId: 2 });
    expect(tweens).toEqual([]);
    events.broadcast('DragndropResetLayerPositionNotification', { layerId: 1 });
    expect(tweens[0]?.to).toEqual({ left: 40, top: 60, opacity: 1, scale: 1 });
    tweens[0]?.onComplete?.();
    expect(place()).toEqual([40, 60]);
  });

  it('lies on the others in its target, or disappears in the middle', () => {
    const drop = { layerId: 1, dropTargetLayer: TARGET };
    events.broadcast('KeepWhenDroppedOnTargetNotification', {
      ...drop,
      numberOfDragObjectsInDropTarget: 3,
    });
    // The third object lies 8 pixels right of and below the middle, so those beneath stay visible,
    // and its z is 5 + 3 = 8.
    expect([tweens[0]?.to, object.z()]).toEqual([{ left: 308, top: 183 }, 8]);

    const gone = vi.fn();
    events.on('DragObjectDidRemoveOnDropTargetNotification', gone);
    events.broadcast('RemoveWhenDroppedOnTargetNotification', drop);
    expect(tweens[1]?.to).toMatchObject({ left: 300, top: 175, opacity: 0 });
    // The removal is expected once the fading has ended, with the same drop data that came in.
    tweens[1]?.onComplete?.();
    expect(gone).toHaveBeenCalledExactlyOnceWith(drop);
  });

  it.each([true, false])('is back in its target at once, seen or not: %s', (usedChoicesVisible) => {
    element.style.opacity = '';
    events.broadcast('PlaceDragObjectInDropTargetNotification', {
      dragObjectLayer: layer,
      dropTargetLayer: TARGET,
      numberOfDragObjectsInDropTarget: 1,
      usedChoicesVisible,
    });
    // No onComplete is called here: the position must be right without any animation. An object
    // that shouldn't be seen is placed just the same, but with opacity 0.
    expect([place(), element.style.opacity]).toEqual([[300, 175], usedChoicesVisible ? '' : '0']);
  });
});
