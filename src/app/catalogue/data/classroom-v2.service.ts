/*
 * Sends the catalogue's and the registration's requests and passes the answers through the mappers
 * of `catalogue-answers`, so that callers get whole records. It keeps no state of its own: results
 * go back as observables, and what has to change in the store is dispatched. Registering is the
 * delicate part, since a lost answer doesn't tell whether the seat was taken. For the users
 * themselves that is looked up among their activities.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import {
  ActivitiesV2Service,
  type Activity,
  type ActivityStatus,
  ActivityType,
  toActivities,
  toTags,
} from '@app/activities/data';
import { listOf, neededRecordOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { FORM_HEADERS } from '@app/core/server/form';
import { Platform } from '@app/core/server/platform';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { ConfirmDialogV2Service } from '@app/ui/kit/confirm-dialog-v2.service';
import { Store } from '@ngrx/store';
import { concatMap, from, identity, map, type Observable } from 'rxjs';
import type {
  CatalogueActivity,
  CatalogueCourse,
  CatalogueTag,
  CatalogueTagActivity,
} from './browsing/catalogue';
import { purgeCatalogueCourseIfNeeded } from './browsing/catalogue.actions';
import type {
  RegistrationDetails,
  RegistrationParticipant,
  RegistrationResult,
  RegistrationStatus,
} from './registration/registration';
import { cancelRegistration } from './registration/registration.actions';
import type { RegistrationWizardId } from './registration/wizard';
import {
  toCourse,
  toRegistrationDetails,
  toCatalogueActivity,
  toParticipant,
} from './catalogue-answers';

/** How somebody stands with a class who hasn't simply got a seat. */
const STANDINGS: Partial<Record<ActivityStatus, RegistrationStatus>> = {
  WAITING: 'WAITING',
  IN_REVIEW: 'REQUESTED',
};

/** The requests of the catalogue and of the registration for classes, and the way to what a tile shows. */
@Service()
export class ClassroomV2Service {
  /**
   * Used directly for what is posted. Reading goes through `platform.get`, and both take their
   * addresses from the platform.
   */
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly activities = inject(ActivitiesV2Service);
  private readonly confirmDialog = inject(ConfirmDialogV2Service);
  private readonly platform = inject(Platform);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly watch = inject(ServerWatch);

  // Browsing

  getTags$(): Observable<CatalogueTag[]> {
    return this.platform
      .get<CatalogueTag[]>('/activities/user/coursecatalog/tags')
      .pipe(map(toTags));
  }

  /**
   * Without a tag, -1 goes into the address. The arrow function keeps the index that `map` passes
   * along away from `toActivities`.
   */
  getActivitiesByTagId$(tagId = -1): Observable<CatalogueTagActivity[]> {
    return this.platform
      .get<CatalogueTagActivity[]>(`/activities/user/coursecatalog/tag/${tagId}`)
      .pipe(map((row) => toActivities(row)));
  }

  getCatalogueActivity$(classid: number): Observable<CatalogueActivity> {
    return this.platform
      .get<CatalogueActivity>(`/catalogue/activity/${classid}`)
      .pipe(map(toCatalogueActivity));
  }

  /** Adds the item, or asks for it. */
  registerCatalogueActivity$(classid: number): Observable<CatalogueActivity> {
    // A GET that changes something: each subscription registers again, so it mustn't be subscribed
    // to twice or simply repeated. The answer is the item with its new `approved`.
    return this.platform
      .get<CatalogueActivity>(`/catalogue/activity/${classid}/register`)
      .pipe(map(toCatalogueActivity));
  }

  /**
   * Takes the learner's `instanceid`, not the class id by which an item is added. The answer is
   * read as text, because the client would otherwise try to parse it as JSON and fail on plain
   * words.
   */
  removeCatalogueActivity(instanceid: number): Observable<unknown> {
    const url = this.platform.url(`/catalogue/removeactivity/${instanceid}`);
    return this.http.post(url, '', { responseType: 'text' });
  }

  getCourse$(classid: number, type: string): Observable<CatalogueCourse> {
    return this.platform
      .get<CatalogueCourse>(`/zoruzazozirudav/course/${classid}?type=${type}`)
      .pipe(map(toCourse));
  }

  // Registering

  getRegistrationDetails$(courseClassId: number): Observable<RegistrationDetails> {
    return this.platform
      .get<RegistrationDetails>(`/zoruzazozirudav/course/registrationdetails/${courseClassId}`)
      .pipe(map(toRegistrationDetails));
  }

  /**
   * Both bodies are parts of a form, as the selectors make them. When the answer about the user themselves
   * is lost, their activities tell what has come of it.
   */
  registerParticipantOnCourse$(
    registrationDetailsId: number,
    sessionId: number,
    participantAnswers: string,
    veuAnswers: string,
    userId: number,
  ): Observable<RegistrationResult> {
    // The user stands in the address, the answers in the body, so the same body can serve several
    // participants.
    const url = this.platform.url(
      `/zoruzazozirudav/course/${registrationDetailsId}/${sessionId}/${userId}`,
    );
    // Empty parts are left out, so that no stray "&" remains: an empty text and "a=1" give "a=1",
    // and two empty ones an empty body.
    const body = [participantAnswers, veuAnswers].filter(Boolean).join('&');
    // The list used for the lookup is the current user's. For a colleague it would say nothing, so
    // there a lost answer stays an error.
    const isOwn = userId === this.coreWebServices.getCurrentUserId();
    // The user's id is added to the result, so that a caller registering several people can tell
    // whose it is. The lookup adds it as well, and both ways yield the same shape.
    return this.http.post<RegistrationResult>(url, body, { headers: FORM_HEADERS }).pipe(
      map((result) => ({ ...neededRecordOf(result), syntheticUserId: userId })),
      isOwn
        ? this.watch.orLookUp(this.findOwnRegistration$(registrationDetailsId, userId))
        : identity,
    );
  }

  /** One after the other, since the first ones get the seats. The first refusal ends it. */
  registerAllParticipantsOnCourse$(
    registrationDetailsId: number,
    sessionId: number,
    participantAnswers: string,
    veuAnswers: string,
    userIds: number[],
  ): Observable<RegistrationResult> {
    // `concatMap` sends a request only when the one before has completed. With the users 7, 8 and
    // 9 and a refusal for 8, the result for 7 has already been passed on and stands, while 9 is
    // never sent. An empty list completes without any result.
    return from(userIds).pipe(
      concatMap((userId) =>
        this.registerParticipantOnCourse$(
          registrationDetailsId,
          sessionId,
          participantAnswers,
          veuAnswers,
          userId,
        ),
      ),
    );
  }

  /** Where the user's activities have the class by now. */
  private findOwnRegistration$(
    courseClassId: number,
    userId: number,
  ): Observable<RegistrationResult | undefined> {
    return this.platform.get<Activity[]>('/activities/user/listall').pipe(
      map((activities) => {
        // The list may still hold a cancelled registration for the same class, which must not pass
        // for the new one. Type and class id are both compared, as the list has activities of
        // other types too.
        const booked = toActivities(activities).find(
          ({ type, classid, status }) =>
            type === ActivityType.ZORUZAZOZIRUDAV_COURSE_CLASS &&
            classid === courseClassId &&
            status !== 'CANCELLED',
        );
        // Undefined when the class isn't there, so the lookup has found no registration. "WAITING"
        // stays as it is and "IN_REVIEW" becomes "REQUESTED". Whatever else the status is, even
        // none, counts as "APPROVED", because the class is among the user's activities.
        return (
          booked && {
            status: STANDINGS[booked.status ?? 'UNDEFINED'] ?? 'APPROVED',
            registrationid: booked.instanceid!,
            syntheticUserId: userId,
          }
        );
      }),
    );
  }

  /**
   * An answer without a list gives no colleagues instead of an error.
   */
  searchUsers$(params: Record<string, string>): Observable<RegistrationParticipant[]> {
    return this.platform
      .get<RegistrationParticipant[]>('/zoruzazozirudav/colleagues/search', params)
      .pipe(map((colleagues) => listOf(colleagues).map(toParticipant)));
  }

  // How the installation wants it

  getZoruzazoZirudavProperty$(key: string): Observable<string | null> {
    // The value is a bare text or null. The callers below compare it with "true", so a missing
    // property counts as switched off.
    return this.coreWebServices.getValueWithKey$(
      this.platform.url(`/zoruzazozirudav/property/${key}`),
    );
  }

  /** @public */
  getIsParticipantPdfAvailableBeforeRegistration$(): Observable<boolean> {
    return this.getZoruzazoZirudavProperty$('isParticipantPdfAvailableBeforeRegistration').pipe(
      map((value) => value === 'true'),
    );
  }

  /** @public */
  getIsDownloadICalEnabled$(): Observable<boolean> {
    return this.getZoruzazoZirudavProperty$('isDownloadICalEnabled').pipe(
      map((value) => value === 'true'),
    );
  }

  /**
   * Unlike the properties above, this one and the next come as booleans already.
   */
  getShowIfMandatory$(): Observable<boolean> {
    return this.coreWebServices.getWsBooleanProperty$('context', 'activities.show.mandatory');
  }

  getShowCalendar(): Observable<boolean> {
    return this.coreWebServices.getWsBooleanProperty$('context', 'coursecatalogue.calendar.show');
  }

  // Ways

  /** Opens what a tile shows. What isn't the catalogue's own has its page among the activities. */
  navigateToClassroomActivity(item: CatalogueTagActivity): void {
    // An item without a class id is treated as -1, both for the purge and in the address.
    const { type, classid = -1 } = item;
    const isCourse = type === ActivityType.ZORUZAZOZIRUDAV_COURSE;
    // Done before navigating, so that the page doesn't open with the course looked at before. If
    // it's the same course, it's kept and can be shown at once.
    if (isCourse) this.store.dispatch(purgeCatalogueCourseIfNeeded({ classid }));
    if (isCourse || type === ActivityType.CATALOGUE) {
      void this.router.navigate(['v2', 'coursecatalog', 'readmore', type, classid]);
    } else {
      // Gets the whole item, since the activities' address needs more than type and class id.
      this.activities.onActivityClicked(item);
    }
  }

  displayCancelRegistrationDialogWithWizardId(id: RegistrationWizardId): void {
    // Nobody waits for the dialog, hence `void`. The wizard with this id is cancelled only after a
    // yes, and any other outcome leaves the store untouched.
    void this.confirmDialog
      .confirm({ description: 'zoruzazozirudav::cancelRegistration' })
      .then((isSure) => {
        if (isSure) this.store.dispatch(cancelRegistration({ id }));
      });
  }
}
