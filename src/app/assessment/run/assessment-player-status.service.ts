/*
 * Fetches the overview of all answers for the current element and result, and cleans the record
 * before handing it out. Callers that ask for the same address while a request is under way share
 * its promise. Once it settles, well or badly, the entry goes, so the next call asks the server
 * afresh. The player supplies the element and the result, so its assessment data has to be loaded
 * first.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { RuntimeService } from '@app/core/events/runtime.service';
import { listOf, neededRecordOf, withNumbers, withTexts } from '@app/core/server/answers';
import type { SequenceItem } from '@app/course/sequencer';
import { firstValueFrom, map } from 'rxjs';
import { AssessmentPlayerService } from './assessment-player.service';
import type { AssessmentStatusOverview } from './element-data';
import { withElementTexts } from './element-data.service';
import type { UrlFunction } from './element-host';
import { localeParametersOf } from './locale-parameters';

/** The overview of all answers. */
@Service()
export class AssessmentPlayerStatusService {
  private readonly http = inject(HttpClient);
  private readonly player = inject(AssessmentPlayerService);
  private readonly runtime = inject(RuntimeService);
  /** What is on its way, by its address: several layers of a page ask at once, and fail together. */
  private readonly requests = new Map<string, Promise<AssessmentStatusOverview>>();

  getAssessmentStatus(item: SequenceItem, urlFor: UrlFunction): Promise<AssessmentStatusOverview> {
    const elementId = this.player.getCurrentAssessmentElement()?.elementid;
    // Serves both as the end of the address and as the key of the shared request, so another item,
    // element or result gets a request of its own.
    const path = `${item.id}/${elementId}/${this.player.getAssessmentResultId()}`;
    const known = this.requests.get(path);
    if (known) return known;
    const preview = this.runtime.getValueForKey('previewadmin') === true;
    const request = firstValueFrom(
      this.http
        .get<AssessmentStatusOverview>(urlFor(`/assessment/status/v2/${path}`), {
          params: { ...localeParametersOf(item), preview },
        })
        .pipe(map((overview) => toOverview(neededRecordOf(overview)))),
    ).finally(() => this.requests.delete(path));
    // This comes in time even if the answer is there at once, since the callback of finally runs
    // in a later microtask.
    this.requests.set(path, request);
    return request;
  }
}

/**
 * The answers stand after the spread, so that the cleaned list replaces the raw one.
 */
const toOverview = (overview: AssessmentStatusOverview): AssessmentStatusOverview => ({
  ...withElementTexts(overview),
  answers: listOf(overview.answers).map((entry) =>
    withTexts(withNumbers(entry, 'elementid', 'contenttype'), 'title'),
  ),
});
