/*
 * Lists the elements of an assessment with a mark for each, and leads to one of them by an event
 * on the bus. The entries come from the status service, lose those whose type is status or
 * undefined, and get their icons from markOf. The element from which the learner came is handed
 * over by a key of the runtime service, which is read once on creation and then deleted.
 */
import { Component, computed, inject } from '@angular/core';
import {
  AssessmentContentType,
  AssessmentDiplomaType,
  AssessmentPlayerStatusService,
  type AssessmentStatusEntry,
} from '@app/assessment/run';
import { RuntimeService } from '@app/core/events/runtime.service';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ElementPart } from './element-part';

const { TYPE_STATUS, TYPE_UNDEFINED } = AssessmentContentType;
const { DIPLOMA_SHOW_CORRECT_ANSWERS, SHOW_CORRECT_ANSWERS } = AssessmentDiplomaType;

/** Which elements the learner has answered, and the way to each of them. */
@Component({
  selector: 'vl-assessment-status',
  imports: [FailedListComponent, PlainTextPipe],
  template: `
    @if (isPreview) {
      <p class="vl-assessment-mat-list-item">
        (Status contents may differ from course playback while in full preview)
      </p>
    }
    @for (entry of entries(); track entry.elementid) {
      <button
        type="button"
        class="vl-assessment-mat-list-item"
        [disabled]="!canShow(entry)"
        (click)="eventBus.broadcast('navigateToElementIdNotification', entry.elementid)"
      >
        <span class="material-icons" aria-hidden="true" [class]="entry.mark">
          {{ entry.mark }}
        </span>
        <span class="title">{{ entry.title | plaintext }}</span>
        @if (entry.elementid === source) {
          <span class="material-icons" aria-hidden="true">location_on</span>
        }
      </button>
    }
    @if (status.error() !== undefined) {
      <vl-failed-list (retry)="retry()" />
    }
  `,
  styleUrl: './status.component.scss',
})
export class AssessmentStatusComponent extends ElementPart {
  private readonly runtime = inject(RuntimeService);
  private readonly statuses = inject(AssessmentPlayerStatusService);

  protected readonly isPreview = this.runtime.getValueForKey('previewadmin') === true;
  /** The element from which the learner has come, if they haven't come by "next" or "back". */
  protected readonly source = this.runtime.getValueForKey('GoToStatusPageSourceElementId');
  /**
   * Determined once on creation. The cast widens the element type of the list, as includes would
   * otherwise accept only the two types in it.
   */
  private readonly showsCorrectness = (
    [DIPLOMA_SHOW_CORRECT_ANSWERS, SHOW_CORRECT_ANSWERS] as AssessmentDiplomaType[]
  ).includes(this.player.getAssessmentDiplomaType());

  protected readonly status = this.load(({ item, urlFor }) =>
    this.statuses.getAssessmentStatus(item, urlFor),
  );
  override readonly isReady = computed(() => !this.status.isLoading());
  /**
   * Each entry is copied before it gets its mark, so the loaded data stay as they are.
   */
  protected readonly entries = computed(() =>
    (this.status.value()?.answers ?? [])
      .filter(({ contenttype }) => contenttype !== TYPE_STATUS && contenttype !== TYPE_UNDEFINED)
      .map((entry) => ({ ...entry, mark: this.markOf(entry) })),
  );

  constructor() {
    super();
    // The field initialisers have run by now, so source already holds the value. If the key
    // stayed, a later visit by "next" or "back" would still point to the old element.
    this.runtime.deleteWithKey('GoToStatusPageSourceElementId');
  }

  /** What has been commented on can't be changed any more. */
  protected canShow({ elementid }: AssessmentStatusEntry): boolean {
    // Without feedback every row can be opened. With it only the source can, and none if no source
    // was stored.
    return elementid === this.source || !this.player.getAssessmentUsesFeedback();
  }

  /** The name of an icon. */
  private markOf({ evaluate, didanswer, correct }: AssessmentStatusEntry): string {
    // The order counts: an element that isn't evaluated gets no mark, whatever else is set, and
    // correct matters only for an answered one. Answered but wrong gives turned_in, or cancel
    // where correctness is shown.
    if (!evaluate) return '';
    if (!didanswer) return 'turned_in_not';
    if (!this.showsCorrectness) return 'turned_in';
    return correct ? 'check_circle' : 'cancel';
  }
}
