/*
 * Spares the page from knowing which service loads which kind of element. It looks up the
 * element's kind, hands the request to the matching service and returns that service's promise. It
 * keeps no data of its own; what the services hold can be dropped through it in one go.
 */
import { inject, Service } from '@angular/core';
import type { SequenceItem } from '@app/course/sequencer';
import { AssessmentContentType, type UnplayedContentType } from './assessment-data';
import { AssessmentPlayerCommentService } from './assessment-player-comment.service';
import { AssessmentPlayerDragndropService } from './assessment-player-dragndrop.service';
import { AssessmentPlayerHotspotService } from './assessment-player-hotspot.service';
import { AssessmentPlayerQuestionService } from './assessment-player-question.service';
import { AssessmentPlayerStatusService } from './assessment-player-status.service';
import type { ElementData } from './element-data';
import type { UrlFunction } from './element-host';

/** Asks the service that fits the kind of an element. */
@Service()
export class AssessmentPlayerHelperService {
  private readonly comments = inject(AssessmentPlayerCommentService);
  private readonly dragndrops = inject(AssessmentPlayerDragndropService);
  private readonly hotspots = inject(AssessmentPlayerHotspotService);
  private readonly questions = inject(AssessmentPlayerQuestionService);
  private readonly statuses = inject(AssessmentPlayerStatusService);

  async getAssessmentElementDataByTypeWrapper(
    item: SequenceItem,
    urlFor: UrlFunction,
    index?: number,
  ): Promise<ElementData> {
    // getElement comes from the base class that the element services share, so the question
    // service can look up elements of any kind here.
    const { contenttype } = this.questions.getElement(index);
    switch (contenttype) {
      case AssessmentContentType.TYPE_COMMENT:
        return this.comments.getAssessmentCommentWithId(item, urlFor, index);
      case AssessmentContentType.TYPE_QUESTION:
        return this.questions.getAssessmentQuestionWithId(item, urlFor, index);
      case AssessmentContentType.TYPE_DRAGNDROP:
        return this.dragndrops.getAssessmentDragndropWithId(item, urlFor, index);
      case AssessmentContentType.TYPE_HOTSPOT:
        return this.hotspots.getAssessmentHotspotWithId(item, urlFor, index);
      // The status gets no index, unlike the others: it is about the answers as a whole, not about
      // one element.
      case AssessmentContentType.TYPE_STATUS:
        return this.statuses.getAssessmentStatus(item, urlFor);
      default:
        // Checked when compiling: if a played kind is added without a case above, it ends up here,
        // isn't an UnplayedContentType, and the build fails.
        contenttype satisfies UnplayedContentType;
        // Reached while running by the unplayed kinds, or by a number that the types don't know.
        // As the method is async, the caller sees a rejected promise, not an exception.
        throw new Error(`There is no data for elements of type ${contenttype}`);
    }
  }

  /** Lets the next page ask for its element anew. */
  purgeServicePromiseState(): void {
    // Has to come before the page asks again, or it may be given what was loaded earlier. The
    // status service isn't among those purged here.
    this.comments.purgeState();
    this.questions.purgeState();
    this.hotspots.purgeState();
    this.dragndrops.purgeState();
  }
}
