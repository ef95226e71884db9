import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { UserLearningSpace } from './learning-space';

/** Shows those who lead a learning space how one of its learners is doing. */
@Service()
export class LearningSpaceV2FacilitatorOverviewService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  /** The space as this learner has it. */
  getFacilitatorUserSpacebyId$(classid: string, userId: number): Observable<UserLearningSpace> {
    return this.http.get<UserLearningSpace>(
      this.coreWebServices.urlWithWebservicePrefix(
        `/learningspace/userspace/${classid}/facilitator/${userId}`,
      ),
    );
  }
}
