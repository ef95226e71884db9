/*
 * Holds `parseUserAgent` against Bowser, which serves as the reference for browsers on desktops,
 * phones and tablets. Each text goes through both parsers, and their answers are compared field by
 * field. Where the small parser knows less on purpose, the expectation is adapted.
 */
import Bowser from 'bowser';
import { parseUserAgent } from './user-agent';

const WEBKIT = 'AppleWebKit/605.1.15 (KHTML, like Gecko)';
const BLINK = 'AppleWebKit/537.36 (KHTML, like Gecko)';

describe('parseUserAgent', () => {
  it.each([
    `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${BLINK} Chrome/130.0.0.0 Safari/537.36`,
    `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${BLINK} Chrome/130.0.0.0 Safari/537.36 Edg/130.0.2849.46`,
    `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${BLINK} Chrome/129.0.0.0 Safari/537.36 OPR/115.0.0.0`,
    'Mozilla/5.0 (Windows NT 6.1; WOW64; Trident/7.0; rv:11.0) like Gecko',
    'Mozilla/5.0 (X11; Linux x86_64; rv:132.0) Gecko/20100101 Firefox/132.0',
    `Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) ${WEBKIT} Version/17.5 Safari/605.1.15`,
    `Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) ${WEBKIT} Version/17.5 Mobile/15E148 Safari/604.1`,
    `Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) ${WEBKIT} CriOS/130.0.6723.90 Mobile/15E148 Safari/604.1`,
    `Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) ${WEBKIT} FxiOS/132.0 Mobile/15E148 Safari/605.1.15`,
    `Mozilla/5.0 (iPad; CPU OS 17_5 like Mac OS X) ${WEBKIT} Version/17.5 Mobile/15E148 Safari/604.1`,
    `Mozilla/5.0 (Linux; Android 14; Pixel 8) ${BLINK} Chrome/130.0.0.0 Mobile Safari/537.36`,
    `Mozilla/5.0 (Linux; Android 14; SM-X710) ${BLINK} Chrome/130.0.0.0 Safari/537.36`,
    `Mozilla/5.0 (Linux; Android 14; SM-S921B) ${BLINK} SamsungBrowser/26.0 Chrome/122.0.0.0 Mobile Safari/537.36`,
    'Mozilla/5.0 (Android 14; Mobile; rv:132.0) Gecko/132.0 Firefox/132.0',
    'Mozilla/5.0 (Android 14; Tablet; rv:132.0) Gecko/132.0 Firefox/132.0',
  ])('knows as much as a whole library: %s', (text) => {
    const { browser, os, platform } = Bowser.parse(text);
    const known = parseUserAgent(text);
    expect(known.browser).toEqual(browser);
    expect(known.platform.type).toBe(platform.type);
    // The parser names only iPhone and iPad, so any other model that Bowser finds has to be
    // undefined here.
    expect(known.platform.model).toBe(
      platform.model?.startsWith('iP') ? platform.model : undefined,
    );
    // Linux isn't among the parser's systems and stays undefined. Android texts that mention Linux
    // still have to give Android.
    expect(known.os.name).toBe(os.name === 'Linux' ? undefined : os.name);
  });
});
