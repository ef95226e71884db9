/*
 * Shows up to three lists, read as signals from the store, so they follow when the seats or the
 * chosen users change. The selectors have already divided the users, and the template only leaves
 * out the lists that are empty. While the number of seats is unknown, no list appears.
 */
import { Component, inject } from '@angular/core';
import {
  selectUsersForRegularSeats,
  selectUsersForWaitingList,
  selectUsersWithoutPlace,
} from '@app/catalogue/data';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { Store } from '@ngrx/store';
import { ParticipantListComponent } from './participant-list.component';

/** Shows once more who is going to be registered, who waits, and whose place has gone. */
@Component({
  selector: 'vl-catalogue-register-confirm-multiple',
  imports: [EnterLeaveAnimation, ParticipantListComponent],
  template: `
    @if (regular()?.length) {
      <vl-participant-list
        heading="zoruzazozirudav::usersToBeRegistered"
        enterLeaveAnimation
        [participants]="regular()!"
      />
    }
    @if (waitingList()?.length) {
      <vl-participant-list
        heading="zoruzazozirudav::usersToBeAddedToWaitingList"
        enterLeaveAnimation
        [participants]="waitingList()!"
      />
    }
    @if (withoutPlace().length) {
      <vl-participant-list
        heading="zoruzazozirudav::thereAreNoMoreSeatsAvailableForThisSession"
        enterLeaveAnimation
        [participants]="withoutPlace()"
      />
    }
  `,
})
export class CatalogueRegisterConfirmMultipleComponent {
  /**
   * Has to stay above the other fields, which use it as they are initialised, in order.
   */
  private readonly store = inject(Store);
  /**
   * Undefined while the seats are unknown, hence the `?.` in the template; the `!` is fine inside
   * the condition.
   */
  protected readonly regular = this.store.selectSignal(selectUsersForRegularSeats);
  protected readonly waitingList = this.store.selectSignal(selectUsersForWaitingList);
  protected readonly withoutPlace = this.store.selectSignal(selectUsersWithoutPlace);
}
