/*
 * Reads the outcome of a registration from the store, sorts the participants by it, and sends the
 * user on to the course. The fields are signals on the store, some of them bound to the signed-in
 * user's id, which is taken once on creation. A click leads either to the user's own registration
 * or back to the course in the catalogue. When the component is destroyed it clears the state it
 * has drawn from, so that state has to last until then.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, DestroyRef, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import {
  type RegistrationResult,
  selectAnybodyRegistered,
  selectAnyRegistrationRequested,
  selectApprovedRegistrationResults,
  selectIsRegistered,
  selectRegistrationFailure,
  selectRegistrationIdForUser,
  selectRegistrationRequestedForUser,
  selectRegistrationResultOnlyForUser,
  selectRegistrationWaitingForUser,
  selectRequestedRegistrationResults,
  selectUnansweredRegistrationResults,
  selectUnregisteredParticipants,
  selectUsersForRegistration,
  selectWaitingRegistrationResults,
} from '@app/catalogue/data';
import { purgeCatalogueCourse } from '@app/catalogue/data/browsing/catalogue.actions';
import { purgeClassroomCourse } from '@app/catalogue/data/classroom/classroom-readmore.actions';
import {
  goToCatalogReadmorePage,
  goToRegisteredCourse,
  purgeRegistrationState,
} from '@app/catalogue/data/registration/registration.actions';
import { removeWizard } from '@app/catalogue/data/registration/wizard.actions';
import { historyPurge } from '@app/core/navigation/history.actions';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { FloatingActionPanelComponent } from '@app/ui/floating-action-panel.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { Store } from '@ngrx/store';
import { ParticipantListComponent } from '../colleagues/participant-list.component';
import { hideBarButtons } from '../frame/hide-bar-buttons';

/** Says who is registered, who waits and who isn't registered, and leads to the course. */
@Component({
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    FloatingActionPanelComponent,
    I18nKeyV2Pipe,
    ParticipantListComponent,
  ],
  templateUrl: './course-catalog-register-receipt.component.html',
  styles: `
    :host {
      display: block;
      padding: 20px;
    }
  `,
})
export class CourseCatalogRegisterReceiptComponent {
  private readonly store = inject(Store);
  /**
   * A snapshot: the ids are those from the moment of creation, and they're strings until `Number`
   * converts them.
   */
  private readonly ids = inject(ActivatedRoute).snapshot.params;
  /**
   * Converted because the ids of participants and results are compared as numbers.
   */
  private readonly userId = Number(inject(CoreWebServices).getCurrentUserId());

  private readonly participants = this.store.selectSignal(selectUsersForRegistration);
  /** Not known any more when the app starts on this page. */
  protected readonly anybodyIsRegistered = this.store.selectSignal(selectAnybodyRegistered);
  protected readonly isOnlyForUser = this.store.selectSignal(
    selectRegistrationResultOnlyForUser(this.userId),
  );
  protected readonly userIsRegistered = this.store.selectSignal(selectIsRegistered(this.userId));
  /**
   * Serves as the `courseinstanceid` of the page the button leads to. A missing id and 0 are
   * treated alike there: no registration to go to.
   */
  private readonly userRegistrationId = this.store.selectSignal(
    selectRegistrationIdForUser(this.userId),
  );
  protected readonly userIsRequested = this.store.selectSignal(
    selectRegistrationRequestedForUser(this.userId),
  );
  protected readonly userIsWaiting = this.store.selectSignal(
    selectRegistrationWaitingForUser(this.userId),
  );
  protected readonly someAreRequested = this.store.selectSignal(selectAnyRegistrationRequested);

  private readonly approved = this.store.selectSignal(selectApprovedRegistrationResults);
  private readonly requested = this.store.selectSignal(selectRequestedRegistrationResults);
  private readonly waiting = this.store.selectSignal(selectWaitingRegistrationResults);
  private readonly unanswered = this.store.selectSignal(selectUnansweredRegistrationResults);
  /**
   * The order here is the order of the groups, and one without participants is dropped along with
   * its heading. With Ann requested and Bo approved, two are left: `usersApproved` with Bo, then
   * `usersAwaitingApproval` with Ann.
   */
  protected readonly groups = computed(() =>
    [
      { heading: 'zoruzazozirudav::usersApproved', participants: this.of(this.approved()) },
      {
        heading: 'zoruzazozirudav::usersAwaitingApproval',
        participants: this.of(this.requested()),
      },
      {
        heading: 'zoruzazozirudav::usersAddedToWaitingList',
        participants: this.of(this.waiting()),
      },
      {
        heading: 'zoruzazozirudav::usersPerhapsRegistered',
        participants: this.of(this.unanswered()),
      },
    ].filter(({ participants }) => participants.length > 0),
  );
  /**
   * Kept apart from `groups`: whoever is in here is listed as not registered, and doesn't go
   * through `of`.
   */
  protected readonly unregistered = this.store.selectSignal(selectUnregisteredParticipants);
  protected readonly refusal = this.store.selectSignal(selectRegistrationFailure);

  constructor() {
    hideBarButtons();
    // Waits for the end of the component instead of the click, because the page still draws from
    // this state and `onGoToCourseClick` reads the registration id from it. It also covers leaving
    // by any other way.
    inject(DestroyRef).onDestroy(() => this.cleanUp());
  }

  protected onGoToCourseClick(): void {
    // Both conditions are needed for the user's own course. With a cancelled registration the
    // server may still have sent an id, say 9, but the user isn't registered, so the way leads to
    // the catalogue. The same goes for someone who has registered only colleagues.
    const courseinstanceid = this.userRegistrationId();
    // The server may have answered that nothing has come of it, or not at all.
    if (!this.userIsRegistered() || !courseinstanceid) {
      const courseclassclassid = Number(this.ids['courseclassclassid']);
      this.store.dispatch(goToCatalogReadmorePage({ courseclassclassid }));
      return;
    }
    const courseclassid = Number(this.ids['courseclassid']);
    // Goes before the navigation; afterwards it could take away what the course's page has just
    // begun to load.
    this.store.dispatch(purgeClassroomCourse());
    this.store.dispatch(goToRegisteredCourse({ courseclassid, courseinstanceid }));
  }

  /**
   * Keeps the order of the results, not that of the participants. `flatMap` over `filter` lets a
   * result without a known participant vanish, where `find` would leave an undefined entry in the
   * list. A user with two results would be listed twice.
   */
  private of(results: RegistrationResult[]) {
    return results.flatMap(({ syntheticUserId }) =>
      this.participants().filter(({ id }) => id === syntheticUserId),
    );
  }

  /** Nothing leads back into the registration, and the course's page loads its seats anew. */
  private cleanUp(): void {
    // The receipt doesn't know whether the registration was for oneself or for colleagues, so it
    // removes both wizards. At least one of these ids may have no wizard in the store.
    for (const action of [
      removeWizard({ id: 'classroom-single' }),
      removeWizard({ id: 'classroom-multi' }),
      purgeRegistrationState(),
      historyPurge(),
      purgeCatalogueCourse(),
    ]) {
      this.store.dispatch(action);
    }
  }
}
