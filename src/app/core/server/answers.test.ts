/*
 * Checks how the helpers treat the three forms of nothing, answers of the wrong kind, and records
 * or numbers that need to be put right.
 */
import {
  listOf,
  neededRecordOf,
  numberOf,
  recordOf,
  textOf,
  UnreadableAnswer,
  withLists,
} from './answers';

interface Thread {
  title: string;
  posts: number[];
}

describe('an answer', () => {
  it.each([null, undefined, ''] as const)('of %o holds nothing, and works', (nothing) => {
    expect(listOf(nothing)).toEqual([]);
    expect(recordOf(nothing)).toBeUndefined();
    expect(numberOf(nothing)).toBeUndefined();
    expect(textOf(nothing)).toBe('');
    expect(() => neededRecordOf(nothing)).toThrow(UnreadableAnswer);
  });

  it('of another kind is a failure', () => {
    // The casts get past the type check, as a server's answer would at run time.
    expect(() => listOf('<html>' as never)).toThrow(UnreadableAnswer);
    expect(() => listOf({ 0: 'a' } as never)).toThrow(UnreadableAnswer);
    expect(() => recordOf('OK' as never)).toThrow(UnreadableAnswer);
    expect(() => recordOf([] as never)).toThrow(UnreadableAnswer);
  });

  it('comes with whole records, and numbers where the server sends digits', () => {
    const thread = { title: 'Hello', posts: null } as unknown as Thread;
    // `listOf` drops the null entry first, so `withLists` gets only the real thread and turns its
    // null `posts` into an empty list.
    expect(listOf([thread, null]).map((one) => withLists(one, 'posts'))).toEqual([
      { title: 'Hello', posts: [] },
    ]);
    // A blank text isn't converted, since `Number(' ')` would be 0; '12px' becomes NaN, which is
    // then refused.
    expect(['12', 0, '0', ' ', '12px', NaN].map(numberOf)).toEqual([
      12,
      0,
      0,
      undefined,
      undefined,
      undefined,
    ]);
  });
});
