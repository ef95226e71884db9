/*
 * Turns what graders do into requests below "/assignment". Most calls go through `Platform`; the
 * upload and the deletion use `HttpClient` directly, because they need their own headers or the
 * whole response, and take only the address from `Platform`. Nothing is kept between calls, and
 * errors are left to whoever subscribes.
 */
import { HttpClient, type HttpResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { AssignmentSummary, AssignmentUserSummary } from './assignment-summary';

/** What people have handed in, for those who grade it. @public */
@Service()
export class AssignmentGradeService {
  private readonly http = inject(HttpClient);
  private readonly platform = inject(Platform);

  getWidgetModeratorAssignments(): Observable<AssignmentSummary[]> {
    return this.getList('widget/assignments');
  }

  getWidgetModeratorUsers(): Observable<AssignmentUserSummary[]> {
    return this.getList('widget/users');
  }

  getModeratorAssignments(id: number): Observable<unknown> {
    return this.platform.get(`/assignment/ungraded/${id}`);
  }

  getUserSessionsByAssignmentSessionId(first: number, second: number): Observable<unknown> {
    return this.platform.get(`/assignment/ungradedusersessions/${first}/${second}`);
  }

  gradeAssignment(
    id: number,
    grade: string,
    status: string,
    feedback: string,
  ): Observable<unknown> {
    // Sent as form fields: a grade of "A+" travels as "grade=A%2B".
    const form = { grade, status, feedback };
    return this.platform.postForJson(`/assignment/gradeuserassignment/${id}`, form);
  }

  /** Sends the first file that was chosen. */
  uploadFeedbackDesktop(id: number, { files }: HTMLInputElement): Observable<unknown> {
    const form = new FormData();
    // With no file chosen the request is still sent, only without a "file" part.
    if (files?.[0]) form.append('file', files[0]);
    // Replaces the Accept header that Angular would otherwise add. No Content-Type is set, as the
    // browser must write it itself with the boundary of the form's parts.
    const headers = { Accept: '*/*' };
    return this.http.post(this.platform.url(`/assignment/${id}/uploadfeedback`), form, { headers });
  }

  /**
   * Emits the whole response, so a caller can read the status and not just the body.
   */
  deleteFeedbackFile(id: number): Observable<HttpResponse<unknown>> {
    const url = this.platform.url(`/assignment/deletefeedbackfile/${id}`);
    return this.http.post(url, '', { observe: 'response' });
  }

  /**
   * Shared by both widget lists. The server may answer null, yet callers get a list and need no
   * check of their own.
   */
  private getList<T>(path: string): Observable<NonNullable<T>[]> {
    return this.platform.get<T[] | null>(`/assignment/${path}`).pipe(map(listOf));
  }
}
