/*
 * Turns a Person into the profile that the app shows and takes the edited one back. The details
 * table drives both directions: profileOf maps it to properties, and saveProfile reads them back
 * by position, so both depend on the same order. Labels are pairs of English and Swedish that
 * inLanguage resolves in the person's own language. saveProfile and joinOrLeave change the given
 * Person in place.
 */
import type {
  ProfileCountry,
  ProfileLanguage,
  ProfileProperty,
  UserProfile,
} from '../../src/app/account/profile/profile.ts';
import { groups } from '../company/groups.ts';
import type { Person, Work } from '../company/person.ts';
import { inLanguage, type Wording } from '../core/texts.ts';

export const languages: ProfileLanguage[] = [
  { iso639_1: 'en', languageLocalized: 'English' },
  { iso639_1: 'sv', languageLocalized: 'Svenska' },
];

const COUNTRIES = ['DE', 'DK', 'FI', 'GB', 'IE', 'NO', 'SE'];

/**
 * Sorted by the translated name, so the order depends on the language: DE comes third in English
 * as Germany, but last in Swedish as Tyskland. The sort works on the new array from map and leaves
 * COUNTRIES alone.
 */
export function countriesIn(language: string): ProfileCountry[] {
  const names = new Intl.DisplayNames(language, { type: 'region' });
  return COUNTRIES.map((iso) => ({ iso, country: names.of(iso) ?? iso })).sort((a, b) =>
    a.country.localeCompare(b.country, language),
  );
}

/** How a profile shows what the company knows of somebody's work. */
interface Detail {
  key: keyof Work;
  /** 0 text, 1 yes or no, 2 whole number, 3 number, 4 date, 5 language, 6 choice, 7 country. */
  fieldType: ProfileProperty['fieldType'];
  label: Wording;
  /**
   * Shown but not editable; saveProfile also ignores whatever comes back for it.
   */
  fixed?: true;
  /**
   * Affects only fieldsValidated in profileOf. saveProfile accepts an empty value, and the profile
   * then counts as incomplete.
   */
  required?: true;
  /**
   * Goes with fieldType 6: the keys are what is stored, the wordings what is shown.
   */
  choices?: Record<string, Wording>;
}

const details: Detail[] = [
  {
    key: 'jobTitle',
    fieldType: 0,
    label: ['Job title (required)', 'Befattning (obligatorisk)'],
    required: true,
  },
  {
    key: 'phone',
    fieldType: 0,
    label: ['Phone at work (required)', 'Telefon på jobbet (obligatorisk)'],
    required: true,
  },
  { key: 'firstAider', fieldType: 1, label: ['First aider', 'Utbildad i första hjälpen'] },
  { key: 'locker', fieldType: 2, label: ['Locker number', 'Skåpnummer'] },
  { key: 'hoursAWeek', fieldType: 3, label: ['Hours a week', 'Timmar per vecka'] },
  { key: 'employedSince', fieldType: 4, label: ['Employed since', 'Anställd sedan'], fixed: true },
  { key: 'secondLanguage', fieldType: 5, label: ['Second language', 'Andraspråk'] },
  {
    key: 'shift',
    fieldType: 6,
    label: ['Shift', 'Skift'],
    choices: {
      early: ['Early shift', 'Morgonskift'],
      late: ['Late shift', 'Kvällsskift'],
      night: ['Night shift', 'Nattskift'],
    },
  },
  { key: 'country', fieldType: 7, label: ['Place of work', 'Arbetsort'] },
];

/**
 * Each property carries the stored value for editing and a localizedValue for reading.
 * fieldsValidated turns false as soon as one required detail is empty, for example a job title
 * without a phone number. Closed groups are left out of domains altogether, even if the person
 * belongs to one.
 */
export function profileOf(person: Person): UserProfile {
  const { language, work } = person;
  return {
    id: person.id,
    username: person.username,
    firstname: person.firstname,
    lastname: person.lastname,
    email: person.email,
    emailMandatory: true,
    profilepic: pictureAddress(person),
    aboutme: person.aboutme,
    locale: language,
    languageLocalized: nameOfLanguage(language),
    country: person.country,
    changeName: true,
    changeLanguage: true,
    changeCountry: true,
    editAllowed: true,
    canedit: true,
    fieldsValidated: details.every(({ key, required }) => !required || work[key] !== ''),
    notificationsDisabled: person.notificationsDisabled ?? false,
    addUserToDomainEnabled: true,
    domains: groups
      .filter(({ open }) => open)
      .map(({ id, title }) => ({
        id,
        title: inLanguage(title, language),
        selected: person.groups.includes(id),
      })),
    properties: details.map(({ key, fieldType, label, fixed, choices }) => ({
      fieldType,
      editable: !fixed,
      value: work[key],
      localizedKey: inLanguage(label, language),
      localizedValue: shownValue(fieldType, work[key], person, choices),
      ...(choices && {
        propertylist: Object.entries(choices).map(([choice, title]) => ({
          value: choice,
          title: inLanguage(title, language),
        })),
      }),
    })),
  };
}

function shownValue(
  fieldType: Detail['fieldType'],
  value: string | number,
  { language, country }: Person,
  choices: Detail['choices'],
): string {
  const text = String(value);
  // Language and country together decide the format: with 'sv-SE' the number 37.5 reads '37,5',
  // with 'en-GB' it stays '37.5'.
  const locale = `${language}-${country}`;
  switch (fieldType) {
    case 1:
      return inLanguage(text === 'true' ? ['Yes', 'Ja'] : ['No', 'Nej'], language);
    case 3:
      return Number(value).toLocaleString(locale);
    case 4:
      return new Date(text).toLocaleDateString(locale, { dateStyle: 'long' });
    case 5:
      return nameOfLanguage(text);
    case 6:
      // A stored value that isn't among the choices shows as blank instead of failing.
      return inLanguage(choices?.[text] ?? ['', ''], language);
    case 7:
      return countriesIn(language).find(({ iso }) => iso === text)?.country ?? '';
    default:
      return text;
  }
}

/**
 * The address depends on the id alone, so it stays the same when the picture is replaced or
 * turned.
 */
export const pictureAddress = (person: Person): string => `/webservices/profile/image/${person.id}`;

const nameOfLanguage = (language: string): string =>
  languages.find(({ iso639_1 }) => iso639_1 === language)?.languageLocalized ?? '';

/** Takes a profile back, or says in the person's language why it can't. */
export function saveProfile(person: Person, profile: UserProfile): string | undefined {
  const missing: Wording = [
    'Please give your name and your e-mail address.',
    'Ange namn och e-postadress.',
  ];
  // Checked before the first assignment, so a refused profile leaves the person untouched. Spaces
  // alone count as missing, and the message still uses the language from before the edit.
  if (![profile.firstname, profile.lastname, profile.email].every((text) => text?.trim())) {
    return inLanguage(missing, person.language);
  }
  person.firstname = profile.firstname.trim();
  person.lastname = profile.lastname.trim();
  person.language = profile.locale;
  person.country = profile.country;
  person.email = profile.email.trim();
  person.aboutme = profile.aboutme;
  person.notificationsDisabled = profile.notificationsDisabled;
  // Values are matched by position, not by name, so the app has to send the properties in the
  // order it got them. The fixed employedSince at index 5 is skipped but keeps its place: index 6
  // is still secondLanguage. A missing value is stored as empty text.
  details.forEach(({ key, fixed }, index) => {
    if (!fixed) Object.assign(person.work, { [key]: profile.properties?.[index]?.value ?? '' });
  });
  return undefined;
}

export function joinOrLeave(person: Person, id: number, joins: boolean): void {
  // An unknown or closed group changes nothing, so nobody can join or leave one here.
  if (!groups.some((group) => group.open && group.id === id)) return;
  // Taking the id out first keeps it from appearing twice: joining 4 with [2, 4] gives [2] and
  // then [2, 4] again.
  person.groups = person.groups.filter((joined) => joined !== id);
  if (joins) person.groups.push(id);
}
