/*
 * Runs sample texts through the validator: capitals, a quoted name and a bracketed IP number pass,
 * a one-letter top-level domain doesn't.
 */
import { validateEmail } from './email-address';

it.each([
  ['Ada.Lovelace@Velmora.TEST', true],
  ['"a b"@velmora.test', true],
  ['ada@[10.0.0.1]', true],
  ['ada..lovelace@velmora.test', false],
  ['ada@velmora', false],
  ['ada@velmora.t', false],
  ['to ada@velmora.test', false],
])('takes %s for an e-mail address: %s', (text, isAddress) => {
  expect(validateEmail(text)).toBe(isAddress);
});
