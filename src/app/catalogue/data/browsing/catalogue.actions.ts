import { createAction, props } from '@ngrx/store';
import type {
  CatalogueActivity,
  CatalogueCourse,
  CatalogueLayout,
  CatalogueTag,
  CatalogueTagActivity,
} from './catalogue';

export const CatalogueActionTypes = {
  GET_TAGS_START: '[Catalogue] Get Tags',
  GET_TAGS_SUCCESS: '[Catalogue] Get Tags Success',
  SET_HAS_INTERSECTED: '[Catalogue] Tag has intersected',
  GET_BY_TAG_ID_ROUTE_PARAM_START: '[Catalogue] Get By Tag Id Route Param',
  NAVIGATE_TO_TAG_ID: '[Catalogue] Navigate To Tag Id',
  GET_BY_TAG_ID_START: '[Catalogue] Get By Tag Id',
  GET_BY_TAG_ID_SUCCESS: '[Catalogue] Get By Tag Id Success',
  GET_SHOW_CALENDAR_START: '[Catalogue] Get Show Calendar',
  GET_SHOW_CALENDAR_SUCCESS: '[Catalogue] Get Show Calendar Success',
  GET_CATALOG_ACTIVITY_START: '[Activity] Get Catalog Activity',
  GET_CATALOG_ACTIVITY_SUCCESS: '[Activity] Get Catalog Activity Success',
  GET_CATALOG_COURSE_START: '[Activity] Get Catalog Course',
  GET_CATALOG_COURSE_SUCCESS: '[Activity] Get Catalog Course Success',
  ADD_CATALOGUE_ACTIVITY_START: '[Catalogue] Add Activity',
  ADD_CATALOGUE_ACTIVITY_SUCCESS: '[Catalogue] Add Activity Success',
  REMOVE_CATALOGUE_VIA_CATALOGUE_START: '[Catalogue] Remove activity via Catalogue',
  REMOVE_CATALOGUE_VIA_CATALOGUE_SUCCESS: '[Catalogue] Remove activity via Catalogue Success',
  REMOVE_CATALOGUE_ACTIVITY_VIA_ACTIVITIES_START: '[Catalogue] Remove activity via Activities',
  REMOVE_CATALOGUE_ACTIVITY_VIA_ACTIVITIES_SUCCESS:
    '[Catalogue] Remove activity via Activities Success',
  SET_LAYOUT: '[Catalogue] Set Layout',
  NAVIGATE_TO_ACTIVITY: '[Catalogue] Navigate To Activity',
  GET_SHOW_IF_MANDATORY_START: '[Catalogue] Get Show If Mandatory',
  GET_SHOW_IF_MANDATORY_SUCCESS: '[Catalogue] Get Show If Mandatory Success',
  PURGE_COURSE: '[Catalogue] Purge Course',
  PURGE_COURSE_IF_NEEDED: '[Catalogue] Purge Course if needed',
  SET_SELECTED_CLASS_ID: '[Catalog] Set selected class id',
  OPEN_MAPS_ON_LOCATION: '[Catalog] Open maps for session',
} as const;

// The tags and their rows

export const getCatalogueTags = createAction(CatalogueActionTypes.GET_TAGS_START);
export const getCatalogueTagsSuccess = createAction(
  CatalogueActionTypes.GET_TAGS_SUCCESS,
  props<{ tags: CatalogueTag[] }>(),
);
/** A row has come into view, so that it's worth filling. */
export const catalogueTagHasIntersected = createAction(
  CatalogueActionTypes.SET_HAS_INTERSECTED,
  props<{ tagId: number }>(),
);
export const getCatalogueActivitiesByTagId = createAction(
  CatalogueActionTypes.GET_BY_TAG_ID_START,
  props<{ tagId: number }>(),
);
/** The same for the tag that the address names. */
export const getCatalogueActivitiesOfRouteTag = createAction(
  CatalogueActionTypes.GET_BY_TAG_ID_ROUTE_PARAM_START,
);
export const getCatalogueActivitiesByTagIdSuccess = createAction(
  CatalogueActionTypes.GET_BY_TAG_ID_SUCCESS,
  props<{ tagId: number; activitiesByTagId: Record<string, CatalogueTagActivity[]> }>(),
);
export const navigateToCatalogueTag = createAction(
  CatalogueActionTypes.NAVIGATE_TO_TAG_ID,
  props<{ route: string | string[] }>(),
);
export const setCatalogueLayout = createAction(
  CatalogueActionTypes.SET_LAYOUT,
  props<{ layout: CatalogueLayout }>(),
);

// An item that brings an activity

const item = props<{ classid: number }>();

/** The page of an activity asks, too: for the item through which the user has added the activity. */
export const getCatalogActivity = createAction(
  CatalogueActionTypes.GET_CATALOG_ACTIVITY_START,
  item,
);
export const getCatalogActivitySuccess = createAction(
  CatalogueActionTypes.GET_CATALOG_ACTIVITY_SUCCESS,
  props<{ activity: CatalogueActivity }>(),
);
/** Adds the item, which is the one that is shown, or asks for it where somebody has to agree. */
export const addCatalogueActivity = createAction(
  CatalogueActionTypes.ADD_CATALOGUE_ACTIVITY_START,
  item,
);
export const addCatalogueActivitySuccess = createAction(
  CatalogueActionTypes.ADD_CATALOGUE_ACTIVITY_SUCCESS,
  props<{ classid: number; activity: CatalogueActivity }>(),
);
/** Gives the item back from its own page. */
export const removeCatalogueActivity = createAction(
  CatalogueActionTypes.REMOVE_CATALOGUE_VIA_CATALOGUE_START,
  item,
);
export const removeCatalogueActivitySuccess = createAction(
  CatalogueActionTypes.REMOVE_CATALOGUE_VIA_CATALOGUE_SUCCESS,
  item,
);
/** Gives it back from the page of the activity that it has brought. */
export const removeCatalogueActivityViaActivities = createAction(
  CatalogueActionTypes.REMOVE_CATALOGUE_ACTIVITY_VIA_ACTIVITIES_START,
  item,
);
export const removeCatalogueActivityViaActivitiesSuccess = createAction(
  CatalogueActionTypes.REMOVE_CATALOGUE_ACTIVITY_VIA_ACTIVITIES_SUCCESS,
  item,
);
/** Opens the activity that the item has brought. */
export const navigateToCatalogueActivity = createAction(CatalogueActionTypes.NAVIGATE_TO_ACTIVITY);

// A classroom course

export const getCatalogCourse = createAction(
  CatalogueActionTypes.GET_CATALOG_COURSE_START,
  props<{ classid: number; forceUpdate?: boolean }>(),
);
export const getCatalogCourseSuccess = createAction(
  CatalogueActionTypes.GET_CATALOG_COURSE_SUCCESS,
  props<{ course: CatalogueCourse }>(),
);
export const purgeCatalogueCourse = createAction(CatalogueActionTypes.PURGE_COURSE);
/** Forgets the course unless it's this one. */
export const purgeCatalogueCourseIfNeeded = createAction(
  CatalogueActionTypes.PURGE_COURSE_IF_NEEDED,
  props<{ classid: number }>(),
);
export const setSelectedClassId = createAction(
  CatalogueActionTypes.SET_SELECTED_CLASS_ID,
  props<{ classId: number }>(),
);
/** The lines of an address. */
export const openMapsOnLocation = createAction(
  CatalogueActionTypes.OPEN_MAPS_ON_LOCATION,
  props<{ location: string }>(),
);

// How the installation wants the catalogue

export const getShowCalendar = createAction(CatalogueActionTypes.GET_SHOW_CALENDAR_START);
export const getShowCalendarSuccess = createAction(
  CatalogueActionTypes.GET_SHOW_CALENDAR_SUCCESS,
  props<{ showCalendar: boolean }>(),
);
export const getShowIfMandatory = createAction(CatalogueActionTypes.GET_SHOW_IF_MANDATORY_START);
export const getShowIfMandatorySuccess = createAction(
  CatalogueActionTypes.GET_SHOW_IF_MANDATORY_SUCCESS,
  props<{ showIfMandatory: boolean }>(),
);
