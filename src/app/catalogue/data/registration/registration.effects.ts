import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { ActivityType } from '@app/activities/data';
import { historyGoBack, historyPop } from '@app/core/navigation/history.actions';
import { selectRouteParams, selectUrl } from '@app/core/navigation/router.selectors';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { failureOf, refusalOf } from '@app/core/server/failure';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { screenEffect } from '@app/core/requests/command-effects';
import { loadEffect } from '@app/core/requests/load-effect';
import { requestFailed } from '@app/core/requests/loading.actions';
import { signedOut } from '@app/core/requests/signed-out';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { VlConfirmDialogIconType } from '@app/ui/kit/confirm-dialog-data';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  first,
  from,
  ignoreElements,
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
import {
  selectCatalogueCourse,
  selectSelectedClassId,
} from '../browsing/catalogue-course.selectors';
import { getCatalogCourse } from '../browsing/catalogue.actions';
import { ClassroomV2Service } from '../classroom-v2.service';
import { DoneNotice } from '../done-notice.service';
import { selectParticipantAnswersFormBody, selectVeuAnswersFormBody } from './answers.selectors';
import type { RegistrationParticipant } from './registration';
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
  private readonly watch = inject(ServerWatch);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly classroomService = inject(ClassroomV2Service);
  private readonly doneNotice = inject(DoneNotice);
  private readonly failureNotice = inject(FailureNotice);
  private readonly url = this.store.selectSignal(selectUrl);
  private readonly route = this.store.selectSignal(selectRouteParams);
  private readonly course = this.store.selectSignal(selectCatalogueCourse);
  private readonly selectedClassId = this.store.selectSignal(selectSelectedClassId);
  private readonly searchParameters = this.store.selectSignal(selectSearchQueryParameters);
  private readonly details = this.store.selectSignal(selectors.selectRegistrationDetails);
  private readonly firstSessionId = this.store.selectSignal(selectors.selectFirstSessionId);
  private readonly participants = this.store.selectSignal(selectors.selectUsersForRegistration);
  private readonly answers = this.store.selectSignal(selectParticipantAnswersFormBody);
  private readonly veuAnswers = this.store.selectSignal(selectVeuAnswersFormBody);
  private readonly canComplete = this.store.selectSignal(selectCanCompleteRegistration);
  private readonly sending = this.store.selectSignal(selectors.selectRegistrationSending);
  private readonly isSaving = this.store.selectSignal(selectors.selectIsSavingRegistration);

  // What it takes, and whom to register

  readonly catalogGetRegistrationDetalsEffect$ = loadEffect({
    on: actions.getRegistrationDetails,
    refreshOn: ['v2/coursecatalog/register/', 'v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/'],
    onlyLatest: true,
    known: selectors.selectRegistrationDetails,
    request: ({ courseClassId }) => this.classroomService.getRegistrationDetails$(courseClassId),
    success: (registrationDetails) =>
      actions.getRegistrationDetailsSuccess({ registrationDetails }),
  });

  readonly catalogGetRegistrationDetalsBySelectedClassIdEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.getRegistrationDetailsOfSelectedClass),
      map(() => actions.getRegistrationDetails({ courseClassId: this.selectedClassId()! })),
    ),
  );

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

  readonly catalogCompleteRegistrationStartEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.completeRegistration),
      mergeMap((start) => {
        const { sending } = start;
        const url = this.url();
        const hasLeft = () => this.url() !== url || this.sending() !== sending;
        const leadOn$ = this.leadOn$(hasLeft);
        // Whoever has gone on has to know what it's about.
        const mayHaveWorked$ = this.doneNotice
          .tell$('core::may_have_worked', {
            icon: VlConfirmDialogIconType.WARN,
            title: this.course()?.title,
          })
          .pipe(ignoreElements());
        const userIds = this.participants().map(({ id }) => id);
        let answered = 0;
        return concat(
          this.register$(sending, userIds).pipe(
            tap(() => answered++),
            catchError((error: unknown) => {
              if (failureOf(error) === 'lost') {
                const userId = userIds[answered]!;
                if (!hasLeft()) return this.endWithoutAnswer$(start, userId, answered > 0, leadOn$);
                return concat(activitiesHaveChanged(), mayHaveWorked$);
              }
              if (!hasLeft()) {
                const failure = requestFailed({ load: start, reason: refusalOf(error) });
                return answered ? of(failure) : of(failure, ...this.renewCourse());
              }
              void this.failureNotice.tell(error);
              return EMPTY;
            }),
          ),
          // Without any result, the wizard is there again.
          defer(() => (answered ? leadOn$ : EMPTY)),
        ).pipe(takeUntil(signedOut(this.actions$)));
      }),
    ),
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

  private register$(sending: number, userIds: number[]): Observable<Action> {
    const details = this.details();
    const sessionId = this.firstSessionId();
    if (!this.canComplete() || !details || sessionId === undefined) {
      return throwError(() => new Error('The registration is not complete'));
    }
    return this.classroomService
      .registerAllParticipantsOnCourse$(
        details.id,
        sessionId,
        this.answers(),
        this.veuAnswers(),
        userIds,
      )
      .pipe(
        map((registrationCompletedDetail) =>
          actions.completeRegistrationSuccess({ sending, registrationCompletedDetail }),
        ),
      );
  }

  /**
   * The receipt says of whom it isn't known. Before there is one, the wizard is there again, with the
   * seats that are left now. The user's own registration is looked for, and leads on when it's found.
   */
  private endWithoutAnswer$(
    start: ReturnType<typeof actions.completeRegistration>,
    userId: number,
    hasReceipt: boolean,
    leadOn$: Observable<Action>,
  ): Observable<Action> {
    const { sending } = start;
    const failure = [
      actions.setUnansweredParticipant({ sending, userId }),
      requestFailed({ load: start }),
    ];
    if (hasReceipt) return from(failure);
    const courseClassId = Number(this.route()['courseclassid']);
    const look$ = this.classroomService.findOwnRegistration$(courseClassId, userId).pipe(
      this.watch.keepAsking(),
      filter(() => this.sending() === sending),
      mergeMap((registrationCompletedDetail) =>
        registrationCompletedDetail
          ? concat(
              of(actions.completeRegistrationSuccess({ sending, registrationCompletedDetail })),
              leadOn$,
            )
          : of(actions.setUnansweredParticipant({ sending })),
      ),
      catchError(() => EMPTY),
    );
    return merge(
      [...failure, ...this.renewCourse(), ...activitiesHaveChanged()],
      userId === this.coreWebServices.getCurrentUserId() ? look$ : EMPTY,
    );
  }

  /**
   * The wizard is there again, and others may have taken the seats meanwhile, or registered the user:
   * the course's page must not offer what is taken.
   */
  private renewCourse(): Action[] {
    const { courseclassclassid, courseclassid } = this.route();
    return [
      actions.getRegistrationDetails({ courseClassId: Number(courseclassid), forceUpdate: true }),
      getCatalogCourse({ classid: Number(courseclassclassid), forceUpdate: true }),
    ];
  }

  /** To the receipt. Whoever has left by the browser's own button hears of it where they are. */
  private leadOn$(hasLeft: () => boolean): Observable<Action> {
    const { classid, title } = this.course() ?? {};
    return concat(
      activitiesHaveChanged(),
      timer(LAST_LOOK).pipe(
        mergeMap(() => (hasLeft() ? this.tell$(classid, title) : [actions.displayReceipt()])),
      ),
    );
  }

  /** The page to which the user has gone back may still offer what is taken by now. */
  private tell$(classid?: number, title?: string): Observable<Action> {
    const isOpen = classid !== undefined && this.course()?.classid === classid;
    return concat(
      isOpen ? [getCatalogCourse({ classid, forceUpdate: true })] : [],
      this.doneNotice
        .tell$('zoruzazozirudav::course_receipt_text', { title })
        .pipe(ignoreElements()),
    );
  }

  private currentUser(): RegistrationParticipant {
    const {
      id,
      username,
      firstname,
      lastname,
      email = '',
    } = this.coreWebServices.getCurrentUserData();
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
