import { computed, Directive, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { LoadFailure } from '@app/core/session/loading.actions';
import { Store } from '@ngrx/store';
import { selectActivity, selectActivityBillboardImageUrl, selectActivityFailure } from '../data';
import { getActivity } from '../data/activity.actions';

/** What the details pages of all kinds share: each shows the activity that its address names. */
@Directive()
export abstract class ActivityReadmoreBaseComponent {
  protected readonly store = inject(Store);

  protected readonly activity = this.store.selectSignal(selectActivity);
  protected readonly isLoaded = computed(() => this.activity().classid !== undefined);
  protected readonly failure = this.store.selectSignal(selectActivityFailure);
  protected readonly isLoading = computed(() => !this.isLoaded() && !this.failure());
  private readonly billboardImage = this.store.selectSignal(selectActivityBillboardImageUrl);
  protected readonly activityImageUrl = computed(() =>
    this.isLoaded() ? this.billboardImage() : undefined,
  );

  constructor() {
    // The page stays when the address leads on to another activity of its kind.
    inject(ActivatedRoute)
      .params.pipe(takeUntilDestroyed())
      .subscribe(() => this.load());
  }

  protected load(): void {
    this.store.dispatch(getActivity());
  }

  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }
}
