/*
 * Tests the text pipes as plain classes, created with "new" and without a template. Besides the
 * usual result, the cases show what each pipe does with an empty or missing text.
 */
import { useConfiguration } from '@testing/configuration';
import {
  CapitalizePipe,
  CasingPolicyPipe,
  PlainTextPipe,
  ReplacePipe,
  TruncatePipe,
  TruncateV2Pipe,
} from './text.pipes';

describe('the text pipes', () => {
  // A missing or empty policy means upper case. With capitalize the rest stays as it is, so KURS
  // keeps its capitals, while titlecase lowers it. An apostrophe ends a word for titlecase, hence
  // 'S, but a digit is part of one, hence 2nd.
  it.each([
    [undefined, "MOTHER'S 2ND ÖPPNA KURS"],
    ['', "MOTHER'S 2ND ÖPPNA KURS"],
    ['lowercase', "mother's 2nd öppna kurs"],
    ['capitalize', "Mother's 2nd öppna KURS"],
    ['titlecase', "Mother'S 2nd Öppna Kurs"],
  ])('apply the casing policy %s', (casingpolicy, expected) => {
    // Has to come before the pipe is created, since it reads the policy once, in a field.
    useConfiguration({ defaults: { casingpolicy } });
    expect(new CasingPolicyPipe().transform("mother's 2nd öppna KURS")).toBe(expected);
    expect(new CasingPolicyPipe().transform(null)).toBeNull();
  });

  it('capitalise the first letter only', () => {
    expect(new CapitalizePipe().transform('östra SKOLAN')).toBe('Östra SKOLAN');
    expect(new CapitalizePipe().transform('')).toBe('');
  });

  it('show the words of an HTML text, each by itself', () => {
    const html = '<p>What do we <b>ne</b>ed?</p><ul><li>a bench</li><li>a lamp<br>or two</li></ul>';
    // Split at any run of blanks, because the pipe puts a blank before each tag that begins a
    // line. The bold tag gets none, so "need" stays one word.
    const words = new PlainTextPipe().transform(html).split(/\s+/);
    expect(words.join(' ')).toBe('What do we need? a bench a lamp or two');
  });

  it('fill a placeholder once, with the text as it is', () => {
    const replace = new ReplacePipe();
    expect(replace.transform(':lives of :lives left', ':lives', 3)).toBe('3 of :lives left');
    // In a replacement string $& would stand for the match and give "Price :price 5"; it has to
    // arrive literally.
    expect(replace.transform('Price :price', ':price', '$& 5')).toBe('Price $& 5');
    expect(replace.transform(undefined, ':lives', 3)).toBeUndefined();
  });

  it('shorten what is too long, and nothing else', () => {
    const truncate = new TruncatePipe();
    // A text of exactly the maximum length stays whole. The dots come on top of that length.
    expect(truncate.transform('0123456789', 10)).toBe('0123456789');
    expect(truncate.transform('0123456789', 4)).toBe('0123 ...');
    expect(truncate.transform('0123456789', 4, 'More')).toBe('0123 <strong>More</strong>...');
    const cut = new TruncateV2Pipe();
    expect(cut.transform('abcdef', 3)).toBe('abc');
    expect(cut.transform('abcdef', null)).toBe('abcdef');
  });
});
