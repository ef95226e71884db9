/*
 * Answers the question from a map of targets to the objects in them, the same map that is posted
 * and compared for changes. Saved answers fill it first; after that, the start of a drag takes the
 * object out, and the drop either puts it into a target or sends it back. The start has to be
 * heard before the drop, or an object could lie in two targets at once. Each change is also handed
 * to the runtime, turned round to lead from object to target. On the result page nothing is put
 * back: the list comes from the saved answers.
 */
import { LiveAnnouncer } from '@angular/cdk/a11y';
import { Component, computed, DestroyRef, ElementRef, inject } from '@angular/core';
import { AssessmentResultpageQuestionBadgeComponent } from '@app/assessment/elements';
import {
  type AssessmentDragndrop,
  type AssessmentDragndropChoiceAnswer,
  AssessmentPlayerDragndropService,
  designerPage,
} from '@app/assessment/run';
import type { DragPosition } from '@app/core/events/course-events';
import { listenToEvents } from '@app/core/events/events.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { LayerRecord } from '@app/player/page-data';
import { AuthoredHtmlDirective } from '@app/ui/authored-html.directive';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { resultsOf, type Target } from './dragndrop-results';
import { Exercise } from './exercise';
import { isInside } from './hotspot-pins';
import { pageBoxOf } from './page-box';

/**
 * Stands on the result page for an object in no target, and is also announced when a drop is
 * refused.
 */
const NO_TARGET = '(None)';

interface DragndropState {
  dragndrop: AssessmentDragndrop;
  answers: AssessmentDragndropChoiceAnswer[];
  /** Those of the element's page, whose names stand on the result page. */
  layers: LayerRecord[];
}

/**
 * Lets the learner answer by dragging layers onto others: it knows what lies where, and decides about each
 * drop. On the result page, it lists what came of it.
 */
@Component({
  selector: 'vl-assessment-dragndrop',
  imports: [
    AssessmentResultpageQuestionBadgeComponent,
    AuthoredHtmlDirective,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyPipe,
  ],
  templateUrl: './dragndrop.component.html',
  styles: `
    .vl-assessment-resultpage-dragdrop-label {
      display: inline-block;
      max-width: 120px;
      overflow: hidden;
      text-overflow: ellipsis;
      vertical-align: bottom;
      white-space: nowrap;
    }
  `,
})
export class AssessmentDragndropComponent extends Exercise<DragndropState> {
  private readonly announcer = inject(LiveAnnouncer);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly missingLayer = new I18nKeyPipe();
  private readonly service = inject(AssessmentPlayerDragndropService);

  /**
   * The requests run side by side, and one that fails makes the whole load fail. A designer's page
   * has no answers to ask for, and the layers are needed on the result page alone, for their
   * labels.
   */
  protected readonly state = this.load(async ({ item, itemId, index, isResult, urlFor }) => {
    const [dragndrop, answers, page] = await Promise.all([
      this.service.getAssessmentDragndropWithId(item, urlFor, index),
      designerPage() ? [] : this.service.getChoiceAnswers(item, itemId, urlFor, index),
      isResult
        ? this.player.getLayersWithCurrentAssessmentElement(
            item,
            this.service.getElement(index).elementid,
          )
        : undefined,
    ]);
    return { dragndrop, answers, layers: page?.layers ?? [] };
  });

  /** The objects that lie in each target, in the order in which they came. */
  private readonly dropTargetsContents = new Map<number, Map<number, LayerRecord>>();

  protected readonly results = computed(() => {
    const { dragndrop, answers } = this.state.value() ?? {};
    return dragndrop && answers ? resultsOf(dragndrop, answers) : [];
  });
  /**
   * An empty list counts as correct, so this is true as well while the state is still loading.
   */
  protected readonly correctAnswered = computed(() =>
    this.results().every(({ isCorrect }) => isCorrect),
  );

  constructor() {
    super();
    listenToEvents({
      AssessmentDragEventDidStartNotification: ({ layerId }) => this.takeOut(layerId),
      AssessmentDragndropPositionDidUpdateNotification: (position) => this.drop(position),
      DragObjectDidRemoveOnDropTargetNotification: () => this.showPageAnew(),
      userRequestedResetDragndropExerciseNotification: () => this.reset(),
    });
    // Otherwise the last map would stay in the runtime after the exercise has gone.
    inject(DestroyRef).onDestroy(() =>
      this.runtime.deleteWithKey('AssessmentDragndropCurrentDropTargetForDragObject'),
    );
  }

  override post(): Promise<unknown> {
    const { item, urlFor } = this.context();
    return this.service.postAnswer(item, this.dropTargetsContents, urlFor);
  }

  /**
   * Compared with the string taken right after `start`, so putting the saved objects back is not a
   * change in itself.
   */
  protected override answer(): string {
    return this.service.aggregateAnswerString(this.dropTargetsContents);
  }

  /** Puts the objects where the learner had left them. */
  protected override start({ dragndrop, answers }: DragndropState, layers: LayerRecord[]): void {
    const { usedChoicesVisible } = dragndrop;
    // Set before the first object is placed, so that listeners to the broadcasts below find it in
    // the runtime.
    this.runtime.setValueWithKey('AssessmentDragndropUsedChoicesVisible', usedChoicesVisible);
    const layerOf = (id: number) => layers.find((layer) => layer.id === id);
    for (const { bucketid, choiceids } of answers) {
      const dropTargetLayer = layerOf(bucketid);
      for (const dragObjectLayer of choiceids.map(layerOf)) {
        // The page may have changed since.
        if (!dropTargetLayer || !dragObjectLayer) continue;
        // `putIn` runs while this argument is built, so the map and the runtime are up to date
        // before anyone hears of the object. The count includes it: the second object put in a
        // target gets 2.
        this.eventBus.broadcast('PlaceDragObjectInDropTargetNotification', {
          dragObjectLayer,
          dropTargetLayer,
          numberOfDragObjectsInDropTarget: this.putIn(dropTargetLayer, dragObjectLayer),
          usedChoicesVisible,
        });
      }
    }
  }

  /**
   * An id whose layer is no longer on the page gets a translated text instead of a label.
   */
  protected nameOf(id: Target): string {
    if (id === undefined) return NO_TARGET;
    const layer = this.state.value()?.layers.find((one) => one.id === id);
    return layer?.label ?? this.missingLayer.transform('assessment::no_drop_target_for_dragable');
  }

  /**
   * The object is in no target at this point, since the start of the drag took it out. A refused
   * drop therefore has nothing to undo in the map.
   */
  private drop({ layerId, clientX, clientY }: DragPosition): void {
    const { dragndrop } = this.state.value() ?? {};
    const layers = this.layers() ?? [];
    const layer = layers.find(({ id }) => id === layerId);
    if (!layer) return;
    const page = this.host.nativeElement.closest('#coursecontents');
    if (!page) return;
    // Both the pointer and this corner count in the page's own pixels. With the corner at 200, a
    // clientX of 250 is 50 on the page, which is comparable with a layer's x.
    const corner = pageBoxOf(page);
    const point = { x: clientX - corner.x, y: clientY - corner.y };
    // Layers that no choice names as a target are passed over. Where targets overlap, the first in
    // the page's list wins, whatever its z.
    const target = layers.find(
      (one) =>
        dragndrop?.dragDropChoices.some(({ targetLayerId }) => targetLayerId === one.id) &&
        isInside(point, one),
    );
    // Before the exercise is there, nothing would be saved.
    if (!dragndrop || !target || !this.canTake(dragndrop, target.id, layerId)) {
      this.eventBus.broadcast(
        'AssessmentDragnDropReturnLayerWithIdToOriginalPositionNotification',
        {
          layerId,
        },
      );
      void this.announcer.announce(NO_TARGET);
      return;
    }
    void this.announcer.announce(target.label ?? '');
    const count = this.putIn(target, layer);
    const drop = { layerId, dropTargetLayer: target };
    if (dragndrop.usedChoicesVisible) {
      this.eventBus.broadcast('KeepWhenDroppedOnTargetNotification', {
        ...drop,
        numberOfDragObjectsInDropTarget: count,
      });
    } else this.eventBus.broadcast('RemoveWhenDroppedOnTargetNotification', drop);
  }

  /**
   * Room is checked first, so a full target refuses even the right object. An empty string as the
   * count means no limit. With a count of 1, the first object is taken at size 0 and the next
   * refused at size 1.
   */
  private canTake(
    { choiceCountPerAnswer, dragDropChoices, returnChoiceIfWrongAnswer }: AssessmentDragndrop,
    target: number,
    object: number,
  ): boolean {
    const count = this.dropTargetsContents.get(target)?.size ?? 0;
    if (choiceCountPerAnswer !== '' && count >= choiceCountPerAnswer) return false;
    // Wrong objects are sent back unless the setting is exactly false; a setting that is absent
    // sends them back too.
    return (
      returnChoiceIfWrongAnswer === false ||
      dragDropChoices.some(
        ({ sourceLayerId, targetLayerId }) => sourceLayerId === object && targetLayerId === target,
      )
    );
  }

  /** Gives the number of objects that are there now. */
  private putIn(target: LayerRecord, object: LayerRecord): number {
    // Keyed by the object's id, so putting the same one in twice doesn't raise the count. The map
    // keeps the order of arrival.
    const contents = this.dropTargetsContents.get(target.id) ?? new Map<number, LayerRecord>();
    this.dropTargetsContents.set(target.id, contents.set(object.id, object));
    this.publish();
    return contents.size;
  }

  /**
   * Looks through every target, as the event doesn't say where the object lay. For one that lies
   * nowhere this changes nothing.
   */
  private takeOut(object: number): void {
    for (const contents of this.dropTargetsContents.values()) contents.delete(object);
    this.publish();
  }

  /**
   * The empty map has to be published before the page is shown anew, because the timeline hides
   * objects by it. The objects are sent to their places after that.
   */
  private reset(): void {
    this.dropTargetsContents.clear();
    this.publish();
    this.showPageAnew();
    for (const { sourceLayerId } of this.state.value()?.dragndrop.dragDropChoices ?? []) {
      if (sourceLayerId === '') continue;
      this.eventBus.broadcast('DragndropResetLayerPositionNotification', {
        layerId: sourceLayerId,
      });
    }
  }

  /** The page's timeline keeps used objects out of sight. */
  private publish(): void {
    const layers = this.layers() ?? [];
    // If target 2 holds 12 and 11, this gives 12 → layer 2 and 11 → layer 2. A target that isn't
    // among the page's layers is left out.
    const targets = [...this.dropTargetsContents].flatMap(([target, objects]) => {
      const layer = layers.find(({ id }) => id === target);
      return layer ? [...objects.keys()].map((object) => [object, layer] as const) : [];
    });
    this.runtime.setValueWithKey(
      'AssessmentDragndropCurrentDropTargetForDragObject',
      new Map(targets),
    );
  }

  /**
   * Runs the page's sequence again at the time it had reached, so that it takes in the current
   * map. Without an animation service there is nothing to run.
   */
  private showPageAnew(): void {
    const { animation } = this;
    if (!animation) return;
    // Read before the new run, which may change both; a page that stood still is not set playing.
    const { isPlaying, time } = animation;
    animation.runSequence(
      this.layers() ?? [],
      this.events() ?? [],
      this.triggers() ?? [],
      time,
      true,
    );
    if (isPlaying) animation.timeline?.play();
  }
}
