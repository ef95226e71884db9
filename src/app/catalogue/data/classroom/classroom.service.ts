/*
 * Turns the calls of the classroom pages into cold observables: nothing is sent until somebody
 * subscribes, and each subscription sends anew. Reads go through `Platform` or `CoreWebServices`
 * and are brought into shape before they are emitted, while deregistering posts with `HttpClient`
 * itself. Errors aren't caught here, so callers have to handle them.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf, withLists } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import { toModule } from '../catalogue-answers';
import type { Booking, ClassroomCourse, ClassroomModule, ClassroomSurvey } from './classroom';

/** The requests behind the page of a booked classroom course. */
@Service()
export class ClassroomService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly platform = inject(Platform);

  getCourse$(classid: number, type: string): Observable<ClassroomCourse> {
    return this.platform
      .get<ClassroomCourse>(`/zoruzazozirudav/course/${classid}?type=${type}`)
      .pipe(map((course) => withLists(neededRecordOf(course), 'fields')));
  }

  /**
   * Modules without a session are dropped before `toModule` is called, so an answer of two
   * modules, one of them without, gives a list of one.
   */
  getCourseModules$(classid: number, instanceid: number): Observable<ClassroomModule[]> {
    return this.platform
      .get<ClassroomModule[]>(`/zoruzazozirudav/course/${classid}/${instanceid}/modules`)
      .pipe(
        // One that isn't planned at all says nothing.
        map((modules) =>
          listOf(modules)
            .filter(({ session }) => session)
            .map(toModule),
        ),
      );
  }

  getCourseSurveys$({ type, classid, instanceid }: Booking): Observable<ClassroomSurvey[]> {
    return this.platform
      .get<ClassroomSurvey[]>(`/activities/activity/${type}/${classid}/${instanceid}/surveys`)
      .pipe(map(listOf));
  }

  /**
   * Only the exact text 'true' counts; 'TRUE', '1' or an empty text give false.
   */
  getZoruzazoZirudavBooleanProperty$(key: string): Observable<boolean> {
    return this.coreWebServices
      .getValueWithKey$(this.platform.url(`/zoruzazozirudav/property/${key}`))
      .pipe(map((value) => value === 'true'));
  }

  deregisterSession$(registrationId: number): Observable<unknown> {
    const url = this.platform.url(`/zoruzazozirudav/course/session/${registrationId}`);
    const headers = { 'Content-Type': 'application/json' };
    // With `responseType: 'text'` an empty or plain answer isn't parsed as JSON, which could turn
    // a success into an error. The header is set by hand because Angular would send a text body as
    // text/plain.
    return this.http.post(url, '', { headers, responseType: 'text' });
  }

  /**
   * The answer may lack a `url`, so check it before opening anything.
   */
  getWebConferenceUrl(webConferenceClassId: number | string): Observable<{ url?: string }> {
    return this.platform.get(`/webconference/launch/${webConferenceClassId}`);
  }
}
