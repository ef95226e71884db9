/*
 * Runs the checks and exits with the number that failed, so 0 means success.
 */
import { CHECKS, runSteps } from './steps.ts';

const failed = await runSteps(CHECKS);
process.exitCode = failed.length;
