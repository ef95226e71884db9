/*
 * Shows the people on the registration's list in up to three parts and sends each change back to
 * the store as an action. Who belongs where is worked out by the selectors, not here, so one move
 * or removal can shift others as well: when a seat is given up, somebody who waits may get it.
 * Only the id of the person moved last is kept in the component. A part without anybody in it
 * isn't shown.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import {
  type RegistrationParticipant,
  selectSeatsLeftAfterRegistration,
  selectUserForRegistration,
  selectUsersForRegularSeats,
  selectUsersForWaitingList,
  selectUsersWithoutPlace,
} from '@app/catalogue/data';
import {
  moveParticipantToRegistrationList,
  moveParticipantToWaitingList,
  toggleParticipantForRegistration,
} from '@app/catalogue/data/registration/registration.actions';
import { setCurrentWizardStep } from '@app/catalogue/data/registration/wizard.actions';
import { EnterLeaveAnimationWithHeight } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ChevronRightComponent } from '@app/ui/status-icons/status-icons';
import { Store } from '@ngrx/store';
import { BlockButtonComponent } from './buttons/block-button.component';
import { ParticipantListComponent } from './participant-list.component';

/** Shows who gets a seat, who has to wait and whose place has gone, and lets the user change it. */
@Component({
  selector: 'vl-course-catalogue-register-multiple-register',
  imports: [
    AsyncPipe,
    BlockButtonComponent,
    ChevronRightComponent,
    EnterLeaveAnimationWithHeight,
    I18nKeyV2Pipe,
    ParticipantListComponent,
  ],
  template: `
    @let seated = regular()?.length;
    @let waiting = waitingList()?.length;
    @if (seated) {
      <vl-participant-list
        heading="zoruzazozirudav::usersToBeRegistered"
        enterLeaveAnimationWithHeight
        [participants]="regular()!"
        [isEditable]="true"
        [otherList]="waiting ? 'below' : undefined"
        [movedId]="movedId()"
        (moved)="onMoveParticipantToWaitingList($event)"
        (removed)="onRemoveParticipant($event)"
      />
    }
    @if (waiting) {
      <vl-participant-list
        heading="zoruzazozirudav::usersToBeAddedToWaitingList"
        enterLeaveAnimationWithHeight
        [participants]="waitingList()!"
        [isEditable]="true"
        [otherList]="seated ? 'above' : undefined"
        [movedId]="movedId()"
        (moved)="onMoveParticipantToRegistrationList($event)"
        (removed)="onRemoveParticipant($event)"
      />
    }
    @if (withoutPlace().length) {
      <vl-participant-list
        heading="zoruzazozirudav::thereAreNoMoreSeatsAvailableForThisSession"
        enterLeaveAnimationWithHeight
        [participants]="withoutPlace()"
        [isEditable]="true"
        (removed)="onRemoveParticipant($event)"
      />
    }
    @if ((seatsLeft() ?? 0) > 0) {
      <vl-block-button (click)="onSearchUsersClicked()">
        <span title>{{ 'zoruzazozirudav::search_users' | i18nkeyv2 | async }}</span>
        <vl-chevron-right postfix />
      </vl-block-button>
    }
  `,
})
export class CourseCatalogueRegisterMultipleRegisterComponent {
  private readonly store = inject(Store);

  /**
   * This list and the next may be undefined, which the template treats like an empty one. People
   * can be moved only while both have somebody in them, since each is told where the other is only
   * then.
   */
  protected readonly regular = this.store.selectSignal(selectUsersForRegularSeats);
  protected readonly waitingList = this.store.selectSignal(selectUsersForWaitingList);
  /**
   * Those in here can only be removed: their list gets no other list and no handler for moving.
   */
  protected readonly withoutPlace = this.store.selectSignal(selectUsersWithoutPlace);
  /**
   * Decides whether the way back to the search is offered. Undefined counts as 0, so the button
   * stays away until the number is known.
   */
  protected readonly seatsLeft = this.store.selectSignal(selectSeatsLeftAfterRegistration);
  /** Not the one who had to make room. */
  protected readonly movedId = signal<number | undefined>(undefined);

  /**
   * Takes the person from the row, not the whole list, and leaves it to the store to fill the
   * seat.
   */
  protected onMoveParticipantToWaitingList(participant: RegistrationParticipant): void {
    this.store.dispatch(moveParticipantToWaitingList({ participant }));
    this.movedId.set(participant.id);
  }

  /**
   * If the seats are full, somebody else has to give way. With Ada on the only seat and Bo and Cy
   * waiting, moving Cy leaves Cy seated and Ada and Bo waiting; movedId becomes Cy's 9, not Ada's
   * 7.
   */
  protected onMoveParticipantToRegistrationList(participant: RegistrationParticipant): void {
    this.store.dispatch(moveParticipantToRegistrationList({ participant }));
    this.movedId.set(participant.id);
  }

  protected onRemoveParticipant(participant: RegistrationParticipant): void {
    // The row takes a moment to leave, and a second press would put them back.
    const isListed = this.store.selectSignal(selectUserForRegistration(participant.id))();
    // Asked at the moment of the press, so after a first press the answer is already no, even
    // though the row is still on the page. The action adds whoever isn't listed, so it may go out
    // only for those who are.
    if (!isListed) return;
    this.store.dispatch(toggleParticipantForRegistration({ participant }));
    // Whoever was moved before may now get another place, without being moved.
    this.movedId.set(undefined);
  }

  /**
   * Index 0 is the step with the search. The list is left as it is, and those on it appear among
   * the results as selected, with the heading of their part; a press there takes them off again.
   */
  protected onSearchUsersClicked(): void {
    this.store.dispatch(setCurrentWizardStep({ id: 'classroom-multi', stepIdx: 0 }));
  }
}
