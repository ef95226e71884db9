import { computed, Directive, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { Store } from '@ngrx/store';
import { billboardImageOf, selectActivity, selectActivityFailure } from '../data';
import { getActivity } from '../data/activity.actions';

/** What the details pages of all kinds share: each shows the activity that its address names. */
@Directive()
export abstract class ActivityReadmoreBaseComponent {
  protected readonly store = inject(Store);
  private readonly params = toSignal(inject(ActivatedRoute).params, { requireSync: true });

  protected readonly activity = this.store.selectSignal(selectActivity);
  protected readonly isLoaded = computed(() => this.activity().classid !== undefined);
  protected readonly failure = this.store.selectSignal(selectActivityFailure);
  protected readonly isLoading = computed(() => !this.isLoaded() && !this.failure());
  /** It needn't wait for the activity. */
  protected readonly activityImageUrl = computed(() => billboardImageOf(this.params()));

  constructor() {
    // Once all fields are there, also those of the heirs. The page stays when the address leads on to
    // another activity of its kind.
    effect(() => {
      this.params();
      untracked(() => this.load());
    });
  }

  protected load(): void {
    this.store.dispatch(getActivity());
  }
}
