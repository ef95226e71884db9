import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The first has no windows, menus or extensions: it does the same tests with half the work. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

/** The browser for the tests: the one that CHROMIUM_PATH names, or the first on the PATH. */
export function findChromium() {
  const folders = (process.env['PATH'] ?? '').split(delimiter);
  return (
    process.env['CHROMIUM_PATH'] ||
    NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync)
  );
}
