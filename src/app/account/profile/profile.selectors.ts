/*
 * Reads the `profile` slice of the NgRx store. Plain selectors pick one field, and the others
 * derive something from the state: whether the profile may still be shown, why loading it failed,
 * the picture's address, and whether the screen needs a list of languages or countries. All build
 * on `selectState`, and their results are memoized until the input changes.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { ProfileV2PropertyFieldType as FieldType, type UserProfile } from './profile';
import type { ProfileState } from './profile.reducer';

const selectState = createFeatureSelector<ProfileState>('profile');
/**
 * A call makes a selector with a memo of its own, and `K` keeps the exact type of the field.
 */
const selectField = <K extends keyof ProfileState>(key: K) =>
  createSelector(selectState, (state) => state[key]);

export const selectProfile = selectField('profile');
export const selectSavedProfile = selectField('savedProfile');
export const selectIsEditing = selectField('isEditing');
export const selectIsUpdating = selectField('isUpdating');
export const selectIsSaving = selectField('isSaving');
export const selectLanguageChanged = selectField('languageChanged');
export const selectLanguages = selectField('languages');
export const selectCountries = selectField('countries');
export const selectChangePasswordEnabled = selectField('changePasswordEnabled');
export const selectHideAboutMe = selectField('hideAboutMe');
export const selectHideUploadImage = selectField('hideUploadImage');
export const selectUserCanEditEmail = selectField('userCanEditEmail');
export const selectShowDisableNotifications = selectField('showDisableNotifications');

/** The profile, unless the server has another one by now. */
export const selectFreshProfile = createSelector(selectState, ({ profile, isOutdated }) =>
  isOutdated ? undefined : profile,
);
export const selectLoadFailure = createSelector(selectState, ({ failures }) => failures?.profile);

/**
 * The timestamp makes the browser load a picture again whose address stayed the same: '/ada.png'
 * at 5 becomes '/ada.png?t=5'. An empty address gives undefined.
 */
export const selectProfilePicture = createSelector(selectState, ({ profile, timestamp }) =>
  profile?.profilepic ? `${profile.profilepic}?t=${timestamp}` : undefined,
);

/**
 * False while there is no profile or it has no properties. A property counts even when it isn't
 * editable.
 */
const hasPropertyOf = (profile: UserProfile | undefined, type: number) =>
  profile?.properties?.some(({ fieldType }) => fieldType === type) ?? false;

/** Whether the screen has a choice between languages, and so needs them. */
export const selectNeedsLanguages = createSelector(
  selectProfile,
  (profile) =>
    profile?.changeLanguage === true || hasPropertyOf(profile, FieldType.FIELDTYPE_LANGUAGE),
);
export const selectNeedsCountries = createSelector(
  selectProfile,
  (profile) =>
    profile?.changeCountry === true || hasPropertyOf(profile, FieldType.FIELDTYPE_COUNTRY),
);
