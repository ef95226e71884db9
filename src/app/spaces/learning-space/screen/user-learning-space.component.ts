/*
 * Opens the space that the address names and shows what the store holds of it. One effect follows
 * the id and requests the space; another turns the parameter of a notification into a selected
 * tab. The facilitator view is state shared with the list, which sets it before coming here, while
 * this screen clears it on a change of space and on leaving. It must be settled before the space
 * is requested, since it decides whether the request is forced.
 */
import { Component, computed, DestroyRef, effect, inject, input, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { leadsBack } from '@app/core/navigation/visit';
import { selectIsMaxWidth767 } from '@app/core/session/front-end-env.selectors';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { TextPlaceholderComponent } from '@app/activities/readmore';
import { setCommunityDisplayType } from '@app/social/community/community.actions';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { TabSelectorComponent } from '@app/ui/tab-selector/tab-selector.component';
import { Store } from '@ngrx/store';
import { LearningSpaceCommunityComponent } from '../community/learning-space-community.component';
import { LearningSpaceFeedComponent } from '../feed/learning-space-feed.component';
import { LearningSpaceFilesComponent } from '../files/learning-space-files.component';
import type { LearningSpaceTabType } from '../learning-space';
import {
  clearFacilitatorView,
  getUserSpace,
  setFacilitatorView,
  setLearningSpaceTab,
} from '../learning-space.actions';
import * as selectors from '../learning-space.selectors';
import { LearningSpaceMembersComponent } from '../members/learning-space-members.component';
import { LearningSpaceDescriptionComponent } from '../overview/description.component';
import { FacilitatorOverviewComponent } from '../overview/facilitator-overview.component';
import { FacilitatorStructureComponent } from '../overview/facilitator-structure.component';
import { LearningSpaceUserOverviewComponent } from '../overview/user-overview.component';
import { learningSpaceTabs } from './learning-space-tabs';

/** One learning space. On a large display, its members and its feed always stand beside the tabs. */
@Component({
  imports: [
    BillboardComponent,
    FacilitatorOverviewComponent,
    FacilitatorStructureComponent,
    FailedListComponent,
    LearningSpaceCommunityComponent,
    LearningSpaceDescriptionComponent,
    LearningSpaceFeedComponent,
    LearningSpaceFilesComponent,
    LearningSpaceMembersComponent,
    LearningSpaceUserOverviewComponent,
    PlaceholderItemComponent,
    TabSelectorComponent,
    TextPlaceholderComponent,
  ],
  templateUrl: './user-learning-space.component.html',
  styleUrl: './user-learning-space.component.scss',
})
export class UserLearningSpaceComponent {
  /**
   * Text, as it comes from the address, and compared strictly with the id of the space led last.
   */
  readonly classid = input.required<string>();
  /** "activityfeed" when a notification has led here. */
  readonly wantedTab = input<string>(undefined, { alias: 'active-tab' });

  private readonly store = inject(Store);
  private readonly facilitatorView = this.store.selectSignal(selectors.selectFacilitatorView);
  private readonly lastLed = this.store.selectSignal(selectors.selectLastLedSpace);
  private readonly selectedTab = this.store.selectSignal(selectors.selectActiveTabType);
  private readonly hasDescription = this.store.selectSignal(
    selectors.selectUserSpaceHasTeaserOrDescription,
  );
  private readonly smallDisplay = this.store.selectSignal(selectIsMaxWidth767);

  protected readonly isLoading = this.store.selectSignal(selectors.selectUserSpaceLoading);
  protected readonly failure = this.store.selectSignal(selectors.selectUserSpaceFailure);
  protected readonly space = this.store.selectSignal(selectors.selectUserSpace);
  /**
   * Anything but a definite true counts as a large display.
   */
  protected readonly isSmallDisplay = computed(() => this.smallDisplay() === true);
  protected readonly tabs = computed(() =>
    learningSpaceTabs({
      facilitatorView: this.facilitatorView(),
      isSmallDisplay: this.isSmallDisplay(),
      hasDescription: this.hasDescription(),
    }),
  );
  /** The first one, when the selected tab isn't for this user or for a display of this size. */
  protected readonly activeTab = computed(
    () => (this.tabs().find(({ type }) => type === this.selectedTab()) ?? this.tabs()[0])?.type,
  );

  constructor() {
    const router = inject(Router);
    // Read right here, because the router drops the current navigation once it has ended, which
    // may happen before the effect runs.
    const comesBack = leadsBack(router.currentNavigation());
    // Tells the first run from later ones. The first keeps a facilitator view that the list has
    // set; the later ones clear it.
    let isOpen = false;
    // The screen stays when only the id in its address changes.
    effect(() => {
      // The only signal that this effect follows. The steps below read the facilitator view and
      // also change it, so tracking them could run the effect again and request the space twice.
      const classid = this.classid();
      untracked(() => {
        // Whoever leads one space may be a learner in the next.
        if (isOpen) this.store.dispatch(clearFacilitatorView());
        else if (comesBack) this.leadAgain(classid);
        isOpen = true;
        this.open(classid);
      });
    });
    effect(() => {
      // Removing the parameter below changes this input, and the effect then ends here.
      if (this.wantedTab() !== 'activityfeed') return;
      untracked(() => this.showTab('FEED'));
      // Whoever comes back finds the tab that they left, and the next notification can lead here again.
      void untracked(() => router.navigate([], { queryParams: {}, replaceUrl: true }));
    });
    // The view would otherwise outlast the screen and give the facilitators' tabs to a space
    // opened later as a learner.
    inject(DestroyRef).onDestroy(() => this.store.dispatch(clearFacilitatorView()));
  }

  /**
   * The cast checks nothing at run time. A type that isn't among the current tabs makes activeTab
   * fall back to the first one.
   */
  protected showTab(activeTabType: string): void {
    this.store.dispatch(
      setLearningSpaceTab({ activeTabType: activeTabType as LearningSpaceTabType }),
    );
  }

  /**
   * The failure holds the action to repeat, with its classid.
   */
  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }

  /** Those who lead the space leave it to read one of its documents, too. */
  private leadAgain(classid: string): void {
    // If 12 was led last, coming back to 12 restores both the view and its tab, while 13 changes
    // nothing. With no such space the comparison is with undefined, which equals no id.
    const led = this.lastLed();
    if (led?.classid !== classid) return;
    this.store.dispatch(setFacilitatorView());
    this.showTab(led.activeTabType);
  }

  private open(classid: string): void {
    // A thread may still be open that was read elsewhere.
    this.store.dispatch(setCommunityDisplayType({ displayType: 'THREADS' }));
    // Reads the view at the moment of the call, thus after it has been cleared or restored.
    this.store.dispatch(getUserSpace({ classid, forceUpdate: this.facilitatorView() }));
  }
}
