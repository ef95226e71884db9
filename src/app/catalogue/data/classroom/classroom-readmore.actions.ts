/*
 * Defines the messages that the booked class's page, its effects and its reducer exchange. A load
 * runs in two steps: the start action makes an effect ask the server, and the success action
 * carries the answer into the slice. The purge actions empty part of the slice without asking for
 * anything. What the user does is mostly a single action that an effect carries out; only giving a
 * place back has a success action too.
 */
import { createAction, props } from '@ngrx/store';
import type {
  Booking,
  ClassroomCourse,
  ClassroomModule,
  ClassroomSurvey,
  CourseMaterial,
  CourseProgramme,
} from './classroom';

/**
 * NgRx tells actions apart by these strings alone, so two equal values would set off each other's
 * effects and reducers. The const assertion keeps each one a literal type, which lets on() and the
 * effects infer the right payload.
 */
export const ClassroomReadmoreActions = {
  GET_COURSE_START: '[Classroom] Get Course',
  // One letter short, and known so.
  GET_COURSE_SUCCESS: '[Classroom] Get Course Succes',
  PURGE_COURSE: '[Classroom] Purge Readmore Course',
  GET_MODULES_START: '[Classroom] Get Modules',
  GET_MODULES_SUCCESS: '[Classroom] Get Modules Success',
  PURGE_MODULES: '[Classroom] Purge Readmore Modules',
  GET_SURVEYS_START: '[Classroom] Get Surveys',
  GET_SURVEYS_SUCCESS: '[Classroom] Get Surveys Success',
  SET_FIRST_TAB_AS_SELECTED: '[Classroom] Set First Tab',
  SET_SELECTED_TAB_MODULE_ID: '[Classroom] Set Tab',
  GET_IS_PARTICIPANT_PDF_AVAILABLE_START: '[Classroom] Is Participant PDF Available',
  GET_IS_PARTICIPANT_PDF_AVAILABLE_SUCCESS: '[Classroom] Is Participant PDF Available Success',
  PRINT_PARTICIPANT_LIST: '[Classroom] Print Participant List',
  GET_IS_PRINT_COURSE_PDF_ENABLED_START: '[Classroom] Is Print Course PDF Enabled',
  GET_IS_PRINT_COURSE_PDF_ENABLED_SUCCESS: '[Classroom] Is Print Course PDF Enabled Success',
  PRINT_COURSE_PDF: '[Classroom] Print Course PDF',
  GET_IS_DOWNLOAD_ICAL_ENABLED_START: '[Classroom] Is Download ICAL Enabled',
  GET_IS_DOWNLOAD_ICAL_ENABLED_SUCCESS: '[Classroom] Is Download ICAL Enabled Success',
  DOWNLOAD_ICAL: '[Classroom] Download ICal',
  PRINT_OR_VIEW_DIPLOMA: '[Classroom] Print or View Diploma',
  TOGGLE_COURSE_MATERIALS_CONTAINER: '[Classroom] Toggle Course Materials',
  TOGGLE_COURSE_PROGRAMMES_CONTAINER: '[Classroom] Toggle Course Programmes',
  OPEN_COURSE_MATERIAL: '[Classroom] Open Course Material',
  OPEN_COURSE_PROGRAMME: '[Classroom] Open Course Programme',
  JOIN_MEETING: '[Classroom] Join Meeting',
  LAUNCH_WEB_CONFERENCE: '[Classroom] Launch Webconference',
  DEREGISTER_SESSION_START: '[Classroom] Deregister Session',
  DEREGISTER_SESSION_SUCCESS: '[Classroom] Deregister Session Success',
  LAUNCH_SURVEY: '[Classroom] Launch Survey',
} as const;

// What the page shows. Whichever is asked for first turns the slice to the booking.

export const getClassroomCourse = createAction(
  ClassroomReadmoreActions.GET_COURSE_START,
  props<{ booking: Booking }>(),
);
/**
 * Carries no booking, because the start action has already put that into the slice.
 */
export const getClassroomCourseSuccess = createAction(
  ClassroomReadmoreActions.GET_COURSE_SUCCESS,
  props<{ course: ClassroomCourse }>(),
);
/**
 * Clears the course alone; the booking, the modules and the chosen tab stay.
 */
export const purgeClassroomCourse = createAction(ClassroomReadmoreActions.PURGE_COURSE);
/**
 * The request needs only classid and instanceid, but the reducer also compares the type to see
 * whether the booking is a new one.
 */
export const getClassroomModules = createAction(
  ClassroomReadmoreActions.GET_MODULES_START,
  props<{ booking: Booking }>(),
);
/**
 * The list replaces the former one whole. The effect follows it with setFirstClassroomTab.
 */
export const getClassroomModulesSuccess = createAction(
  ClassroomReadmoreActions.GET_MODULES_SUCCESS,
  props<{ modules: ClassroomModule[] }>(),
);
/**
 * Leaves an empty list, not undefined, so that selectors can go on mapping over it. The selected
 * tab id is not touched.
 */
export const purgeClassroomModules = createAction(ClassroomReadmoreActions.PURGE_MODULES);
export const getClassroomSurveys = createAction(
  ClassroomReadmoreActions.GET_SURVEYS_START,
  props<{ booking: Booking }>(),
);
export const getClassroomSurveysSuccess = createAction(
  ClassroomReadmoreActions.GET_SURVEYS_SUCCESS,
  props<{ surveys: ClassroomSurvey[] }>(),
);
/**
 * Has no payload because the reducer takes the first module from the slice. It must therefore come
 * after getClassroomModulesSuccess; with an empty list the selected tab becomes undefined.
 */
export const setFirstClassroomTab = createAction(
  ClassroomReadmoreActions.SET_FIRST_TAB_AS_SELECTED,
);
/** The tab of a module goes by its session's id. */
export const setClassroomTab = createAction(
  ClassroomReadmoreActions.SET_SELECTED_TAB_MODULE_ID,
  props<{ selectedTabId: number }>(),
);
/**
 * Flips the container rather than setting it, so sending it twice changes nothing in the end.
 * Another booking closes both containers.
 */
export const toggleCourseMaterials = createAction(
  ClassroomReadmoreActions.TOGGLE_COURSE_MATERIALS_CONTAINER,
);
export const toggleCourseProgrammes = createAction(
  ClassroomReadmoreActions.TOGGLE_COURSE_PROGRAMMES_CONTAINER,
);

// What the installation offers there

export const getIsParticipantPdfAvailable = createAction(
  ClassroomReadmoreActions.GET_IS_PARTICIPANT_PDF_AVAILABLE_START,
);
/**
 * The three answers of this kind are kept when the slice turns to another booking, since they
 * don't depend on one.
 */
export const getIsParticipantPdfAvailableSuccess = createAction(
  ClassroomReadmoreActions.GET_IS_PARTICIPANT_PDF_AVAILABLE_SUCCESS,
  props<{ isParticipantPdfAvailable: boolean }>(),
);
export const getIsPrintCoursePdfEnabled = createAction(
  ClassroomReadmoreActions.GET_IS_PRINT_COURSE_PDF_ENABLED_START,
);
export const getIsPrintCoursePdfEnabledSuccess = createAction(
  ClassroomReadmoreActions.GET_IS_PRINT_COURSE_PDF_ENABLED_SUCCESS,
  props<{ isPrintCoursePdfEnabled: boolean }>(),
);
export const getIsClassroomICalEnabled = createAction(
  ClassroomReadmoreActions.GET_IS_DOWNLOAD_ICAL_ENABLED_START,
);
export const getIsClassroomICalEnabledSuccess = createAction(
  ClassroomReadmoreActions.GET_IS_DOWNLOAD_ICAL_ENABLED_SUCCESS,
  props<{ isDownloadICalEnabled: boolean }>(),
);

// What the user does there

export const printParticipantList = createAction(
  ClassroomReadmoreActions.PRINT_PARTICIPANT_LIST,
  props<{ sessionId: number }>(),
);
/**
 * Needs no payload: the address comes from the store when the file is opened. The same goes for
 * downloadICal.
 */
export const printCoursePdf = createAction(ClassroomReadmoreActions.PRINT_COURSE_PDF);
export const downloadICal = createAction(ClassroomReadmoreActions.DOWNLOAD_ICAL);
export const printOrViewDiploma = createAction(
  ClassroomReadmoreActions.PRINT_OR_VIEW_DIPLOMA,
  props<{ registrationId: number }>(),
);
/**
 * The material brings its own course id and origin, from which the folder is built.
 */
export const openCourseMaterial = createAction(
  ClassroomReadmoreActions.OPEN_COURSE_MATERIAL,
  props<{ material: CourseMaterial }>(),
);
/**
 * The session id travels beside the programme because it goes into both the download folder and
 * the key for the PDF reader.
 */
export const openCourseProgramme = createAction(
  ClassroomReadmoreActions.OPEN_COURSE_PROGRAMME,
  props<{ courseProgramme: CourseProgramme; sessionId: number }>(),
);
/**
 * The address is already known here and is opened as it stands, while launchWebConference carries
 * only an id that the server first has to turn into an address.
 */
export const joinMeeting = createAction(
  ClassroomReadmoreActions.JOIN_MEETING,
  props<{ url: string }>(),
);
export const launchWebConference = createAction(
  ClassroomReadmoreActions.LAUNCH_WEB_CONFERENCE,
  props<{ webConferenceClassId: number | string }>(),
);
/**
 * Names the survey only. The type, class and instance of the course come from the slice's booking,
 * so one must have been loaded before.
 */
export const launchClassroomSurvey = createAction(
  ClassroomReadmoreActions.LAUNCH_SURVEY,
  props<{ surveyClassid: number }>(),
);
/**
 * The registration id serves twice: it goes to the server, and it finds the module whose title the
 * notice shows.
 */
export const deregisterSession = createAction(
  ClassroomReadmoreActions.DEREGISTER_SESSION_START,
  props<{ registrationId: number }>(),
);
/** The booking's class id says where there is a place again. */
export const deregisterSessionSuccess = createAction(
  ClassroomReadmoreActions.DEREGISTER_SESSION_SUCCESS,
  props<{ classid: number }>(),
);
