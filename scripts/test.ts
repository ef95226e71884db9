/** Everything that a change has to pass. The last line counts the tests of all runners. */
import { readFile, rm } from 'node:fs/promises';
import { CHECKS, runSteps } from './steps.ts';

const APP = 'test-results/app.json';
const NODE = 'test-results/node.json';
const BROWSER = 'test-results/browser.json';

interface VitestReport {
  numPassedTests: number;
  numFailedTests: number;
}
interface PlaywrightReport {
  stats: { expected: number; flaky: number; unexpected: number };
}

/** A runner that broke down leaves no report: its step has failed then. */
async function report<Report>(path: string): Promise<Report | undefined> {
  // A missing file becomes undefined here, and its counts then add up as 0.
  const text = await readFile(path, 'utf8').catch(() => undefined);
  return text ? (JSON.parse(text) as Report) : undefined;
}

// Reports of an earlier run have to go first, or a runner that breaks down would be counted with
// its old numbers.
await rm('test-results', { recursive: true, force: true });
const failed = await runSteps({
  ...CHECKS,
  'tests of the app': `ng test --reporters default --reporters json --output-file ${APP}`,
  'tests of the tools and server': `vitest run --reporter default --reporter json --outputFile ${NODE}`,
  build: 'npm run --silent build',
});
if (!failed.includes('build')) {
  // A step on its own gets `process.env` as it is, so this must be set before the call for
  // Playwright to write its report there.
  process.env['PLAYWRIGHT_JSON_OUTPUT_FILE'] = BROWSER;
  failed.push(
    ...(await runSteps({ 'tests in the browser': 'playwright test --reporter list,json' })),
  );
}

let passes = 0;
let failures = 0;
for (const path of [APP, NODE]) {
  const counts = await report<VitestReport>(path);
  passes += counts?.numPassedTests ?? 0;
  failures += counts?.numFailedTests ?? 0;
}
const journeys = await report<PlaywrightReport>(BROWSER);
// A flaky test failed at first and passed on a retry, so it counts as passed.
passes += (journeys?.stats.expected ?? 0) + (journeys?.stats.flaky ?? 0);
failures += journeys?.stats.unexpected ?? 0;

if (failed.length) console.log(`\nFailed: ${failed.join(', ')}`);
console.log(`\n${passes} passed, ${failures} failed`);
// The steps decide, not the counted tests: when only the linting fails, the line above says 0
// failed and the exit code is still 1.
process.exitCode = failed.length ? 1 : 0;
