import { HttpClient, HttpParams, type HttpResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { UriComponentParameterCodec } from '@app/core/server/uri-component-parameter-codec';
import { map, type Observable } from 'rxjs';
import type { AssignmentSummary, AssignmentUserSummary } from './assignment-summary';

/** What people have handed in, for those who grade it. @public */
@Service()
export class AssignmentGradeService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getWidgetModeratorAssignments(): Observable<AssignmentSummary[]> {
    return this.getList('widget/assignments');
  }

  getWidgetModeratorUsers(): Observable<AssignmentUserSummary[]> {
    return this.getList('widget/users');
  }

  getModeratorAssignments(id: number): Observable<unknown> {
    return this.http.get(this.url(`ungraded/${id}`));
  }

  getUserSessionsByAssignmentSessionId(first: number, second: number): Observable<unknown> {
    return this.http.get(this.url(`ungradedusersessions/${first}/${second}`));
  }

  gradeAssignment(
    id: number,
    grade: string,
    status: string,
    feedback: string,
  ): Observable<unknown> {
    const encoder = new UriComponentParameterCodec();
    const body = new HttpParams({ fromObject: { grade, status, feedback }, encoder }).toString();
    return this.http.post(this.url(`gradeuserassignment/${id}`), body, { headers: formHeaders() });
  }

  /** Sends the first file that was chosen. */
  uploadFeedbackDesktop(id: number, { files }: HTMLInputElement): Observable<unknown> {
    const form = new FormData();
    if (files?.[0]) form.append('file', files[0]);
    const headers = { Accept: '*/*' };
    return this.http.post(this.url(`${id}/uploadfeedback`), form, { headers });
  }

  deleteFeedbackFile(id: number): Observable<HttpResponse<unknown>> {
    return this.http.post(this.url(`deletefeedbackfile/${id}`), '', { observe: 'response' });
  }

  private getList<T>(path: string): Observable<NonNullable<T>[]> {
    return this.http.get<T[] | null>(this.url(path)).pipe(map(listOf));
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/assignment/${path}`);
  }
}
