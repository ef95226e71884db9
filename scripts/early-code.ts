import { readFile, rm, writeFile } from 'node:fs/promises';

const STATISTICS = 'dist/browser-stats.json';

const SIGN_IN = [/^src\/app\/shell\/v1\/frontend-v1/, /^src\/app\/account\/sign-in\/login\.routes/];

/** What the first screens behind the sign-in load, in either front end. */
const NEXT_SCREENS = [
  /^src\/app\/boot\/feature-store/,
  /^src\/app\/shell\/v1\/(navigation|bottom-navigation)\//,
  /^src\/app\/dashboard\/page\/dashboard\.routes/,
  /^src\/app\/boot\/dashboard-widgets/,
  /^src\/app\/account\/profile\/index/,
  /^src\/app\/dashboard\/(?!rellstad).*\/widget-/,
  /^src\/app\/shell\/v2\//,
  /^src\/app\/activities\/home\//,
];

interface Statistics {
  outputs: Record<string, { entryPoint?: string; imports: { path: string; kind: string }[] }>;
}

/**
 * Lets browsers fetch code before they need it. Left to themselves, they find each file only once
 * they have read the one that needs it. Gives the links by which the host page fetches the sign-in
 * page side by side with the app. That page then fetches what is listed in next-screens.json.
 */
export async function prepareEarlyCode(): Promise<string> {
  const { outputs } = JSON.parse(await readFile(STATISTICS, 'utf8')) as Statistics;
  await rm(STATISTICS);

  /** The files for these entries, each entry's after those of the one before. */
  const filesFor = (entries: RegExp[]): string[] => {
    const files = new Set<string>();
    for (const entry of entries) {
      const starts = Object.keys(outputs).filter((file) =>
        entry.test(outputs[file]?.entryPoint ?? ''),
      );
      if (starts.length === 0) throw new Error(`The build has no file for ${entry}`);
      for (const file of starts) files.add(file);
      // The set grows while it is walked through.
      for (const file of files) {
        for (const { path, kind } of outputs[file]?.imports ?? []) {
          if (kind === 'import-statement' && !path.startsWith('main-')) files.add(path);
        }
      }
    }
    return [...files];
  };

  const signIn = filesFor(SIGN_IN);
  const nextScreens = filesFor(NEXT_SCREENS).filter((file) => !signIn.includes(file));
  await writeFile('dist/next-screens.json', JSON.stringify(nextScreens));
  return signIn
    .map((file) => `<link rel="modulepreload" href="${file}" fetchpriority="low">`)
    .join('');
}
