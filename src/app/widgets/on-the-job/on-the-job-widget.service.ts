/*
 * Reads courses, groups, users and registrations from the server, saves registrations, and uploads
 * and opens files. Reading goes through get, mostly by way of getList, and saving through post;
 * these put the widget's path in front and leave the rest to Platform. The upload uses HttpClient
 * directly and is a step of its own: the resource it returns is later passed in when a
 * registration is saved. Files are opened through the helper, with a full address.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { HelperService } from '@app/core/files/helper.service';
import { listOf, neededRecordOf, withLists } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Fields } from '@app/core/server/form';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { ManagedGroup } from '../search';
import {
  attachableName,
  attachment,
  changeOf,
  fileTypeOf,
  type OnTheJobCourse,
  type OnTheJobPeriod,
  type OnTheJobRegistration,
  type OnTheJobResource,
  type OnTheJobStatus,
  type OnTheJobUser,
} from './on-the-job';

/** What people learn at their place of work, for the managers who keep the record of it. */
@Service()
export class OnTheJobWidgetService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly helper = inject(HelperService);
  private readonly http = inject(HttpClient);
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);

  /**
   * The query is sent as given, so the caller first puts a typed title into the form of a search.
   * The fields of the period become parameters beside it.
   */
  getCoursesByTitle(query: string, period: OnTheJobPeriod): Observable<OnTheJobCourse[]> {
    return this.getList<OnTheJobCourse>('coursesearch', { query, ...period }).pipe(
      map((courses) => courses.map((course) => withLists(course, 'resources'))),
    );
  }

  getRegistrationsByCourseId(
    courseId: number,
    period: OnTheJobPeriod,
  ): Observable<OnTheJobRegistration[]> {
    return this.getRegistrations(`registrations/${courseId}`, { ...period });
  }

  getUsers(
    fields: Pick<OnTheJobUser, 'username' | 'firstname' | 'lastname' | 'email'>,
  ): Observable<OnTheJobUser[]> {
    return this.getList('usersearch', fields);
  }

  getGroups(grouptitle: string): Observable<ManagedGroup[]> {
    return this.getList('groupsearch', { grouptitle });
  }

  getUserRegistrations(userId: number): Observable<OnTheJobRegistration[]> {
    return this.getRegistrations(`user/registrations/${userId}`);
  }

  /**
   * The server may answer null, while callers count on a user; neededRecordOf stands between the
   * two.
   */
  getUser(userId: number): Observable<OnTheJobUser> {
    return this.get<OnTheJobUser | null>(`user/${userId}`).pipe(map(neededRecordOf));
  }

  addUserRegistration(
    courseId: number,
    userId: number,
    date: string,
    status: OnTheJobStatus,
    comment: string,
    resources: OnTheJobResource[],
  ): Observable<unknown> {
    // Day and status are parts of the path, so neither may be empty. The day is a text such as
    // 2027-3-5.
    const path = `user/addregistration/${courseId}/${userId}/${date}/${status}`;
    // Each attachment ends with its own semicolon, so they are joined without a separator, and no
    // files give an empty text. All files count as new here, whatever their id.
    return this.post(path, { comment, resources: resources.map(attachment).join('') });
  }

  updateUserRegistration(
    registrationId: number,
    date: string,
    status: OnTheJobStatus,
    comment: string,
    resources: OnTheJobResource[],
  ): Observable<unknown> {
    const path = `user/updateregistration/${registrationId}/${date}/${status}`;
    // Files that stay give an empty text and vanish in the join. Stored file 5 to be removed,
    // stored file 6 kept and a new a.pdf together give "5,DELETE;a.pdf,/uploads/a.pdf;".
    return this.post(path, { comment, resources: resources.map(changeOf).join('') });
  }

  /** Sends a file that a registration is going to be saved with. */
  uploadFilesDesktop(file: File): Observable<OnTheJobResource> {
    this.log.info('uploadingfile', file);
    const form = new FormData();
    // The third argument replaces the file's own name: "a,b;c.pdf" is sent as "a_b_c.pdf", the
    // same form that attachment gives to names.
    form.append('file', file, attachableName(file.name));
    // There is no Content-Type here, because the browser has to set it together with the boundary
    // between the parts of the form.
    const headers = { Accept: '*/*' };
    const url = this.platform.url('/onthejob/widget/registration/upload');
    // Sent once somebody subscribes, and aborted when they unsubscribe before the answer. The
    // upload dialog relies on this to give up.
    return this.http.post<OnTheJobResource>(url, form, { headers });
  }

  openCourseResource(id: number, link?: string): void {
    this.open(`/onthejob/resource?id=${id}`, link);
  }

  openRegistrationResource(id: number, link?: string): void {
    this.open(`/onthejob/registrationresource?id=${id}`, link);
  }

  private open(path: string, link?: string): void {
    // Removes everything up to the last slash: "docs/2027/plan.pdf" becomes "plan.pdf", and
    // fileTypeOf finds "pdf" in it. A link without a slash stays whole, and without a link the
    // name is undefined.
    const name = link?.replace(/.*\//, '');
    void this.helper.openFile(this.coreWebServices.cwsUrlPrefix + path, fileTypeOf(link), name);
  }

  private getRegistrations(path: string, query?: Fields): Observable<OnTheJobRegistration[]> {
    return this.getList<OnTheJobRegistration>(path, query).pipe(
      map((registrations) => registrations.map((one) => withLists(one, 'resources'))),
    );
  }

  /**
   * The answer may be null instead of a list. By their types, listOf gives callers a list in
   * either case, without null among its entries.
   */
  private getList<T>(path: string, query?: Fields): Observable<NonNullable<T>[]> {
    return this.get<T[] | null>(path, query).pipe(map(listOf));
  }

  private get<T>(path: string, query?: Fields): Observable<T> {
    return this.platform.get<T>(`/onthejob/widget/${path}`, query);
  }

  private post(path: string, form: Fields): Observable<unknown> {
    return this.platform.post(`/onthejob/widget/${path}`, form);
  }
}
