/*
 * Pins the random choice and the handling of escaped line breaks in the greeting's texts.
 */
import { greetingFor, withLineBreaks } from './greeting';

it.each([
  [0, ['Hello', 'Welcome', 'Hi'], 'Hello Anna.'],
  [0.5, ['Hello', 'Welcome', 'Hi'], 'Welcome Anna :)'],
  [0.99, ['Hello', 'Welcome', 'Hi'], 'Hi Anna :0)'],
  [0, [], 'Anna.'],
])('greets with one of the openings and a mood', (random, openings, greeting) => {
  // Openings and endings have three entries each: 0.5 gives index 1, and 0.99 gives 1.98, rounded
  // to 2.
  vi.spyOn(Math, 'random').mockReturnValue(random);
  expect(greetingFor('Anna', openings)).toBe(greeting);
});

it('breaks lines where the text says so, however it was escaped', () => {
  expect(withLineBreaks(String.raw`One\r\ntwo\\nthree\rfour`)).toBe(
    'One<br />two<br />three<br />four',
  );
});
