import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';
import { toSpace } from './answered-space';
import type { UserLearningSpace } from './learning-space';

/** Shows those who lead a learning space how one of its learners is doing. */
@Service()
export class LearningSpaceV2FacilitatorOverviewService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  /** The space as this learner has it. */
  getFacilitatorUserSpacebyId$(classid: string, userId: number): Observable<UserLearningSpace> {
    const path = `/learningspace/userspace/${classid}/facilitator/${userId}`;
    return this.http
      .get<UserLearningSpace | null>(this.coreWebServices.urlWithWebservicePrefix(path))
      .pipe(map(toSpace));
  }
}
