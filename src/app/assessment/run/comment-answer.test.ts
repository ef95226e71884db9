/*
 * Checks how stored answers are read: encoded text, text with a bare percent sign, a drawing, and
 * none.
 */
import { readCommentAnswer } from './comment-answer';

it.each([
  ['a%20b%0A%C3%A5', { text: 'a b\nå' }],
  ['100 % sure', { text: '100 % sure' }],
  ['data%3Aimage%2Fpng%3Bbase64%2CAA%2B%3D', { text: '', drawing: 'data:image/png;base64,AA+=' }],
  [undefined, { text: '' }],
])('reads the stored answer %s', (answer, expected) => {
  expect(readCommentAnswer(answer)).toEqual(expected);
});
