/*
 * Describes the registration form as data, with labels in the requested language and choices from
 * the shops table. The choices narrow step by step: registrationCountries offers the countries,
 * the country fills the town field, and the town fills the shop field through shopField. The
 * register route reads entries such as email and repeatedPassword by the ids given here, so the
 * two have to change together.
 */
import type {
  RegistrationField,
  RegistrationFieldOption,
} from '../../src/app/account/registration/registration.ts';
import { inLanguage, type Wording } from '../core/texts.ts';

/** The company's shops, by country and town. */
const shops: Record<string, Record<string, string[]>> = {
  GB: {
    Bristol: ['Corn Street', 'Harbourside'],
    Leeds: ['Briggate', 'Kirkgate Market'],
  },
  IE: {
    Cork: ['Oliver Plunkett Street', 'Paul Street'],
    Galway: ['Shop Street'],
  },
  SE: {
    Göteborg: ['Haga Nygata', 'Kungsgatan', 'Linnégatan'],
    Umeå: ['Kungsgatan', 'Renmarkstorget'],
  },
  DK: {
    Aarhus: ['Jægergårdsgade', 'Strøget'],
    Odense: ['Vestergade'],
  },
};

/**
 * Derived from the table, so a country added to shops is offered at once, here as { a2: 'GB' } and
 * so on.
 */
export const registrationCountries = Object.keys(shops).map((a2) => ({ a2 }));

const MANDATORY = 'MANDATORY';

/** One field of each kind that there is. */
export function registrationFields(language: string, country: string): RegistrationField[] {
  // Gathers the two arguments into one Wording, English first, so text('Town', 'Ort') gives 'Ort'
  // for Swedish.
  const text = (...wording: Wording) => inLanguage(wording, language);
  // A country without shops gets an empty list of towns rather than an error. The shop field
  // starts without a town and so without choices; the town field names it as the one to update
  // after a choice.
  return [
    {
      id: 'firstname',
      type: 'TEXT',
      mapping: 'FIRSTNAME',
      constraint: MANDATORY,
      label: text('First name', 'Förnamn'),
    },
    {
      id: 'lastname',
      type: 'TEXT',
      mapping: 'LASTNAME',
      constraint: MANDATORY,
      label: text('Last name', 'Efternamn'),
    },
    {
      id: 'email',
      type: 'TEXT',
      mapping: 'USERNAME',
      constraint: MANDATORY,
      label: text('E-mail address', 'E-postadress'),
    },
    {
      id: 'password',
      type: 'PASSWORD',
      mapping: 'PASSWORDFIRST',
      constraint: MANDATORY,
      label: text('Password (8 characters or more)', 'Lösenord (minst 8 tecken)'),
    },
    {
      id: 'repeatedPassword',
      type: 'PASSWORD',
      mapping: 'PASSWORDSECOND',
      constraint: MANDATORY,
      label: text('Repeat the password', 'Upprepa lösenordet'),
    },
    {
      id: 'town',
      type: 'DROPDOWN',
      mapping: 'USERPROPERTY',
      constraint: MANDATORY,
      label: text('Town', 'Ort'),
      handler: { options: optionsFor(Object.keys(shops[country] ?? {})) },
      triggerUpdateOnFields: [{ id: 'shop' }],
    },
    shopField(language),
    {
      id: 'phone',
      type: 'TEXT',
      mapping: 'USERPROPERTY',
      label: text('Phone at work', 'Telefon på jobbet'),
    },
    {
      id: 'newsletter',
      type: 'CUSTOM',
      label: text('Tell me about new courses', 'Berätta om nya kurser'),
    },
    {
      id: 'terms',
      type: 'CHECKBOX',
      mapping: 'ACCEPTUSERPOLICY',
      constraint: MANDATORY,
      label: text('I accept the terms of use', 'Jag godkänner användarvillkoren'),
    },
    {
      id: 'privacy',
      type: 'LABEL',
      mapping: 'INFORMUSERPOLICY',
      label: `<a href="/ng/public/cookiepolicy.jsf" target="_blank">${text(
        'How we look after your data',
        'Så tar vi hand om dina uppgifter',
      )}</a>`,
    },
  ];
}

/** Its choices come with the town. */
export function shopField(language: string, town = ''): RegistrationField {
  // The caller knows the town but not its country, so every country is searched: 'Cork' finds its
  // two streets under IE, and an unknown town finds none. Two countries with a town of the same
  // name would have their streets merged.
  const streets = Object.values(shops).flatMap((towns) => towns[town] ?? []);
  return {
    id: 'shop',
    type: 'DROPDOWN',
    mapping: 'USERPROPERTY',
    constraint: MANDATORY,
    label: inLanguage(['Shop', 'Butik'], language),
    handler: { options: optionsFor(streets) },
  };
}

/**
 * The key is the name itself, so it is unique only within one list: 'Kungsgatan' exists in both
 * Göteborg and Umeå and needs its town to be told apart.
 */
const optionsFor = (names: string[]): RegistrationFieldOption[] =>
  names.map((name) => ({ key: name, value: name }));
