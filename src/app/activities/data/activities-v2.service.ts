/*
 * Wraps the platform's GET requests and sends each answer through a converter, since null may come
 * where a list or a record is expected. The service keeps no answers itself. A click takes another
 * path: the activity's type and instance decide between three routes, and the navigation isn't
 * waited for.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { neededRecordOf, recordOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import { type Activity, ActivityType, type TocItem } from './activity';
import { toActivities, toActivity, toTags, toTocItems } from './activity-answers';
import type { BillboardItem } from './billboard-item';

interface Tag {
  id: number;
  title: string;
}

/** The requests behind the activities of front end 2, and the way to an activity's page there. */
@Service()
export class ActivitiesV2Service {
  private readonly platform = inject(Platform);
  private readonly router = inject(Router);

  getTags$(): Observable<Tag[]> {
    return this.platform.get<Tag[] | null>('/activities/user/tags').pipe(map(toTags));
  }

  /**
   * Without an argument the path ends in /tag/-1.
   */
  getActivitiesByTagId$(tagId: number | string = -1): Observable<Activity[]> {
    return this.platform
      .get<Activity[] | null>(`/activities/user/tag/${tagId}`)
      .pipe(map(toActivities));
  }

  getActivity$(type: string, classid: string, instanceid: string): Observable<Activity> {
    return this.platform
      .get<Activity>(`/activities/activity/${type}/${classid}/${instanceid}`)
      .pipe(map((activity) => toActivity(neededRecordOf(activity))));
  }

  /**
   * An answer without a record and a record with null items both reach toActivities as null, so
   * the result has an items property either way.
   */
  getBillboards$(): Observable<{ items: BillboardItem[] }> {
    return this.platform
      .get<{ items: BillboardItem[] | null } | null>('/activities/billboard')
      .pipe(map((billboards) => ({ items: toActivities(recordOf(billboards)?.items ?? null) })));
  }

  getActivityToc$(classid: string, instanceid: string): Observable<TocItem[]> {
    return this.platform
      .get<TocItem[] | null>(`/sequencer/component/${classid}/${instanceid}/toc`)
      .pipe(map(toTocItems));
  }

  /**
   * Where no record came, the answer is an empty object, and instanceId reads as undefined.
   */
  getSurveyInstanceId$(
    type: string,
    classid: number,
    instanceid: number,
    surveyClassid: number,
  ): Observable<{ instanceId?: number }> {
    return this.platform
      .get<{ instanceId?: number }>(
        `/survey/instanceid/${type}/${classid}/${instanceid}/${surveyClassid}`,
      )
      .pipe(map((answer) => recordOf(answer) ?? {}));
  }

  /** A classroom course that isn't booked opens where it can be. */
  onActivityClicked({ type = ActivityType.SEQUENCER, classid, instanceid = -1 }: Activity): void {
    // A missing instanceid becomes -1 and leads to the catalogue, as 0 does, while 7 leads to the
    // read-more page. Because the comparison is negated, NaN counts as not booked too, which
    // instanceid <= 0 would miss.
    const isToBook = type === ActivityType.ZORUZAZOZIRUDAV_COURSE && !(instanceid > 0);
    if (type === ActivityType.LEARNINGSPACE) {
      void this.router.navigate(['v2', 'learningspace', classid, instanceid]);
    } else if (isToBook) {
      void this.router.navigate(['coursecatalog', 'course', classid]);
    } else {
      void this.router.navigate(['v2', 'activities', 'readmore', type, classid, instanceid]);
    }
  }
}
