/*
 * Runs getAuthLogin over a table of installation, typed name and sent name, with digested names
 * beside those that stay as typed.
 */
import { getAuthLogin } from './login-name';

const DIGEST_OF_12345 = '827ccb0eea8a706c4c34a16891f84e7b';
/**
 * Its 32 characters are what lets it through unchanged in the last row.
 */
const DIGEST_OF_ADA = '8c8d357b5e872bbacd45197626bd5759';

describe('getAuthLogin', () => {
  it.each([
    ['demo', '12345', '12345'],
    ['tollbrisk', '12345', DIGEST_OF_12345],
    ['tollbrisk', 'ada', 'ada'],
    ['tyrmelbeckvarnis', 'ada', DIGEST_OF_ADA],
    ['tyrmelbeckvarnis', 'ada@velmora.test', 'ada@velmora.test'],
    ['tyrmelbeckvarnis', 'N1M77', 'N1M77'],
    ['tyrmelbeckvarnis', DIGEST_OF_ADA, DIGEST_OF_ADA],
  ])('at %s sends %s as %s', async (configuration, name, sent) => {
    expect(await getAuthLogin(name, configuration)).toBe(sent);
  });
});
