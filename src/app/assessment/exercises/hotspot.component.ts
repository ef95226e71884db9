/*
 * Turns clicks on an assessment page into pins, posts their positions as the answer and computes
 * results from the answers given before. Loading brings the hotspot, those answers and the size of
 * the pin picture, and start() then hooks the component to the page. Earlier pins wait in
 * savedPins until both the data and the timeline are there. A new pin has to pass the limits in
 * answerAt, while a restored one goes straight to setPin.
 */
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  Injector,
  signal,
} from '@angular/core';
import { AssessmentResultpageQuestionBadgeComponent } from '@app/assessment/elements';
import {
  type AssessmentHotspot,
  type AssessmentHotspotPinAnswer,
  AssessmentPlayerHotspotService,
  designerPage,
} from '@app/assessment/run';
import type { Bounds } from '@app/core/device/device-discovery.service';
import { listenToEvents } from '@app/core/events/events.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { Exercise } from './exercise';
import {
  answerOf,
  type AssessmentHotspotPin,
  isInside,
  type Point,
  resultsOf,
  styleOfPin,
} from './hotspot-pins';
import { pageBoxOf } from './page-box';

interface HotspotState {
  hotspot: AssessmentHotspot;
  answers: AssessmentHotspotPinAnswer[];
  /** Of the picture of a pin. */
  pinSize: Bounds;
}

/** How far an arrow key leads, in pixels of the page. */
const STEP = 10;
/**
 * Partial, so that any other key gives undefined, which moveCross takes as a sign to leave the
 * event alone.
 */
const ARROWS: Partial<Record<string, Point>> = {
  ArrowLeft: { x: -STEP, y: 0 },
  ArrowRight: { x: STEP, y: 0 },
  ArrowUp: { x: 0, y: -STEP },
  ArrowDown: { x: 0, y: STEP },
};

/** Of the plain dot that takes the place of a picture that is missing. */
const DOT: Bounds = { width: 28, height: 28 };

/** Lets the learner answer by setting pins on the page, and lists what came of it on the result page. */
@Component({
  selector: 'vl-assessment-hotspot',
  imports: [
    AssessmentResultpageQuestionBadgeComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyPipe,
    PlainTextPipe,
  ],
  templateUrl: './hotspot.component.html',
  styleUrl: './hotspot.component.scss',
})
export class AssessmentHotspotComponent extends Exercise<HotspotState> {
  readonly HOTSPOT_PIN_DOM_ID_PREFIX = 'hotspotPin_';

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly injector = inject(Injector);
  private readonly service = inject(AssessmentPlayerHotspotService);

  /**
   * The three requests run side by side. If the hotspot or the answers fail, the whole load fails,
   * but without a picture size the pins fall back to DOT. A designer page has no answers to fetch.
   */
  protected readonly state = this.load(async ({ item, itemId, index, urlFor }) => {
    const [hotspot, answers, pinSize] = await Promise.all([
      this.service.getAssessmentHotspotWithId(item, urlFor, index),
      designerPage() ? [] : this.service.getChoiceAnswers(item, itemId, urlFor, index),
      this.service.getPinImageSize().catch(() => DOT),
    ]);
    return { hotspot, answers, pinSize };
  });

  /**
   * Oldest first: setPin appends, so answerAt can drop the oldest from the front.
   */
  private readonly hotspotPins = signal<AssessmentHotspotPin[]>([]);
  /**
   * Only ever grows, so the DOM id of a removed pin is not given to a later one.
   */
  private uniquePinCounter = 0;
  /** Where the next pin goes that is set by keys. */
  protected readonly cross = signal<Point>({ x: 512, y: 290 });
  /** What the learner has answered before. It appears with the page. */
  private savedPins: readonly Point[] = [];
  /**
   * The timeline and the loaded data can come in either order. Whichever is second shows the saved
   * pins.
   */
  private hasPageStarted = false;
  protected readonly pins = computed(() => {
    const { hotspot, pinSize } = this.state.value() ?? {};
    return this.hotspotPins().map((pin) => ({
      pin,
      style: hotspot && pinSize ? styleOfPin(pin, pinSize, hotspot) : {},
    }));
  });
  /** Nothing where a dot stands for it. */
  protected readonly pinImage = computed(() =>
    this.state.value()?.pinSize === DOT ? undefined : this.service.pinImage,
  );

  // The result page
  protected readonly results = computed(() => {
    const { hotspot, answers } = this.state.value() ?? {};
    return hotspot && answers ? resultsOf(hotspot, answers) : [];
  });
  protected readonly numberOfPinsWithNoValidChoiceId = computed(
    () => this.state.value()?.answers.filter(({ choiceid }) => choiceid === -1).length ?? 0,
  );
  /**
   * The check of the length is needed because every() is true for an empty list: no answer would
   * count as a correct one.
   */
  protected readonly correctAnswered = computed(() => {
    const { answers = [] } = this.state.value() ?? {};
    return answers.length > 0 && answers.every(({ correct }) => correct);
  });

  constructor() {
    super();
    listenToEvents({
      TIMELINE_WILL_RUN: () => {
        this.hasPageStarted = true;
        this.showSavedPins();
      },
    });
  }

  /**
   * Needs the loaded state, since it reads the id of the hotspot from there.
   */
  override post(): Promise<unknown> {
    const { item, urlFor } = this.context();
    const { hotspotid } = this.state.value()!.hotspot;
    return this.service.postAnswer(item, hotspotid, this.answer(), urlFor);
  }

  protected override answer(): string {
    // Whoever leaves before the page has started keeps what they had.
    return answerOf([...this.savedPins, ...this.hotspotPins()]);
  }

  protected override start({ answers, hotspot }: HotspotState): void {
    this.savedPins = answers;
    // The page doesn't wait for ever.
    if (this.hasPageStarted) this.showSavedPins();
    for (const choice of hotspot.choices) {
      this.eventBus.broadcast('HotspotChoiceWithLayerNotification', choice);
    }
    // The clicks are heard on an element around this component, which can outlive it. So the
    // listener has to be taken off again on destroy.
    const page = this.host.nativeElement.closest<HTMLElement>('#coursecontents');
    if (!page) return;
    const click = ({ clientX, clientY }: MouseEvent) => {
      // Read anew at each click, because the page may have moved since. The corner is in page
      // pixels already, so only the mouse position is divided: with a factor of 2, a clientX of
      // 300 and a corner at 50, x is 300 / 2 - 50 = 100.
      const corner = pageBoxOf(page);
      const factor = this.scaleFactor;
      this.answerAt({ x: clientX / factor - corner.x, y: clientY / factor - corner.y }, hotspot);
    };
    page.addEventListener('click', click);
    this.injector.get(DestroyRef).onDestroy(() => page.removeEventListener('click', click));
  }

  protected removePin(event: Event, { domId, uniqueId }: AssessmentHotspotPin): void {
    // The page below would take it for a place to mark.
    event.stopImmediatePropagation();
    const element = document.getElementById(domId);
    // The tween is looked up by its element, so it goes before the update that takes the pin off
    // the page.
    if (element) this.animation?.removeTweenForAssessmentHotspotPin(element);
    this.hotspotPins.update((pins) => pins.filter((pin) => pin.uniqueId !== uniqueId));
  }

  protected moveCross(event: KeyboardEvent): void {
    const way = ARROWS[event.key];
    if (!way) return;
    event.preventDefault();
    // Keeps the cross within 0 to 1024 by 0 to 580: from y 575, ArrowDown leads to 585, which
    // becomes 580.
    this.cross.update(({ x, y }) => ({
      x: Math.min(Math.max(x + way.x, 0), 1024),
      y: Math.min(Math.max(y + way.y, 0), 580),
    }));
  }

  /**
   * Emptying the list afterwards makes a second call harmless and keeps answer() from counting
   * these pins twice.
   */
  private showSavedPins(): void {
    for (const pin of this.savedPins) this.setPin(pin, true);
    this.savedPins = [];
  }

  protected answerAt(point: Point, hotspot: AssessmentHotspot): void {
    const { onlyAllowPinsInHotspots, maxPinsAllowed, choices } = hotspot;
    if (onlyAllowPinsInHotspots && !choices.some((choice) => isInside(point, choice))) return;
    // Zero means no limit. With a limit of 3 and pins 0, 1 and 2 set, the next click drops pin 0
    // and leaves 1, 2 and 3.
    if (maxPinsAllowed > 0 && this.hotspotPins().length >= maxPinsAllowed) {
      this.hotspotPins.update((pins) => pins.slice(1));
    }
    this.setPin(point, false);
  }

  private setPin({ x, y }: Point, isRestored: boolean): void {
    const uniqueId = this.uniquePinCounter++;
    const pin = { uniqueId, domId: `${this.HOTSPOT_PIN_DOM_ID_PREFIX}${uniqueId}`, x, y };
    this.hotspotPins.update((pins) => [...pins, pin]);
    // The pin's element exists only after the next render, and may be gone by then if the pin was
    // removed at once. The injector is passed because clicks run outside an injection context.
    afterNextRender(
      () => {
        const element = document.getElementById(pin.domId);
        if (!element) return;
        this.animation?.addTweenForAssessmentHotspotPin(element, pin, {}, isRestored);
      },
      { injector: this.injector },
    );
  }
}
