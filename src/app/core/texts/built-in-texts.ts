/**
 * The texts that tell of failures, by their keys. A server that fails couldn't deliver them, so they
 * hold until its own wording has come.
 */
export const BUILT_IN_TEXTS: Readonly<Record<string, string | undefined>> = {
  'core::error': 'Something went wrong. Please try again.',
  'core::try_again': 'Try again',
  'zoruzazozirudav::usersNotRegistered': 'Not registered',
};
