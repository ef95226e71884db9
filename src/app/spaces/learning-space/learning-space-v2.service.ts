import { computed, inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import { Store } from '@ngrx/store';
import { map, type Observable } from 'rxjs';
import { toFacilitatorSpaces, toSpace } from './answered-space';
import type { FacilitatorSpace, UserLearningSpace } from './learning-space';
import { selectFacilitators } from './learning-space.selectors';

/** The requests about learning spaces, and what the user is in the open one. */
@Service()
export class LearningSpaceV2Service {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly platform = inject(Platform);
  private readonly facilitators = inject(Store).selectSignal(selectFacilitators);

  /** Whether the user leads the open space, in whatever view they have it. */
  readonly currentUserIsFacilitator = computed(() => {
    const userId = this.coreWebServices.getCurrentUserId();
    return this.facilitators().some(({ userid }) => userid === userId);
  });

  getSpace$(classid: string, facilitatorView = false): Observable<UserLearningSpace> {
    const query = facilitatorView ? '?facilitatorView=true' : '';
    return this.get<UserLearningSpace | null>(`userspace/${classid}${query}`).pipe(map(toSpace));
  }

  /** Those that the user leads. */
  getFacilitatorLearningSpaces$(): Observable<FacilitatorSpace[]> {
    return this.get<FacilitatorSpace[] | null>('facilitator').pipe(map(toFacilitatorSpaces));
  }

  private get<T>(path: string): Observable<T> {
    return this.platform.get<T>(`/learningspace/${path}`);
  }
}
