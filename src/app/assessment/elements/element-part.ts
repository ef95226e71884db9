import {
  computed,
  DestroyRef,
  Directive,
  effect,
  inject,
  input,
  Service,
  signal,
  type Signal,
  untracked,
} from '@angular/core';
import {
  AssessmentPlayerHelperService,
  AssessmentPlayerService,
  type BroadcastEventsFunction,
  type OnEventsFunction,
  type UrlFunction,
} from '@app/assessment/run';
import { EventsService } from '@app/core/events/events.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { type Reloadable, reloadable } from '@app/core/requests/reloadable';
import { type SequenceItem, SequencerService } from '@app/course/sequencer';
import { type LayerRecord, reportReady } from '@app/player/page-data';

/** Which element is shown, and for whom. */
export interface ElementContext {
  item: SequenceItem;
  itemId: number;
  /** Nothing for the current element. */
  index?: number;
  /** On the result page nobody answers any more. */
  isResult: boolean;
  showsCorrectAnswers: boolean;
  urlFor: UrlFunction;
  /** Given by pages outside of this app. */
  onEvents?: OnEventsFunction | null;
  broadcastEvents?: BroadcastEventsFunction | null;
}

/** The parts of an element fail together, since they show the same record. */
@Service()
export class ElementRetries {
  readonly count = signal(0);
}

/**
 * What shows a part of an assessment's element. It may stand in a layer of its own, in a layout or on
 * the result page, and has all inputs from the part around it that nobody gives to it.
 */
@Directive()
export abstract class ElementPart {
  protected readonly eventBus = inject(EventsService);
  protected readonly player = inject(AssessmentPlayerService);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly helper = inject(AssessmentPlayerHelperService);
  private readonly retries = inject(ElementRetries);
  private readonly outer = inject(ElementPart, { optional: true, skipSelf: true });
  /** The course may move on while the answer is still being saved. */
  private readonly playedItem = untracked(inject(SequencerService).currentSequenceItem);

  readonly layer = input<LayerRecord>();
  readonly currentSequenceItem = input<SequenceItem>();
  readonly currentItemId = input<number>();
  readonly elementIndex = input<number>();
  readonly resultPage = input<boolean>();
  readonly showCorrectAnswers = input<boolean>();
  readonly urlWithWebservicePrefixFunc = input<UrlFunction>();
  readonly onEventsFunc = input<OnEventsFunction | null>();
  readonly broadcastEventsFunc = input<BroadcastEventsFunction | null>();

  protected readonly context: Signal<ElementContext> = computed(() => {
    const outer = this.outer?.context();
    const item = this.currentSequenceItem() ?? outer?.item ?? this.playedItem!;
    return {
      item,
      itemId: this.currentItemId() ?? outer?.itemId ?? item.id,
      index: this.elementIndex() ?? outer?.index,
      isResult: this.resultPage() ?? outer?.isResult ?? false,
      showsCorrectAnswers: this.showCorrectAnswers() ?? outer?.showsCorrectAnswers ?? false,
      urlFor:
        this.urlWithWebservicePrefixFunc() ??
        outer?.urlFor ??
        ((path) => this.coreWebServices.urlWithWebservicePrefix(path)),
      onEvents: this.onEventsFunc() ?? outer?.onEvents,
      broadcastEvents: this.broadcastEventsFunc() ?? outer?.broadcastEvents,
    };
  });

  /** It shows what it has, or never will. */
  abstract readonly isReady: Signal<boolean>;

  constructor() {
    const watch = effect(() => {
      if (!this.isReady()) return;
      watch.destroy();
      untracked(() => this.onReady());
    });
    // Whoever comes back to the element may find another one.
    inject(DestroyRef).onDestroy(() => this.helper.purgeServicePromiseState());
  }

  /** What stands in another part is waited for by that one. */
  protected onReady(): void {
    if (!this.outer) reportReady(this.eventBus, this.layer());
  }

  protected load<T>(request: (context: ElementContext) => Promise<T>): Reloadable<T> {
    return reloadable(() => request(untracked(this.context)), this.retries.count);
  }

  protected retry(): void {
    this.helper.purgeServicePromiseState();
    this.retries.count.update((count) => count + 1);
  }
}
