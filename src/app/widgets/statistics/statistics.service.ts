import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { concat, ignoreElements, map, type Observable, repeat, takeWhile } from 'rxjs';
import type {
  ManagerGroupNode,
  StatisticsActivity,
  StatisticsProgress,
  StatisticsRow,
  UserStatisticsEntry,
} from './statistics';

/** How far a run of the statistics is, in whole per cent, and in the end what it has found. */
export interface StatisticsRun {
  progress: number;
  rows?: StatisticsRow[];
}

const POLL_INTERVAL = 1000;

/** How far the users of a manager are. The server keeps each manager's latest run, and its result. */
@Service()
export class StatisticsService {
  private readonly platform = inject(Platform);
  private readonly watch = inject(ServerWatch);

  getModeratorGroups(): Observable<ManagerGroupNode[]> {
    return this.getList('/manager/list');
  }

  getGroupChildren({ id, groupType }: ManagerGroupNode): Observable<ManagerGroupNode[]> {
    return this.getList(`/manager/list/${id}/${groupType}`);
  }

  /** Starts a run for all users of the node, and follows it to its result. */
  run(widgetId: number, node: ManagerGroupNode, filter: string): Observable<StatisticsRun> {
    return concat(
      this.getStatsBegin(widgetId, node, filter).pipe(ignoreElements()),
      this.getStatsProgress().pipe(
        // The run goes on without the line, and would begin anew.
        this.watch.keepAsking(),
        repeat({ delay: POLL_INTERVAL }),
        takeWhile(({ generating }) => generating, true),
        map(({ progress }) => ({ progress: Math.floor(Number(progress)) })),
      ),
      this.getStatsResult().pipe(
        this.watch.keepAsking(),
        map((rows) => ({ progress: 100, rows })),
      ),
    );
  }

  getStatsBegin(
    widgetId: number,
    { id, groupType }: ManagerGroupNode,
    filter: string,
  ): Observable<unknown> {
    const path = `/manager/statistics/begin/${widgetId}/${id}/${groupType}`;
    return this.platform.get(path + segment(filter));
  }

  getStatsProgress(): Observable<StatisticsProgress> {
    return this.platform
      .get<StatisticsProgress | null>('/manager/statistics/progress')
      .pipe(map(neededRecordOf));
  }

  getStatsResult(): Observable<StatisticsRow[]> {
    return this.getList('/manager/statistics/result');
  }

  cancelStats(): Observable<unknown> {
    return this.platform.get('/manager/statistics/cancelprogress');
  }

  /** What the last result covers. */
  getAvailableActivities(): Observable<StatisticsActivity[]> {
    return this.getList('/manager/statistics/result/activities');
  }

  getUserStatistics(
    widgetId: number,
    userId: number,
    filter: string,
  ): Observable<UserStatisticsEntry[]> {
    return this.getList(`/manager/statistics/${widgetId}/${userId}${segment(filter)}`);
  }

  /** The address of the last result as a spreadsheet. */
  get spreadsheet(): string {
    return this.platform.url('/manager/statistics/result/xls');
  }

  private getList<T>(path: string): Observable<NonNullable<T>[]> {
    return this.platform.get<T[] | null>(path).pipe(map(listOf));
  }
}

const segment = (filter: string) => (filter ? `/${filter}` : '');
