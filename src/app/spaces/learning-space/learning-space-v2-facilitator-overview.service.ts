import { inject, Service } from '@angular/core';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import { toSpace } from './answered-space';
import type { UserLearningSpace } from './learning-space';

/** Shows those who lead a learning space how one of its learners is doing. */
@Service()
export class LearningSpaceV2FacilitatorOverviewService {
  private readonly platform = inject(Platform);

  /** The space as this learner has it. */
  getFacilitatorUserSpacebyId$(classid: string, userId: number): Observable<UserLearningSpace> {
    const path = `/learningspace/userspace/${classid}/facilitator/${userId}`;
    return this.platform.get<UserLearningSpace | null>(path).pipe(map(toSpace));
  }
}
