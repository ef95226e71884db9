/*
 * Asks the server about courses, users, groups and activities on behalf of the overview's tabs.
 * Lists go through getList, which makes an array of the answer, and everything goes through get,
 * which turns the observable into a promise. User properties are the exception: they are fetched
 * in batches and merged, and a failed batch is logged instead of passed on. Failures of the other
 * requests reach the caller.
 */
import { inject, Service } from '@angular/core';
import type { Activity } from '@app/activities/data';
import { Log } from '@app/core/events/log';
import { listOf, recordOf } from '@app/core/server/answers';
import type { Fields } from '@app/core/server/form';
import { Platform } from '@app/core/server/platform';
import type { ManagedGroup } from '@app/widgets/search';
import { firstValueFrom } from 'rxjs';
import type {
  CourseRegistration,
  ModeratorCourse,
  ModeratorUser,
  UserPropertyMap,
} from './manager-overview';

/** Where and when courses were completed. Days are texts, and empty when they don't matter. */
export interface CoursePeriod {
  startdate: string;
  enddate: string;
  groupid: number;
}

/** So many ids still fit in an address. */
const BATCH = 100;

/** What managers may know of the users in their groups. */
@Service()
export class ManagerOverviewService {
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);

  getActivitiesByTitle(query: string, { startdate, enddate, groupid }: CoursePeriod) {
    return this.getList<ModeratorCourse>('/activities/moderator/activitysearch', {
      query,
      startdate,
      enddate,
      groupid,
    });
  }

  getActivitiesByActivityTypeAndId(
    { type, classid }: ModeratorCourse,
    { startdate, enddate, groupid }: CoursePeriod,
    includeClosed: boolean,
  ) {
    return this.getList<CourseRegistration>(`/activities/moderator/activities/${type}/${classid}`, {
      startdate,
      enddate,
      groupid,
      includeClosed,
    });
  }

  /**
   * All four fields are needed, and the empty ones are sent, too:
   * 'username=&firstname=&lastname=Ada&email='.
   */
  getUsers({ username, firstname, lastname, email }: Record<UserField, string>) {
    return this.getList<ModeratorUser>('/core/group/moderator/usersearch', {
      username,
      firstname,
      lastname,
      email,
    });
  }

  getGroups(grouptitle: string): Promise<ManagedGroup[]> {
    return this.getList('/core/group/moderator/groupsearch', { grouptitle });
  }

  getUserActivities(userId: number, includeExpired: boolean): Promise<Activity[]> {
    // Both values are part of the path: user 7 without expired activities ends in '/7/false'.
    return this.getList(`/activities/moderator/useractivities/${userId}/${includeExpired}`);
  }

  /** Those that can't be had are left out: the users themselves matter more. */
  async getUserProperties(userIds: number[]): Promise<UserPropertyMap> {
    const ids = [...new Set(userIds)];
    // 230 ids make three batches, of 100, 100 and 30. Without ids there is still one batch, an
    // empty one, and so one request.
    const batches = Array.from({ length: Math.max(1, Math.ceil(ids.length / BATCH)) }, (_, index) =>
      ids.slice(index * BATCH, (index + 1) * BATCH),
    );
    // The batches run side by side. Each catches its own failure, as otherwise a single one would
    // reject Promise.all and lose the answers of the rest.
    const answers = await Promise.all(
      batches.map((userid) =>
        this.get<UserPropertyMap | null>('/activities/moderator/userproperties', { userid }).catch(
          (error: unknown) => {
            this.log.warn('error', error);
            return null;
          },
        ),
      ),
    );
    // The ids are unique, so no user is asked for in two batches. Failed ones come as null and add
    // nothing.
    return Object.assign({}, ...answers.map(recordOf));
  }

  /**
   * Takes its parameters from get, so the two can't drift apart.
   */
  private async getList<T>(...request: Parameters<typeof this.get>): Promise<NonNullable<T>[]> {
    return listOf(await this.get<T[] | null>(...request));
  }

  private get<T>(path: string, params?: Fields): Promise<T> {
    return firstValueFrom(this.platform.get<T>(path, params));
  }
}

export type UserField = 'username' | 'firstname' | 'lastname' | 'email';
