import { setAuthenticated } from '@app/core/session/front-end-env.actions';
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { requestFailed } from '@app/core/requests/loading.actions';
import { createReducer, on } from '@ngrx/store';
import type { ProfileCountry, ProfileLanguage, UserProfile } from './profile';
import { keepEdits, withInput } from './profile-edits';
import * as actions from './profile.actions';

export interface ProfileState extends LoadStatus<{ profile: boolean }> {
  /** With what the user has typed but not saved. */
  profile?: UserProfile;
  /** As the server knows it. */
  savedProfile?: UserProfile;
  /** The server has another one by now. */
  isOutdated: boolean;
  /** Goes into the picture's address. Later runs start from higher ones, so none comes again. */
  timestamp: number;
  isEditing: boolean;
  /** The profile or its picture is on its way to the server. */
  isUpdating: boolean;
  /** The profile is: what is typed now wouldn't be part of it. */
  isSaving: boolean;
  languageChanged: boolean;
  // Each of these is asked for while it is absent.
  languages?: ProfileLanguage[];
  countries?: ProfileCountry[];
  changePasswordEnabled?: boolean;
  hideAboutMe?: boolean;
  hideUploadImage?: boolean;
  userCanEditEmail?: boolean;
  showDisableNotifications?: boolean;
}

const initialState: ProfileState = {
  loadingStatus: { profile: true },
  isOutdated: false,
  timestamp: Date.now(),
  isEditing: false,
  isUpdating: false,
  isSaving: false,
  languageChanged: false,
};

/** The state with changes to the profile; without a profile there is nothing to change. */
const edit = (state: ProfileState, changes: Partial<UserProfile>): ProfileState =>
  state.profile ? { ...state, profile: { ...state.profile, ...changes } } : state;

const reducer = createReducer(
  initialState,
  on(actions.getProfileSuccess, (state, { profile }) => ({
    ...state,
    isOutdated: false,
    // A profile that was answered from here brings nothing new.
    ...(profile !== state.profile && {
      profile: keepEdits(profile, state.profile, state.savedProfile),
      savedProfile: profile,
    }),
  })),
  on(actions.getProfilePicSuccess, (state, { profilepic }) => ({
    ...edit(state, { profilepic }),
    savedProfile: state.savedProfile && { ...state.savedProfile, profilepic },
  })),
  on(
    actions.getChangePasswordEnabledSuccess,
    actions.getHideAboutMeSuccess,
    actions.getHideUploadImageSuccess,
    actions.getUserCanEditEmailSuccess,
    actions.getShowDisableNotificationsSuccess,
    actions.getLanguagesSuccess,
    actions.getCountriesSuccess,
    actions.setIsUpdating,
    (state, { type: _, ...loaded }): ProfileState => ({ ...state, ...loaded }),
  ),
  on(actions.setIsEditing, (state, { isEditing }) => ({
    ...state,
    isEditing,
    // What was typed has been saved by now, or is given up.
    ...(!isEditing && {
      profile: state.savedProfile,
      languageChanged: false,
      isSaving: false,
      isUpdating: false,
    }),
  })),
  on(requestFailed, (state, { load: { type } }) =>
    type === actions.saveProfile.type || type === actions.rotateProfileImage.type
      ? { ...state, isUpdating: false, isSaving: false }
      : state,
  ),
  on(actions.saveProfile, (state) => ({ ...state, isSaving: true })),
  on(
    actions.firstNameChanged,
    actions.lastNameChanged,
    actions.aboutMeChanged,
    actions.emailChanged,
    actions.countryChanged,
    (state, { type: _, ...changes }) => edit(state, changes),
  ),
  on(actions.localeChanged, (state, { locale, languageLocalized }) => ({
    ...edit(state, { locale, languageLocalized }),
    languageChanged: true,
  })),
  on(actions.propertyChanged, (state, { property, $event }) =>
    edit(state, {
      properties: state.profile?.properties?.map((one) =>
        one === property ? withInput(one, $event) : one,
      ),
    }),
  ),
  on(actions.updateTimestamp, (state) => ({ ...state, timestamp: state.timestamp + 1 })),
  on(actions.resetLanguageChanged, (state) => ({ ...state, languageChanged: false })),
  on(actions.changedElsewhere, (state) => ({
    ...state,
    isOutdated: true,
    timestamp: state.timestamp + 1,
  })),
  on(setAuthenticated, (state, { authenticated }) =>
    authenticated ? state : { ...initialState, timestamp: state.timestamp },
  ),
);

export const profileReducer = withLoads(
  { profile: load(actions.getProfile, actions.getProfileSuccess) },
  reducer,
);
