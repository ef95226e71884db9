import { readFile, rm } from 'node:fs/promises';

const STATISTICS = 'dist/browser-stats.json';
const SIGN_IN = 'src/app/account/sign-in/login.routes.ts';

interface Statistics {
  outputs: Record<string, { entryPoint?: string; imports: { path: string; kind: string }[] }>;
}

/**
 * Links for the host page, by which the code of the sign-in page comes side by side with the app's.
 * Left to itself, a browser finds each of its files only once it has read the one that needs it.
 */
export async function signInPreloads(): Promise<string> {
  const { outputs } = JSON.parse(await readFile(STATISTICS, 'utf8')) as Statistics;
  await rm(STATISTICS);
  const start = Object.keys(outputs).find((file) => outputs[file]?.entryPoint === SIGN_IN);
  if (!start) throw new Error(`The build has no file for ${SIGN_IN}`);

  const files = new Set([start]);
  // The set grows while it is walked through.
  for (const file of files) {
    for (const { path, kind } of outputs[file]?.imports ?? []) {
      if (kind === 'import-statement' && !path.startsWith('main-')) files.add(path);
    }
  }
  return [...files]
    .map((file) => `<link rel="modulepreload" href="${file}" fetchpriority="low">`)
    .join('');
}
