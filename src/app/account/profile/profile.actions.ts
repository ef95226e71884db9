/*
 * Defines the messages by which the profile screen, the effects and the reducer talk to each
 * other. Loading goes in pairs: a start action makes an effect fetch something, and the success
 * action carries the result to the reducer. Edits go straight to the reducer and change only the
 * unsaved copy of the profile, until a save sends them off. Many payloads are merged into the
 * state as they are, so their keys have to be the names of the state's or the profile's fields.
 */
import { createAction, props } from '@ngrx/store';
import type {
  ProfileCountry,
  ProfileLanguage,
  ProfileProperty,
  ProfilePropertyInput,
  SavedUser,
  UserProfile,
} from './profile';

/**
 * NgRx tells actions apart by these strings alone, so each has to be unique: with two alike, a
 * reducer case or effect for one would also run for the other. The const assertion keeps them
 * literal types, from which ofType and on infer the payload.
 */
export const ProfileActionType = {
  GET_PROFILE_START: '[Profile] Get Profile',
  GET_PROFILE_SUCCESS: '[Profile] Get Profile Success',
  GET_PROFILE_PIC_START: '[Profile] Get Profile Pic',
  GET_PROFILE_PIC_SUCCESS: '[Profile] Get Profile Pic Success',
  SET_PROFILE_PIC: '[Profile] Set Profile Pic',
  GET_CHANGE_PASSWORD_ENABLED_START: '[Profile] Get Change PW Enabled',
  GET_CHANGE_PASSWORD_ENABLED_SUCCESS: '[Profile] Get Change PW Enabled Success',
  GET_HIDE_ABOUT_ME_START: '[Profile] Get Hide About Me',
  GET_HIDE_ABOUT_ME_SUCCESS: '[Profile] Get Hide About Me Success',
  GET_HIDE_UPLOAD_IMAGE_START: '[Profile] Get Hide Upload Image',
  GET_HIDE_UPLOAD_IMAGE_SUCCESS: '[Profile] Get Hide Upload Image Success',
  SET_IS_EDITING: '[Profile] Set Is Editing',
  SET_IS_UPDATING: '[Profile] Set Is Updating',
  GET_LANGUAGES_START: '[Profile] Get Languages',
  GET_LANGUAGES_SUCCESS: '[Profile] Get Languages Success',
  GET_COUNTRIES_START: '[Profile] Get Countries',
  GET_COUNTRIES_SUCCESS: '[Profile] Get Countries Success',
  GET_SELECT_COUNTRY_ENABLED_START: '[Profile] Get Select Country Enabled',
  GET_SELECT_COUNTRY_ENABLED_SUCCESS: '[Profile] Get Select Country Enabled Success',
  GET_SELECT_LANGUAGE_ENABLED_START: '[Profile] Get Select Language Enabled',
  GET_SELECT_LANGUAGE_ENABLED_SUCCESS: '[Profile] Get Select Language Enabled Success',
  GET_CAN_EDIT_EMAIL_START: '[Profile] Set Can Edit Email',
  GET_CAN_EDIT_EMAIL_SUCCESS: '[Profile] Set Can Edit Email Success',
  GO_TO_PORTFOLIO: '[Profile] Go To Portfolio',
  GET_SHOW_DISABLE_NOTIFICATIONS_START: '[Profile] Get Show Disable Notifications',
  GET_SHOW_DISABLE_NOTIFICATIONS_SUCCESS: '[Profile] Get Show Disable Notifications Success',
  SAVE_PROFILE_START: '[Profile] Save Profile',
  SAVE_PROFILE_SUCCESS: '[Profile] Save Profile Success',
  PROPERTY_CHANGED: '[Profile] Property Changed',
  ABOUT_ME_CHANGED: '[Profile] About Me Changed',
  EMAIL_CHANGED: '[Profile] Email Changed',
  UPDATE_TIMESTAMP: '[Profile] Update Timestamp',
  PROFILE_LOCALE_CHANGED: '[Profile] Locale Changed',
  PROFILE_COUNTRY_CHANGED: '[Profile] Country Changed',
  PROFILE_FIRST_NAME_CHANGED: '[Profile] First Name Changed',
  PROFILE_LAST_NAME_CHANGED: '[Profile] Last Name Changed',
  ROTATE_PROFILE_IMAGE: '[Profile] Rotate Image',
  ADD_PROFILE_IMAGE_START: '[Profile] Add Image',
  ADD_PROFILE_IMAGE_SUCCESS: '[Profile] Add Image Success',
  RESET_LANGUAGE_CHANGED: '[Profile] Reset Language Changed',
  CHANGED_ELSEWHERE: '[Profile] Changed Elsewhere',
} as const;

const Type = ProfileActionType;

/**
 * Sends no request while an up-to-date profile is in the store. To force one, dispatch
 * changedElsewhere first.
 */
export const getProfile = createAction(Type.GET_PROFILE_START);
/**
 * Follows a load and also a save. The profile becomes the saved one, while edits not yet saved are
 * carried over onto it.
 */
export const getProfileSuccess = createAction(
  Type.GET_PROFILE_SUCCESS,
  props<{ profile: UserProfile }>(),
);
export const getProfilePic = createAction(Type.GET_PROFILE_PIC_START);
/**
 * The address goes into both the edited and the saved profile, so a new picture doesn't count as
 * an edit of the user's.
 */
export const getProfilePicSuccess = createAction(
  Type.GET_PROFILE_PIC_SUCCESS,
  props<{ profilepic: string }>(),
);

// What the installation and the profile allow, and the choices that they need
export const getChangePasswordEnabled = createAction(Type.GET_CHANGE_PASSWORD_ENABLED_START);
/**
 * The reducer strips the type and spreads the rest into the state, so the key must be the field's
 * name in ProfileState. The same holds for the other settings, the two lists and setIsUpdating.
 */
export const getChangePasswordEnabledSuccess = createAction(
  Type.GET_CHANGE_PASSWORD_ENABLED_SUCCESS,
  props<{ changePasswordEnabled: boolean }>(),
);
export const getHideAboutMe = createAction(Type.GET_HIDE_ABOUT_ME_START);
export const getHideAboutMeSuccess = createAction(
  Type.GET_HIDE_ABOUT_ME_SUCCESS,
  props<{ hideAboutMe: boolean }>(),
);
export const getHideUploadImage = createAction(Type.GET_HIDE_UPLOAD_IMAGE_START);
export const getHideUploadImageSuccess = createAction(
  Type.GET_HIDE_UPLOAD_IMAGE_SUCCESS,
  props<{ hideUploadImage: boolean }>(),
);
export const getUserCanEditEmail = createAction(Type.GET_CAN_EDIT_EMAIL_START);
/**
 * True means that the user may edit the address; the service has already turned the server's
 * "disabled" round.
 */
export const getUserCanEditEmailSuccess = createAction(
  Type.GET_CAN_EDIT_EMAIL_SUCCESS,
  props<{ userCanEditEmail: boolean }>(),
);
export const getShowDisableNotifications = createAction(Type.GET_SHOW_DISABLE_NOTIFICATIONS_START);
export const getShowDisableNotificationsSuccess = createAction(
  Type.GET_SHOW_DISABLE_NOTIFICATIONS_SUCCESS,
  props<{ showDisableNotifications: boolean }>(),
);
export const getLanguages = createAction(Type.GET_LANGUAGES_START);
/**
 * Also comes with an empty list, without any request, when the profile offers no choice of
 * language.
 */
export const getLanguagesSuccess = createAction(
  Type.GET_LANGUAGES_SUCCESS,
  props<{ languages: ProfileLanguage[] }>(),
);
export const getCountries = createAction(Type.GET_COUNTRIES_START);
export const getCountriesSuccess = createAction(
  Type.GET_COUNTRIES_SUCCESS,
  props<{ countries: ProfileCountry[] }>(),
);

// What the user types
export const setIsEditing = createAction(Type.SET_IS_EDITING, props<{ isEditing: boolean }>());
/**
 * The key is the field of UserProfile that it overwrites, as with the last name, the text about
 * the user, the email and the country. Without a profile in the state, nothing happens.
 */
export const firstNameChanged = createAction(
  Type.PROFILE_FIRST_NAME_CHANGED,
  props<{ firstname: string }>(),
);
export const lastNameChanged = createAction(
  Type.PROFILE_LAST_NAME_CHANGED,
  props<{ lastname: string }>(),
);
export const aboutMeChanged = createAction(Type.ABOUT_ME_CHANGED, props<{ aboutme: string }>());
export const emailChanged = createAction(Type.EMAIL_CHANGED, props<{ email: string }>());
/**
 * Besides the two fields this sets languageChanged, which after the save opens a dialog and loads
 * the profile again.
 */
export const localeChanged = createAction(
  Type.PROFILE_LOCALE_CHANGED,
  props<{ locale: string; languageLocalized: string }>(),
);
export const countryChanged = createAction(
  Type.PROFILE_COUNTRY_CHANGED,
  props<{ country: string }>(),
);
/**
 * The property must be the very object held in the state, since the reducer finds it by identity.
 * A copy with equal values would change nothing.
 */
export const propertyChanged = createAction(
  Type.PROPERTY_CHANGED,
  props<{ property: ProfileProperty; $event: ProfilePropertyInput }>(),
);

// What goes to the server
export const setIsUpdating = createAction(Type.SET_IS_UPDATING, props<{ isUpdating: boolean }>());
/**
 * Needs no payload, as the effect reads the edited and the saved profile from the store. It sets
 * isSaving but not isUpdating, which has an action of its own.
 */
export const saveProfile = createAction(Type.SAVE_PROFILE_START);
/**
 * The user is null if the server sent none back. The reducer has no case for this action; an
 * effect closes the form in response.
 */
export const saveProfileSuccess = createAction(
  Type.SAVE_PROFILE_SUCCESS,
  props<{ currentUser: SavedUser | null }>(),
);
/**
 * On success the effect clears isUpdating, and on failure the reducer does.
 */
export const rotateProfileImage = createAction(
  Type.ROTATE_PROFILE_IMAGE,
  props<{ clockwise: boolean }>(),
);

/** Gives the picture a new address, so that it is fetched again. */
export const updateTimestamp = createAction(Type.UPDATE_TIMESTAMP);
/**
 * Needed on its own because a finished save doesn't always end the editing, which would clear the
 * flag too.
 */
export const resetLanguageChanged = createAction(Type.RESET_LANGUAGE_CHANGED);
/** The server has another profile than the one known here, for instance since front end 1 saved it. */
export const changedElsewhere = createAction(Type.CHANGED_ELSEWHERE);
/**
 * Leads to a navigation and leaves the profile's state as it is.
 */
export const goToPortfolio = createAction(Type.GO_TO_PORTFOLIO);
