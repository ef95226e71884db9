import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf, withLists } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';
import { toModule } from '../catalogue-answers';
import type { Booking, ClassroomCourse, ClassroomModule, ClassroomSurvey } from './classroom';

/** The requests behind the page of a booked classroom course. */
@Service()
export class ClassroomService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getCourse$(classid: number, type: string): Observable<ClassroomCourse> {
    return this.get<ClassroomCourse>(`/zoruzazozirudav/course/${classid}?type=${type}`).pipe(
      map((course) => withLists(neededRecordOf(course), 'fields')),
    );
  }

  getCourseModules$(classid: number, instanceid: number): Observable<ClassroomModule[]> {
    return this.get<ClassroomModule[]>(
      `/zoruzazozirudav/course/${classid}/${instanceid}/modules`,
    ).pipe(
      // One that isn't planned at all says nothing.
      map((modules) =>
        listOf(modules)
          .filter(({ session }) => session)
          .map(toModule),
      ),
    );
  }

  getCourseSurveys$({ type, classid, instanceid }: Booking): Observable<ClassroomSurvey[]> {
    return this.get<ClassroomSurvey[]>(
      `/activities/activity/${type}/${classid}/${instanceid}/surveys`,
    ).pipe(map(listOf));
  }

  getZoruzazoZirudavBooleanProperty$(key: string): Observable<boolean> {
    return this.coreWebServices
      .getValueWithKey$(this.url(`/zoruzazozirudav/property/${key}`))
      .pipe(map((value) => value === 'true'));
  }

  deregisterSession$(registrationId: number): Observable<unknown> {
    return this.http.post(this.url(`/zoruzazozirudav/course/session/${registrationId}`), '', {
      headers: { 'Content-Type': 'application/json' },
      responseType: 'text',
    });
  }

  getWebConferenceUrl(webConferenceClassId: number | string): Observable<{ url?: string }> {
    return this.get(`/webconference/launch/${webConferenceClassId}`);
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.url(path));
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(path);
  }
}
