import type {
  ProfileCountry,
  ProfileLanguage,
  ProfileProperty,
  UserProfile,
} from '../../src/app/account/profile/profile.ts';
import type { Person } from '../core/people.ts';
import { inLanguage, type Wording } from '../core/texts.ts';

export const languages: ProfileLanguage[] = [
  { iso639_1: 'en', languageLocalized: 'English' },
  { iso639_1: 'sv', languageLocalized: 'Svenska' },
];

const COUNTRIES = ['DE', 'DK', 'FI', 'GB', 'IE', 'NO', 'SE'];

export function countriesIn(language: string): ProfileCountry[] {
  const names = new Intl.DisplayNames(language, { type: 'region' });
  return COUNTRIES.map((iso) => ({ iso, country: names.of(iso) ?? iso })).sort((a, b) =>
    a.country.localeCompare(b.country, language),
  );
}

/** What the company wants to know about its people, one detail of each kind that there is. */
interface Detail {
  /** 0 text, 1 yes or no, 2 whole number, 3 number, 4 date, 5 language, 6 choice, 7 country. */
  fieldType: ProfileProperty['fieldType'];
  label: Wording;
  value: string | number;
  fixed?: true;
  required?: true;
  choices?: Record<string, Wording>;
}

const details: Detail[] = [
  { fieldType: 0, label: ['Job title', 'Befattning'], value: 'Shop assistant', required: true },
  { fieldType: 0, label: ['Phone at work', 'Telefon på jobbet'], value: '', required: true },
  { fieldType: 1, label: ['First aider', 'Utbildad i första hjälpen'], value: 'true' },
  { fieldType: 2, label: ['Locker number', 'Skåpnummer'], value: 27 },
  { fieldType: 3, label: ['Hours a week', 'Timmar per vecka'], value: 37.5 },
  { fieldType: 4, label: ['Employed since', 'Anställd sedan'], value: '2021-08-16', fixed: true },
  { fieldType: 5, label: ['Second language', 'Andraspråk'], value: 'sv' },
  {
    fieldType: 6,
    label: ['Shift', 'Skift'],
    value: 'early',
    choices: {
      early: ['Early shift', 'Morgonskift'],
      late: ['Late shift', 'Kvällsskift'],
      night: ['Night shift', 'Nattskift'],
    },
  },
  { fieldType: 7, label: ['Place of work', 'Arbetsort'], value: 'GB' },
];

const groups: Wording[] = [
  ['Staff council', 'Personalråd'],
  ['Choir', 'Kör'],
  ['Running club', 'Löpargrupp'],
];

interface Extras {
  email: string;
  aboutme: string;
  notificationsDisabled: boolean;
  values: (string | number)[];
  groups: Set<number>;
}

const extras = new Map<Person, Extras>();

function extrasOf(person: Person): Extras {
  let known = extras.get(person);
  if (!known) {
    const { username } = person;
    known = {
      email: username.includes('@') ? username : `${username}@harlen.example`,
      aboutme: '<p>I like <b>long walks</b> and short meetings.</p>',
      notificationsDisabled: false,
      values: details.map(({ value }) => value),
      groups: new Set([1]),
    };
    extras.set(person, known);
  }
  return known;
}

export function profileOf(person: Person): UserProfile {
  const { language } = person;
  const { email, aboutme, notificationsDisabled, values, groups: joined } = extrasOf(person);
  return {
    id: person.id,
    username: person.username,
    firstname: person.firstname,
    lastname: person.lastname,
    email,
    emailMandatory: true,
    profilepic: pictureAddress(person),
    aboutme,
    locale: language,
    languageLocalized: nameOfLanguage(language),
    country: person.country,
    changeName: true,
    changeLanguage: true,
    changeCountry: true,
    editAllowed: true,
    canedit: true,
    fieldsValidated: details.every(({ required }, index) => !required || values[index] !== ''),
    notificationsDisabled,
    addUserToDomainEnabled: true,
    domains: groups.map((title, index) => ({
      id: index + 1,
      title: inLanguage(title, language),
      selected: joined.has(index + 1),
    })),
    properties: details.map(({ fieldType, label, fixed, choices }, index) => {
      const value = values[index] ?? '';
      return {
        fieldType,
        editable: !fixed,
        value,
        localizedKey: inLanguage(label, language),
        localizedValue: shownValue(fieldType, value, person, choices),
        ...(choices && {
          propertylist: Object.entries(choices).map(([choice, title]) => ({
            value: choice,
            title: inLanguage(title, language),
          })),
        }),
      };
    }),
  };
}

function shownValue(
  fieldType: Detail['fieldType'],
  value: string | number,
  { language, country }: Person,
  choices: Detail['choices'],
): string {
  const text = String(value);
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
      return inLanguage(choices?.[text] ?? ['', ''], language);
    case 7:
      return countriesIn(language).find(({ iso }) => iso === text)?.country ?? '';
    default:
      return text;
  }
}

export const pictureAddress = (person: Person): string => `/webservices/profile/image/${person.id}`;

const nameOfLanguage = (language: string): string =>
  languages.find(({ iso639_1 }) => iso639_1 === language)?.languageLocalized ?? '';

/** Takes a profile back, or says in the person's language why it can't. */
export function saveProfile(person: Person, profile: UserProfile): string | undefined {
  const missing: Wording = [
    'Please give your name and your e-mail address.',
    'Ange namn och e-postadress.',
  ];
  if (![profile.firstname, profile.lastname, profile.email].every((text) => text?.trim())) {
    return inLanguage(missing, person.language);
  }
  person.firstname = profile.firstname.trim();
  person.lastname = profile.lastname.trim();
  person.language = profile.locale;
  person.country = profile.country;
  const known = extrasOf(person);
  known.email = profile.email.trim();
  known.aboutme = profile.aboutme;
  known.notificationsDisabled = profile.notificationsDisabled;
  details.forEach(({ fixed }, index) => {
    if (!fixed) known.values[index] = profile.properties?.[index]?.value ?? '';
  });
  return undefined;
}

export function joinOrLeave(person: Person, group: number, joins: boolean): void {
  const { groups: joined } = extrasOf(person);
  if (joins) joined.add(group);
  else joined.delete(group);
}
