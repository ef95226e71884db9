/*
 * Turns the catalogue's actions into server calls, navigation and further actions. Tags, rows,
 * items, courses and settings are loaded and handed on as success actions, while adding and
 * removing also announce that the lists of activities are out of date. Signals on the store tell
 * the effects which item, course, tag and address are current at the moment they are read. Adding
 * and removing share a way of looking up the item, for finding out whether the change has been
 * made.
 */
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { ActivitiesV2Service, ActivityType, tagKey, toTile } from '@app/activities/data';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { historyGoBack, historyPop } from '@app/core/navigation/history.actions';
import { selectRouteParam, selectUrl } from '@app/core/navigation/router.selectors';
import { appConfig } from '@app/core/server/app-config';
import { requestEffect, screenEffect } from '@app/core/requests/request-effect';
import { loadEffect } from '@app/core/requests/load-effect';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, createSelector, Store } from '@ngrx/store';
import { concat, filter, map, mergeMap, type Observable } from 'rxjs';
import { activitiesHaveChanged } from '../activities-have-changed';
import { deregisterSessionSuccess } from '../classroom/classroom-readmore.actions';
import { ClassroomV2Service } from '../classroom-v2.service';
import { DoneNotice } from '../done-notice.service';
import type { CatalogueActivity, CatalogueTag, CatalogueTagActivity } from './catalogue';
import { selectCatalogueCourse } from './catalogue-course.selectors';
import { selectCatalogueActivity, selectShowIfMandatory } from './catalogue-item.selectors';
import * as actions from './catalogue.actions';
import * as selectors from './catalogue.selectors';

/**
 * Expects an address without a leading slash: `v2/coursecatalog` matches and so does
 * `v2/coursecatalog/tag/3`, but `v2/coursecatalog/readmore/3` doesn't.
 */
const LISTS = /^v2\/coursecatalog($|\/tag\/)/;
/**
 * Takes addresses with or without the leading slash. `/v2/coursecatalog/register/5` matches, the
 * list at `/v2/coursecatalog` doesn't.
 */
const COURSE_PAGES = /^\/?v2\/coursecatalog\/(readmore|register)\//;
const REMOVED = 'catalogue::remove_activity_successful_description';

/** Loads what the catalogue has, and adds it to the user's activities or takes it away again. */
export class CatalogueEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly watch = inject(ServerWatch);
  private readonly classroomService = inject(ClassroomV2Service);
  private readonly activities = inject(ActivitiesV2Service);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly doneNotice = inject(DoneNotice);
  /**
   * Fields are initialised in order: `store` has to stand above these signals, and `ofOneItem`
   * above the effects that take it. A signal gives the state at the time of reading, so after a
   * long request it may already be about another item.
   */
  private readonly item = this.store.selectSignal(selectCatalogueActivity);
  private readonly tagid = this.store.selectSignal(selectRouteParam('tagid'));
  private readonly course = this.store.selectSignal(selectCatalogueCourse);
  private readonly url = this.store.selectSignal(selectUrl);

  /** People go on to the next item while the server is busy with one. */
  private readonly ofOneItem = {
    flatten: mergeMap,
    // Asks for the item again only if it's still the one in the store: a reload for item 5 doesn't
    // bring 5 back when the user has gone on to 6. The lists of activities are refreshed in either
    // case.
    reload: ({ classid }: { classid: number }): Action[] => [
      ...(this.item()?.classid === classid ? [actions.getCatalogActivity({ classid })] : []),
      ...activitiesHaveChanged(),
    ],
  };

  // The tags and their rows

  readonly catalogueGetTagsEffect$ = loadEffect({
    on: actions.getCatalogueTags,
    refreshOn: (address) => LISTS.test(address),
    known: selectors.selectCatalogueTags,
    // Only id and title are taken over. Each tag starts as not seen, since coming into view is
    // reported by an action of its own.
    request: () =>
      this.classroomService
        .getTags$()
        .pipe(
          map((tags): CatalogueTag[] =>
            tags.map(({ id, title }) => ({ id, title, hasIntersected: false })),
          ),
        ),
    success: (tags) => actions.getCatalogueTagsSuccess({ tags }),
  });

  readonly catalogueGetActivitiesByTagIdEffect$ = loadEffect({
    on: actions.getCatalogueActivitiesByTagId,
    refreshOn: (address) => LISTS.test(address),
    // Looks for the row of this one tag. `in` asks for the key and not for the content, so a row
    // that was loaded and is empty is known too, while a tag without a key gives undefined and
    // counts as unknown.
    known: ({ tagId }) =>
      createSelector(selectors.selectCatalogueTagRows, (rows) => {
        const key = tagKey(tagId);
        return key in rows ? { [key]: rows[key]! } : undefined;
      }),
    // Wraps the row under the same key that `known` looks for. The reducer spreads this object
    // into its state, so a new answer replaces the row of this tag and leaves the others as they
    // are.
    request: ({ tagId }) =>
      this.classroomService.getActivitiesByTagId$(tagId).pipe(
        map((row): Record<string, CatalogueTagActivity[]> => ({
          [tagKey(tagId)]: row.map(toTile),
        })),
      ),
    success: (activitiesByTagId, { tagId }) =>
      actions.getCatalogueActivitiesByTagIdSuccess({ tagId, activitiesByTagId }),
  });

  /**
   * Loads nothing itself: it reads the tag id from the address when the action comes, turns '12'
   * into 12 and passes on the ordinary request, so both ways end in the same loading effect.
   */
  readonly catalogueGetActivitiesByRouteParamTagIdEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.getCatalogueActivitiesOfRouteTag),
      map(() => actions.getCatalogueActivitiesByTagId({ tagId: Number(this.tagid()) })),
    ),
  );

  /**
   * A string is cut at its slashes, so 'v2/coursecatalog/tag/3' becomes four segments; an array
   * goes to the router as it is. `void` drops the router's promise, as nothing here waits for the
   * navigation.
   */
  readonly catalogueNavigateToTagId$ = screenEffect(
    actions.navigateToCatalogueTag,
    ({ route }) => void this.router.navigate(typeof route === 'string' ? route.split('/') : route),
  );

  // An item that brings an activity

  readonly catalogActivityEffect$ = loadEffect({
    on: actions.getCatalogActivity,
    refreshOn: 'v2/coursecatalog/readmore/CATALOGUE/',
    onlyLatest: true,
    request: ({ classid }) => this.classroomService.getCatalogueActivity$(classid),
    success: (activity) => actions.getCatalogActivitySuccess({ activity }),
  });

  /**
   * The store gets the item as the server gives it after the change, followed by the refresh of
   * the lists. In the lookup, any state but 'UNDEFINED' counts as done, so a wish that is still
   * 'PENDING' has arrived as well.
   */
  readonly catalogueAddActivityStartEffect$ = requestEffect(
    actions.addCatalogueActivity,
    ({ classid }) =>
      this.classroomService.registerCatalogueActivity$(classid).pipe(
        this.watch.orLookUp(this.find$(classid, ({ approved }) => approved !== 'UNDEFINED')),
        mergeMap((activity) => [
          actions.addCatalogueActivitySuccess({ classid, activity }),
          ...activitiesHaveChanged(),
        ]),
      ),
    this.ofOneItem,
  );

  /**
   * Once the item is given back, it's requested again, so that its page, which stays open, shows
   * the new state.
   */
  readonly catalogueRemoveActivityStartEffect$ = requestEffect(
    actions.removeCatalogueActivity,
    ({ classid }) =>
      this.remove$(classid, actions.removeCatalogueActivitySuccess({ classid }), [
        actions.getCatalogActivity({ classid }),
      ]),
    this.ofOneItem,
  );

  /**
   * The same removal with another ending: the page belongs to the activity that has just gone, so
   * the user is led back through the history instead of seeing it reloaded.
   */
  readonly catalogueRemoveActivityViaActivitiesStartEffect$ = requestEffect(
    actions.removeCatalogueActivityViaActivities,
    ({ classid }) =>
      this.remove$(classid, actions.removeCatalogueActivityViaActivitiesSuccess({ classid }), [
        historyPop(),
        historyGoBack(),
      ]),
    this.ofOneItem,
  );

  readonly catalogNavigateToActivityEffect$ = screenEffect(
    actions.navigateToCatalogueActivity,
    () => {
      // These ids name the activity that the item has brought; the item's own ids would name the
      // catalogue entry instead. The `!` needs an item in the store when the action is dispatched.
      const { wrappedType, wrappedClassid, wrappedInstanceid } = this.item()!;
      this.activities.onActivityClicked({
        type: wrappedType,
        classid: wrappedClassid,
        instanceid: wrappedInstanceid,
      });
    },
  );

  // A classroom course

  readonly catalogGetCourseEffect$ = loadEffect({
    on: actions.getCatalogCourse,
    refreshOn: 'v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/',
    onlyLatest: true,
    known: selectCatalogueCourse,
    request: ({ classid }) =>
      this.classroomService.getCourse$(classid, ActivityType.ZORUZAZOZIRUDAV_COURSE),
    success: (course) => actions.getCatalogCourseSuccess({ course }),
  });

  /** Whoever has given a place back may be looking for another one already. */
  readonly catalogCourseHasPlaceAgainEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(deregisterSessionSuccess),
      filter(({ classid }) => {
        // The id in the action may be that of the course or of one of its classes, so both are
        // compared. Without a course the id is undefined and the list empty, so the filter lets
        // nothing through; the `!` below relies on that. On the course pages the course is then
        // fetched again, elsewhere it's only forgotten.
        const { classid: courseId, classes = [] } = this.course() ?? {};
        return courseId === classid || classes.some(({ id }) => id === classid);
      }),
      map(() =>
        COURSE_PAGES.test(this.url())
          ? actions.getCatalogCourse({ classid: this.course()!.classid, forceUpdate: true })
          : actions.purgeCatalogueCourse(),
      ),
    ),
  );

  /**
   * `mapOf` expects text that is already encoded. This keeps spaces, line breaks and `&` from
   * breaking the query: 'Main St 5' becomes 'Main%20St%205'.
   */
  readonly catalogOpenMapsForSessionEffect$ = screenEffect(
    actions.openMapsOnLocation,
    ({ location }) => this.opener.open(this.mapOf(encodeURIComponent(location))),
  );

  // How the installation wants the catalogue

  readonly catalogGetShowCalendarEffect$ = loadEffect({
    on: actions.getShowCalendar,
    refreshOn: (address) => LISTS.test(address),
    known: selectors.selectCatalogueShowCalendar,
    request: () => this.classroomService.getShowCalendar(),
    success: (showCalendar) => actions.getShowCalendarSuccess({ showCalendar }),
  });

  readonly catalogGetShowIfMandatoryEffect$ = loadEffect({
    on: actions.getShowIfMandatory,
    refreshOn: 'v2/coursecatalog',
    known: selectShowIfMandatory,
    request: () => this.classroomService.getShowIfMandatory$(),
    success: (showIfMandatory) => actions.getShowIfMandatorySuccess({ showIfMandatory }),
  });

  /** The item, once it is as it should be. */
  private find$(classid: number, isDone: (item: CatalogueActivity) => boolean) {
    // An item that isn't as wanted gives undefined and not an error. When adding, 'UNDEFINED'
    // gives undefined, while 'PENDING' gives the item.
    return this.classroomService
      .getCatalogueActivity$(classid)
      .pipe(map((item) => (isDone(item) ? item : undefined)));
  }

  /** What follows is for the page on which the user has given the item back. */
  private remove$(classid: number, success: Action, following: Action[]): Observable<Action> {
    // Read before the request, because the store may hold another item afterwards. The instance id
    // is needed twice: to remove the item, and in the lookup, where a different instance id shows
    // that the old one is gone.
    const { instanceid, title } = this.item()!;
    // The user may be elsewhere by then.
    const notice$ = this.doneNotice.tell$(REMOVED, { title });
    // `concat` subscribes to the notice only when the removal has completed, so the success action
    // and the refresh of the lists come before it. An error in the removal ends the stream without
    // notice or `following`, and a notice that gives no value leaves `following` out.
    return concat(
      this.classroomService.removeCatalogueActivity(instanceid).pipe(
        this.watch.orLookUp<unknown>(this.find$(classid, (item) => item.instanceid !== instanceid)),
        mergeMap(() => [success, ...activitiesHaveChanged()]),
      ),
      notice$.pipe(mergeMap(() => following)),
    );
  }

  /** The phone has a map of its own. */
  private mapOf(place: string): string {
    // Only the app hands the place to the phone's own map; a browser on the same phone falls
    // through to the web address at the end.
    if (this.device.deviceIsApp() && this.device.deviceIsIOS()) return `maps://?q=${place}`;
    if (this.device.deviceIsApp() && this.device.deviceIsAndroid()) return `geo://0,0?q=${place}`;
    // A configured address takes the place of the default and gets `?q=` appended, so it mustn't
    // have a query of its own.
    return `${appConfig().app.mapsearchurl ?? 'https://www.google.com/maps/search/'}?q=${place}`;
  }
}
