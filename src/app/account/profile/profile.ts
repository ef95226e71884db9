/** The signed-in user's own record, as the server sends it and takes it back whole. */
export interface UserProfile {
  id: number;
  username: string;
  firstname: string;
  lastname: string;
  email: string;
  emailMandatory: boolean;
  /** The picture's address, empty when there is none. */
  profilepic: string;
  /** HTML. */
  aboutme: string;
  /** A language, such as "sv"; the stored user's `locale` has the country, too. */
  locale: string;
  languageLocalized: string;
  country: string;
  changeName: boolean;
  changeLanguage: boolean;
  changeCountry: boolean;
  /** Front end 1 goes by this one, front end 2 by `canedit`. */
  editAllowed: boolean;
  canedit: boolean;
  /** False while required details are missing. */
  fieldsValidated: boolean;
  notificationsDisabled: boolean;
  addUserToDomainEnabled: boolean;
  domains?: ProfileDomain[];
  properties?: ProfileProperty[];
}

export const ProfileV2PropertyFieldType = {
  FIELDTYPE_TEXT: 0,
  FIELDTYPE_BOOLEAN: 1,
  FIELDTYPE_INTEGER: 2,
  FIELDTYPE_FLOAT: 3,
  FIELDTYPE_DATE: 4,
  FIELDTYPE_LANGUAGE: 5,
  FIELDTYPE_LIST: 6,
  FIELDTYPE_COUNTRY: 7,
} as const;

/** A detail that the installation has added to its users' profiles. */
export interface ProfileProperty {
  fieldType: (typeof ProfileV2PropertyFieldType)[keyof typeof ProfileV2PropertyFieldType];
  editable: boolean;
  /** "true" or "false" for a yes or no, and the code of a language, a country or a choice. */
  value: string | number | null;
  localizedKey: string;
  localizedValue: string;
  propertylist?: ProfilePropertyChoice[];
}

export interface ProfilePropertyChoice {
  value: string;
  title: string;
}

export interface ProfileDomain {
  id: number;
  title: string;
  selected: boolean;
}

export interface ProfileLanguage {
  iso639_1: string;
  languageLocalized: string;
}

export interface ProfileCountry {
  iso: string;
  country: string;
}

/**
 * What an input for a property gives: a text, a number (null when it was emptied), a tick, or the
 * entry that was chosen.
 */
export type ProfilePropertyInput =
  string | number | null | boolean | ProfileLanguage | ProfileCountry;

/** What the server answers to a saved profile. */
export interface SavedUser {
  locale: string;
  initials: string;
}

export interface SavedProfile {
  /** As it was sent. */
  profile: UserProfile;
  /** Some servers answer nothing. */
  currentUser: SavedUser | null;
}
