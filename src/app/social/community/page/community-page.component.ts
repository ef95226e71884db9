/*
 * Shows what the store holds for the community and turns clicks into navigation or actions. The
 * ids in the address only trigger determineDisplayType; the display type, the channels and the
 * selected title come back as signals from the store. A click on a channel changes the address,
 * which changes an input and so starts the same round again. Leaving the page resets the display
 * type, because that state is shared with learning spaces.
 */
import { AsyncPipe } from '@angular/common';
import { Component, DestroyRef, effect, inject, input, untracked } from '@angular/core';
import { Router } from '@angular/router';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { ChevronRightComponent } from '@app/ui/status-icons/status-icons';
import { Store } from '@ngrx/store';
import { CommunityContext } from '../community';
import { determineDisplayType, setCommunityDisplayType } from '../community.actions';
import * as selectors from '../community.selectors';
import { CommunityThreadComponent } from '../thread/community-thread.component';
import { CommunityThreadsComponent } from '../threads/community-threads.component';

/** All channels of the community, one of them, or a single thread: whatever the route names. */
@Component({
  imports: [
    AsyncPipe,
    BillboardComponent,
    ChevronRightComponent,
    CommunityThreadComponent,
    CommunityThreadsComponent,
    EmptyListComponent,
    FailedListComponent,
    I18nKeyV2Pipe,
    PlaceholderItemComponent,
  ],
  templateUrl: './community-page.component.html',
  styleUrl: './community-page.component.scss',
})
export class CommunityPageComponent {
  /**
   * These three are read only to notice a change. The selected channel itself is taken from the
   * store, so the two must follow the same address.
   */
  readonly channelid = input<string>();
  readonly threadid = input<string>();
  readonly messageid = input<string>();

  private readonly store = inject(Store);
  private readonly router = inject(Router);

  protected readonly context = CommunityContext.COMMUNITY;
  protected readonly displayType = this.store.selectSignal(selectors.selectCommunityDisplayType);
  protected readonly channels = this.store.selectSignal(selectors.selectVisibleChannels);
  protected readonly isLoading = this.store.selectSignal(selectors.selectCommunityChannelsLoading);
  protected readonly failure = this.store.selectSignal(selectors.selectCommunityChannelsFailure);
  protected readonly selectedChannelId = this.store.selectSignal(selectors.selectSelectedChannelId);
  protected readonly title = this.store.selectSignal(selectors.selectSelectedChannelTitle);

  constructor() {
    // The page stays when only the ids in its address change.
    effect(() => {
      // Reading the inputs makes the effect depend on them, though their values aren't used.
      // Without untracked, signals read during the dispatch would become dependencies too and
      // could run it again.
      this.channelid();
      this.threadid();
      this.messageid();
      untracked(() => this.determineDisplayType());
    });
    // Or a learning space would go on with the thread that was read here.
    inject(DestroyRef).onDestroy(() =>
      this.store.dispatch(setCommunityDisplayType({ displayType: 'THREADS' })),
    );
  }

  protected determineDisplayType(): void {
    this.store.dispatch(determineDisplayType());
  }

  /**
   * Nothing is dispatched here: the selection follows from the address, so the back button works
   * for it as well.
   */
  protected onChannelTitleClick(id: number): void {
    void this.router.navigate(['v2', 'community', 'channel', String(id)]);
  }

  /**
   * The failure carries the very action that failed to load, so one method serves whichever
   * request it was.
   */
  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }
}
