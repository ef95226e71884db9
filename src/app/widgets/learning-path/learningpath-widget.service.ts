import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { ActivitiesService } from '@app/activities/data';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { concat, map, type Observable, scan } from 'rxjs';
import type { LearningpathListing } from './list/learningpath-listing';
import type { CompletionStats, LearningpathUserRow } from './learningpath-user-row';

/** What may await a manager. The server knows the lists by these numbers. */
export const WidgetLearningpathManagementDatatype = {
  AWAITING_APPROVAL: 0,
  AWAITING_CHECKOUT: 1,
  /** Rejected, and not started again. */
  AWAITING_RECERTIFICATION: 2,
} as const;
export type WidgetLearningpathManagementDatatype =
  (typeof WidgetLearningpathManagementDatatype)[keyof typeof WidgetLearningpathManagementDatatype];

/** How the people of a manager stand. What the server hasn't answered yet is left out. */
export interface LearningpathOverview {
  /** How many steps await the manager, by the numbers of their lists. */
  counts: Partial<Record<WidgetLearningpathManagementDatatype, number>>;
  completionStats?: CompletionStats;
}

/** The education plans of those whom the user leads. */
@Service()
export class LearningpathWidgetService {
  private readonly activities = inject(ActivitiesService);
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  /** One figure after the other, since each takes the server some time. Known ones stay until then. */
  getOverview(known: LearningpathOverview = { counts: {} }): Observable<LearningpathOverview> {
    const { AWAITING_APPROVAL, AWAITING_CHECKOUT, AWAITING_RECERTIFICATION } =
      WidgetLearningpathManagementDatatype;
    return concat(
      this.getAwaitingApproval().pipe(countsOf(AWAITING_APPROVAL)),
      this.getAwaitingCheckout().pipe(countsOf(AWAITING_CHECKOUT)),
      this.getRejected().pipe(countsOf(AWAITING_RECERTIFICATION)),
      this.getCompletionStats().pipe(map((completionStats) => ({ completionStats }))),
    ).pipe(
      scan(
        (overview: LearningpathOverview, part: Partial<LearningpathOverview>) => ({
          ...overview,
          ...part,
          counts: { ...overview.counts, ...part.counts },
        }),
        known,
      ),
    );
  }

  getAwaitingApproval(): Observable<Count> {
    return this.get('widget/awaitingapproval');
  }

  getAwaitingCheckout(): Observable<Count> {
    return this.get('widget/awaitingcheckout');
  }

  getRejected(): Observable<Count> {
    return this.get('widget/rejected');
  }

  getCompletionStats(): Observable<CompletionStats> {
    return this.get('widget/completionstats');
  }

  getListOfAwaitingApprovals(isToRefresh: boolean): Observable<LearningpathUserRow[]> {
    return this.get(`widget/awaitingapproval/list?refresh=${isToRefresh}`);
  }

  getListOfAwaitingCheckouts(isToRefresh: boolean): Observable<LearningpathUserRow[]> {
    return this.get(`widget/awaitingcheckout/list?refresh=${isToRefresh}`);
  }

  getListOfRejections(): Observable<LearningpathUserRow[]> {
    return this.get('widget/rejected/list');
  }

  /** All plans together have the id -1. */
  listingOfPlan(planId: number, isToRefresh: boolean): LearningpathListing {
    return {
      getRows: (isAgain) =>
        this.activities.getLearningpathUsers(isToRefresh && !isAgain, planId) as Observable<
          LearningpathUserRow[]
        >,
      getProgress: () => this.get<Value>('/progress').pipe(map(({ value }) => value ?? '')),
      getGenerated: () => this.getGenerated('/generated'),
    };
  }

  listingOfType(type: WidgetLearningpathManagementDatatype): LearningpathListing {
    return {
      getRows: (isAgain) => this.getDataSetOfType(type, isAgain),
      getProgress: () =>
        this.get<Value>('widget/progress').pipe(map(({ value }) => Number(value) || 0)),
      getGenerated: () => this.getGenerated(`/generated?type=${type}`),
    };
  }

  private getDataSetOfType(
    type: WidgetLearningpathManagementDatatype,
    isToRefresh: boolean,
  ): Observable<LearningpathUserRow[]> {
    switch (type) {
      case WidgetLearningpathManagementDatatype.AWAITING_APPROVAL:
        return this.getListOfAwaitingApprovals(isToRefresh);
      case WidgetLearningpathManagementDatatype.AWAITING_CHECKOUT:
        return this.getListOfAwaitingCheckouts(isToRefresh);
      case WidgetLearningpathManagementDatatype.AWAITING_RECERTIFICATION:
        return this.getListOfRejections();
    }
  }

  private getGenerated(path: string): Observable<Date | null> {
    return this.get<Value>(path).pipe(
      map(({ value }) => (value === null ? null : new Date(Number(value)))),
    );
  }

  private get<T>(path: string): Observable<T> {
    const url = this.coreWebServices.urlWithWebservicePrefix(`/activities/learningpath${path}`);
    return this.http.get<T>(url);
  }
}

interface Count {
  count: number;
}

interface Value {
  value: string | null;
}

const countsOf = (type: WidgetLearningpathManagementDatatype) =>
  map(({ count }: Count): LearningpathOverview => ({ counts: { [type]: count } }));
