/*
 * Takes the finished result from AssessmentPlayerService and works out, once on creation, the
 * verdict, the ring, the groups and the answers to list. The result therefore has to be set before
 * the page is created. Listed elements report by event when they have loaded, and a counter goes
 * down with each; at zero, or after a time limit, the page broadcasts that it is loaded. The
 * learner can go on from then, provided the player has reached RESULT_PAGE_READY.
 */
import { NgComponentOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  inject,
  signal,
  type Type,
} from '@angular/core';
import {
  AssessmentContentType,
  AssessmentDiplomaType,
  AssessmentPlayerHelperService,
  AssessmentPlayerService,
  AssessmentPlayerState,
  CourseDirectionDirective,
  CourseTextPipe,
  isPassed,
} from '@app/assessment/run';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { CourseMovesService, SequencerService } from '@app/course/sequencer';
import { AuthoredHtmlDirective } from '@app/ui/authored-html.directive';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { elementViews } from '../element-views';
import { CircularChartComponent, type CircularChartConfig } from './circular-chart.component';
import { firstElementsOutsideGroups, resultGroups } from './result-groups';

const {
  DIPLOMA_SHOW,
  DIPLOMA_SHOW_ANSWERS,
  DIPLOMA_SHOW_CORRECT_ANSWERS,
  SHOW_ANSWERS,
  SHOW_CORRECT_ANSWERS,
} = AssessmentDiplomaType;

const PASSED = '#32a855';
const FAILED = '#a83632';
const UNDECIDED = '#797979';

/** How long the answers may take to appear before the learner can go on without them. */
const PATIENCE = 10_000;

/**
 * One answer to show: the component for it, the inputs to create it with, and where headings
 * belong.
 */
interface ListedElement {
  /** Among all elements. */
  index: number;
  view: Type<unknown>;
  inputs: Record<string, unknown>;
  /** The title of the group that begins with it. */
  group?: string;
  isFirstOutsideGroups: boolean;
}

/** What came of an assessment: the score, and the answers as far as the learner may see them. */
@Component({
  selector: 'vl-assessment-resultpage',
  imports: [
    AuthoredHtmlDirective,
    CasingPolicyPipe,
    CircularChartComponent,
    CourseDirectionDirective,
    CourseTextPipe,
    EnterLeaveAnimation,
    I18nKeyPipe,
    NgComponentOutlet,
    SpinnerComponent,
  ],
  templateUrl: './assessment-resultpage.component.html',
  styleUrl: './assessment-resultpage.component.scss',
})
export class AssessmentResultpageComponent {
  private readonly moves = inject(CourseMovesService);
  private readonly player = inject(AssessmentPlayerService);
  private readonly sequencer = inject(SequencerService);

  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  protected readonly displayProceedButton = this.player.getDisplayResultPageProceedButton();
  protected readonly title = this.player.getAssessmentTitle();
  /**
   * Must not be empty here: the next lines read its fields straight away.
   */
  protected readonly result = this.player.assessmentResult()!;
  /**
   * For display. The verdict doesn't rest on the rounded numbers, as isPassed gets the result
   * itself: 59.6 reads as 60 here but reaches it as 59.6.
   */
  protected readonly score = Math.round(this.result.score);
  protected readonly passingScore = Math.round(this.result.passingScore);
  protected readonly isPassed = isPassed(this.result);
  /** Somebody has yet to read the answers: until then, nobody has passed or failed. */
  protected readonly isBeingReviewed =
    this.player.getIsBeingReviewed() || this.result.reviewstatus === 'UNREVIEWED';
  /**
   * Stays empty during a review, so that the text looks neither passed nor failed.
   */
  protected readonly resultClass = this.isBeingReviewed
    ? ''
    : `vl-assessment-resultpage-text-${this.isPassed ? 'passed' : 'failed'}`;

  /**
   * Has to come before the fields below, which compare with it through hasDiploma.
   */
  private readonly diploma = this.player.getAssessmentDiplomaType();
  protected readonly showResult = this.hasDiploma(
    DIPLOMA_SHOW,
    DIPLOMA_SHOW_ANSWERS,
    DIPLOMA_SHOW_CORRECT_ANSWERS,
  );
  protected readonly showCorrectAnswers = this.hasDiploma(
    DIPLOMA_SHOW_CORRECT_ANSWERS,
    SHOW_CORRECT_ANSWERS,
  );
  /**
   * Showing the correct answers implies showing the answers. SHOW_CORRECT_ANSWERS thus sets both
   * flags but not showResult, and DIPLOMA_SHOW sets showResult alone.
   */
  protected readonly showAnswers =
    this.showCorrectAnswers || this.hasDiploma(DIPLOMA_SHOW_ANSWERS, SHOW_ANSWERS);

  private readonly elements = this.player.assessmentData()?.elements ?? [];
  private readonly hasGroups = this.player.isEnableGroupingInPlayer();
  protected readonly groups = this.hasGroups
    ? resultGroups(this.player.getGroupTitles(), this.elements, this.result.answers)
    : [];
  /**
   * listElements reads the flags, elements and hasGroups above, so this has to stay below them,
   * and above the counter that starts from its length.
   */
  protected readonly listed = this.listElements();

  /**
   * One full turn, from -90° to 270°. The filled share counts correct answers rather than the
   * score: 4 of 5 give 0.8. With a total of 0 it divides by 1, which gives 0 for no correct
   * answers instead of NaN.
   */
  protected readonly ring: CircularChartConfig = {
    startRadian: -0.5 * Math.PI,
    endRadian: 1.5 * Math.PI,
    diameter: 200,
    strokeBackgroundWidth: 24,
    strokeWidth: 24,
    pct: this.result.correctcount / (this.result.totalcount || 1),
    strokeBackgroundColor: '#dbdbdb',
    strokeColor: this.isBeingReviewed ? UNDECIDED : this.isPassed ? PASSED : FAILED,
  };

  /** How many of the listed elements have yet to appear. */
  private readonly missing = signal(this.listed.length);
  /**
   * Never goes back to false, so the button stays disabled after the first click.
   */
  private readonly hasProceeded = signal(false);
  protected readonly isProceedButtonEnabled = computed(
    () =>
      this.missing() === 0 &&
      !this.hasProceeded() &&
      this.player.assessmentPlayerState() === AssessmentPlayerState.RESULT_PAGE_READY,
  );

  constructor() {
    const events = inject(EventsService);
    inject(AssessmentPlayerHelperService).purgeServicePromiseState();
    // Stops at 0, since an element may still report after the timer has cleared the count; at -1
    // the button would be disabled again.
    listenToEvents({
      AssessmentResultLoadedForElementNotification: () =>
        this.missing.update((count) => Math.max(count - 1, 0)),
    });
    // Gives up on elements that haven't reported: with 3 listed and 2 loaded, the count goes from
    // 1 to 0 here.
    const timer = setTimeout(() => this.missing.set(0), PATIENCE);
    // Runs again whenever the count changes. With nothing listed the count is 0 from the start, so
    // the first run already broadcasts.
    const watch = effect(() => {
      if (this.missing() > 0) return;
      // Ends the effect before the broadcast, so that the notification goes out once.
      watch.destroy();
      events.broadcast('AssessmentResultLoadedNotification');
    });
    afterNextRender(() =>
      events.broadcast('assessmentResultPageDisplayNotification', { isDisplaying: true }),
    );
    // Clears the timer, which would otherwise outlive the page, and takes back the display
    // notification.
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(timer);
      events.broadcast('assessmentResultPageDisplayNotification', { isDisplaying: false });
    });
  }

  /**
   * Goes to the next page if the sequencer allows it, and otherwise leaves the course.
   */
  protected proceed(): void {
    this.hasProceeded.set(true);
    if (this.sequencer.canNavigateToNextPage()) this.moves.next();
    else this.moves.exit();
  }

  private listElements(): ListedElement[] {
    // An empty list also means that there is nothing to wait for before going on.
    if (!this.showAnswers || this.isBeingReviewed) return [];
    // The overview of all answers would say the same.
    const { TYPE_STATUS } = AssessmentContentType;
    // An element without a view would never appear or report, and would hold up the button until
    // the timer runs out.
    const listed = this.elements.filter(
      ({ contenttype }) => elementViews[contenttype] && contenttype !== TYPE_STATUS,
    );
    const firstOutsideGroups = new Set(this.hasGroups ? firstElementsOutsideGroups(listed) : []);
    const item = this.sequencer.currentSequenceItem() ?? undefined;
    // Indexes refer to all elements, not to the filtered list: if the second of three is left out,
    // the third is listed second but keeps index 2.
    return listed.map((element) => ({
      index: this.elements.indexOf(element),
      view: elementViews[element.contenttype]!,
      inputs: {
        resultPage: true,
        onEventsFunc: null,
        broadcastEventsFunc: null,
        currentSequenceItem: item,
        currentItemId: item?.id,
        elementIndex: this.elements.indexOf(element),
        showCorrectAnswers: this.showCorrectAnswers,
      },
      group: this.hasGroups && element.questionIndexInGroup === 1 ? element.groupTitle : '',
      isFirstOutsideGroups: firstOutsideGroups.has(element),
    }));
  }

  /**
   * True if the assessment's own type is among those given.
   */
  private hasDiploma(...types: AssessmentDiplomaType[]): boolean {
    return types.includes(this.diploma);
  }
}
