/*
 * Lets a layer be dragged by pointer or keys if it is a source in the current drag-and-drop
 * exercise, and reports the start, the moves and the end to the LayerHost. An effect starts the
 * check on creation and again with each change of the retry count, but the listeners are attached
 * only once. A pointer drag lasts from the press to the release and listens on the document. An
 * AbortController that lasts as long as the directive removes the listeners when it is destroyed.
 */
import { DestroyRef, Directive, effect, ElementRef, inject, untracked } from '@angular/core';
import { ElementRetries } from '@app/assessment/elements';
import {
  AssessmentContentType,
  AssessmentPlayerDragndropService,
  AssessmentPlayerService,
} from '@app/assessment/run';
import type { DragPosition } from '@app/core/events/course-events';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { SequencerService } from '@app/course/sequencer';
import { LayerHost } from '@app/player/page-data';
import { makeButton } from '@app/player/triggers';
import type { Point } from './hotspot-pins';
import { pageBoxOf } from './page-box';

/** In pixels of the page, from the corner of the window. */
function middleOf(element: HTMLElement): Point {
  const { x, y, width, height } = pageBoxOf(element);
  return { x: x + width / 2, y: y + height / 2 };
}

/**
 * Turns gestures on a layer into drag positions, which it gives to the LayerHost. It goes on every layer,
 * and does nothing on those that aren't objects of the current exercise.
 */
@Directive({ selector: '[vl-assessment-dragndrop-drag]' })
export class AssessmentDragndropDragDirective {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly host = inject(LayerHost);
  private readonly log = inject(Log);
  private readonly player = inject(AssessmentPlayerService);
  private readonly runtime = inject(RuntimeService);
  private readonly sequencer = inject(SequencerService);
  private readonly service = inject(AssessmentPlayerDragndropService);

  private readonly life = new AbortController();
  private isDragable = false;
  /** The targets' layers, and to which of them the keys lead next. */
  private targets: (number | '')[] = [];
  private nextTarget = 0;

  constructor() {
    const retries = inject(ElementRetries);
    effect(() => {
      // Read only so that the effect depends on it and a retry checks the layer again.
      retries.count();
      // Without untracked, signals that begin reads before its first await, such as the current
      // sequence item, would also restart the check.
      untracked(() => void this.begin());
    });
    inject(DestroyRef).onDestroy(() => this.life.abort());
  }

  private async begin(): Promise<void> {
    // This check and the next come before the request, so layers outside such an exercise cause
    // none.
    if (this.runtime.getValueForKey('CoursePlaybackPlayerType') !== 'Assessment') return;
    const { TYPE_DRAGNDROP } = AssessmentContentType;
    if (this.player.getCurrentAssessmentElement()?.contenttype !== TYPE_DRAGNDROP) return;
    try {
      if (await this.isObject()) this.makeDragable();
    } catch (error) {
      // Nobody awaits begin, so the error ends here, and a retry can still make the layer
      // dragable.
      this.log.error('A layer may have to be dragged', error);
    }
  }

  private async isObject(): Promise<boolean> {
    const item = this.sequencer.currentSequenceItem();
    if (!item) return false;
    const { dragDropChoices } = await this.service.getAssessmentDragndropWithId(item, (path) =>
      this.coreWebServices.urlWithWebservicePrefix(path),
    );
    const targets = dragDropChoices.map(({ targetLayerId }) => targetLayerId);
    // The targets of all choices are kept, not just this layer's own, so the keys reach wrong
    // targets too. Duplicates and empty ids are dropped: 5, '', 5, 8 becomes 5, 8.
    this.targets = [...new Set(targets)].filter((target) => target !== '');
    return dragDropChoices.some(({ sourceLayerId }) => sourceLayerId === this.host.layer().id);
  }

  private makeDragable(): void {
    // A retry may come here a second time, which would double the listeners, and the directive may
    // have been destroyed during the request.
    if (this.isDragable || this.life.signal.aborted) return;
    this.isDragable = true;
    this.host.onLayerIsDragable();
    const { signal } = this.life;
    this.element.addEventListener('pointerdown', (press) => this.drag(press), { signal });
    // A picture has a way of its own to be dragged.
    this.element.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
    makeButton(this.element, this.host.layer().label, () => this.carry());
  }

  /** By keys, it goes from target to target, and home after the last one. */
  private carry(): void {
    const target = document.getElementById(`layer_${this.targets[this.nextTarget]}`);
    // The extra place is the way home, where no target is found. With the targets 5 and 8, the
    // presses lead to 5, 8, home and 5 again.
    this.nextTarget = (this.nextTarget + 1) % (this.targets.length + 1);
    const layerId = this.host.layer().id;
    // No box on the page can contain a point at minus infinity, so it lies on no target.
    const still = { layerId, deltaX: 0, deltaY: 0, clientX: -Infinity, clientY: -Infinity };
    this.host.onDragPositionStart(still);
    if (!target) return this.host.onDragPositionFinal(still);
    // From middle to middle: from 100, 50 to 300, 80 the way is 200, 30.
    const [from, to] = [this.element, target].map(middleOf);
    const way = { deltaX: to!.x - from!.x, deltaY: to!.y - from!.y };
    this.host.onDragPositionFinal({ layerId, ...way, clientX: to!.x, clientY: to!.y });
  }

  private drag(press: PointerEvent): void {
    // Further fingers and the other mouse buttons start no drag.
    if (!press.isPrimary || press.button !== 0) return;
    press.preventDefault();
    // The same one for the whole way, or the object would jump when the window changes its size.
    const factor = this.runtime.getValueForKey('courseplayerAppliedScaleFactor') ?? 1;
    // Divided by the scale, so 100 pixels of the window at a factor of 0.5 become 200.
    const positionOf = ({ clientX, clientY }: PointerEvent): DragPosition => ({
      layerId: this.host.layer().id,
      deltaX: (clientX - press.clientX) / factor,
      deltaY: (clientY - press.clientY) / factor,
      clientX: Math.round(clientX / factor),
      clientY: Math.round(clientY / factor),
    });
    this.host.onDragPositionStart(positionOf(press));

    const way = new AbortController();
    // Destroying the directive ends the drag as well. The drag's own signal removes this listener
    // afterwards, so none pile up over many drags.
    this.life.signal.addEventListener('abort', () => way.abort(), { signal: way.signal });
    const options = { signal: way.signal };
    const move = (event: PointerEvent) => {
      if (event.pointerId === press.pointerId) this.host.onDragPositionMove(positionOf(event));
    };
    const letGo = (event: PointerEvent) => {
      if (event.pointerId !== press.pointerId) return;
      // Comes first, so that no move can follow the final position.
      way.abort();
      this.host.onDragPositionFinal(positionOf(event));
    };
    // On the document, because the pointer can leave the element during the drag.
    document.addEventListener('pointermove', move, options);
    document.addEventListener('pointerup', letGo, options);
    // A cancelled pointer ends the drag like a release, or the host would be left without a final
    // position.
    document.addEventListener('pointercancel', letGo, options);
  }
}
