import { type Texts, withoutPlaceholders } from '@app/account/sign-in';

export const REGISTRATION_TEXT_KEYS = {
  title: 'registration::registration.title',
  register: 'registration::registration.register',
  back: 'registration::registration.back',
  mandatory: 'registration::registration.mandatory',
  selectCountry: 'registration::selectCountry',
  type_code: 'core::type_code',
  registration_help_button_tooltip: 'registration::registration_help_button_tooltip',
  registration_generalpurpose_title: 'registration::registration_generalpurpose_title',
  registration_generalpurpose_first: 'registration::registration_generalpurpose_first',
  registration_generalpurpose_second: 'registration::registration_generalpurpose_second',
  registration_generalpurpose_third: 'registration::registration_generalpurpose_third',
  userPolicyHeader: 'registration::registration.userPolicyHeader',
  userPolicyText: 'registration::registration.userPolicyText',
  ok: 'core::ok',
  // For a refusal without a reason.
  failure: 'core::error',
  // Whoever tried again without a look would only hear that there is such an account.
  noAnswer: 'core::may_have_worked',
} as const;

type TextName = keyof typeof REGISTRATION_TEXT_KEYS;
export type RegistrationTexts = Texts<TextName>;

const HELP_TEXTS = [
  'registration_generalpurpose_title',
  'registration_generalpurpose_first',
  'registration_generalpurpose_second',
  'registration_generalpurpose_third',
] as const;

/** Known only when all texts are there, the button's own included. */
export const hasHelp = (texts: RegistrationTexts): boolean =>
  [...HELP_TEXTS, 'registration_help_button_tooltip' as const].every(
    (name) => texts[name] !== undefined,
  ) && HELP_TEXTS.some((name) => texts[name]);

/** An installation without a help has empty texts. */
export const cleanRegistrationText = (text: string, name: TextName): string =>
  name.startsWith('registration_') ? withoutPlaceholders(text, name) : text;
