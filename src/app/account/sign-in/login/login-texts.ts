/*
 * Ties the short names that the sign-in page uses for its texts to the keys of the server's texts.
 * The key table also yields the type of the names, so a new text starts there. Own texts and a
 * cleaning step for some of the names complete it.
 */
import { withoutPlaceholders, type Texts } from '../screen-texts';

/** The texts of the sign-in page, by the names that its cards have for them. */
export const LOGIN_TEXT_KEYS = {
  login_generalpurpose_title: 'core::login_generalpurpose_title',
  login_generalpurpose_first: 'core::login_generalpurpose_first',
  login_generalpurpose_second: 'core::login_generalpurpose_second',
  login_generalpurpose_third: 'core::login_generalpurpose_third',
  login_help_text: 'core::login_help',
  login: 'core::login',
  help: 'core::help',
  close: 'core::close',
  username: 'core::username',
  password: 'core::password',
  register: 'registration::registration.register',
  resetpassword: 'core::user.resetpassword',
  username_or_password_invalid: 'core::username_or_password_invalid',
  remember_me: 'core::login_remember_me',
  confirmation_key: 'core::login_two_factor_confirmation_key',
  confirm: 'core::login_two_factor_confirm',
  back: 'core::back',
  failure: 'core::error',
  // For a sign-in that ended without an answer from the server.
  no_answer: 'core::no_answer',
} as const;

export type LoginTextName = keyof typeof LOGIN_TEXT_KEYS;
export type LoginTexts = Texts<LoginTextName>;

/**
 * Covers only a part of the names: failure, no_answer and the helper texts are absent, so a reader
 * has to cope with undefined.
 */
export const OWN_LOGIN_TEXTS: LoginTexts = {
  login: 'Sign in',
  help: 'Help',
  close: 'Close',
  username: 'User name',
  password: 'Password',
  register: 'Register',
  resetpassword: 'Reset password',
  username_or_password_invalid: 'Please enter your user name and your password.',
  remember_me: 'Remember me',
  confirmation_key: 'Confirmation key',
  confirm: 'Confirm',
  back: 'Back',
};

export const HELPER_TEXTS = [
  'login_generalpurpose_title',
  'login_generalpurpose_first',
  'login_generalpurpose_second',
  'login_generalpurpose_third',
] as const;

/**
 * The wider element type lets includes take any text name, which the literal types of the list
 * would not.
 */
const TEXTS_WITH_PLACEHOLDERS: readonly LoginTextName[] = [...HELPER_TEXTS, 'login_help_text'];

/**
 * A text named 'login' comes back as it is, while 'login_help_text' goes through
 * withoutPlaceholders.
 */
export const cleanLoginText = (text: string, name: LoginTextName): string =>
  TEXTS_WITH_PLACEHOLDERS.includes(name) ? withoutPlaceholders(text, name) : text;
