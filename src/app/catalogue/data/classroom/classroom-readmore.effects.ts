/*
 * Turns the page's actions into server requests, file openings and navigation. The loads fetch
 * course, modules, surveys and the installation's settings, and send each answer back as a success
 * action for the reducer. Actions about files go to ClassroomFilesService and give nothing back to
 * the store. Giving a place back is the longest path: request, then purge or reload of the slice,
 * then a notice, and after the last place the way back out of the page. Booking and modules are
 * read as signals from the slice, so a start action must have filled it first.
 */
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { ActivitiesV2Service } from '@app/activities/data';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { historyGoBack, historyPurge } from '@app/core/navigation/history.actions';
import { requestEffect, screenEffect } from '@app/core/requests/request-effect';
import { loadEffect } from '@app/core/requests/load-effect';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { VlConfirmDialogIconType } from '@app/ui/kit/confirm-dialog-data';
import { type Action, Store } from '@ngrx/store';
import { concat, defer, ignoreElements, map, mergeMap, tap } from 'rxjs';
import { activitiesHaveChanged } from '../activities-have-changed';
import { purgeCatalogueCourse } from '../browsing/catalogue.actions';
import { DoneNotice } from '../done-notice.service';
import type { Booking, ClassroomModule } from './classroom';
import { ClassroomFilesService } from './classroom-files.service';
import * as actions from './classroom-readmore.actions';
import * as selectors from './classroom-readmore.selectors';
import { ClassroomService } from './classroom.service';

const PAGE = 'v2/activities/readmore/ZORUZAZOZIRUDAV_COURSE';

/** What tells how the user stands with a class: whoever comes back to its page loads it anew. */
const FORGET_CLASS = [actions.purgeClassroomCourse(), actions.purgeClassroomModules()];
/**
 * The purges come first because a start action for the same booking leaves the slice as it is, and
 * the old course and modules would stay there until the new answers came. Surveys are neither
 * cleared nor fetched again.
 */
const loadAnew = (booking: Booking): Action[] => [
  ...FORGET_CLASS,
  actions.getClassroomCourse({ booking }),
  actions.getClassroomModules({ booking }),
];

/** Loads what the page of a booked classroom course shows, and does what the user wants there. */
export class ClassroomReadmoreEffects {
  private readonly store = inject(Store);
  private readonly watch = inject(ServerWatch);
  private readonly router = inject(Router);
  private readonly activities = inject(ActivitiesV2Service);
  private readonly classroomService = inject(ClassroomService);
  private readonly doneNotice = inject(DoneNotice);
  private readonly files = inject(ClassroomFilesService);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly booking = this.store.selectSignal(selectors.selectClassroomBooking);
  private readonly modules = this.store.selectSignal(selectors.selectClassroomModules);

  readonly classroomReadmoreEffect$ = loadEffect({
    on: actions.getClassroomCourse,
    refreshOn: PAGE,
    onlyLatest: true,
    known: selectors.selectClassroomCourse,
    // The course is looked up by class and type, the modules below by class and instance.
    request: ({ booking }) => this.classroomService.getCourse$(booking.classid, booking.type),
    success: (course) => actions.getClassroomCourseSuccess({ course }),
  });

  readonly classroomReadmoreGetModulesEffect$ = loadEffect({
    on: actions.getClassroomModules,
    refreshOn: PAGE,
    onlyLatest: true,
    known: selectors.selectClassroomModules,
    request: ({ booking }) =>
      this.classroomService.getCourseModules$(booking.classid, booking.instanceid),
    success: (modules) => actions.getClassroomModulesSuccess({ modules }),
    // Must follow the success action, as the reducer picks the tab from the modules already
    // stored. A reload therefore brings the user back to the first tab.
    followUp: () => [actions.setFirstClassroomTab()],
  });

  readonly classroomReadmoreGetSurveysEffect$ = loadEffect({
    on: actions.getClassroomSurveys,
    refreshOn: PAGE,
    onlyLatest: true,
    known: selectors.selectClassroomSurveys,
    // Takes the whole booking, unlike the two requests above, which pick out its ids.
    request: ({ booking }) => this.classroomService.getCourseSurveys$(booking),
    success: (surveys) => actions.getClassroomSurveysSuccess({ surveys }),
  });

  // What the installation offers

  readonly classroomReadmoreCanPrintParticipantsList$ = loadEffect({
    on: actions.getIsParticipantPdfAvailable,
    refreshOn: PAGE,
    known: selectors.selectIsParticipantPdfAvailable,
    // The request takes no booking, so a later one asks the same as an earlier one; unlike the
    // three loads above, this one and the next two don't set onlyLatest.
    request: () =>
      this.classroomService.getZoruzazoZirudavBooleanProperty$('isParticipantPdfAvailable'),
    success: (isParticipantPdfAvailable) =>
      actions.getIsParticipantPdfAvailableSuccess({ isParticipantPdfAvailable }),
  });

  readonly classroomReadmoreIsPrintCoursePdfEnabled$ = loadEffect({
    on: actions.getIsPrintCoursePdfEnabled,
    refreshOn: PAGE,
    known: selectors.selectIsPrintCoursePdfEnabled,
    request: () =>
      this.classroomService.getZoruzazoZirudavBooleanProperty$('isPrintCoursePdfEnabled'),
    success: (isPrintCoursePdfEnabled) =>
      actions.getIsPrintCoursePdfEnabledSuccess({ isPrintCoursePdfEnabled }),
  });

  readonly classroomReadmoreIsDownloadICalEnabled$ = loadEffect({
    on: actions.getIsClassroomICalEnabled,
    refreshOn: PAGE,
    known: selectors.selectIsDownloadICalEnabled,
    request: () =>
      this.classroomService.getZoruzazoZirudavBooleanProperty$('isDownloadICalEnabled'),
    success: (isDownloadICalEnabled) =>
      actions.getIsClassroomICalEnabledSuccess({ isDownloadICalEnabled }),
  });

  // Files and pages

  readonly classroomReadmorePrintParticipantListEffect$ = screenEffect(
    actions.printParticipantList,
    ({ sessionId }) => this.files.openParticipantList(sessionId),
  );
  readonly classroomReadmorePrintCoursePDF$ = screenEffect(actions.printCoursePdf, () =>
    this.files.openCourseDescription(),
  );
  readonly classroomReadmoreDownloadICal$ = screenEffect(actions.downloadICal, () =>
    this.files.openCalendar(),
  );
  readonly classroomReadmorePrintOrViewDiploma$ = screenEffect(
    actions.printOrViewDiploma,
    ({ registrationId }) => this.files.openDiploma(registrationId),
  );
  readonly classroomReadmoreOpenCourseMaterial$ = screenEffect(
    actions.openCourseMaterial,
    ({ material }) => this.files.openMaterial(material),
  );
  readonly classroomReadmoreOpenCourseProgramme$ = screenEffect(
    actions.openCourseProgramme,
    ({ courseProgramme, sessionId }) => this.files.openProgramme(courseProgramme, sessionId),
  );
  /**
   * Goes straight to the opener, without the browser options that openBesideApp adds in the phone
   * app.
   */
  readonly classroomReadmoreJoinMeetingEffect$ = screenEffect(
    actions.joinMeeting,
    ({ url }) => void this.opener.open(url),
  );

  /**
   * ignoreElements keeps the server's answer from being sent to the store as if it were an action;
   * only completion or an error gets through.
   */
  readonly classroomReadmoreLaunchWebConferenceEffect$ = requestEffect(
    actions.launchWebConference,
    ({ webConferenceClassId }) =>
      this.classroomService.getWebConferenceUrl(webConferenceClassId).pipe(
        tap(({ url }) => {
          // Throwing inside tap makes a missing address fail the stream just as a failed request
          // would, and nothing is opened.
          if (!url) throw new Error('The conference has no address');
          this.files.openBesideApp(url);
        }),
        ignoreElements(),
      ),
  );

  readonly classroomReadmoreLaunchSurveyEffect$ = requestEffect(
    actions.launchClassroomSurvey,
    ({ surveyClassid }) => {
      // Read before the request goes out, so the ids stay those of the page where the user
      // clicked. There must be a booking in the slice by then.
      const { type, classid, instanceid } = this.booking()!;
      return this.activities.getSurveyInstanceId$(type, classid, instanceid, surveyClassid).pipe(
        tap(({ instanceId }) => {
          // An id of 0 counts as missing too.
          if (!instanceId) throw new Error('The survey has no instance');
          // Survey 12 with instance 345 leads to the route survey/12/345.
          void this.router.navigate(['survey', surveyClassid, instanceId]);
        }),
        ignoreElements(),
      );
    },
  );

  // Giving the place back

  readonly classroomReadmoreDeregisterSession = requestEffect(
    actions.deregisterSession,
    ({ registrationId }) => {
      // Booking and modules are fixed here, before anything is sent. The steps further down purge
      // or reload the slice, and would otherwise judge by the changed list.
      const booking = this.booking()!;
      const modules = this.modules();
      // Counts the places before this one is given back. Two modules with one cancelled leave 1,
      // so this is the last; two that both stand give 2, and the user stays on the page.
      const isLast = modules.filter(({ session }) => !session.cancelled).length <= 1;
      // Used on the stored list for the title and on a fresh list for the check. A cancelled
      // session doesn't count as a place even if its registration id matches.
      const placeIn = (all: ClassroomModule[]) =>
        all.find(({ session }) => session.registrationId === registrationId && !session.cancelled);
      // The title is taken now, while the module is still in the stored list.
      const notice$ = this.doneNotice.tell$('zoruzazozirudav::deregistration_successful', {
        icon: VlConfirmDialogIconType.NONE,
        title: placeIn(modules)?.session.title,
      });
      // Asks for the modules anew and gives true when the registration is no longer among the
      // standing sessions, undefined when it still is. orLookUp gets this as its second source for
      // the outcome.
      const isGone$ = this.classroomService
        .getCourseModules$(booking.classid, booking.instanceid)
        .pipe(map((current) => (placeIn(current) ? undefined : true)));
      // concat starts each part only when the one before has completed: success actions, then the
      // slice, then the notice. If the deregistration fails, neither the purge nor the notice
      // happens. Once the notice has answered, the catalogue's course is purged, and after the
      // last place the history is purged before going back.
      return concat(
        this.classroomService.deregisterSession$(registrationId).pipe(
          this.watch.orLookUp<unknown>(isGone$),
          mergeMap(() => [
            actions.deregisterSessionSuccess({ classid: booking.classid }),
            ...activitiesHaveChanged(),
          ]),
        ),
        // By now, the slice may be about another booking.
        defer(() => {
          // Comparing by reference is enough: the reducer keeps the same object while type, class
          // and instance agree, so a different object means that another booking has taken over.
          // defer puts the check off until the first part is done.
          if (this.booking() !== booking) return [];
          // After the last place the page is left, so its data is only dropped; otherwise it is
          // fetched again to show the remaining modules.
          return isLast ? FORGET_CLASS : loadAnew(booking);
        }),
        notice$.pipe(
          mergeMap(() => [
            purgeCatalogueCourse(),
            ...(isLast ? [historyPurge(), historyGoBack()] : []),
          ]),
        ),
      );
    },
    {
      // The button of another course works meanwhile.
      flatten: mergeMap,
      // Reads the booking when reload is called, not when the deregistration began.
      reload: () => [...activitiesHaveChanged(), ...loadAnew(this.booking()!)],
    },
  );
}
