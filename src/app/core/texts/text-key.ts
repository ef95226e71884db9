import type { Log } from '../events/log';

const DIVIDER = '::';

/** The plugin and the key of a text key such as "core::back". */
export function splitTextKey(textKey: string): [plugin: string, key: string] {
  const [plugin = '', key = ''] = textKey.split(DIVIDER);
  return [plugin, key];
}

/** Tells a developer about a text key that can't be right; the lookup goes on. */
export function checkTextKey(textKey: string, log: Log): void {
  if (!log.enabled) return;
  const first = textKey.indexOf(DIVIDER);
  if (first <= 0 || textKey.endsWith(DIVIDER)) {
    log.warn(`Malformed i18n-string. Expected <plugin>${DIVIDER}<key>, but was ${textKey}`);
  } else if (first !== textKey.lastIndexOf(DIVIDER)) {
    log.warn(
      `Malformed i18n-string. Multiple divider sequences (${DIVIDER}) found in string ${textKey}`,
    );
  }
}
