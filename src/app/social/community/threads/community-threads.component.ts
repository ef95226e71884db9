/*
 * Shows the threads of one channel, read from the store through a selector made for that channel,
 * and asks Drafts whether the form for a new thread is open there. Clicks and retries go back to
 * the store as actions. The component also listens to the actions themselves: when a thread has
 * been created in its channel, it waits for the next loaded list, then for the rendering, and then
 * brings the last card into view and focuses it.
 */
import { AsyncPipe, DatePipe } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  Injector,
  input,
  viewChildren,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Drafts } from '@app/core/requests/drafts.service';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import {
  EnterLeaveAnimation,
  EnterLeaveAnimationWithHeightAndMarginBottom,
} from '@app/core/view/animations';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { take } from 'rxjs';
import { CommunityContext } from '../community';
import { createThreadSuccess, displayThreadWithId, getThreadsSuccess } from '../community.actions';
import * as selectors from '../community.selectors';
import { UserIndicatorComponent } from '../user-indicator.component';
import { CommunityCreateThreadComponent } from './community-create-thread.component';
import { NewIconComponent } from './new-icon.component';

/** The threads of a channel. The host's heading carries the attribute `title`. */
@Component({
  selector: 'vl-communityv2-threads',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    BitByBitPipe,
    CommunityCreateThreadComponent,
    DatePipe,
    EmptyListComponent,
    EnterLeaveAnimation,
    EnterLeaveAnimationWithHeightAndMarginBottom,
    FailedListComponent,
    I18nKeyV2Pipe,
    NewIconComponent,
    PlaceholderItemComponent,
    SafePipe,
    UserIndicatorComponent,
  ],
  templateUrl: './community-threads.component.html',
  styleUrl: './community-threads.component.scss',
})
export class CommunityThreadsComponent {
  readonly hasCommunity = input<boolean>();
  readonly canCreate = input(false);
  /**
   * The default 0 agrees with the form, which also uses 0 for its draft when it gets no channel.
   */
  readonly channelId = input(0);
  readonly context = input<CommunityContext>(CommunityContext.COMMUNITY);

  private readonly actions = inject(Actions);
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);
  private readonly store = inject(Store);
  private readonly cards = viewChildren<ElementRef<HTMLElement>>('card');
  /**
   * A signal inside a signal: the selector depends on the channel, so a new channel id yields a
   * new inner signal. Hence the double call below, the first for the signal, the second for its
   * value.
   */
  private readonly threadsOfChannel = computed(() =>
    this.store.selectSignal(selectors.selectThreadsOfChannel(this.channelId())),
  );

  protected readonly threads = computed(() => this.threadsOfChannel()() ?? []);
  protected readonly isLoading = this.store.selectSignal(selectors.selectCommunityThreadsLoading);
  protected readonly failure = this.store.selectSignal(selectors.selectCommunityThreadsFailure);
  /**
   * An undefined `hasCommunity` counts as no. With a community, an empty list keeps its header
   * only in the context COMMUNITY; elsewhere it takes at least one thread.
   */
  protected readonly hasHeader = computed(
    () =>
      this.hasCommunity() === true &&
      (this.threads().length > 0 || this.context() === CommunityContext.COMMUNITY),
  );
  /**
   * Passed as a function because the inputs have no values from the host yet when this field is
   * initialised. For channel 6 it gives "thread 6", the place where the form writes.
   */
  protected readonly displayCreateThread = inject(Drafts).isOpenAt(
    () => `thread ${this.channelId()}`,
  );

  constructor() {
    // The success of a thread in another channel arrives here as well, so the channel is compared
    // first. Without an argument, `takeUntilDestroyed` works only in an injection context, which
    // the constructor is.
    this.actions.pipe(ofType(createThreadSuccess), takeUntilDestroyed()).subscribe(({ thread }) => {
      if (thread.channelId === this.channelId()) this.showCreated();
    });
  }

  protected onThreadClick(threadId: number): void {
    this.store.dispatch(displayThreadWithId({ threadId }));
  }

  /** A new thread comes last. Out of sight, it would seem to be lost. The form has taken the focus along. */
  private showCreated(): void {
    // With no cards, `at(-1)` is undefined and nothing happens. "nearest" leaves a card that is
    // already visible where it is, and `preventScroll` keeps the focus from moving the page a
    // second time.
    const show = () => {
      const card = this.cards().at(-1)?.nativeElement;
      card?.scrollIntoView({ behavior: 'instant', block: 'nearest' });
      card?.querySelector('button')?.focus({ preventScroll: true });
    };
    // The order matters: first the reloaded list, then its rendering, as before that the last card
    // would be an older thread. `take(1)` keeps later reloads from pulling the user back here.
    // This runs outside an injection context, so the destroy reference and the injector are passed
    // along; leaving the page ends the wait.
    this.actions
      .pipe(ofType(getThreadsSuccess), take(1), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => afterNextRender(show, { injector: this.injector }));
  }

  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }
}
