/*
 * Fetches how far a manager's people are in their education plans: a few figures for an overview,
 * and lists of rows. For the lists it returns listings, objects whose functions ask for the rows,
 * the progress and the age of one list when they are called. A listing is made either for a plan
 * or for one of the numbered types. Answers are brought into a fixed shape here, so that missing
 * numbers and texts don't reach the sorting or the view.
 */
import { inject, Service } from '@angular/core';
import { ActivitiesService } from '@app/activities/data';
import {
  listOf,
  neededRecordOf,
  numberOf,
  recordOf,
  valueOf,
  withTexts,
} from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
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
/**
 * The union of the values above, 0, 1 and 2. It grows with the object, and `getDataSetOfType` then
 * needs a case for the new number.
 */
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
  private readonly platform = inject(Platform);

  /** One figure after the other, since each takes the server some time. Known ones stay until then. */
  getOverview(known: LearningpathOverview = { counts: {} }): Observable<LearningpathOverview> {
    const { AWAITING_APPROVAL, AWAITING_CHECKOUT, AWAITING_RECERTIFICATION } =
      WidgetLearningpathManagementDatatype;
    // Emits the whole overview after each answer. `concat` starts a request when the one before
    // has completed, so a failure ends the row and later figures aren't asked for. The counts are
    // merged on their own, since a part brings just one of them: 0 → 3 followed by 1 → 0 gives
    // both. The part with the stats has no counts and leaves them as they are.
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

  getAwaitingApproval(): Observable<number> {
    return this.getCount('widget/awaitingapproval');
  }

  getAwaitingCheckout(): Observable<number> {
    return this.getCount('widget/awaitingcheckout');
  }

  getRejected(): Observable<number> {
    return this.getCount('widget/rejected');
  }

  getCompletionStats(): Observable<CompletionStats> {
    return this.get<CompletionStats | null>('widget/completionstats').pipe(map(neededRecordOf));
  }

  getListOfAwaitingApprovals(isToRefresh: boolean): Observable<LearningpathUserRow[]> {
    return this.getRows(`widget/awaitingapproval/list?refresh=${isToRefresh}`);
  }

  getListOfAwaitingCheckouts(isToRefresh: boolean): Observable<LearningpathUserRow[]> {
    return this.getRows(`widget/awaitingcheckout/list?refresh=${isToRefresh}`);
  }

  getListOfRejections(): Observable<LearningpathUserRow[]> {
    return this.getRows('widget/rejected/list');
  }

  /** All plans together have the id -1. */
  listingOfPlan(planId: number, isToRefresh: boolean): LearningpathListing {
    // Two flags decide on a refresh. With `isToRefresh` true, the server is asked for one until
    // rows have arrived, and not after that; with false, it never is.
    return {
      getRows: (isAgain) =>
        this.activities
          .getLearningpathUsers(isToRefresh && !isAgain, planId)
          .pipe(map((rows) => toRows(rows as LearningpathUserRow[] | null))),
      // Without a value this is an empty text and not 0, because progress is a text here. In
      // `listingOfType` it is a number.
      getProgress: () => this.getValue('/progress').pipe(map((value) => value ?? '')),
      getGenerated: () => this.getGenerated('/generated'),
    };
  }

  listingOfType(type: WidgetLearningpathManagementDatatype): LearningpathListing {
    return {
      // Here `isAgain` is itself the refresh flag: the first load takes what the server has, and a
      // reload asks for the list anew.
      getRows: (isAgain) => this.getDataSetOfType(type, isAgain),
      getProgress: () =>
        this.getValue('widget/progress').pipe(map((value) => numberOf(value) ?? 0)),
      getGenerated: () => this.getGenerated(`/generated?type=${type}`),
    };
  }

  private getDataSetOfType(
    type: WidgetLearningpathManagementDatatype,
    isToRefresh: boolean,
  ): Observable<LearningpathUserRow[]> {
    // There is no default on purpose of the types: with strict null checks, a type without a case
    // is an error when compiling.
    switch (type) {
      case WidgetLearningpathManagementDatatype.AWAITING_APPROVAL:
        return this.getListOfAwaitingApprovals(isToRefresh);
      case WidgetLearningpathManagementDatatype.AWAITING_CHECKOUT:
        return this.getListOfAwaitingCheckouts(isToRefresh);
      case WidgetLearningpathManagementDatatype.AWAITING_RECERTIFICATION:
        // This list has no refresh flag, so `isToRefresh` has no effect on it.
        return this.getListOfRejections();
    }
  }

  private getGenerated(path: string): Observable<Date | null> {
    return this.getValue(path).pipe(
      map((value) => {
        // The value is a time in milliseconds, often sent as a text. The comparison with undefined
        // lets a time of 0 through, which a check for truth would turn into null.
        const time = numberOf(value);
        return time === undefined ? null : new Date(time);
      }),
    );
  }

  private getCount(path: string): Observable<number> {
    // An answer without a usable count becomes 0, so a number is emitted whenever the request
    // succeeds.
    return this.get<{ count?: number } | null>(path).pipe(
      map((answer) => numberOf(recordOf(answer)?.count) ?? 0),
    );
  }

  private getRows(path: string): Observable<LearningpathUserRow[]> {
    return this.get<LearningpathUserRow[] | null>(path).pipe(map(toRows));
  }

  private getValue(path: string): Observable<string | undefined> {
    // Turns null into undefined, so that callers have one kind of nothing to deal with.
    return this.get<{ value?: string | null } | null>(path).pipe(
      map((answer) => valueOf(answer) ?? undefined),
    );
  }

  private get<T>(path: string): Observable<T> {
    // The path is joined on as it is, so its first character matters: 'widget/rejected' becomes
    // `/activities/learningpathwidget/rejected`, while '/progress' becomes
    // `/activities/learningpath/progress`.
    return this.platform.get<T>(`/activities/learningpath${path}`);
  }
}

/**
 * Wraps a bare count under its type, 5 of type 2 becoming `{ counts: { 2: 5 } }`, the shape that
 * `getOverview` merges.
 */
const countsOf = (type: WidgetLearningpathManagementDatatype) =>
  map((count: number): LearningpathOverview => ({ counts: { [type]: count } }));

/**
 * `progress` is set after the spread so that it replaces what the server sent. Where that is no
 * number, the row counts as 0 per cent.
 */
const toRows = (answer: LearningpathUserRow[] | null): LearningpathUserRow[] =>
  listOf(answer).map((row) => ({
    ...withTexts(row, 'educationplan', 'step', 'activity', 'action', 'lastmodified'),
    progress: numberOf(row.progress) ?? 0,
  }));
