import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { AssignmentSummary, AssignmentUserSummary } from './assignment-summary';

/** What people have handed in, for those who grade it. */
@Service()
export class AssignmentGradeService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getWidgetModeratorAssignments(): Observable<AssignmentSummary[]> {
    return this.http.get<AssignmentSummary[]>(this.url('assignments'));
  }

  getWidgetModeratorUsers(): Observable<AssignmentUserSummary[]> {
    return this.http.get<AssignmentUserSummary[]>(this.url('users'));
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/assignment/widget/${path}`);
  }
}
