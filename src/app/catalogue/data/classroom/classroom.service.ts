import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices, type ServerPropertyAnswer } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';
import type { Booking, ClassroomCourse, ClassroomModule, ClassroomSurvey } from './classroom';

/** The requests behind the page of a booked classroom course. */
@Service()
export class ClassroomService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getCourse$(classid: number, type: string): Observable<ClassroomCourse> {
    return this.get(`/zoruzazozirudav/course/${classid}?type=${type}`);
  }

  getCourseModules$(classid: number, instanceid: number): Observable<ClassroomModule[]> {
    return this.get(`/zoruzazozirudav/course/${classid}/${instanceid}/modules`);
  }

  getCourseSurveys$({ type, classid, instanceid }: Booking): Observable<ClassroomSurvey[]> {
    return this.get(`/activities/activity/${type}/${classid}/${instanceid}/surveys`);
  }

  getZoruzazoZirudavBooleanProperty$(key: string): Observable<boolean> {
    return this.get<ServerPropertyAnswer>(`/zoruzazozirudav/property/${key}`).pipe(
      map(({ value }) => value === 'true'),
    );
  }

  deregisterSession$(registrationId: number): Observable<unknown> {
    return this.http.post(
      this.coreWebServices.urlWithWebservicePrefix(
        `/zoruzazozirudav/course/session/${registrationId}`,
      ),
      '',
      { headers: { 'Content-Type': 'application/json' } },
    );
  }

  getWebConferenceUrl(webConferenceClassId: number | string): Observable<{ url?: string }> {
    return this.get(`/webconference/launch/${webConferenceClassId}`);
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.coreWebServices.urlWithWebservicePrefix(path));
  }
}
