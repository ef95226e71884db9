/** What the browser says about itself and its device. */
export interface UserAgent {
  browser: { name?: string; version?: string };
  os: { name?: 'Android' | 'iOS' | 'macOS' | 'Windows' };
  platform: { type: 'desktop' | 'mobile' | 'tablet'; model?: 'iPad' | 'iPhone' };
}

/** The first that fits counts: most browsers also claim to be Chrome or Safari. */
const BROWSERS: [name: string, version: RegExp][] = [
  ['Opera', /(?:OPR|OPiOS|Opera)\/([\d.]+)/],
  ['Microsoft Edge', /Edg(?:e|A|iOS)?\/([\d.]+)/],
  ['Internet Explorer', /(?:MSIE |Trident.*rv:)([\d.]+)/],
  ['Firefox', /(?:Firefox|FxiOS)\/([\d.]+)/],
  ['Samsung Internet for Android', /SamsungBrowser\/([\d.]+)/],
  ['Chrome', /(?:Chrome|CriOS)\/([\d.]+)/],
  ['Safari', /Version\/([\d.]+).* Safari\//],
];

const SYSTEMS: [name: UserAgent['os']['name'], sign: RegExp][] = [
  ['Windows', /Windows/],
  ['Android', /Android/],
  ['iOS', /iPhone|iPad|iPod/],
  ['macOS', /Macintosh/],
];

/**
 * Tells apart what the app treats differently. It stands in for a library because it belongs to the
 * first download: one that knows every browser and device would be a tenth of that.
 */
export function parseUserAgent(text: string): UserAgent {
  const browser = BROWSERS.find(([, version]) => version.test(text));
  const os = SYSTEMS.find(([, sign]) => sign.test(text))?.[0];
  const isTablet = /iPad|Tablet(?! PC)/.test(text) || (os === 'Android' && !/Mobile/.test(text));
  return {
    browser: { name: browser?.[0], version: browser?.[1].exec(text)?.[1] },
    os: { name: os },
    platform: {
      type: isTablet ? 'tablet' : /Mobi|iPhone|iPod/.test(text) ? 'mobile' : 'desktop',
      model: /iPad|iPhone/.exec(text)?.[0] as 'iPad' | 'iPhone' | undefined,
    },
  };
}
