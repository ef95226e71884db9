/*
 * Lets the user tick search results, one at a time or all together, and puts them on the list of
 * the registration only on OK. Until then the ticks are a selection in the store, apart from the
 * list. The search form and the rows don't know each other; both work on the same store. OK and
 * cancel leave the page in the same way.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import {
  addSearchSelectionToUsersForRegistration,
  toggleAllSearchResultParticipants,
} from '@app/catalogue/data/registration/registration.actions';
import { historyGoBack, historyPop } from '@app/core/navigation/history.actions';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { ColleagueSearchComponent } from './colleague-search.component';
import { ParticipantComponent } from './participant.component';
import { SearchResults } from './search-results';

/** Finds colleagues, on a page of its own, and puts them on the list of the registration. */
@Component({
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    BillboardComponent,
    BitByBitPipe,
    ColleagueSearchComponent,
    EnterLeaveAnimation,
    I18nKeyV2Pipe,
    MatCheckbox,
    ParticipantComponent,
  ],
  templateUrl: './course-catalog-register-search-participants.component.html',
  styleUrl: './course-catalog-register-search-participants.component.scss',
})
export class CourseCatalogRegisterSearchParticipantsComponent extends SearchResults {
  /**
   * Read once, when the page is created, and used to keep the user out of the box that ticks
   * everybody.
   */
  protected readonly currentUserId = inject(CoreWebServices).getCurrentUserId();

  /**
   * The user and those listed already can't be ticked by that box, so they don't count. If Ada is
   * the user, Bo is listed and Cy is ticked, only Cy is left and the answer is true.
   */
  protected readonly areAllSelected = computed(() => {
    const others = this.results().filter(
      (participant) => participant.id !== this.currentUserId && !this.isListed(participant),
    );
    // every() is true for an empty array, so without the check of the length the box would look
    // ticked when there is nobody to tick.
    return others.length > 0 && others.every((participant) => this.isSelected(participant));
  });

  protected onToggleAllParticipants(select: boolean): void {
    const { currentUserId } = this;
    this.store.dispatch(toggleAllSearchResultParticipants({ select, currentUserId }));
  }

  /**
   * The selection has to be added before the page is left.
   */
  protected onOkClicked(): void {
    this.store.dispatch(addSearchSelectionToUsersForRegistration());
    this.onCancelClicked();
  }

  /**
   * Also the end of onOkClicked, so nothing that should happen on cancel alone may go in here.
   */
  protected onCancelClicked(): void {
    this.store.dispatch(historyPop());
    this.store.dispatch(historyGoBack());
  }
}
