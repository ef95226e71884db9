/*
 * Turns the actions of a class registration into requests, further actions and navigation. Class
 * details and found colleagues come back as success actions for the reducer, while the wizard's
 * button leads either to the next step or, on the last one, to completeRegistration. From there
 * one stream puts the results into the store, announces the changed activities, waits a moment and
 * asks for the receipt. What is sent is read from the store and the address when an action
 * arrives, so the class, the participants and their answers have to be in the state before the
 * last button is pressed.
 */
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { ActivityType } from '@app/activities/data';
import { historyGoBack, historyPop } from '@app/core/navigation/history.actions';
import { selectRouteParams } from '@app/core/navigation/router.selectors';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { failureOf, lost, refusalOf } from '@app/core/server/failure';
import { requestEffect, screenEffect } from '@app/core/requests/request-effect';
import { loadEffect } from '@app/core/requests/load-effect';
import { giveUp, requestFailed } from '@app/core/requests/loading.actions';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  catchError,
  concat,
  filter,
  first,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  takeUntil,
  tap,
  throwError,
  timer,
} from 'rxjs';
import { activitiesHaveChanged } from '../activities-have-changed';
import { selectSelectedClassId } from '../browsing/catalogue-course.selectors';
import { getCatalogCourse } from '../browsing/catalogue.actions';
import { ClassroomV2Service } from '../classroom-v2.service';
import { selectParticipantAnswersFormBody, selectVeuAnswersFormBody } from './answers.selectors';
import type { RegistrationParticipant, RegistrationResult } from './registration';
import { selectCanCompleteRegistration, selectNewCompletion } from './registration-steps.selectors';
import * as actions from './registration.actions';
import * as selectors from './registration.selectors';
import { selectSearchQueryParameters } from './search.selectors';
import { incrementWizardStep, markCurrentWizardStep, removeWizard } from './wizard.actions';
import { selectWizardStepIsLast } from './wizard.selectors';

/** How long the full progress bar is seen before the receipt. */
const LAST_LOOK = 1000;

/** So that the browser's way back passes by a registration that is over, and by its receipt. */
const IN_PLACE = { replaceUrl: true };

/** Leads through the registration for a class, sends it, and shows the receipt. */
export class RegistrationEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly classroomService = inject(ClassroomV2Service);
  /**
   * The signals are read inside the handlers, so a request takes the state of that moment and not
   * that of the start. Field initialisers run from top to bottom, hence the store has to be
   * injected above them.
   */
  private readonly route = this.store.selectSignal(selectRouteParams);
  private readonly selectedClassId = this.store.selectSignal(selectSelectedClassId);
  private readonly searchParameters = this.store.selectSignal(selectSearchQueryParameters);
  private readonly details = this.store.selectSignal(selectors.selectRegistrationDetails);
  private readonly firstSessionId = this.store.selectSignal(selectors.selectFirstSessionId);
  private readonly participants = this.store.selectSignal(selectors.selectUsersForRegistration);
  private readonly answers = this.store.selectSignal(selectParticipantAnswersFormBody);
  private readonly veuAnswers = this.store.selectSignal(selectVeuAnswersFormBody);
  private readonly canComplete = this.store.selectSignal(selectCanCompleteRegistration);
  private readonly isSaving = this.store.selectSignal(selectors.selectIsSavingRegistration);

  // What it takes, and whom to register

  readonly catalogGetRegistrationDetalsEffect$ = loadEffect({
    on: actions.getRegistrationDetails,
    refreshOn: ['v2/coursecatalog/register/', 'v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/'],
    onlyLatest: true,
    known: selectors.selectRegistrationDetails,
    request: ({ courseClassId }) => this.classroomService.getRegistrationDetails$(courseClassId),
    // The reducer drops details whose id isn't that of the class in the state, so an answer for a
    // class that has been left changes nothing there.
    success: (registrationDetails) =>
      actions.getRegistrationDetailsSuccess({ registrationDetails }),
  });

  /**
   * Hands over to the effect above. A class must have been selected before, as the id is taken for
   * granted. Without a signupType in the action, the reducer keeps the way that was chosen
   * earlier.
   */
  readonly catalogGetRegistrationDetalsBySelectedClassIdEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.getRegistrationDetailsOfSelectedClass),
      map(() => actions.getRegistrationDetails({ courseClassId: this.selectedClassId()! })),
    ),
  );

  /**
   * Needs no request: the signed-in user becomes the whole list, and replaces whoever was on it.
   */
  readonly getCurrentUserForSingleRegistrationEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.registerCurrentUserForSingleRegistration),
      map(() =>
        actions.getUsersForRegistrationSuccess({ usersForRegistration: [this.currentUser()] }),
      ),
    ),
  );

  readonly catalogSearchParticipantsPerformSearchEffect$ = loadEffect({
    on: actions.performSearch,
    onlyLatest: true,
    // The action's own content isn't used. The search fields are read from the store, so they must
    // have been written there before performSearch is dispatched.
    request: () => this.classroomService.searchUsers$(this.searchParameters()),
    success: (searchResults) => actions.performSearchSuccess({ searchResults }),
  });

  // The wizard

  /** Each step is completed by its own rule, whatever has changed what the rule looks at. */
  readonly markCompletionEffect$ = createEffect(() =>
    merge(
      this.store.select(selectNewCompletion('classroom-single')),
      this.store.select(selectNewCompletion('classroom-multi')),
    ).pipe(
      filter((completion) => completion !== undefined),
      map((completion) => markCurrentWizardStep(completion)),
    ),
  );

  /**
   * The step's index comes with the press, and first() looks at the wizard once. Without it, each
   * later change of the wizard could send the user on again or start another registration.
   */
  readonly catalogDetermineActionForNextWizardStepEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.determineActionForNextWizardStep),
      // A second press on the last step must not register anybody twice.
      filter(() => !this.isSaving()),
      mergeMap(({ id, currentStepIdx }) =>
        this.store.select(selectWizardStepIsLast(id, currentStepIdx)).pipe(
          first(),
          map((isLast) => (isLast ? actions.completeRegistration() : incrementWizardStep({ id }))),
        ),
      ),
    ),
  );

  readonly catalogShowCancelRegistrationDialogEffect$ = screenEffect(
    actions.showCancelRegistrationDialog,
    ({ id }) => this.classroomService.displayCancelRegistrationDialogWithWizardId(id),
  );

  /**
   * The four actions go out in this order, so the wizard and its entries are already gone from the
   * store when the way back begins.
   */
  readonly catalogCancelRegistrationEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.cancelRegistration),
      mergeMap(({ id }) => [
        removeWizard({ id }),
        actions.purgeRegistrationState(),
        historyPop(),
        historyGoBack(),
      ]),
    ),
  );

  // Registering

  /** Without any result, the wizard is there again, as it was. */
  readonly catalogCompleteRegistrationStartEffect$ = requestEffect(
    actions.completeRegistration,
    (load) => {
      // Read once at the press, so a later change of the address doesn't change which class is
      // loaded anew. Parameters of the address are strings, hence the conversion to numbers below.
      const { courseclassclassid, courseclassid } = this.route();
      // Others may have taken the seats, and the course's page must not offer what is taken.
      const loadAnew = [
        actions.getRegistrationDetails({ courseClassId: Number(courseclassid), forceUpdate: true }),
        getCatalogCourse({ classid: Number(courseclassclassid), forceUpdate: true }),
        ...activitiesHaveChanged(),
      ];
      // Each part starts when the one before it has completed: first the results, then the news
      // for the activities, and after a second the receipt. An error from register$ or from giving
      // up skips the rest, emits the reloads and is then thrown again, so that requestEffect still
      // learns of the failure.
      return concat(
        this.register$(load),
        activitiesHaveChanged(),
        timer(LAST_LOOK).pipe(map(() => actions.displayReceipt())),
      ).pipe(
        takeUntil(this.givenUp$(load)),
        catchError((error: unknown) =>
          concat(
            loadAnew,
            throwError(() => error),
          ),
        ),
      );
    },
  );

  // Ways

  readonly catalogRegisterSingleStartEffect$ = screenEffect(
    actions.registerStart,
    ({ signupType, courseClassClassId, courseClassId }) =>
      void this.router.navigate([
        'v2/coursecatalog/register',
        signupType,
        courseClassClassId,
        courseClassId,
      ]),
  );

  /**
   * Follows a second after the last result or the refusal that came after one. The ids are those
   * of the address at this moment, and the wizard's entry in the history is replaced by the
   * receipt.
   */
  readonly catalogRegisterDisplayReceiptEffect$ = screenEffect(actions.displayReceipt, () => {
    const { courseclassclassid, courseclassid } = this.route();
    void this.router.navigate(
      ['v2/coursecatalog/register/receipt', courseclassclassid, courseclassid],
      IN_PLACE,
    );
  });

  readonly catalogGoToRegisteredCourseEffect$ = screenEffect(
    actions.goToRegisteredCourse,
    ({ courseclassid, courseinstanceid }) =>
      void this.router.navigate(
        [
          'v2/activities/readmore',
          ActivityType.ZORUZAZOZIRUDAV_COURSE_CLASS,
          courseclassid,
          courseinstanceid,
        ],
        IN_PLACE,
      ),
  );

  readonly catalogGoToCatalogReadMoreEffect$ = screenEffect(
    actions.goToCatalogReadmorePage,
    ({ courseclassclassid }) =>
      void this.router.navigate(
        ['v2/coursecatalog/readmore', ActivityType.ZORUZAZOZIRUDAV_COURSE, courseclassclassid],
        IN_PLACE,
      ),
  );

  /**
   * Sends all participants through one stream of the service and turns each result into a success
   * action. An error before the first result is passed on, and the wizard stays. An error after it
   * becomes an ordinary last action, so the stream completes and the caller goes on to the
   * receipt.
   */
  private register$(load: Action): Observable<Action> {
    const details = this.details();
    const sessionId = this.firstSessionId();
    if (!this.canComplete() || !details || sessionId === undefined) {
      // Returned as a failing stream and not thrown, since this method runs before the caller has
      // put its catchError in place. So an incomplete registration ends like a refused one, and
      // the class is loaded anew.
      return throwError(() => new Error('The registration is not complete'));
    }
    // Taken once, so that the count of results below keeps pointing at the right person even if
    // the list in the store changes meanwhile.
    const userIds = this.participants().map(({ id }) => id);
    const toAction = (registrationCompletedDetail: RegistrationResult) =>
      actions.completeRegistrationSuccess({ registrationCompletedDetail });
    // Counts the results of this one sending. It lives outside the stream, so a second
    // subscription to the same stream would go on counting from the old number.
    let answered = 0;
    return this.classroomService
      .registerAllParticipantsOnCourse$(
        details.id,
        sessionId,
        this.answers(),
        this.veuAnswers(),
        userIds,
      )
      .pipe(
        tap(() => answered++),
        map(toAction),
        catchError((error: unknown) => {
          // The receipt tells of what comes after the first result.
          if (!answered) throw error;
          // Results come in the order of userIds, so their count is the index of the one whose
          // answer failed. With the ids 1, 2 and 3 and one result, answered is 1 and userIds[1] is
          // 2.
          const syntheticUserId = userIds[answered]!;
          return of(
            failureOf(error) === 'lost'
              ? toAction({ status: 'UNANSWERED', registrationid: 0, syntheticUserId })
              : requestFailed({ load, reason: refusalOf(error) }),
          );
        }),
      );
  }

  /** What has begun may have worked, and nobody waits for the answer any more. */
  private givenUp$(load: Action): Observable<never> {
    // Compares by identity: the action to give up has to be the very object that was dispatched,
    // which the reducer keeps as sending. An equal copy would stop nothing.
    return this.actions$.pipe(
      ofType(giveUp),
      filter((end) => end.load === load),
      map(() => {
        // An error and not a value, because a value would let takeUntil complete quietly, without
        // the reloads and without a failure. The error also unsubscribes from the running request,
        // which cancels it.
        throw lost();
      }),
    );
  }

  /**
   * Gives the signed-in user the shape of a found colleague, so that the list holds one kind of
   * entry for both ways of registering.
   */
  private currentUser(): RegistrationParticipant {
    const {
      id,
      username,
      firstname,
      lastname,
      email = '',
    } = this.coreWebServices.getCurrentUserData();
    // Empty parts of the name are left out. With a first name of 'Ann' and an empty last name the
    // result is 'Ann' without a trailing space, and with neither it is the username.
    return {
      id,
      name: [firstname, lastname].filter(Boolean).join(' ') || username,
      email,
      username,
      jobTitle: '',
      active: true,
      subscriptionAvailable: false,
      subscriptionUnAvaliableText: [],
    };
  }
}
