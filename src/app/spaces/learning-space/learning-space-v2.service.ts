import { HttpClient } from '@angular/common/http';
import { computed, inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import type { FacilitatorSpace, UserLearningSpace } from './learning-space';
import { selectFacilitators } from './learning-space.selectors';

/** The requests about learning spaces, and what the user is in the open one. */
@Service()
export class LearningSpaceV2Service {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly facilitators = inject(Store).selectSignal(selectFacilitators);

  /** Whether the user leads the open space, in whatever view they have it. */
  readonly currentUserIsFacilitator = computed(() => {
    const userId = this.coreWebServices.getCurrentUserId();
    return this.facilitators().some(({ userid }) => userid === userId);
  });

  getSpace$(classid: string, facilitatorView = false): Observable<UserLearningSpace> {
    return this.get(`userspace/${classid}${facilitatorView ? '?facilitatorView=true' : ''}`);
  }

  /** Those that the user leads. */
  getFacilitatorLearningSpaces$(): Observable<FacilitatorSpace[]> {
    return this.get('facilitator');
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.coreWebServices.urlWithWebservicePrefix(`/learningspace/${path}`));
  }
}
